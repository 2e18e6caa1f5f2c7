/*
 * Lets the user pick one carrier or all of them and share the statement as a PDF or an Excel
 * workbook. Both buttons go through `share`, which gets the statement from `build`, asks
 * `isTheirs`, and then hands it to the writer of that format. `build` keeps the last statement
 * beside the company it was gathered for, so the second format needs no new requests while the
 * choice stands. Progress texts come from the gathering and are cleared when it ends, well or
 * badly.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { messageOf } from '@/core/message-of';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { CarrierStatement } from '@/domain/carriers/carrier-statement';
import type { CarrierOverview } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { shareCarrierPdf, shareCarrierWorkbook } from '@/finance/statement/share-statement';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { gatherStatement } from './gather-statement';

interface Props {
  overview: CarrierOverview;
  /**
   * Seeds the choice when the sheet mounts; a later change of this prop does not move it.
   */
  start: Id | null;
  captain: string;
  onClose: () => void;
  /**
   * Called here for failures, with `error` set to true.
   */
  onNotice: (text: string, error?: boolean) => void;
  isTheirs: () => boolean;
}

/** Shares what the carriers owe and paid as a document. */
export function ExportSheet({ overview, start, captain, onClose, onNotice, isTheirs }: Props) {
  const { s, colors } = useTheme();
  const [company, setCompany] = useState(start);
  const [progress, setProgress] = useState('');
  // Both files of one choice come from the same statement.
  const [built, setBuilt] = useState<{ company: Id | null; statement: CarrierStatement }>();
  const { companies, totals } = overview;
  // Nothing is found when `company` is null, and the totals of all carriers then stand in for the
  // counts below.
  const chosen = companies.find(({ id }) => id === company);
  const { due, in_flight, flagged } = chosen ?? totals;
  const counts = [`${ordersWord(due.count)} لم تُقبض`, `${ordersWord(in_flight.count)} لم تصل`];
  // The flagged count may be missing and is left out at zero, while the other two are shown even
  // when they are zero.
  if (flagged && flagged.count > 0) counts.push(`${ordersWord(flagged.count)} معلّمة`);

  async function build(): Promise<CarrierStatement> {
    // Before the first gathering `built?.company` is undefined, which is not equal to null, so the
    // choice of all carriers is gathered too and not taken for one already built. Going from one
    // carrier to another and back gathers again, because a single statement is kept.
    if (built?.company === company) return built.statement;
    const statement = await gatherStatement(overview, company, captain, setProgress);
    setProgress('');
    setBuilt({ company, statement });
    return statement;
  }

  // Makes the press handler for one format; the two buttons differ in the writer they pass.
  const share = (write: (statement: CarrierStatement) => Promise<unknown>) => async () => {
    try {
      const statement = await build();
      // Whoever signed in while it was gathered must not get it.
      if (isTheirs()) await write(statement);
    } catch (error) {
      // `build` clears the text on success alone, so a failure halfway would leave the last
      // progress line standing.
      setProgress('');
      onNotice(messageOf(error), true);
      // Thrown again so that the promise given to the button rejects; swallowed here, it would
      // resolve just as after a success.
      throw error;
    }
  };

  const labels = { savingLabel: 'جارٍ التجهيز…', doneLabel: 'تم' };
  return (
    <BackSheet
      testID="carrier-export-sheet"
      title="تصدير الكشف"
      onClose={onClose}
      footer={
        <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
          <View style={{ flex: 1 }}>
            <StateButton
              {...labels}
              testID="carrier-export-pdf"
              icon="receipt"
              label="PDF"
              onPress={share(shareCarrierPdf)}
            />
          </View>
          <View style={{ flex: 1 }}>
            <StateButton
              {...labels}
              outline
              testID="carrier-export-xlsx"
              icon="chart"
              label="Excel"
              onPress={share(shareCarrierWorkbook)}
            />
          </View>
        </View>
      }
    >
      <Text style={s.muted}>
        كل طرد وصل إلى الشركة بحالته ورسومه وصافيه، والدفعات التي قبضتها منها، مع إجماليات الشاشة.
      </Text>
      {companies.length > 1 && (
        <View role="radiogroup" style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
          {[{ id: null, name: 'كل الشركات' }, ...companies].map(({ id, name }) => (
            <ChoiceChip
              key={id}
              testID={`carrier-export-company-${id ?? 'all'}`}
              label={name}
              on={id === company}
              onPress={() => setCompany(id)}
            />
          ))}
        </View>
      )}
      <View style={{ gap: 2, padding: 14, borderRadius: 16, backgroundColor: colors.soft }}>
        <Text style={{ fontWeight: '700' }}>{chosen?.name ?? 'كل شركات الشحن'}</Text>
        <Text style={s.muted}>{counts.join(' · ')}</Text>
      </View>
      {progress !== '' && (
        <Text aria-live="polite" style={[s.muted, { textAlign: 'center' }]}>
          {progress}
        </Text>
      )}
    </BackSheet>
  );
}
