/*
 * Shows the preview of the current round and closes the one the captain has looked over. Each load
 * also asks findClosed whether an earlier close went through without an answer. A close hands the
 * displayed preview to closeRound; success replaces the screen with the receipt, while a lost
 * answer or moved figures lead to a warning above the button. When the screen can no longer show
 * an outcome, it goes to tellLate instead.
 */
import { useState } from 'react';
import { Easing, Pressable, ScrollView, View } from 'react-native';
import type { LedgerStart } from '@/contract/host-state';
import { useAnswer } from '@/core/answers/use-answer';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { ConflictError, NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { clock, damascusDay, when } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { ClosedRound as Closed, RoundPreview } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { figures } from '@/kit/finance/figures';
import { Chevron } from '@/kit/text/chevron';
import { BackBar } from '@/ui/controls/back-bar';
import { Card } from '@/ui/controls/card';
import { FootBar } from '@/ui/controls/foot-bar';
import { Notice } from '@/ui/controls/notice';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { Entrance } from '@/ui/motion/entrance';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { closeRound, findClosed } from './close-round';
import { ClosedRound } from './closed-round';
import { type RoundList, RoundListSheet, roundLists } from './round-lists';
import { RoundMoneyCard } from './round-money';

interface Props {
  /**
   * Part of the request's id and of the match in findClosed, so a round left unanswered by one
   * captain is not announced to another.
   */
  owner: Id;
  currency: string;
  hidden: boolean;
  onBack: () => void;
  onOrder: (id: Id) => void;
  onLedger: (start: LedgerStart) => void;
  /** Tells what became of a round to a captain who no longer sees it closing. */
  tellLate: (text: string, error?: boolean) => void;
}

const arrival = { time: 260, easing: Easing.out(Easing.cubic) };

/**
 * Other conflicts do not count as moved figures: they cause no reload and are only thrown on to
 * the button.
 */
const hasMoved = (failure: unknown): boolean =>
  failure instanceof ConflictError && failure.detail.code === 'round_changed';

const CHANGED = 'تغيّرت الحركات أثناء المراجعة؛ حدّثنا الملخص. راجعه ثم أقفل.';

/**
 * Shown when neither the close nor the lookup after it settled the outcome. The text relies on
 * closeRound asking for the request's id with the same owner, previous round and last_seq when the
 * same preview is sent again.
 */
const UNSURE = 'لم يصل ردّ الخادم، وربما أُقفلت الجولة. اضغط مرة أخرى؛ لن تُقفل مرتين.';

const closedText = ({ round_no }: Closed) => `أُقفلت الجولة رقم ${round_no} وأُرسلت للمراجعة`;

/**
 * Worded for a captain who has left and can't press the button again. Opening the round anew runs
 * the load, and with it findClosed, which can tell what happened.
 */
const failureText = (failure: unknown) =>
  failure instanceof NetworkError
    ? 'لم يصل ردّ الخادم على إقفال الجولة. افتحها من جديد لتعرف ما صار بها.'
    : `إقفال الجولة: ${messageOf(failure)}`;

/** Where the captain looks the round over and sends it to the administration. */
export function RoundCloseScreen({ owner, currency, hidden, onBack, onOrder, onLedger, tellLate }: Props) {
  const { colors, s } = useTheme();
  const {
    answer: preview,
    error,
    isAsking,
    again,
  } = useAnswer('round', async () => {
    const next = await api.roundPreview();
    // Needs the new preview, because the unanswered round is recognized by the previous round
    // named there. If the reviewed preview named 11 and this one names 12, round 12 is announced
    // as closed; if it still names 11, nothing is told.
    const missed = findClosed(owner, next);
    if (missed) tellLate(closedText(missed));
    return next;
  });
  const [warning, setWarning] = useState('');
  // The last_seq of the preview shown last. It is undefined until the first load, which is why
  // that one raises no warning.
  const [seen, setSeen] = useState<number>();
  const [list, setList] = useState<RoundList>();
  const [closed, setClosed] = useState<Closed>();
  const m = maskedAmount(hidden, currency);
  const begin = useNewestOnly();

  // Whatever it was loaded again for: other sums than those looked over are not closed without a word.
  if (preview && preview.last_seq !== seen) {
    // Set while rendering, so React renders again at once with the new value and the condition no
    // longer holds, which prevents a loop. A first preview at 40 is only noted; a reload that
    // brings 43 also sets the warning, and one that brings 40 again changes nothing.
    setSeen(preview.last_seq);
    if (seen !== undefined) setWarning(CHANGED);
  }

  // Takes the preview the button was rendered with, so what is sent is what was on display, even
  // if a reload finishes meanwhile.
  async function close(reviewed: RoundPreview) {
    const isShown = begin();
    setWarning('');
    try {
      const round = await closeRound(owner, reviewed);
      // A later visit has already found this round closed or is closing it itself, so a message
      // from here would be one too many.
      if (!round) return;
      setClosed(round);
      if (!isShown()) tellLate(closedText(round));
    } catch (failure) {
      // The order matters: a screen that can't show the result speaks through tellLate and does
      // nothing else. A lost answer leaves the preview in place for another try. Moved figures are
      // loaded again, and the check of last_seq during the render then sets the warning.
      if (!isShown()) tellLate(failureText(failure), true);
      else if (failure instanceof NetworkError) setWarning(UNSURE);
      else if (hasMoved(failure)) await again();
      // Thrown on so that the promise given to the button rejects; otherwise a failed close would
      // look finished to it.
      throw failure;
    }
  }

  // Must stay below the hooks, since React needs the same hooks on every render.
  if (closed) return <ClosedRound round={closed} m={m} onBack={onBack} />;
  // The parts enter one after another: the period without delay, the three lists after 60, 120 and
  // 180, and the money card after 240.
  return (
    <View style={{ flex: 1 }}>
      <ScrollView testID="round-screen" contentContainerStyle={s.content}>
        <BackBar label="رجوع إلى حسابي" title="إقفال جولة اليوم" onPress={onBack} />
        <LoadFailure error={error} isAsking={isAsking} onRetry={again}>
          {!preview && <ListLoading label="جارٍ تحميل الجولة" count={4} />}
        </LoadFailure>
        {preview && (
          <>
            <Entrance {...arrival}>
              <RoundPeriod preview={preview} />
            </Entrance>
            {roundLists.map(({ key, title, icon }, index) => (
              <Entrance key={key} delay={60 * (index + 1)} {...arrival}>
                <Pressable
                  role="button"
                  aria-label={`${title}: ${preview[key].length}`}
                  onPress={() => setList(key)}
                  style={({ pressed }) => [s.card, s.row, { gap: 12, opacity: pressed ? 0.85 : 1 }]}
                >
                  <View style={{ padding: 10, borderRadius: 14, backgroundColor: colors.soft }}>
                    <Icon name={icon} size={22} />
                  </View>
                  <Text style={{ flex: 1, fontWeight: '700' }}>{title}</Text>
                  <Text style={{ fontSize: 24, fontWeight: '700', ...figures }}>{preview[key].length}</Text>
                  <Chevron size={18} color={colors.muted} />
                </Pressable>
              </Entrance>
            ))}
            <Entrance delay={60 * (roundLists.length + 1)} {...arrival}>
              <RoundMoneyCard
                preview={preview}
                m={m}
                onPress={() => onLedger({ from: damascusDay(preview.from), to: damascusDay(preview.to) })}
              />
            </Entrance>
          </>
        )}
      </ScrollView>
      {preview && (
        <FootBar>
          {warning !== '' && <Notice tone="warning" icon="refresh" text={warning} />}
          <StateButton
            icon="lock"
            label="إقفال الجولة للمراجعة"
            savingLabel="جارٍ الإقفال…"
            doneLabel="أُقفلت"
            onPress={() => close(preview)}
          />
        </FootBar>
      )}
      {list && preview && (
        <RoundListSheet
          preview={preview}
          list={list}
          m={m}
          onClose={() => setList(undefined)}
          onOrder={onOrder}
        />
      )}
    </View>
  );
}

function RoundPeriod({ preview: { captain, from, to, previous } }: { preview: RoundPreview }) {
  const { s } = useTheme();
  // Any status other than acknowledged reads as awaiting review. Without a previous round this
  // word goes unused, as the text below is then empty.
  const review = previous?.status === 'acknowledged' ? 'روجعت' : 'بانتظار المراجعة';
  const last = previous ? ` · الجولة السابقة رقم ${previous.round_no} (${review})` : '';
  return (
    <Card style={{ gap: 2 }}>
      <Text style={{ fontSize: 17, fontWeight: '700' }}>{captain}</Text>
      <Text>{`الفترة: ${when(from)} ← ${clock(to)} (بتوقيت دمشق)`}</Text>
      <Text style={[s.muted, { fontSize: 12 }]}>{`آخر مزامنة ${clock(to)}${last}`}</Text>
    </Card>
  );
}
