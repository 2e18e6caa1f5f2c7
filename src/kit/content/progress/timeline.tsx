/*
 * Lists steps from top to bottom, each with a marker at the right and its texts beside it. The
 * state of a step decides its marker, the colour of the line down to the next one and the word
 * that is read out. Every row is a single item for screen readers, so its parts are joined into
 * one label.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

/**
 * The width of the marker column as well as of the circle, so the connecting line runs through the
 * middle of the circles.
 */
const MARKER = 18;

/**
 * Only spoken, never drawn: the state is otherwise shown by the marker alone. A tag on the current
 * step is read in place of its word.
 */
const words = { done: 'تمّ', current: 'الآن', next: 'لاحقاً' };

export interface TimelineStep {
  key: string;
  label: string;
  value?: string;
  detail?: string;
  state: keyof typeof words;
  /** Shown on the current step only. */
  tag?: string;
}

interface Props {
  steps: readonly TimelineStep[];
  label?: string;
  testID?: string;
}

/** What is done, what is on, and what comes next. */
export const Timeline = ({ steps, label, testID }: Props) => (
  <View role="list" aria-label={label} testID={testID}>
    {steps.map((step, index) => (
      <Step key={step.key} step={step} isLast={index === steps.length - 1} />
    ))}
  </View>
);

/**
 * The marker column stretches to the height of the texts, and the line takes what the circle
 * leaves. The space between two steps is padding inside the text column, so that the line spans it
 * too; the last step has neither line nor padding.
 */
function Step({ step, isLast }: { step: TimelineStep; isLast: boolean }) {
  // A theme without a fill colour of its own falls back to the brand colour.
  const { brand, brandFill = brand, brandSoft, ink, inkSoft, line } = useUITheme();
  const { label, value, detail, state } = step;
  // An empty tag counts as none: no badge is drawn and the word for the state is read.
  const tag = state === 'current' ? step.tag : undefined;
  return (
    <View
      accessible
      role="listitem"
      aria-label={[label, value, detail, tag || words[state]].filter(Boolean).join('، ')}
      style={{ flexDirection: 'row-reverse', gap: 12 }}
    >
      <View aria-hidden style={{ width: MARKER, alignItems: 'center', gap: 3, paddingTop: 3 }}>
        <Marker state={state} />
        {!isLast && (
          <View style={{ flex: 1, width: 2, backgroundColor: state === 'done' ? brandFill : line }} />
        )}
      </View>
      <View style={{ flex: 1, paddingBottom: isLast ? 0 : 14 }}>
        <View style={[rtlRow, { flexWrap: 'wrap', columnGap: 8 }]}>
          <T size={13} color={inkSoft} style={{ flexShrink: 1 }}>
            {label}
          </T>
          {tag ? (
            <View style={{ paddingHorizontal: 8, borderRadius: 999, backgroundColor: brandSoft }}>
              <T bold size={11.5} color={brand}>
                {tag}
              </T>
            </View>
          ) : null}
        </View>
        {value ? (
          <T bold color={state === 'next' ? inkSoft : ink}>
            {value}
          </T>
        ) : null}
        {detail ? (
          <T size={12.5} color={inkSoft}>
            {detail}
          </T>
        ) : null}
      </View>
    </View>
  );
}

/**
 * A filled circle with a tick when done, a ring with a dot when current, an empty grey ring for
 * what comes next.
 */
function Marker({ state }: Pick<TimelineStep, 'state'>) {
  const { brand, brandFill = brand, line, onBrand, surface } = useUITheme();
  const isDone = state === 'done';
  return (
    <View
      style={{
        width: MARKER,
        height: MARKER,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: isDone ? 0 : 2,
        borderColor: state === 'current' ? brand : line,
        borderRadius: MARKER / 2,
        backgroundColor: isDone ? brandFill : surface,
      }}
    >
      {isDone && <LineGlyph d="M5 12.5L10 17.5L19 7.5" size={11} strokeWidth={3.2} color={onBrand} />}
      {state === 'current' && (
        <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: brand }} />
      )}
    </View>
  );
}
