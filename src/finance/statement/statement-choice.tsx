/*
 * Shows the card on which a kind of statement and a period are picked and the statement is issued.
 * It keeps no choice of its own: the current values come in through props, each tap goes out
 * through a callback, and the selectors move only when the owner passes new values back.
 */
import { View } from 'react-native';
import { statementKinds } from '@/domain/account/statements';
import type { StatementKind } from '@/domain/records/custody';
import { EditPeriod } from '@/finance/widgets/edit-period';
import { type PeriodKey, periodOptions } from '@/finance/widgets/periods';
import { Segmented } from '@/kit/choice/segmented';
import { Card } from '@/ui/controls/card';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The line under the selector for the chosen kind. The Record type makes the compiler ask for a
 * note when a kind is added.
 */
const notes: Record<StatementKind, string> = {
  all: 'كل حركات العهدة في الفترة، مع الرصيد الافتتاحي والختامي',
  pickups: 'طلبات القبض المسلّمة: صافي المسوّقات وأجرتك',
  payments: 'ما سلّمته للإدارة في الفترة',
  wages: 'أجور التوصيل والقبض، وليست جزءاً من العهدة',
};

/**
 * The heading above the selector already says كشف, so the word is cut from the front of the
 * visible label: كشف الأجور becomes الأجور. Screen readers get the full label, and a label that
 * begins otherwise stays whole.
 */
const kindOptions = statementKinds.map(([key, label]) => ({
  key,
  label: label.replace(/^كشف /, ''),
  accessibilityLabel: label,
}));

interface Props {
  kind: StatementKind;
  /**
   * The edit button for the days appears only while this is 'custom'.
   */
  period: PeriodKey;
  /** The days of the period in words. */
  title: string;
  /**
   * Changes only the label of the button, from issuing to updating; a statement can be issued
   * again.
   */
  isIssued: boolean;
  onKind: (kind: StatementKind) => void;
  /**
   * Is also called with 'custom', at which point the days are still to be asked for.
   */
  onPeriod: (period: PeriodKey) => void;
  onEdit: () => void;
  onIssue: () => Promise<void>;
}

/** What the statement is about. */
export function StatementChoice(props: Props) {
  const { kind, period, title, isIssued, onKind, onPeriod, onEdit, onIssue } = props;
  const { s } = useTheme();
  const heading = { fontWeight: '700' } as const;
  return (
    <Card style={{ gap: 12 }}>
      <Text role="heading" style={heading}>
        نوع الكشف
      </Text>
      <Segmented label="نوع الكشف" options={kindOptions} value={kind} onChange={onKind} />
      <Text style={s.muted}>{notes[kind]}</Text>
      <View style={[s.hr, { marginVertical: 0 }]} />
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        <Text role="heading" style={[heading, { flexGrow: 1 }]}>
          الفترة
        </Text>
        {period === 'custom' && <EditPeriod onPress={onEdit} />}
        <Text style={s.muted}>{title}</Text>
      </View>
      <Segmented
        label="فترة الكشف"
        options={periodOptions}
        maxInTrack={periodOptions.length}
        value={period}
        onChange={onPeriod}
      />
      <StateButton
        icon="eye"
        label={isIssued ? 'تحديث الكشف' : 'إصدار الكشف'}
        savingLabel="جارٍ الإصدار…"
        doneLabel="جاهز"
        onPress={onIssue}
      />
    </Card>
  );
}
