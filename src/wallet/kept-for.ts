import type { Id } from '@/domain/records/vocabulary';

/** Something that outlives the screen of the captain who began it, and that no other captain on the phone finds. */
export function keptFor<Kept>(create: () => Kept): (owner: Id) => Kept {
  let last: { owner: Id; kept: Kept } | undefined;
  return (owner) => {
    if (last?.owner !== owner) last = { owner, kept: create() };
    return last.kept;
  };
}
