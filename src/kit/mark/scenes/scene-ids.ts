/**
 * Lists the scene ids, from which SceneId is derived, and reads the family off an id as the part
 * before its dot.
 */
export const SCENE_FAMILIES = ['hop', 'flip', 'spin', 'dance', 'tour', 'greet', 'fetch'] as const;

export type SceneFamily = (typeof SCENE_FAMILIES)[number];

/** A family and its variant. */
export const SCENES = [
  'hop.single',
  'hop.double',
  'flip.somersault',
  'flip.roll',
  'spin.turn',
  'dance.sway',
  'dance.bounce',
  'tour.arc',
  'tour.steps',
  'greet.bow',
  'greet.nod',
  'fetch.walk',
] as const satisfies `${SceneFamily}.${string}`[];

export type SceneId = (typeof SCENES)[number];

/**
 * Has to stand before the wider signature, or a SceneId would yield a plain string.
 */
export function familyOf(id: SceneId): SceneFamily;
export function familyOf(id: string): string;
export function familyOf(id: string) {
  return id.split('.', 1)[0] ?? id;
}
