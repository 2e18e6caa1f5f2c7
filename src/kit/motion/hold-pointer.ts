/** What a dragged view needs to follow a pointer that has left it. A phone's touches stay where they began. */
export const holdPointer: object = {};
