import { writeFileSync } from 'node:fs';
import { iconFont } from './icons/font';

/** Draws the font of the icons anew; run it after a change of `icons/drawings.ts`. */
writeFileSync('src/platform/icons.otf', iconFont());
