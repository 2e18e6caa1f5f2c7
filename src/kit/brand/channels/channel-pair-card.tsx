/*
 * Shows a page and, when there is one, its linked account in one card. Without a result the card
 * is a radio button that sinks under a touch; with one it is a plain group that reads out how each
 * link went. Both forms put the same Pair inside the same Frame, and Pair swaps captions for
 * states and drops the ring once a result is there. Between the two pictures, Connector fills on
 * selection and runs dots while the link is being saved.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Dots } from '@/kit/motion/dots';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useFlow } from '@/kit/motion/use-flow';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { Avatar } from './avatar';
import { ChannelMark } from './channel-mark';
import { type ChannelLinkState, linkStateText, StateLine } from './state-line';

export interface ChannelProfile {
  title: string;
  /** The address of an image. */
  picture?: string;
}

export interface ChannelPairResult {
  facebook?: ChannelLinkState;
  instagram?: ChannelLinkState;
}

interface Props {
  page: ChannelProfile;
  /** The account that is linked to the page. */
  instagram?: ChannelProfile;
  selected?: boolean;
  /**
   * Without it the card can't be pressed, yet it doesn't fade as a disabled one does.
   */
  onPress?: () => void;
  disabled?: boolean;
  /** The link is being saved. */
  saving?: boolean;
  /** How it went; then there is nothing left to choose. */
  result?: ChannelPairResult;
  /** Stands where the account is missing. */
  instagramNote?: string;
  testID?: string;
}

/**
 * Joins the parts with an Arabic comma and skips those that are missing or empty, so a label has
 * no stray commas.
 */
const list = (...parts: (string | undefined)[]) => parts.filter(Boolean).join('، ');

/** A page with its account: first a choice, then what became of it. */
export function ChannelPairCard(props: Props) {
  const {
    page,
    instagram,
    instagramNote,
    result,
    selected = false,
    disabled = false,
    onPress,
    testID,
  } = props;
  // Called before the branch on result, because a card can go from choice to result and its hooks
  // must run in the same order on each render.
  const sinking = useSinking(0.98, duration.feedback);

  // An empty object counts as a result too: the card stops being a choice, and a channel without a
  // state keeps its caption.
  if (result) {
    const pageText = list(page.title, 'صفحة فيسبوك', result.facebook && linkStateText(result.facebook));
    // Undefined when there is no account, and the label below then holds the page alone.
    const accountText =
      instagram &&
      list(instagram.title, 'حساب إنستغرام', result.instagram && linkStateText(result.instagram));
    return (
      <View
        accessible
        role="group"
        aria-label={[pageText, accountText].filter(Boolean).join('. ')}
        testID={testID}
      >
        <Frame selected={selected} disabled={disabled}>
          <Pair {...props} />
        </Frame>
      </View>
    );
  }
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-disabled={disabled}
      aria-label={list(
        page.title,
        'صفحة فيسبوك',
        instagram ? `مع إنستغرام ${instagram.title}` : instagramNote,
      )}
      disabled={disabled || !onPress}
      onPress={onPress}
      testID={testID}
      {...sinking.touch}
    >
      <Animated.View style={sinking.style}>
        <Frame selected={selected} disabled={disabled}>
          <Pair {...props} />
        </Frame>
      </Animated.View>
    </Pressable>
  );
}

interface FrameProps {
  selected: boolean;
  disabled: boolean;
  children: ReactNode;
}

/**
 * Padding and border add up to 15 either way: 13 + 2 when selected, 14 + 1 when not. A disabled
 * card fades only while it isn't selected, so the chosen one stays clear.
 */
function Frame({ selected, disabled, children }: FrameProps) {
  const { brand, line, radius, surface } = useUITheme();
  return (
    <View
      style={{
        minHeight: touch,
        // The contents stay where they are when the border becomes thicker.
        padding: selected ? 13 : 14,
        borderWidth: selected ? 2 : 1,
        borderColor: selected ? brand : line,
        borderRadius: radius.md,
        backgroundColor: surface,
        opacity: disabled && !selected ? 0.6 : 1,
      }}
    >
      {children}
    </View>
  );
}

/**
 * The account comes with its connector; the note appears only when there is no account.
 */
