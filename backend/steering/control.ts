import {
  amount,
  flag,
  instant,
  listOf,
  optional,
  orNull,
  type Reader,
  text,
  whole,
} from '../procedures/parameters';
import { createTraining } from '../training/training';
import type { Backend } from '../wire/exchange';
import { command } from './command';

const name = text(100, 1);
const anything: Reader<unknown> = (value) => value;

/** Switches the backend itself: what fails, what is slow, what is lost, what time it is. */
export function createControl(backend: Backend) {
  const { world, sessions, switches } = backend;
  return {
    /** The first day again; every session ends. */
    reset: command({}, () => {
      switches.reset();
      sessions.setLife();
      sessions.revoke();
      world.reset();
      backend.training = createTraining(world.clock);
    }),
    /** Moves the clock to a time or by milliseconds. */
    clock: command({ to: optional(instant), by: optional(amount(-1e12)) }, ({ to, by }) => {
      if (to !== undefined) world.clock.moveTo(Date.parse(to));
      if (by !== undefined) world.clock.moveBy(by);
    }),
    /** These procedures, and no others, do not exist. */
    missing: command({ names: listOf(name) }, ({ names }) => {
      switches.missing.clear();
      for (const one of names) switches.missing.add(one);
    }),
    /** The next calls fail with exactly this and change nothing. */
    fail: command(
      {
        name,
        times: optional(whole()),
        status: optional(whole(400, 599)),
        code: optional(text()),
        message: optional(text()),
        details: optional(orNull(text())),
      },
      ({ name: call, times = 1, status = 400, code = 'P0001', message = '', details = null }) => {
        switches.failures.set(call, { times, failure: { status, code, message, details } });
      },
    ),
    /** The next calls take effect, but their answers are lost on the way. */
    lose: command({ name, times: optional(whole()) }, ({ name: call, times = 1 }) => {
      switches.losses.set(call, times);
    }),
    /** Calls wait, and take effect only once they are let go. */
    hold: command({ name }, ({ name: call }) => switches.hold(call)),
    letGo: command({ name }, ({ name: call }) => switches.letGo(call)),
    /** The next call answers this, whatever was asked. */
    answer: command({ name, json: anything }, ({ name: call, json }) => {
      switches.answers.set(call, [...(switches.answers.get(call) ?? []), json]);
    }),
    /** Sets the life of new access tokens, or ends every session. */
    session: command({ seconds: optional(whole(1)), revoke: optional(flag) }, ({ seconds, revoke }) => {
      if (seconds !== undefined) sessions.setLife(seconds);
      if (revoke) sessions.revoke();
    }),
    /** Switches the captain who signs in off and on. */
    captain: command({ active: flag }, ({ active }) => {
      const [captain] = world.captains.all();
      if (captain) world.captains.update(captain.id, { active });
    }),
    /** The calls received so far, with their parameters. */
    calls: command({ name: optional(name) }, ({ name: wanted }) =>
      switches.calls.filter((call) => wanted === undefined || call.name === wanted),
    ),
  };
}

export type Control = ReturnType<typeof createControl>;
