/*
 * Draws a segmented bar of counts with a legend under it, either one line of entries or a grid of
 * tiles. Counts are first raised to at least 0, then turned into running shares, and each stage
 * becomes a full-width layer scaled to its share from the right. The layers are stacked with the
 * first on top, so each shows only its own segment. If earlier counts are given, the layers start
 * from their shares and glide to the new ones, unless motion is reduced.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { stageShares, totalOf } from './stage-shares';

/**
 * For each tone two colour names of the theme: the strong one for bar, dot and marked border, the
 * soft one for the ground of a tile that is not empty.
 */
const tokens = {
  idle: ['inkSoft', 'surfaceAlt'],
  info: ['info', 'infoSoft'],
  gold: ['gold', 'goldSoft'],
  done: ['success', 'successSoft'],
} as const;

export type StageTone = keyof typeof tokens;

export interface StagePart {
  key: string;
  label: string;
  /** Below 0 counts as 0. */
  count: number;
  tone: StageTone;
  /** Read out after the count. */
  hint?: string;
}

interface Props {
  /** In the order of the stages. */
  parts: readonly StagePart[];
  /** The counts before, from which the bar moves on. */
  from?: readonly number[];
  /** Read out after each count. */
  unit?: string;
  /** A thin bar with its legend in one line. */
  compact?: boolean;
  /** Key of the stage that is marked. */
  current?: string;
  testID?: string;
}

/**
 * Drops empty strings only, so a missing unit leaves no space at the end while a count of 0 would
 * stay.
 */
const join = (...parts: (string | number | undefined)[]) => parts.filter((part) => part !== '').join(' ');

