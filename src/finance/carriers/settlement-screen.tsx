/*
 * Puts the carriers' figures, the filters and the chosen list on one scrolling screen, with a
 * button for recording a payment at its foot and at most one sheet on top. useSettlement owns the
 * choice and the loaded data; the head changes the choice, and the list follows it. Pressing a
 * parcel, a payment or a button sets the open sheet. What a sheet changes comes back through its
 * callbacks, which give a notice and load the data again. Sheets report work under way through one
 * busy flag, which an effect passes to the host.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { carrierTabsFor, ordersWord } from '@/domain/carriers/carrier-settlement';
import { maskedAmount } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { BackBar } from '@/ui/controls/back-bar';
import { Button } from '@/ui/controls/button';
import { FootBar } from '@/ui/controls/foot-bar';
import { SegmentTabs } from '@/ui/controls/segment-tabs';
import { SearchField } from '@/ui/fields/search-field';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CompanyStrip } from './company-strip';
import { ExportSheet } from './export/export-sheet';
import { SettlementList } from './list/settlement-list';
import { ParcelSheet } from './parcel/parcel-sheet';
import { PaymentSheet } from './payment/payment-sheet';
import { RecordSheet } from './record/record-sheet';
import { SummaryCard } from './summary-card';
import { type Settlement, useSettlement } from './use-settlement';
import { FlaggedNotice, OverdueNotice } from './warnings';

interface Props {
  currency: string;
  captain: string;
  /** Becomes another when the refreshed day tells of parcels that the figures may not hold yet. */
  news: string;
  hidden: boolean;
  /**
   * Disables recording here and is handed on to the parcel and payment sheets; the export stays
   * available.
   */
  readonly: boolean;
  backLabel: string;
  onBack: () => void;
  onOrder: (id: Id) => void;
  onNotice: (text: string, error?: boolean) => void;
  /** False once another captain has signed in. */
  isTheirs: () => boolean;
  /** A change is on its way to the server, and the captain should see its answer. */
  onBusy: (busy: boolean) => void;
}

/**
 * One value says which sheet is up, so two can't be open at once. A parcel is held whole, as it
 * was when pressed; a payment is held by its id, which also keys its sheet, so another id mounts a
 * new one.
 */
type Open =
  | { kind: 'parcel'; parcel: CarrierOrder }
  | { kind: 'payment'; id: Id }
  | { kind: 'record' }
  | { kind: 'export' };

/** What the captain settles with the carriers: parcels, payments, and what became of the rest. */
export function ShippingSettlementScreen(props: Props) {
  const { currency, captain, hidden, readonly, onNotice, isTheirs } = props;
  const { s } = useTheme();
  const settlement = useSettlement(props.news);
  const [open, setOpen] = useState<Open>();
  const [isBusy, setBusy] = useState(false);
  const { overview, choice, list, reload } = settlement;
  const m = maskedAmount(hidden, currency);
  // Also zero while the overview is missing, which keeps the record button disabled. The note
  // under the button asks for the overview too, so it doesn't say that nothing is due before that
  // is known.
  const dueCount = overview?.totals.due.count ?? 0;
  const close = () => setOpen(undefined);
  // After a lost answer the server may have made the change all the same, so the figures and the
  // shown list are loaded again. A plain close leaves them as they are.
  const closeUncertain = (isUncertain: boolean) => {
    close();
    if (isUncertain) reload();
  };
  // Leaves the open sheet alone: after a save, the record sheet can go on to show its receipt
  // while the figures behind it are loaded again.
  const tell = (text: string) => {
    onNotice(text);
    reload();
  };

  // Reads the newest onBusy without being a dependency of the effect, so a host that passes a new
  // function at each render doesn't set the effect off again.
  const tellHost = useEffectEvent(props.onBusy);
  useEffect(() => {
    tellHost(isBusy);
    // Runs before the effect follows a change of isBusy, and on unmount. Without it, leaving the
    // screen during a request would leave the host busy. Going from true to false tells the host
    // false twice, so onBusy has to bear repeats.
    return () => tellHost(false);
  }, [isBusy]);

  // The list's Entrance is keyed by the list, so another tab, carrier or search mounts it anew and
  // plays the motion again.
  return (
    <View style={{ flex: 1 }}>
      <ScrollView
        testID="shipping-settlement"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={s.content}
      >
        <Entrance>
          <BackBar label={props.backLabel} title="الشحن والتسوية" onPress={props.onBack} />
        </Entrance>
        <SettlementHead
          settlement={settlement}
          hidden={hidden}
          currency={currency}
          onExport={() => setOpen({ kind: 'export' })}
        />
        <Entrance key={list} time={180} distance={6}>
          <SettlementList
            settlement={settlement}
            m={m}
            onParcel={(parcel) => setOpen({ kind: 'parcel', parcel })}
            onPayment={(id) => setOpen({ kind: 'payment', id })}
          />
        </Entrance>
      </ScrollView>
      <FootBar>
        <Button
          testID="shipping-record"
          icon="walletin"
          label="تسجيل دفعة مقبوضة"
          disabled={readonly || dueCount === 0}
          onPress={() => setOpen({ kind: 'record' })}
        />
        {overview && !readonly && dueCount === 0 && (
          <Text style={[s.muted, { textAlign: 'center' }]}>لا طلبات بانتظار القبض الآن</Text>
        )}
      </FootBar>
      {open?.kind === 'parcel' && (
        <ParcelSheet
          parcel={open.parcel}
          {...{ m, readonly }}
          onBusy={setBusy}
          onClose={closeUncertain}
          onOpenOrder={props.onOrder}
          onOpenPayment={(id) => setOpen({ kind: 'payment', id })}
          onChanged={(parcel, text) => {
            // The open sheet holds its own copy of the parcel, which a reload doesn't reach, so
            // the changed parcel has to be put in its place here.
            setOpen({ kind: 'parcel', parcel });
            tell(text);
          }}
        />
      )}
      {open?.kind === 'payment' && (
        <PaymentSheet
          key={open.id}
          id={open.id}
          {...{ m, readonly }}
          onBusy={setBusy}
          onClose={closeUncertain}
          onVoided={({ payment_no }) => tell(`أُلغيت الدفعة رقم ${payment_no}`)}
        />
      )}
      {open?.kind === 'record' && overview && (
        <RecordSheet
          overview={overview}
          start={choice.company}
          {...{ m, hidden }}
          onBusy={setBusy}
          onClose={closeUncertain}
          onSaved={({ payment_no }) => tell(`سُجّلت الدفعة رقم ${payment_no}`)}
        />
      )}
      {open?.kind === 'export' && overview && (
        <ExportSheet
          overview={overview}
          start={choice.company}
          {...{ captain, onNotice, isTheirs }}
          onClose={close}
        />
      )}
    </View>
  );
}

