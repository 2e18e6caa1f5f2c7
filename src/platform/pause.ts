import { clock } from './clock';

const WORK_LIMIT = 10;

/**
 * Between two pieces of long work: gives the screen a turn whenever this work has held it long enough. What ran just
 * before counts too, so the first pause is always taken, unless the work is told to begin `now`.
 */
export function createPause(begins?: 'now') {
  let since = begins === 'now' ? clock.monotonic() : Number.NEGATIVE_INFINITY;
  return async () => {
    if (clock.monotonic() - since < WORK_LIMIT) return;
    await new Promise((resolve) => setTimeout(resolve, 0));
    since = clock.monotonic();
  };
}
