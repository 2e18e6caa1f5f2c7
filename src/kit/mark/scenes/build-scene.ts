/*
 * Turns a scene id into keyframe tracks that can be played together. The id selects a function
 * that writes the beats for the given room and spin, track makes keyframes of them channel by
 * channel, and the shorter tracks are then filled up to the length of the longest.
 */
import type { PortalRoom } from '@/kit/mark/scene-room';
import { bow, fetchWalk, nod } from './greetings';
import { doubleHop, roll, singleHop, somersault } from './hops-and-flips';
import { familyOf, SCENES, type SceneFamily, type SceneId } from './scene-ids';
import { arcTour, steppedTour } from './tours';
import { type Beats, REST, type SceneChannel, type SceneKeyframe, track } from './track';
import { bounce, sway, turn } from './turns-and-dances';

export interface Scene {
  id: SceneId;
  family: SceneFamily;
  /** Milliseconds; every track is as long. */
  total: number;
  /** Only what the scene moves. */
  tracks: Partial<Record<SceneChannel, SceneKeyframe[]>>;
}

/**
 * A scene that takes only the room ignores the spin passed to it. The Record type makes the
 * compiler ask for an entry for every SceneId.
 */
const beatsOf: Record<SceneId, (room: PortalRoom, spin: number) => Beats> = {
  'hop.single': singleHop,
  'hop.double': doubleHop,
  'flip.somersault': somersault,
  'flip.roll': roll,
  'spin.turn': turn,
  'dance.sway': sway,
  'dance.bounce': bounce,
  'tour.arc': arcTour,
  'tour.steps': steppedTour,
  'greet.bow': bow,
  'greet.nod': nod,
  'fetch.walk': fetchWalk,
};

const isScene = (id: string): id is SceneId => SCENES.some((scene) => scene === id);
const isChannel = (name: string): name is SceneChannel => name in REST;

const lengthOf = (keyframes: readonly SceneKeyframe[]) =>
  keyframes.reduce((length, { ms }) => length + ms, 0);

/**
 * Without a tour and with no way to roll, a scene that travels stays in its place.
 */
const open: PortalRoom = { roll: 0, up: 100, dir: 1 };

/** One scene as it plays in the room around the mark; `spin` is the sense in which it turns. */
export function buildScene(id: string, room = open, spin: 1 | -1 = 1): Scene | undefined {
  if (!isScene(id)) return undefined;
  const beats = beatsOf[id](room, spin);
  const tracks: Scene['tracks'] = {};
  for (const channel of Object.keys(beats).filter(isChannel))
    tracks[channel] = track(channel, beats[channel] ?? []);

  // Has to be measured before the filling below, which lengthens the tracks.
  const total = Math.max(...Object.values(tracks).map(lengthOf));
  for (const keyframes of Object.values(tracks)) {
    const ms = total - lengthOf(keyframes);
    // Holds the last value, so the channel stands still while others finish: a track of 1100 ms in
    // a scene of 1380 gets 280 more.
    if (ms > 0) keyframes.push({ to: keyframes.at(-1)?.to ?? 0, ms, ease: 'linear' });
  }
  return { id, family: familyOf(id), total, tracks };
}
