/*
 * Lists the invoices and lays at most one thing over them: the sheet of a recorded invoice or the
 * form for a draft. Both are loaded through `open`, which refuses a second load while one runs and
 * puts the result in `opened`. Beginning an invoice first settles what became of a draft sent
 * earlier. The form reports back through callbacks that refresh the list, hold off the back action
 * during a save, and close the form with a notice.
 */
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { StockInvoice, StockInvoiceDetails } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { useBack } from '@/platform/back';
import { PagedList } from '@/stock/widgets/paged-list';
import { usePager } from '@/stock/widgets/use-pager';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { Notice } from '@/ui/controls/notice';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { InvoiceForm } from './composer/invoice-form';
import { InvoiceCard } from './invoice-card';
import { InvoiceSheet } from './invoice-sheet';
import { sentText } from './invoice-texts';
import { beginInvoice, type InvoiceDrafts, type Resumed } from './kept-draft';
import { notCompleted } from './not-completed';

interface Props {
  warehouse: Id;
  readonly: boolean;
  header: ReactNode;
  /** The list is loaded again whenever this changes. */
  stamp: number;
  /**
   * `beginInvoice` and the form work on this same store, so what the form keeps is what the next
   * beginning finds.
   */
  drafts: InvoiceDrafts;
  tellLate: (text: string, isFailure: boolean) => void;
}

/** What lies over the list. */
type Opened = Resumed | { invoice: StockInvoiceDetails };

/** Goods that reached the captain's warehouse, for the administration to approve. */
export function StockInvoices({ warehouse, readonly, header, stamp, drafts, tellLate }: Props) {
  const { colors, s } = useTheme();
  const pager = usePager<StockInvoice>(api.stockInvoices, { readonly, stamp, otherwise: notCompleted });
  // Null leaves the list bare. Otherwise the key that is present, `invoice` or `draft`, decides
  // which of the two is drawn, so the shapes must not share these keys.
  const [opened, setOpened] = useState<Opened | null>(null);
  const [isOpening, setOpening] = useState(false);
  /** Known before the next drawing: two presses in one moment count as one. */
  const isRunning = useRef(false);
  // Reported by the form but held here, because `leave` needs it.
  const [isSaving, setSaving] = useState(false);
  // Only `saved` sets this, so it stays above the list until another save replaces it.
  const [notice, setNotice] = useState('');
  /** Why the invoice that was begun does not open. */
  const [blocked, setBlocked] = useState('');
  const close = () => setOpened(null);
  const leave = () => {
    if (!isSaving) close();
  };
  // During a save `leave` is still handed over but closes nothing. With nothing opened, null is
  // passed instead.
  useBack('screen', opened && leave);

  // The ref guards against a second press at once; the state follows with the next drawing and
  // disables the buttons.
  const run = (isOn: boolean) => {
    isRunning.current = isOn;
    setOpening(isOn);
  };

  /** One thing opens at a time. */
  function open(load: () => Promise<Opened>, tell: (text: string) => void) {
    // The cards are disabled only while something opens, so this is also where a press on one
    // stops when `readonly` is set.
    if (isRunning.current || readonly) return;
    run(true);
    // Opening a listed invoice clears it too, so an old reason does not outlast the next attempt.
    setBlocked('');
    // `tell` decides where a failure shows: a notice with a retry for a draft, the pager's error
    // for a listed invoice. `finally` frees the guard after either outcome; otherwise one failure
    // would block every later press.
    load()
      .then(setOpened)
      .catch((failure: unknown) => tell(messageOf(failure, notCompleted)))
      .finally(() => run(false));
  }

  const begin = () =>
    open(async () => {
      // Throws when a sent draft's fate cannot be learned. The form then stays closed and the
      // reason lands in `blocked`, whose retry runs `begin` again.
      const resumed = await beginInvoice(drafts);
      // The earlier invoice turned out to be recorded, so the list loaded before may lack it.
      if (resumed.arrived) pager.open();
      return resumed;
    }, setBlocked);
  // The details are fetched before the sheet opens, since the rows of the list carry no items.
  const show = (id: Id) => open(async () => ({ invoice: await api.stockInvoice(id) }), pager.tell);

  // The sheet and the form are drawn beside the list and not in its place, so it stays mounted
  // under them.
  return (
    <View style={{ flex: 1 }}>
      <PagedList
        pager={pager}
        readonly={readonly}
        loadingLabel="جارٍ تحميل الفواتير"
        empty={<Empty title="لا توجد فواتير بعد" detail="تظهر هنا فواتيرك وفواتير الإدارة لمستودعك." />}
        draw={(invoice) => (
          <InvoiceCard invoice={invoice} disabled={isOpening} onOpen={() => show(invoice.id)} />
        )}
      >
        {header}
        <Card style={{ gap: 8 }}>
          <Text role="heading" style={s.heading}>
            فواتير المنتجات
          </Text>
          <Text style={s.muted}>أضف بضاعة وصلت إلى مستودعك. يظهر أثرها في الجرد بعد اعتماد الإدارة.</Text>
          {blocked !== '' && !readonly && (
            <Notice
              tone="warning"
              icon="info"
              text={blocked}
              action={{ label: 'إعادة المحاولة', onPress: begin }}
            />
          )}
          <Button
            icon="plus"
            label="إضافة فاتورة منتجات"
            disabled={readonly || isOpening}
            onPress={begin}
            style={{ marginTop: 4 }}
          />
        </Card>
        {notice !== '' && (
          <Text aria-live="polite" style={{ fontWeight: '700', color: colors.green }}>
            {notice}
          </Text>
        )}
        {readonly ? (
          <Text style={s.muted}>اتصل بالإنترنت لعرض الفواتير أو إرسالها.</Text>
        ) : (
          <>
            <AlertLine text={pager.error} />
            <Text role="heading" style={s.heading}>
              فواتيري
            </Text>
          </>
        )}
      </PagedList>
      {opened && 'invoice' in opened && <InvoiceSheet invoice={opened.invoice} onClose={close} />}
      {opened && 'draft' in opened && (
        <InvoiceForm
          initial={opened}
          warehouse={warehouse}
          readonly={readonly}
          drafts={drafts}
          tellLate={tellLate}
          close={close}
          setBusyState={setSaving}
          recorded={pager.open}
          saved={(reference, submitted) => {
            // Closes directly and not through `leave`: `useSaving` calls `saved` before it reports
            // the end of the save, so `isSaving` is still true and `leave` would do nothing.
            close();
            setNotice(submitted ? sentText(reference) : 'حُفظت مسودة الفاتورة.');
          }}
        />
      )}
    </View>
  );
}
