/**
 * What a dragged view needs in a browser. A phone's touches stay where they began, and select nothing.
 * `isWhole` tells that the view takes every touch from its start.
 */
export const dragProps = (_isWhole: boolean): object => ({});
