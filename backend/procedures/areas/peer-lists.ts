import { oneOf, optional } from '../parameters';

export const peerDirection = optional(oneOf('incoming', 'outgoing', 'history'));

interface Sides {
  from: string;
  to: string;
  isUnfinished: boolean;
}

/** Unfinished work stands under its direction, finished work in the history; a status asked for overrules that. */
export function stands(
  { from, to, isUnfinished }: Sides,
  me: string,
  wanted: ReturnType<typeof peerDirection>,
  byStatus: boolean,
): boolean {
  if (from !== me && to !== me) return false;
  if (wanted === undefined) return true;
  if (wanted === 'history') return !isUnfinished;
  return (wanted === 'incoming' ? to : from) === me && (isUnfinished || byStatus);
}
