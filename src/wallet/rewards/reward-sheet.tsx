/*
 * Shows one reward in a sheet: the details to check, a footer with the single next step, and a
 * closing view once the delivery is recorded. RewardSheet handles closing and picks the view by
 * delivery.done; Body and Footer draw the task and delivery they are given and hand actions back
 * through callbacks. When a refusal is stale, the changed fields drive three things together: the
 * flags in the body, the names in the footer's note, and the scroll to the topmost of them.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import type { ClubClaim } from '@/domain/records/wallet';
import { useBack } from '@/platform/back';
import { Accordion } from '@/ui/controls/accordion';
import { Button } from '@/ui/controls/button';
import { CopyButton } from '@/ui/controls/copy-button';
import { Settled } from '@/ui/controls/settled';
import { StatusBadge } from '@/ui/controls/status-badge';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { dial, openChat } from '@/wallet/contact';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { NoteBox } from '@/wallet/widgets/note-box';
import { RefusalNote } from '@/wallet/widgets/refusal-note';
import { Section } from '@/wallet/widgets/section';
import { TextLink } from '@/wallet/widgets/text-link';
import { LARGE_TEXT, useReadingScale } from '@/wallet/widgets/use-reading-scale';
import { when } from '@/wallet/widgets/when';
import { type ClubField, clubFieldNames, rewardKind, rewardKinds, stageLook } from './club-rules';
import { BoldMixed } from './mixed-text';
import { nextStepOf } from './next-step';
import { RewardThumb } from './reward-thumb';
import { RewardTimeline } from './reward-timeline';
import type { Delivery } from './use-rewards';

interface RewardSheetProps {
  task: ClubClaim;
  /**
   * When false, the stage badge gives way to one saying that the reward has moved on, calling is
   * not possible, and the confirm step is never offered.
   */
  mine: boolean;
  prefs: Preferences;
  /**
   * Disables confirming and resending; closing, reviewing and refreshing stay available.
   */
  readonly: boolean;
  delivery: Delivery;
  onClose: () => void;
  onDeliver: () => void;
  /**
   * Until delivery.reviewed is true, a stale refusal keeps the review step in the place of
   * confirming.
   */
  onReviewed: () => void;
  onRefresh: () => void;
}

type Place = 'head' | 'recipient' | 'address' | 'method';

/** Where each field stands, from the top. */
const places: readonly [Place, readonly ClubField[]][] = [
  ['head', ['reward_name']],
  ['recipient', ['recipient_name', 'phone']],
  ['address', ['address']],
  ['method', ['delivery_method']],
];

const CHANGED = 'عدّلتها الإدارة';

/** Brings the first value that changed under the captain into view. */
function useChangeInView({ refusal, refusalKey, changed }: Delivery) {
  const motion = useMotion();
  const scroller = useRef<ScrollView>(null);
  // A ref and not state, since positions matter just at the moment of scrolling and a new one need
  // not draw anything. The head reports no position and stays at 0, the top.
  const tops = useRef<Record<Place, number>>({ head: 0, recipient: 0, address: 0, method: 0 });
  // As an effect event it reads the current motion setting without making a change of that setting
  // a reason to scroll again.
  const showChange = useEffectEvent(() => {
    // The order of places decides, not that of changed: if address and phone both changed, the
    // recipient section is found first.
    const first = places.find(([, fields]) => fields.some((field) => changed.includes(field)));
    // Leaves 8 units of room above the section: a top of 240 scrolls to 232, and the head's 0 is
    // held at 0 instead of -8.
    if (first) scroller.current?.scrollTo({ y: Math.max(0, tops.current[first[0]] - 8), animated: motion });
  });
  const isStale = refusal?.kind === 'stale';
  // biome-ignore lint/correctness/useExhaustiveDependencies: every refusal shows its changes anew
  useEffect(() => {
    if (isStale) showChange();
  }, [isStale, changed, refusalKey]);
  const onPlace = (place: Place, y: number) => {
    tops.current[place] = y;
  };
  return { scroller, onPlace };
}