interface HeadProps {
  settlement: Settlement;
  hidden: boolean;
  currency: string;
  onExport: () => void;
}

/** The figures, and everything that chooses what is listed below. */
function SettlementHead({ settlement, hidden, currency, onExport }: HeadProps) {
  const { s } = useTheme();
  const { overview, overviewError, choice, choose, search, parcels, list } = settlement;
  const { tab, company } = choice;
  // Serves as the key of the search field: raising it mounts a new field.
  const [cleared, setCleared] = useState(0);
  // Without a chosen carrier, or when the chosen one is no longer in the overview, the totals of
  // all carriers stand in.
  const summary = overview?.companies.find(({ id }) => id === company) ?? overview?.totals;
  const flagged = summary?.flagged;
  // Taken from the totals even when a carrier is chosen: 2 overdue parcels at one carrier are
  // still announced while another is being looked at.
  const overdue = overview?.totals.due.overdue ?? 0;
  const companies = overview?.companies ?? [];
  // These counts follow the chosen carrier. A tab without an entry gets no badge, and neither does
  // any tab before the overview is there.
  const badges: Partial<Record<typeof tab, number>> = {
    due: summary?.due.count,
    in_flight: summary?.in_flight.count,
    flagged: flagged?.count,
  };
  // The total counts only if the parcels carry the key of the present list; otherwise the number
  // of an earlier search would stand under the new one. Until then an ellipsis is shown.
  const found = parcels.list === list && parcels.page ? ordersWord(parcels.page.total) : '…';
  // The flagged notice is left out on its own tab and during a search. The strip needs at least
  // two carriers to choose between. A search covers every tab, so a note with the count found
  // takes the place of the tabs.
  return (
    <>
      <Entrance delay={50}>
        <SummaryCard
          overview={overview}
          error={overviewError}
          summary={summary}
          {...{ tab, hidden, currency }}
          onTab={(chosen) => {
            // The search is emptied with the tab because useSettlement lists parcels of all states
            // while a search stands; a new tab alone would leave the same list.
            choose({ tab: chosen, search: '' });
            // Lands in the same render as the choice, so the new field starts from the emptied
            // search and shows none of the letters typed before.
            setCleared(cleared + 1);
          }}
          onRetry={settlement.retry}
        />
      </Entrance>
      {overview && companies.length > 0 && (
        <Entrance delay={100}>
          <View style={{ gap: 12 }}>
            {overdue > 0 && <OverdueNotice count={overdue} />}
            {flagged && flagged.count > 0 && tab !== 'flagged' && search === '' && (
              <FlaggedNotice
                flagged={flagged}
                m={maskedAmount(hidden, currency)}
                onPress={() => choose({ tab: 'flagged' })}
              />
            )}
            {companies.length > 1 && (
              <CompanyStrip
                overview={overview}
                company={company}
                onCompany={(chosen) => choose({ company: chosen })}
              />
            )}
            <Button
              outline
              testID="shipping-export"
              icon="receipt"
              label={company ? 'تصدير كشف هذه الشركة' : 'تصدير كشف الشركات'}
              onPress={onExport}
            />
          </View>
        </Entrance>
      )}
      <Entrance delay={150}>
        <SearchField
          key={cleared} // the last letters may not have been told yet
          testID="shipping-search"
          label="ابحث في طلبات الشحن"
          placeholder="رقم الطلب أو البوليصة أو الزبون أو الهاتف"
          maxLength={60}
          pause={350}
          value={choice.search}
          onChange={(text) => choose({ search: text })}
        />
      </Entrance>
      {search === '' ? (
        <SegmentTabs
          items={carrierTabsFor(flagged, tab).map((item) => ({ ...item, badge: badges[item.key] }))}
          value={tab}
          onChange={(chosen) => choose({ tab: chosen })}
        />
      ) : (
        <Text testID="shipping-search-note" style={s.muted}>
          {`نتائج البحث في كل طلبات الشحن${company ? ' لهذه الشركة' : ''}: ${found}`}
        </Text>
      )}
    </>
  );
}