function Pair({ page, instagram, instagramNote, selected = false, saving = false, result }: Props) {
  const { inkSoft } = useUITheme();
  return (
    <>
      {/* The picture stays next to the line below it, however long the title is. */}
      <View style={[rtlRow, { alignItems: 'flex-end', gap: 12 }]}>
        <Avatar channel="facebook" picture={page.picture} />
        <Profile title={page.title} lines={2} state={result?.facebook} caption="صفحة فيسبوك" />
        {!result && <Ring selected={selected} />}
      </View>
      {instagram && (
        <>
          <Connector selected={selected} saving={saving} />
          <View style={[rtlRow, { gap: 12 }]}>
            <Avatar channel="instagram" picture={instagram.picture} />
            <Profile
              title={instagram.title}
              lines={1}
              state={result?.instagram}
              caption="حساب إنستغرام مهني مرتبط بالصفحة"
            />
          </View>
        </>
      )}
      {!instagram && instagramNote ? (
        <View style={[rtlRow, { gap: 8, marginTop: 10 }]}>
          <ChannelMark channel="instagram" size={16} color={inkSoft} />
          <T size={12} color={inkSoft} style={{ flexShrink: 1 }}>
            {instagramNote}
          </T>
        </View>
      ) : null}
    </>
  );
}

interface ProfileProps {
  title: string;
  lines: number;
  state?: ChannelLinkState;
  caption: string;
}

/**
 * Takes the width left in its row. A known state replaces the caption under the title.
 */
function Profile({ title, lines, state, caption }: ProfileProps) {
  const { inkSoft } = useUITheme();
  return (
    <View style={{ flex: 1 }}>
      <T bold numberOfLines={lines}>
        {title}
      </T>
      {state ? (
        <StateLine state={state} />
      ) : (
        <T size={12} color={inkSoft}>
          {caption}
        </T>
      )}
    </View>
  );
}

/**
 * The ring that marks the choice. It falls back to the soft ink in a theme that has no colour for
 * field lines.
 */
function Ring({ selected }: { selected: boolean }) {
  const { brand, fieldLine, inkSoft } = useUITheme();
  return (
    <View
      style={{
        alignSelf: 'center',
        width: 22,
        height: 22,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: 11,
        borderColor: selected ? brand : (fieldLine ?? inkSoft),
      }}
    >
      {selected && <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: brand }} />}
    </View>
  );
}

/** Between the two pictures; it fills when the card is chosen. */
function Connector({ selected, saving }: { selected: boolean; saving: boolean }) {
  const { brand, gold, line } = useUITheme();
  const still = useReduceMotion();
  // The dots flow only during a save and never under reduced motion, where they are still drawn
  // but stand still.
  const flow = useFlow(saving && !still);
  const selection = useSelection(selected, still);
  // Both strokes lie on the same spot, so the brand one covers the grey one as it grows. Their box
  // is 40 wide, the default size of Avatar, which keeps the line centred on the pictures.
  const stroke = { position: 'absolute', width: 2, height: 22 } as const;
  return (
    <View style={{ alignSelf: 'flex-end', alignItems: 'center', width: 40, height: 22 }}>
      <View style={[stroke, { backgroundColor: line }]} />
      <Animated.View style={[stroke, { backgroundColor: brand, transform: [{ scaleY: selection }] }]} />
      {saving && <Dots axis="y" flow={flow} moving={!still} length={16} color={gold} />}
    </View>
  );
}

/**
 * Holds a value from 0 to 1 that scales the brand stroke, and moves it whenever the selection
 * changes.
 */
function useSelection(selected: boolean, still: boolean) {
  // Made once and already at its end, so a card that starts out selected shows a full line at
  // once.
  const [selection] = useState(() => new Animated.Value(selected ? 1 : 0));
  useEffect(() => {
    // With reduced motion the value jumps to its end and no animation is started.
    if (still) {
      selection.setValue(selected ? 1 : 0);
      return;
    }
    const change = selected
      ? glide(selection, 1, duration.enter)
      : glide(selection, 0, duration.exit, ease.in);
    change.start();
    // Stops a running change before the next one starts, so quick taps don't leave two animations
    // driving one value.
    return () => change.stop();
  }, [selected, still, selection]);
  return selection;
}