/** One reward over the list: read, handed over, and what came of it. */
export function RewardSheet(props: RewardSheetProps) {
  const { task, delivery, onClose } = props;
  const { busy, done } = delivery;
  // Given to Sheet as closeRef, so the back key and the footer's buttons ask the sheet to close
  // instead of calling onClose themselves.
  const closer = useRef<() => void>(null);
  const close = () => closer.current?.();
  const { scroller, onPlace } = useChangeInView(delivery);
  // Answers true even while busy: the press counts as handled, and the captain neither closes the
  // sheet nor leaves the screen while a delivery is being sent.
  useBack('screen', () => {
    if (!busy) close();
    return true;
  });
  // Once done is set, it replaces both the content and the footer, and the title takes its number
  // from that claim. closeDisabled follows busy for the same reason as the back key.
  return (
    <Sheet
      steady
      holdHeight
      testID="reward-sheet"
      title={`جائزة #${(done ?? task).request_no}`}
      closeDisabled={busy}
      closeRef={closer}
      scrollRef={scroller}
      onClose={onClose}
      footer={
        done ? (
          <FadeIn>
            <Button label="تم" onPress={close} />
          </FadeIn>
        ) : (
          <Footer {...props} close={close} />
        )
      }
    >
      {done ? <Delivered claim={done} /> : <Body {...props} onPlace={onPlace} />}
    </Sheet>
  );
}

function Delivered({ claim }: { claim: ClubClaim }) {
  const { s } = useTheme();
  // Empty for cash and gifts, so the line below then begins with the time of the record.
  const stock = rewardKind(claim) === 'product' ? 'خرج المنتج من مخزونك مرة واحدة. ' : '';
  return (
    <FadeIn>
      <View testID="reward-delivered" style={{ alignItems: 'center', gap: 10, paddingVertical: 16 }}>
        <View aria-hidden>
          <AnimatedLogo size={76} variant="done" label="تم التسليم" />
        </View>
        <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
          {`تم تسليم الجائزة #${claim.request_no}`}
        </Text>
        <Text style={{ fontWeight: '700', textAlign: 'center' }}>
          <BoldMixed text={claim.reward_name} />
          {` · ${claim.recipient_name}`}
        </Text>
        <Text style={[s.muted, { textAlign: 'center' }]}>
          {`${stock}سُجّل التسليم ${when(claim.updated_at)}، ويظهر في تطبيق المسوّقة «تم الاستلام».`}
        </Text>
      </View>
    </FadeIn>
  );
}

type BodyProps = Pick<RewardSheetProps, 'task' | 'mine' | 'delivery'> & {
  onPlace: (place: Place, y: number) => void;
};

