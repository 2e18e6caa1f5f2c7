/*
 * Asks the server for a statement of the chosen kind and period and shows it in one list: the
 * choice and the statement's head form the list's header, the movements its rows, the sharing
 * buttons its footer. StatementScreen owns the state, and the parts around it report taps through
 * callbacks. A changed choice goes through choose, which also takes away the statement made for
 * the earlier one, and issue then fetches another. The card of choices is titled by the chosen
 * range, the statement by its own from and to.
 */
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { View } from 'react-native';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import { damascusDay } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { IssuedStatement, StatementKind } from '@/domain/records/custody';
import type { Day } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import {
  type DayRange,
  dayTitle,
  lastWeek,
  namedDay,
  type PeriodKey,
  rangeOf,
} from '@/finance/widgets/periods';
import { RangeSheet } from '@/finance/widgets/range/range-sheet';
import { Rise } from '@/finance/widgets/rise';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { clock } from '@/platform/clock';
import { BackBar } from '@/ui/controls/back-bar';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { StatementChoice } from './statement-choice';
import { SHORT, StatementFoot } from './statement-foot';
import { StatementHead } from './statement-head';
import { StatementRow } from './statement-row';

interface Props {
  currency: string;
  /**
   * Affects the amounts on the screen only; the shared files are built from the statement without
   * it.
   */
  hidden: boolean;
  /**
   * Sets the first kind only. Later changes of this prop do not move the selection.
   */
  start: StatementKind;
  onBack: () => void;
}

/**
 * Serves the chosen range and an issued statement alike, since both have from and to. Equal days
 * are named once, others as two days with an arrow between.
 */
const titleOf = ({ from, to }: DayRange, today: Day): string =>
  from === to ? dayTitle(from, today) : `${namedDay(from)} ← ${namedDay(to)}`;

/** The captain's account for a kind of movement and a period, issued by the administration's server. */
export function StatementScreen({ currency, hidden, start, onBack }: Props) {
  const { s } = useTheme();
  // Read once when the screen opens, so that the periods do not shift under the captain when
  // midnight passes.
  const [today] = useState(() => damascusDay(clock.now()));
  const [kind, setKind] = useState(start);
  const [period, setPeriod] = useState<PeriodKey>('today');
  const [custom, setCustom] = useState(() => lastWeek(today));
  const [isChoosing, setChoosing] = useState(false);
  const [statement, setStatement] = useState<IssuedStatement>();
  const [isIssuing, setIssuing] = useState(false);
  const [error, setError] = useState('');
  const [isLong, setLong] = useState(false);
  const begin = useNewestOnly();
  const rows = statement?.rows ?? [];
  // Worked out on each render instead of being stored, so it can't fall out of step with period
  // and custom.
  const range = rangeOf(period, today, custom);
  const m = maskedAmount(hidden, currency);

  async function issue() {
    // Taken before the request goes out, so that this call can later tell whether another has
    // begun since.
    const isNewest = begin();
    setError('');
    // While a statement is being updated the earlier one stays in view; the waiting card appears
    // only when there is none.
    setIssuing(true);
    setLong(false);
    try {
      const issued = await api.issueStatement(range.from, range.to, kind);
      // An overtaken answer leaves the state alone, isIssuing included, because that now belongs
      // to the newer request.
      if (!isNewest()) return;
      setStatement(issued);
      setIssuing(false);
    } catch (failure) {
      if (isNewest()) {
        setError(messageOf(failure));
        setIssuing(false);
      }
      // Passed on so that the button awaiting this promise does not take a failure for success.
      // The retry in LoadFailure swallows it, as the message is already in error.
      throw failure;
    }
  }

  /** What is on screen is always what was asked for last, so that nothing else is shared. */
  function choose(change: () => void) {
    // React puts both changes into one render, so the old statement is not drawn under the new
    // choice.
    change();
    setStatement(undefined);
  }

  // The row key includes the index because seq alone may be 0 or repeat. Rise is keyed by the
  // reference, so a statement with a new reference mounts afresh.
  return (
    <>
      <FlashList
        testID="statement-screen"
        data={isLong ? rows : rows.slice(0, SHORT)}
        keyExtractor={(row, index) => `${row.seq} ${index}`}
        renderItem={({ item, index }) => <StatementRow row={item} isFirst={index === 0} m={m} />}
        ListHeaderComponent={
          <View style={{ gap: 16 }}>
            <BackBar label="رجوع إلى حسابي" title="كشف حساب" onPress={onBack} />
            <Rise>
              <StatementChoice
                kind={kind}
                period={period}
                title={titleOf(range, today)}
                isIssued={statement !== undefined}
                onKind={(chosen) => choose(() => setKind(chosen))}
                onPeriod={(chosen) =>
                  chosen === 'custom' ? setChoosing(true) : choose(() => setPeriod(chosen))
                }
                onEdit={() => setChoosing(true)}
                onIssue={issue}
              />
            </Rise>
            {isIssuing && !statement && (
              <Card style={{ alignItems: 'center', gap: 10, paddingVertical: 28 }}>
                <AnimatedLogo size={56} mode="wait" label="جارٍ إصدار الكشف" />
                <Text style={s.muted}>جارٍ إصدار الكشف…</Text>
              </Card>
            )}
            <LoadFailure
              boxed
              error={error}
              isAsking={isIssuing}
              onRetry={() => void issue().catch(() => undefined)}
            />
            {statement && (
              <Rise key={statement.reference}>
                <StatementHead statement={statement} title={titleOf(statement, today)} m={m} />
              </Rise>
            )}
          </View>
        }
        ListFooterComponent={
          statement && (
            <StatementFoot statement={statement} isLong={isLong} onToggle={() => setLong(!isLong)} />
          )
        }
        contentContainerStyle={{ padding: 16, paddingBottom: 40 }}
        maintainVisibleContentPosition={{ disabled: true }}
      />
      {isChoosing && (
        <RangeSheet
          today={today}
          initial={range}
          onClose={() => setChoosing(false)}
          onApply={(chosen) => {
            // Picking 'custom' in the selector only opens the sheet. The range and the period are
            // set together here, so closing the sheet without applying keeps the earlier period
            // and its statement.
            setChoosing(false);
            choose(() => {
              setCustom(chosen);
              setPeriod('custom');
            });
          }}
        />
      )}
    </>
  );
}
