import { type Read, type Readers, record } from '../procedures/parameters';

/** Something a test can ask for: as a function in the same process, or as JSON from outside. */
export interface Command<Shape extends Readers, Result> {
  (given: Read<Shape>): Result;
  fromJson(given: unknown): Result;
}

export function command<Shape extends Readers, Result>(
  shape: Shape,
  run: (given: Read<Shape>) => Result,
): Command<Shape, Result> {
  const read = record(shape);
  return Object.assign((given: Read<Shape>) => run(read(given)), {
    fromJson: (given: unknown) => run(read(given)),
  });
}