function Body({ task, mine, delivery: { refusal, changed }, onPlace }: BodyProps) {
  const { s } = useTheme();
  const isStale = refusal?.kind === 'stale';
  // Gives the label, or false when the refusal is not stale or none of the fields changed. The
  // recipient's name and phone share one section, and so one flag.
  const flag = (...fields: ClubField[]) =>
    isStale && fields.some((field) => changed.includes(field)) && CHANGED;
  // A claim that is finished, cancelled or with someone else leaves no reason to call, and without
  // a number there is nothing to dial.
  const canCall = mine && Boolean(task.phone) && task.stage !== 'fulfilled' && task.stage !== 'rejected';
  // Remembers whether calling was possible when the sheet opened. If the reward is then cancelled
  // or moves to someone else, the two buttons stay in place but disabled, so the content below
  // them does not jump. If calling was not possible at first, the row appears as soon as it is.
  const [couldCall] = useState(canCall);
  const { description, terms, phone, address, delivery_method: method } = task;
  // Optional texts are tested with a ternary that ends in null: with && an empty string would be
  // left as a child outside Text, which React Native can refuse. A cancelled reward shows a note
  // in place of the timeline, where it has no step.
  return (
    <>
      <Head task={task} mine={mine} flag={flag('reward_name')} />
      {description ? <Text style={s.muted}>{description}</Text> : null}
      <Section title="المستلمة" flag={flag('recipient_name', 'phone')} onY={(y) => onPlace('recipient', y)}>
        <Text style={{ fontSize: 18, fontWeight: '700' }}>{task.recipient_name}</Text>
        {phone ? <Text style={[s.muted, { fontVariant: ['tabular-nums'] }]}>{phone}</Text> : null}
        {(couldCall || canCall) && (
          <View style={s.row}>
            <Button
              outline
              icon="phone"
              label="اتصال"
              disabled={!canCall}
              onPress={() => dial(phone)}
              style={{ flex: 1 }}
            />
            <Button
              outline
              icon="wa"
              label="واتساب"
              disabled={!canCall}
              onPress={() => openChat(phone)}
              style={{ flex: 1 }}
            />
          </View>
        )}
      </Section>
      {address ? (
        <Section title="عنوان التسليم" flag={flag('address')} onY={(y) => onPlace('address', y)}>
          <View style={s.row}>
            <Text style={{ flex: 1 }}>{address}</Text>
            <CopyButton value={address} label="العنوان" />
          </View>
        </Section>
      ) : null}
      {method ? (
        <Section title="طريقة الاستلام" flag={flag('delivery_method')} onY={(y) => onPlace('method', y)}>
          <Text>{method}</Text>
        </Section>
      ) : null}
      <NoteBox tone="info" icon="gift">
        <Text style={{ fontSize: 14 }}>الجائزة مجانية للمستلمة: لا تحصّل أي مبلغ.</Text>
        {rewardKind(task) === 'product' && (
          <Text style={{ fontSize: 14 }}>يخرج المنتج من مخزونك مرة واحدة عند تأكيد التسليم.</Text>
        )}
      </NoteBox>
      {terms ? (
        <Accordion title="شروط الجائزة">
          <Text>{terms}</Text>
        </Accordion>
      ) : null}
      {task.stage === 'rejected' ? (
        <NoteBox tone="danger" icon="xc">
          <Text style={{ fontSize: 14 }}>{`ألغت الإدارة هذه الجائزة ${when(task.updated_at)}.`}</Text>
        </NoteBox>
      ) : (
        <Section title="مسار الجائزة">
          <RewardTimeline task={task} />
        </Section>
      )}
    </>
  );
}

function Head({ task, mine, flag }: Pick<BodyProps, 'task' | 'mine'> & { flag: string | false }) {
  const { s } = useTheme();
  // Undefined for a stage that clubStages does not list; the head then shows no stage badge.
  const stage = stageLook(task.stage);
  return (
    <View style={[s.row, { alignItems: 'flex-start', gap: 12 }]}>
      <RewardThumb task={task} size={64} />
      <View style={{ flex: 1, gap: 4 }}>
        {!mine && <StatusBadge label="لم تعد معك" tone="neutral" icon="swap" />}
        {mine && stage && <StatusBadge label={stage.label} tone={stage.tone} icon={stage.icon} />}
        <Text role="heading" style={s.heading}>
          <BoldMixed text={task.reward_name} />
        </Text>
        <Text style={[s.muted, { fontSize: 12 }]}>{rewardKinds[rewardKind(task)].label}</Text>
        {flag && <StatusBadge label={flag} tone="warning" />}
      </View>
    </View>
  );
}

type FooterProps = RewardSheetProps & { close: () => void };

