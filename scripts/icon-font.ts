import { writeFileSync } from 'node:fs';
import { mock } from 'node:test';
import { iconFont } from './icons/font';

// A font notes when it was made. On a clock that stands still, the same drawings give the same file.
mock.timers.enable({ apis: ['Date'], now: Date.UTC(2026, 0) });

/** Draws the font of the icons anew; run it after a change of `icons/drawings.ts`. */
writeFileSync('src/platform/icons.otf', iconFont());
