/** A failure that says nothing about itself. */
export const notCompleted = 'تعذّر إكمال العملية. حاول مجدداً.';
