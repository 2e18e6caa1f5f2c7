/*
 * Loads the supply report, lets the captain pick products from it, sends the picks as a request
 * and then shows that request. One of four bodies is drawn under the same head, tested in this
 * order: the sent request, loading or failure, nothing needed, the form. The report feeds the
 * draft with its rows and the sharing with its `low`. A send runs through the draft, which keeps
 * the error text, and on success replaces the form and starts sharing the document.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import type { SupplyReport, SupplyRequest } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { SkeletonList } from '@/kit/content/skeleton-list';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { haptic } from '@/platform/haptics';
import { AboveKeyboard } from '@/stock/widgets/above-keyboard';
import { BackBar } from '@/ui/controls/back-bar';
import { Button } from '@/ui/controls/button';
import { busy } from '@/ui/loading/busy';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { SendBar } from './send-bar';
import { type AttemptPlace, type SupplyWish, sendSupply } from './send-supply';
import { SentRequest } from './sent-request';
import { SupplyForm } from './supply-form';
import { useSharing } from './use-sharing';
import { useSupplyDraft } from './use-supply-draft';

interface Props {
  readonly: boolean;
  onBack: () => void;
  onTransfer: (transfer: Id) => void;
  attempts: AttemptPlace;
  /** Tells what became of a request to a captain who has left the screen by then. */
  tellLate: (text: string, isFailure?: boolean) => void;
}

/** Asks the supply officer for what the captain's warehouse needs. */
export function SupplyScreen({ readonly, onBack, onTransfer, attempts, tellLate }: Props) {
  const { answer: report, error, again } = useAnswer('report', () => api.supplyReport());
  const [sent, setSent] = useState<SupplyRequest | null>(null);
  // Until the report arrives the draft works on no rows. It holds no choice of its own at that
  // point, so the suggested picks appear as soon as the rows do.
  const draft = useSupplyDraft(report?.rows ?? []);
  // 3 stands in for the limit until the report brings its own.
  const sharing = useSharing(report?.low ?? 3);
  const begin = useNewestOnly();

  // The report comes in as an argument because `report` may still be undefined in this function;
  // the form hands over the one it was drawn from.
  async function send(seen: SupplyReport) {
    // Taken before the first await, so that it answers for this send when asked afterwards.
    const isShown = begin();
    const record = (wish: SupplyWish) => sendSupply(wish, { attempts, report: seen, look: again });
    // The draft has already put the failure into `draft.error`, which the send bar shows. The text
    // is told again only to someone who no longer sees that bar. Throwing on keeps `setSent` from
    // running without a request.
    const request = await draft.send(record).catch((failure: Error) => {
      if (!isShown()) tellLate(failure.message, true);
      throw failure;
    });
    // The screen may only rest behind a card, and come back.
    setSent(request);
    // A late success ends here: neither the haptic nor the share sheet should come up over another
    // screen.
    if (!isShown()) return tellLate(`سُجّل طلب التوريد #${request.request_no}`);
    haptic('success');
    // Not awaited, and its failure is swallowed: the request is recorded by now, so a failed share
    // must not turn the send into a failure. The text stays in `sharing.error`, which the sent
    // request is given.
    sharing.sharePdf(request).catch(() => undefined);
  }

  const head = <Head report={report} onBack={onBack} />;
  // Tested before the report, so a newer report, even one without rows, does not take the sent
  // request away.
  if (sent)
    return (
      <Page>
        {head}
        <SentRequest request={sent} sharing={sharing} onBack={onBack} />
      </Page>
    );
  // An error fills the page only while there is no report; with one at hand the form stays.
  if (!report)
    return (
      <Page>
        {head}
        {error ? <Failed error={error} onRetry={() => void again()} /> : <Loading />}
      </Page>
    );
  if (report.rows.length === 0)
    return (
      <Page>
        {head}
        <Complete />
      </Page>
    );
  // The send bar lies outside the scrolling page, so it stays in view and rises with the keyboard.
  // Without a connection the form can still be read, but the bar is gone.
  return (
    <AboveKeyboard>
      <Page>
        {head}
        <SupplyForm report={report} draft={draft} onTransfer={onTransfer} />
      </Page>
      {!readonly && <SendBar items={draft.items} error={draft.error} onSend={() => send(report)} />}
    </AboveKeyboard>
  );
}

/**
 * With "handled", a tap on a button works at once while the keyboard is open, instead of being
 * spent on closing it.
 */
const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    contentContainerStyle={useTheme().s.content}
  >
    {children}
  </ScrollView>
);

/**
 * The line with the warehouse and the limit is left out until there is a report.
 */
function Head({ report, onBack }: { report?: SupplyReport; onBack: () => void }) {
  const { s } = useTheme();
  return (
    <View style={{ gap: 4 }}>
      <BackBar label="رجوع" title="طلب من مسؤول التوريد" onPress={onBack} />
      {report && <Text style={s.muted}>{`${report.warehouse} · المنخفض ${report.low} قطع أو أقل`}</Text>}
    </View>
  );
}

const Loading = () => (
  <View {...busy('جارٍ تحميل تقرير التوريد')} style={{ gap: 16 }}>
    <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
      {[0, 1, 2].map((tile) => (
        <View key={tile} style={{ flex: 1 }}>
          <SkeletonBlock height={72} radius={16} />
        </View>
      ))}
    </View>
    <SkeletonList count={4} lines={2} amount={false} />
  </View>
);

function Failed({ error, onRetry }: { error: string; onRetry: () => void }) {
  return (
    <View style={{ alignItems: 'center', gap: 14, paddingVertical: 40 }}>
      <StateGlyph meaning="problem" size={56} />
      <Text role="alert" style={{ textAlign: 'center' }}>
        {error}
      </Text>
      <Button outline icon="refresh" label="إعادة المحاولة" onPress={onRetry} />
    </View>
  );
}

function Complete() {
  const { s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 10, paddingVertical: 40 }}>
      <StateGlyph meaning="done" size={60} />
      <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
        مستودعك مكتمل
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        لا منتجات منخفضة أو نافدة، ولا طلبات تنتظر مخزوناً.
      </Text>
    </View>
  );
}
