import { PORTAL_MOTION } from '@/kit/mark/motion';
import { PORTAL_FRAME } from '@/kit/mark/placement';
import type { PortalRoom } from '@/kit/mark/scene-room';
import { familyOf, SCENES, type SceneFamily, type SceneId } from './scene-ids';

/** How lively the mark is; "still" plays nothing. */
export type PortalPersonality = 'still' | 'calm' | 'lively';

/** The room that a scene needs above the mark and at the side that it faces. */
export const SCENE_REACH: Record<SceneId, { up: number; side: number }> = {
  'hop.single': { up: 44, side: 14 },
  'hop.double': { up: 34, side: 12 },
  'flip.somersault': { up: 64, side: 0 },
  'flip.roll': { up: 26, side: 20 },
  'spin.turn': { up: 8, side: 0 },
  'dance.sway': { up: 10, side: 10 },
  'dance.bounce': { up: 18, side: 0 },
  'tour.arc': { up: 22, side: 32 },
  'tour.steps': { up: 14, side: 32 },
  'greet.bow': { up: 2, side: 0 },
  'greet.nod': { up: 0, side: 0 },
  'fetch.walk': { up: 18, side: 20 },
};

const FAMILY_WEIGHTS: Record<SceneFamily, number> = {
  greet: 3,
  dance: 2.5,
  hop: 2.5,
  spin: 1.5,
  flip: 1,
  tour: 1,
  fetch: 1,
};

/** The first scene introduces the mark. */
const OPENING_FAMILIES: readonly SceneFamily[] = ['greet', 'hop', 'dance'];

/** A big scene is followed by small ones. */
const BIG_FAMILIES: readonly SceneFamily[] = ['flip', 'tour', 'fetch'];

const SHORTEST_ROLL = 14;

const scenes: Record<PortalPersonality, readonly SceneId[]> = {
  still: [],
  calm: ['greet.bow', 'greet.nod', 'hop.double', 'dance.sway'],
  lively: SCENES,
};

export const scenesFor = (personality: PortalPersonality): SceneId[] => [...scenes[personality]];

function fits(id: SceneId, { tour, roll, up }: PortalRoom) {
  const reach = SCENE_REACH[id];
  if (reach.up > up) return false;
  if (familyOf(id) === 'tour') return tour !== undefined;
  return reach.side <= roll + PORTAL_FRAME.margin && (id !== 'flip.roll' || roll >= SHORTEST_ROLL);
}

function suits(id: SceneId, history: readonly SceneId[]) {
  const family = familyOf(id);
  const last = history.at(-1);
  if (last === undefined) return OPENING_FAMILIES.includes(family);
  const bigRecently = history.slice(-3).some((played) => BIG_FAMILIES.includes(familyOf(played)));
  return family !== familyOf(last) && !(bigRecently && BIG_FAMILIES.includes(family));
}

interface Choice {
  personality: PortalPersonality;
  /** What has played, the newest last. */
  history: readonly SceneId[];
  room: PortalRoom;
  random: () => number;
}

/** The next scene by weighted chance; nothing when none fits. */
export function pickScene({ personality, history, room, random }: Choice): SceneId | undefined {
  const candidates = scenesFor(personality).filter((id) => fits(id, room) && suits(id, history));
  const relatives = (id: SceneId, ids: readonly SceneId[]) =>
    ids.filter((other) => familyOf(other) === familyOf(id));

  // A family shows another of its scenes before it repeats one.
  const fresh = candidates.filter(
    (id) => relatives(id, candidates).length === 1 || relatives(id, history).at(-1) !== id,
  );
  const pool = fresh.length > 0 ? fresh : candidates;
  const weightOf = (id: SceneId) => FAMILY_WEIGHTS[familyOf(id)] / relatives(id, pool).length;

  let rest = random() * pool.reduce((sum, id) => sum + weightOf(id), 0);
  return (
    pool.find((id) => {
      rest -= weightOf(id);
      return rest < 0;
    }) ?? pool.at(-1)
  );
}

/** Milliseconds until the next scene; nothing for a mark that plays none. */
export function sceneGap(personality: PortalPersonality, random: () => number, first = false) {
  if (personality === 'still') return undefined;
  const [shortest, longest] = first ? PORTAL_MOTION.firstScene : PORTAL_MOTION.gap[personality];
  return Math.round(shortest + random() * (longest - shortest));
}
