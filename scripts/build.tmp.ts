/*
 * Builds the web application into the folder given, or `dist/test`.
 */
import { buildWeb } from './web-build';
buildWeb(process.argv[2] ?? 'dist/test').catch((e) => { console.error(e); process.exit(1); });
