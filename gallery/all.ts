import type { Exhibit } from './exhibit';

// Every file in `exhibits/` shows itself: a new widget needs no line here.
const files = require.context('./exhibits', true, /\.tsx$/);

export const exhibits: Exhibit[] = files.keys().flatMap((file: string) => files(file).exhibits);
