import { isRecord } from '@/domain/received-values';
import type { CaptainRow, User } from '../world/rows';
import type { World } from '../world/world';
import { type Read, type Readers, record } from './parameters';

/** Who calls, and on what. */
export interface Call {
  name: string;
  world: World;
  captain: Readonly<CaptainRow>;
  user: Readonly<User>;
  /** The address of this backend as the caller knows it. */
  origin: string;
}

export type Procedure =
  | { isPublic: false; answer(parameters: unknown, call: Call): unknown }
  /** Nobody needs to be signed in, so it knows no captain. */
  | { isPublic: true; answer(parameters: unknown): unknown };

export type Procedures = Record<string, Procedure>;

export function procedure<Shape extends Readers>(
  parameters: Shape,
  run: (call: Call, parameters: Read<Shape>) => unknown,
): Procedure {
  const read = record(parameters);
  return { isPublic: false, answer: (given, call) => run(call, read(given)) };
}

export function publicProcedure<Shape extends Readers>(
  parameters: Shape,
  run: (parameters: Read<Shape>) => unknown,
): Procedure {
  const read = record(parameters);
  return { isPublic: true, answer: (given) => run(read(given)) };
}

/**
 * A change that its caller may repeat after a lost answer: a request id that succeeded once is answered
 * like the first time and changes nothing more. A refused attempt leaves its id free.
 */
export function onceEach<Shape extends Readers>(
  request: 'p_request' | 'p_id',
  parameters: Shape,
  run: (call: Call, parameters: Read<Shape>) => unknown,
): Procedure {
  const read = record(parameters);
  return {
    isPublic: false,
    answer(given, call) {
      const { answered } = call.world;
      const parameters = read(given);
      const key = [call.captain.id, call.name, isRecord(given) && given[request]].join(' ');
      if (!answered.has(key)) answered.set(key, run(call, parameters));
      return answered.get(key);
    },
  };
}