/** How many things stand at which stage. */
export function StageTrack({ parts, from, unit = '', compact = false, current, testID }: Props) {
  const { surfaceAlt } = useUITheme();
  // Raised here once, so that the bar, the legend and the spoken text agree on the same numbers.
  const stages = parts.map((part) => ({ ...part, count: Math.max(0, part.count) }));
  const counts = stages.map(({ count }) => count);
  // Also the maximum that is read out, with 1 in place of 0; the value read out is the count of
  // the last stage. At 0 no layer is drawn and the empty track remains.
  const total = totalOf(counts);
  const values = useShares(counts, from);

  return (
    <View testID={testID} style={{ gap: compact ? 6 : 12 }}>
      <View
        accessible
        role="progressbar"
        aria-label={stages.map(({ label, count }) => join(`${label}: ${count}`, unit)).join('، ')}
        aria-valuemin={0}
        aria-valuemax={total || 1}
        aria-valuenow={counts.at(-1) ?? 0}
        style={{ height: compact ? 8 : 12, borderRadius: 6, overflow: 'hidden', backgroundColor: surfaceAlt }}
      >
        {total > 0 &&
          // The first stage lies on top, so that each shows only where the ones before it end.
          stages
            .map((stage, index) => <Layer key={stage.key} tone={stage.tone} share={values[index]} />)
            .reverse()}
      </View>
      {compact ? (
        <View aria-hidden style={[rtlRow, { flexWrap: 'wrap', columnGap: 12, rowGap: 2 }]}>
          {stages
            .filter(({ count }) => count > 0)
            .map((stage) => (
              <Entry key={stage.key} tone={stage.tone} text={`${stage.label} ${stage.count}`} />
            ))}
        </View>
      ) : (
        <View style={[rtlRow, { alignItems: 'stretch', flexWrap: 'wrap', gap: 8 }]}>
          {stages.map((stage) => (
            <Tile key={stage.key} stage={stage} unit={unit} isCurrent={stage.key === current} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Counts 1, 1, 2 give shares 0.25, 0.5 and 1: the last layer fills the bar, the second covers half
 * of it and the first a quarter. The idle tone is translucent, so each layer has an opaque ground
 * of its own; without it the longer layers beneath would shine through.
 */
function Layer({ tone, share }: { tone: StageTone; share?: Animated.Value }) {
  const theme = useUITheme();
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { transformOrigin: 'right', transform: share ? [{ scaleX: share }] : [] },
        { backgroundColor: theme.surfaceAlt },
      ]}
    >
      <View
        style={{ flex: 1, backgroundColor: theme[tokens[tone][0]], opacity: tone === 'idle' ? 0.35 : 1 }}
      />
    </Animated.View>
  );
}

/**
 * A dot with its text, used in the compact legend and as the heading of a tile.
 */
function Entry({ tone, text, lines = 1 }: { tone: StageTone; text: string; lines?: number }) {
  const theme = useUITheme();
  return (
    <View style={[rtlRow, { gap: 6 }]}>
      <View
        style={{
          width: 8,
          height: 8,
          borderRadius: 4,
          backgroundColor: theme[tokens[tone][0]],
          opacity: tone === 'idle' ? 0.5 : 1,
        }}
      />
      <T size={12} color={theme.inkSoft} numberOfLines={lines} style={{ flexShrink: 1 }}>
        {text}
      </T>
    </View>
  );
}

/**
 * Read out as one group: label, count with unit, hint, and whether it is the current stage. A
 * basis of 47% lets two tiles share a row, and growing fills what is left.
 */
function Tile({ stage, unit, isCurrent }: { stage: StagePart; unit: string; isCurrent: boolean }) {
  const theme = useUITheme();
  const { label, count, tone, hint } = stage;
  const [ink, soft] = tokens[tone];
  return (
    <View
      accessible
      role="group"
      aria-label={[join(`${label}: ${count}`, unit), hint, isCurrent && 'الحالة الحالية']
        .filter(Boolean)
        .join('، ')}
      style={{
        flexGrow: 1,
        flexBasis: '47%',
        minWidth: 132,
        padding: 10,
        borderWidth: isCurrent ? 1.5 : 1,
        borderColor: isCurrent ? theme[ink] : theme.line,
        borderRadius: theme.radius.sm,
        backgroundColor: count > 0 ? theme[soft] : theme.surface,
      }}
    >
      <Entry tone={tone} text={label} lines={2} />
      <T
        bold
        size={20}
        color={count > 0 ? theme.ink : theme.inkSoft}
        style={{ fontVariant: ['tabular-nums'] }}
      >
        {count}
      </T>
    </View>
  );
}

/** The share up to which each stage fills the bar; it moves on from the counts before. */
function useShares(counts: readonly number[], from?: readonly number[]) {
  const still = useReduceMotion();
  const target = stageShares(counts);
  // Earlier counts are used only if they match the stages in number and differ from the new ones;
  // otherwise the bar starts where it ends.
  const isMoving =
    !still && from !== undefined && from.length === counts.length && from.join() !== counts.join();
  const start = isMoving ? stageShares(from) : target;
  // From [2, 1, 1] to [1, 1, 2] the values start at 0.5, 0.75, 1 and end at 0.25, 0.5, 1.
  const [values, setValues] = useState(() => start.map((share) => new Animated.Value(share)));
  // Another number of stages needs another list of values. Setting state while drawing makes React
  // draw again at once, and the check on length keeps this from going round in circles.
  if (values.length !== target.length) setValues(start.map((share) => new Animated.Value(share)));

  // Puts every value at its start before anything moves. Without motion start and target are
  // equal, so this alone brings the bar to its final shares.
  const move = useEffectEvent(() => {
    for (const [index, value] of values.entries()) value.setValue(start[index] ?? 0);
    if (!isMoving) return undefined;
    // The earlier state stands for a moment, then all layers move together, so that the borders
    // between them stay in step.
    const change = Animated.sequence([
      Animated.delay(duration.feedback),
      Animated.parallel(
        values.map((value, index) => glide(value, target[index] ?? 0, duration.screen, ease.inOut)),
      ),
    ]);
    change.start();
    return () => change.stop();
  });
  // Start and target as text: lists with the same shares give the same string, so a mere redraw
  // neither restarts nor stops a running change.
  const way = `${start.join()} ${target.join()}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the shares are lists, made anew for every drawing
  useEffect(() => move(), [way, isMoving]);
  return values;
}
