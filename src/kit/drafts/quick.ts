/** Milliseconds of the cross-fades between a bar and its idle content, and of every fade without motion. */
export const QUICK = 150;
