/*
 * Moves the emblem's values through a scene. The values are first put in their opening or final
 * pose; then the variant decides which animation starts, or a still scene goes without one. One
 * set of values serves scene after scene, so the running scene must be stopped before the next
 * begins. The entrance and the gathering tell their end, while the looping scenes run silently
 * until they are stopped.
 */
import { Animated, Easing } from 'react-native';
import { glide, redraw } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';

/** "save" turns, "done" gives way to a tick; anything else draws the ring again and again. */
export type LogoVariant = 'save' | 'done' | 'fetch';

export const logoVariantMotion = {
  petalStep: 90,
  petalPulse: 360,
  turn: 1800,
  ringDraw: 900,
  ringFade: 200,
  gather: 220,
  done: 480,
};

const value = () => new Animated.Value(0);
const eight = () => Array.from({ length: 8 }, value);

/** Everything that moves in the emblem, from 0 to 1. */
export const createLogoValues = () => ({
  ring: value(),
  ringFade: value(),
  circles: value(),
  leaf: value(),
  blooms: eight(),
  pulses: eight(),
  gather: value(),
  spin: value(),
  breathe: value(),
  reveal: value(),
  tick: value(),
});

export type LogoValues = ReturnType<typeof createLogoValues>;

export interface LogoScene {
  still: boolean;
  /** Goes on turning and breathing after the entrance. */
  wait: boolean;
  /** What identifies the picture that takes the emblem's place. */
  picture?: string | number;
  variant?: LogoVariant;
}

/** Puts every part where the scene begins or, when it is still, where it ends. */
export function setLogoScene(values: LogoValues, { still, picture, variant }: LogoScene) {
  // A variant skips the entrance: the flower has to stand whole before it can turn or gather.
  const complete = still || variant !== undefined;
  const put = (parts: Animated.Value[], at: boolean) => {
    for (const part of parts) part.setValue(at ? 1 : 0);
  };
  put([values.ring, values.circles, values.leaf, ...values.blooms], complete);
  // Back to 0 in every scene, so a loop stopped halfway leaves no turned flower or swollen petal
  // behind.
  put([values.ringFade, values.spin, values.breathe, ...values.pulses], false);
  // A moving scene starts with the picture hidden and lets the entrance reveal it.
  put([values.reveal], still && picture !== undefined);
  put([values.gather, values.tick], still && variant === 'done');
}

/** Plays a scene from its beginning and gives back how to stop it; a stopped scene tells nothing. */
export function playLogo(values: LogoValues, scene: LogoScene, tell: { settled(): void; done(): void }) {
  setLogoScene(values, scene);
  const { still, variant } = scene;
  // A still scene tells its end within this call and leaves nothing to stop.
  if (variant === undefined) return still ? tell.settled() : playEntrance(values, scene, tell.settled);
  if (variant === 'done') return still ? tell.done() : play(gather(values), tell.done);
  if (!still) return play(variant === 'save' ? turn(values) : load(values));
}

function play(animation: Animated.CompositeAnimation, ended?: () => void) {
  // A stopped animation ends with finished false, which is what keeps it silent.
  animation.start(({ finished }) => finished && ended?.());
  return () => animation.stop();
}

function playEntrance(values: LogoValues, { wait, picture }: LogoScene, settled: () => void) {
  const reveal = picture === undefined ? [] : [glide(values.reveal, 1, 360)];
  // Holds the stop of whichever animation is running. It changes when idling takes over, so the
  // function returned below must read it at the time of the call.
  let stop = play(Animated.sequence([bloom(values), ...reveal]), () => {
    settled();
    // Behind a picture nobody would see the emblem turn.
    if (wait && picture === undefined) stop = play(idle(values));
  });
  return () => stop();
}

const after = (ms: number, animation: Animated.CompositeAnimation) =>
  Animated.sequence([Animated.delay(ms), animation]);

/**
 * The parts overlap rather than wait for each other: the ring ends at 700 ms, the circles at 520 +
 * 620 = 1140 and the leaf at 820 + 420 = 1240.
 */
const bloom = ({ ring, blooms, circles, leaf }: LogoValues) =>
  Animated.parallel([
    redraw(ring, 1, 700, ease.inOut),
    after(
      180,
      Animated.stagger(
        duration.stagger + 25,
        blooms.map((petal) => glide(petal, 1, 420, ease.pop)),
      ),
    ),
    after(520, redraw(circles, 1, 620)),
    after(820, glide(leaf, 1, 420, ease.pop)),
  ]);

const idle = ({ spin, breathe }: LogoValues) =>
  Animated.parallel([
    Animated.loop(glide(spin, 1, 9000, ease.inOut)),
    Animated.loop(
      Animated.sequence([
        glide(breathe, 1, duration.breathe, ease.breathe),
        glide(breathe, 0, duration.breathe, ease.breathe),
      ]),
    ),
  ]);

function turn({ spin, pulses }: LogoValues) {
  const { petalStep, petalPulse, turn: ms } = logoVariantMotion;
  const pulse = (petal: Animated.Value) =>
    Animated.sequence([glide(petal, 1, petalPulse / 2), glide(petal, 0, petalPulse / 2, ease.inOut)]);
  // Pads the pulses to the length of a turn so that both loops stay in step: the last petal ends
  // at 7 * 90 + 360 = 990 ms, which leaves 810 of 1800.
  const rest = Math.max(0, ms - ((pulses.length - 1) * petalStep + petalPulse));
  return Animated.parallel([
    Animated.loop(glide(spin, 1, ms, Easing.linear)),
    Animated.loop(Animated.sequence([Animated.stagger(petalStep, pulses.map(pulse)), Animated.delay(rest)])),
  ]);
}

function load({ ring, ringFade }: LogoValues) {
  // The scene has just put the ring complete, and it must be empty to be drawn again. One round
  // takes 900 + 200 = 1100 ms.
  ring.setValue(0);
  return Animated.loop(
    Animated.sequence([
      redraw(ring, 1, logoVariantMotion.ringDraw, ease.inOut),
      glide(ringFade, 1, logoVariantMotion.ringFade, ease.in),
    ]),
  );
}

/**
 * Petals and tick both finish at 220 ms. The bare delay holds the group open until 480, so the
 * tick stands for 260 ms before the end is told.
 */
const gather = ({ gather: petals, tick }: LogoValues) =>
  Animated.parallel([
    glide(petals, 1, logoVariantMotion.gather, ease.in),
    after(60, glide(tick, 1, 160)),
    Animated.delay(logoVariantMotion.done),
  ]);