function Footer(props: FooterProps) {
  const { task, mine, readonly, delivery, close } = props;
  const { s } = useTheme();
  const { refusal, refusalKey, reviewed, changed, busy } = delivery;
  const isLarge = useReadingScale() >= LARGE_TEXT;
  // Worked out here for the key and the texts, and again in Next for the button. Both calls must
  // get the same four values, or the key would not match the button drawn.
  const next = nextStepOf({ stage: task.stage, mine, refusal, reviewed });
  // Empty when the change lies outside the compared fields; the note then says in general words
  // that details have changed.
  const names = changed.map((field) => clubFieldNames[field]).join('، ');
  // The key mounts a new button when the step changes, so no press or hold state passes from
  // reviewing to confirming.
  const step = next && (
    <Settled key={next}>
      <Next {...props} />
    </Settled>
  );
  // refusalKey is part of both fade keys, so a repeated refusal can appear anew even when its text
  // is the same; reviewed in the second key fades in the step that follows a review. The way back
  // is a full button without a refusal, and a smaller link under a stale one. With large text both
  // give way, the button just during the confirm step.
  return (
    <>
      {refusal && (
        <FadeIn key={`refusal ${refusalKey}`}>
          <RefusalNote
            refusal={refusal}
            changes={refusal.kind === 'stale' && (names ? `تغيّر: ${names}` : 'تغيّرت تفاصيلها لدى الإدارة')}
          />
        </FadeIn>
      )}
      {!refusal && next === 'confirm' && (
        <Text style={[s.muted, { textAlign: 'center' }]}>
          {readonly
            ? 'التأكيد يحتاج اتصالاً بالإنترنت.'
            : `أكّد بعد أن تستلم ${task.recipient_name} الهدية بيدها.`}
        </Text>
      )}
      {!refusal && mine && task.stage === 'preparing' && (
        <NoteBox tone="info" icon="hourglass">
          <Text style={{ fontSize: 14 }}>تجهّزها الإدارة الآن؛ يصلك إشعار حين تصبح معك جاهزة للتسليم.</Text>
        </NoteBox>
      )}
      {refusal ? <FadeIn key={`next ${refusalKey} ${reviewed}`}>{step}</FadeIn> : step}
      {!refusal && !(next === 'confirm' && isLarge) && (
        <Button outline label="رجوع إلى الجوائز" disabled={busy} onPress={close} />
      )}
      {refusal?.kind === 'stale' && !isLarge && (
        <TextLink centred icon="back" label="رجوع إلى الجوائز" disabled={busy} onPress={close} />
      )}
    </>
  );
}

/**
 * Draws the button for the step. Resending and confirming run the same onDeliver, but a first
 * confirmation takes a hold and a repeat takes a simple press.
 */
function Next(props: FooterProps) {
  const { task, mine, prefs, readonly, delivery, onDeliver, onReviewed, onRefresh, close } = props;
  const { busy, refusal, reviewed } = delivery;
  // busy is no input here, so sending alone does not swap the button: it stays and shows its
  // pending label.
  switch (nextStepOf({ stage: task.stage, mine, refusal, reviewed })) {
    case 'resend':
      return (
        <Button
          icon="refresh"
          label={busy ? 'جارٍ إعادة الإرسال…' : 'إعادة المحاولة'}
          disabled={busy || readonly}
          onPress={onDeliver}
        />
      );
    case 'leave':
      return <Button outline label="رجوع إلى الجوائز" disabled={busy} onPress={close} />;
    case 'refresh':
      return <Button outline icon="refresh" label="تحديث الجوائز" disabled={busy} onPress={onRefresh} />;
    case 'review':
      return <Button outline icon="check" label="راجعت التعديل" onPress={onReviewed} />;
    case 'confirm':
      return (
        <HoldToConfirm
          prefs={prefs}
          testID="reward-confirm"
          action="تأكيد تسليم الجائزة"
          label="اضغط مطوّلًا لتأكيد التسليم"
          pendingLabel="جارٍ تثبيت التسليم…"
          pending={busy}
          disabled={readonly}
          onConfirm={onDeliver}
        />
      );
    // Footer mounts no Next for null; the case completes the switch over NextStep, so every path
    // returns a value.
    case null:
      return null;
  }
}
