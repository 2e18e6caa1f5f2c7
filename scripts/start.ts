/*
 * Builds the browser version, serves it on a free port, and prints the address with a seeded
 * sign-in.
 */
import { seededSignIn } from '../backend/seed/people';
import { startServer } from '../backend/server';
import { freePort } from './free-port';
import { buildWeb } from './web-build';

async function main() {
  console.log('Building the browser version…');
  await buildWeb('dist/start');
  // Looked for after the long build, so that little time passes between finding the port free and
  // taking it.
  const port = await freePort(Number(process.env.PORT ?? 8100), 'application');
  const { url } = await startServer({ root: 'dist/start', port });
  console.log(`
  The application:  ${url}
  Mobile number:    ${seededSignIn.phone}
  Password:         ${seededSignIn.password}

  Ctrl-C ends it.`);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
