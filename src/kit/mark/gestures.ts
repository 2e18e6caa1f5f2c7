import { PORTAL_MOTION } from './motion';

export type PortalPhase = 'rest' | 'scene' | 'pressed' | 'armed' | 'dragging' | 'settling' | 'opening';

export type PortalEvent =
  | {
      type: 'sceneStart' | 'sceneEnd' | 'pressIn' | 'longPress' | 'release' | 'cancel' | 'settled' | 'opened';
    }
  /** `distance` counts from where the finger came down. */
  | { type: 'move'; distance: number };

export type PortalEffect = 'stopScene' | 'lift' | 'drop' | 'open' | 'commit' | 'revert';

export interface PortalStepResult {
  phase: PortalPhase;
  /** To be carried out in this order. */
  effects: PortalEffect[];
}

type Steps = Partial<Record<PortalEvent['type'], [next: PortalPhase, ...effects: PortalEffect[]]>>;

const steps: Record<PortalPhase, Steps> = {
  rest: { sceneStart: ['scene'], pressIn: ['pressed'] },
  scene: { sceneEnd: ['rest'], pressIn: ['pressed', 'stopScene'] },
  pressed: {
    longPress: ['armed', 'lift'],
    move: ['rest', 'drop'],
    release: ['opening', 'open'],
    cancel: ['rest', 'drop'],
  },
  armed: { move: ['dragging'], release: ['rest', 'drop'], cancel: ['rest', 'drop'] },
  dragging: { release: ['settling', 'commit'], cancel: ['settling', 'revert'] },
  settling: { pressIn: ['pressed', 'stopScene'], settled: ['rest'] },
  opening: { opened: ['rest'] },
};

/** A shorter move is the trembling of a finger. */
const slop: Partial<Record<PortalPhase, number>> = { pressed: PORTAL_MOTION.slop, armed: 2 };

/** What an event leads to; one that means nothing in a phase changes nothing. */
export function portalStep(phase: PortalPhase, event: PortalEvent): PortalStepResult {
  const isTrembling = event.type === 'move' && event.distance <= (slop[phase] ?? 0);
  const [next, ...effects] = (!isTrembling && steps[phase][event.type]) || [phase];
  return { phase: next, effects };
}
