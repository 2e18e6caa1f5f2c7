import { duration } from '@/kit/motion/timing';
import { createTimer } from '@/kit/motion/use-timer';
import { createSlideMotion } from './slide-motion';
import {
  firedTicks,
  slideOffset,
  slidePhase,
  slideProgress,
  slideRelease,
  slideRules,
  slideTap,
} from './slide-rules';

export type SlidePhase =
  | 'idle'
  /** Letting go sends. */
  | 'armed'
  /** Tapped once; a second tap sends. */
  | 'primed'
  /** Handed over, but the caller does not report work yet. */
  | 'launch'
  | 'busy'
  | 'done'
  | 'failed';

export type SlideHaptic = 'light' | 'medium' | 'soft' | 'heavy' | 'success' | 'error';

export interface SlideInputs {
  /** How far the thumb can go; 0 until the track has been measured. */
  travel: number;
  still: boolean;
  disabled: boolean;
  busy: boolean;
  done: boolean;
  onConfirm: () => unknown;
  onHaptic?: (kind: SlideHaptic) => void;
}

/** Where a first tap takes the thumb, as a share of its way. */
export const PRIMED = 0.86;

const SHORTEST_TRAVEL = 30;

/** A caller that reports no work within this time has none. */
const LAUNCH_MS = 900;
const FAILED_MS = 2500;
const HINT_AFTER = 420;

/** The finger on the thumb, or the last one that was. */
interface Hold {
  isDown: boolean;
  /** Where the thumb was taken up; unknown until the native side has answered. */
  start?: number;
  armed: boolean;
  /** The progress up to which ticks have been felt. */
  tickMark: number;
  travelled: number;
  /** The request went out meanwhile, so this finger has no say any more. */
  isOver: boolean;
}

const newHold = (fields: Partial<Hold>): Hold => ({
  isDown: false,
  armed: false,
  tickMark: 0,
  travelled: 0,
  isOver: false,
  ...fields,
});

const isThenable = (answer: unknown): answer is PromiseLike<unknown> =>
  typeof answer === 'object' && answer !== null && 'then' in answer && typeof answer.then === 'function';

/** A caller that fails at once is over like one whose promise fails. */
function ask(onConfirm: () => unknown) {
  try {
    return onConfirm();
  } catch {
    return Promise.resolve();
  }
}

export function firstPhase({ busy, done }: SlideInputs): SlidePhase {
  if (done) return 'done';
  return busy ? 'busy' : 'idle';
}

/**
 * The thumb, from a touch to the request and back. Gestures and timers outlive the drawing in which they began,
 * so all of them read the inputs and the phase of the moment; `show` draws each new phase.
 */
export function createSlide(first: SlideInputs, show: (phase: SlidePhase) => void) {
  let now = first;
  let phase = firstPhase(first);
  let hold = newHold({});
  let tapDeadline: number | undefined;
  let launches = 0;
  let hasHinted = false;
  const motion = createSlideMotion(phase !== 'idle', () => now.still);
  const priming = createTimer();
  const launching = createTimer();
  const failing = createTimer();
  const hinting = createTimer();

  const enter = (next: SlidePhase) => {
    phase = next;
    show(next);
  };
  const isInDock = () => phase === 'launch' || phase === 'busy' || phase === 'done';
  const isSent = () => now.busy || now.done || isInDock();
  const canSlide = () => !now.disabled && !isSent() && now.travel > SHORTEST_TRAVEL;

  const disarm = () => {
    if (!hold.armed && phase === 'idle') return;
    hold.armed = false;
    enter('idle');
    motion.lightDock(false);
  };

  const returnHome = (velocity = 0) => {
    tapDeadline = undefined;
    disarm();
    motion.springHome(velocity);
  };

  const launchSlide = () => {
    failing.stop();
    priming.stop();
    tapDeadline = undefined;
    hold.isOver = true;
    enter('launch');
    motion.lightDock(true);
    now.onHaptic?.('heavy');
    motion.takeOff(now.travel);

    launches++;
    const number = launches;
    const comeBack = () => {
      // An earlier request may answer while the next one is on its way.
      if (phase !== 'launch' || launches !== number) return;
      motion.land();
      returnHome();
    };
    launching.stop();
    const answer = ask(now.onConfirm);
    if (isThenable(answer)) answer.then(comeBack, comeBack);
    else launching.start(LAUNCH_MS, comeBack);
  };

  const primeSlide = () => {
    tapDeadline = Date.now() + slideRules.tapWindow;
    hold.armed = false;
    enter('primed');
    motion.lightDock(true);
    now.onHaptic?.('medium');
    motion.slideTo(-Math.round(PRIMED * now.travel), duration.enter);
    priming.start(slideRules.tapWindow, () => {
      if (phase === 'primed') returnHome();
    });
  };

  const grant = () => {
    motion.hold();
    failing.stop();
    priming.stop();
    if (phase === 'failed') enter('idle');
    const held = newHold({ isDown: true, armed: phase === 'primed' });
    hold = held;
    motion.values.offset.stopAnimation((offset) => {
      held.start = Math.min(0, offset);
      held.tickMark = slideProgress(held.start, now.travel);
    });
  };

  /** `dx` counts from where the finger came down, to the right. */
  const move = (dx: number) => {
    hold.travelled = Math.max(hold.travelled, Math.abs(dx));
    if (hold.start === undefined || hold.isOver || now.disabled || isSent()) return;
    const offset = slideOffset(hold.start + dx, now.travel);
    motion.values.offset.setValue(offset);
    const progress = slideProgress(offset, now.travel);

    const { play, highest } = firedTicks(hold.tickMark, progress);
    hold.tickMark = highest;
    if (play.length > 0 && !hold.armed) now.onHaptic?.('light');

    if (phase === 'primed' && hold.travelled >= slideRules.tapSlop) {
      tapDeadline = undefined;
      enter(hold.armed ? 'armed' : 'idle');
    }
    const isArmed = slidePhase(progress, hold.armed) === 'armed';
    if (isArmed === hold.armed) return;
    hold.armed = isArmed;
    now.onHaptic?.(isArmed ? 'medium' : 'soft');
    enter(isArmed ? 'armed' : 'idle');
    motion.lightDock(isArmed);
    if (isArmed) motion.pop();
  };

  /** `vx` is in points a millisecond. */
  const release = (dx: number, vx: number) => {
    hold.isDown = false;
    motion.settleThumb();
    if (hold.isOver || isSent()) return;
    const isTap = Math.max(hold.travelled, Math.abs(dx)) < slideRules.tapSlop;
    if (now.disabled) returnHome();
    else if (isTap && slideTap(tapDeadline, Date.now()) === 'arm') primeSlide();
    else if (isTap) launchSlide();
    else {
      const offset = hold.start === undefined ? 0 : slideOffset(hold.start + dx, now.travel);
      const progress = slideProgress(offset, now.travel);
      if (slideRelease({ progress, velocity: -vx }) === 'send') launchSlide();
      else returnHome(vx);
    }
  };

  const cancel = () => {
    hold.isDown = false;
    motion.settleThumb();
    if (!hold.isOver && !isSent()) returnHome();
  };

  const startWork = () => {
    launching.stop();
    failing.stop();
    if (phase !== 'launch') {
      motion.lightDock(true);
      motion.slideTo(-now.travel, 230);
      motion.values.flight.setValue(1);
    }
    enter('busy');
    motion.shine();
  };

  const succeed = () => {
    motion.values.offset.setValue(-now.travel);
    motion.values.dock.setValue(1);
    if (phase !== 'done') now.onHaptic?.('success');
    enter('done');
  };

  const fail = () => {
    now.onHaptic?.('error');
    enter('failed');
    motion.lightDock(false);
    motion.land();
    motion.springHome(0, motion.shake);
    failing.start(FAILED_MS, () => {
      if (phase === 'failed') enter('idle');
    });
  };

  const followWork = (wasBusy: boolean) => {
    if (now.busy || now.done) hold.isOver = true;
    if (now.busy) return startWork();
    motion.dim();
    if (now.done) succeed();
    else if (wasBusy) fail();
  };

  const hint = () => {
    if (now.disabled || now.busy || now.done || now.travel <= 0 || hasHinted) return;
    hasHinted = true;
    if (now.still) return;
    hinting.start(HINT_AFTER, () => {
      if (phase === 'idle' && !hold.isDown) motion.beckon();
    });
  };

  return {
    values: motion.values,
    canSlide,
    grant,
    move,
    release,
    cancel,
    /** What a screen reader does in place of the gesture. */
    activate: () => {
      if (canSlide()) launchSlide();
    },
    begin: () => {
      motion.begin();
      followWork(false);
      hint();
    },
    follow: (next: SlideInputs) => {
      const before = now;
      now = next;
      const differs = (...names: (keyof SlideInputs)[]) => names.some((name) => before[name] !== next[name]);
      if (differs('travel') && next.travel > 0 && isInDock()) motion.values.offset.setValue(-next.travel);
      if (differs('busy', 'done')) followWork(before.busy);
      if (differs('disabled', 'busy', 'done', 'travel', 'still')) {
        hinting.stop();
        hint();
      }
    },
    end: () => {
      for (const timer of [priming, launching, failing, hinting]) timer.stop();
      motion.dim();
    },
  };
}
