import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { WarehouseTransfer, WarehouseTransferDetails } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { useBack } from '@/platform/back';
import { PagedList } from '@/stock/widgets/paged-list';
import { usePager } from '@/stock/widgets/use-pager';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { notCompleted } from './not-completed';
import { ReceiptForm, receivedText } from './receipt/receipt-form';
import { TransferCard } from './transfer-card';
import { TransferSheet } from './transfer-sheet';

interface Props {
  readonly: boolean;
  header: ReactNode;
  /** The list is loaded again whenever this changes. */
  stamp: number;
  /** A transfer that the captain was led to. */
  initialId: Id | null;
  onStockChanged: () => void;
  /** Tells a captain who has left the screen by then what became of a receipt. */
  tellLate: (text: string, isFailure: boolean) => void;
}

/** Goods on their way to the captain's warehouse, and what was received of them. */
export function StockTransfers({ readonly, header, stamp, initialId, onStockChanged, tellLate }: Props) {
  const { s } = useTheme();
  const pager = usePager<WarehouseTransfer>(api.stockTransfers, { readonly, stamp, otherwise: notCompleted });
  const [transfer, setTransfer] = useState<WarehouseTransferDetails | null>(null);
  const [isReceiving, setReceiving] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [notice, setNotice] = useState('');
  const details = useDetails({
    readonly,
    show: (loaded) => {
      setTransfer(loaded);
      setReceiving(false);
    },
    tell: pager.tell,
  });
  const { isLoading } = details;

  const open = (id: Id) => {
    if (isLoading || readonly) return;
    pager.tell('');
    setNotice('');
    details.load(id, false);
  };

  const isLed = useRef(false);
  const openInitial = useEffectEvent((id: Id) => {
    if (isLed.current) return;
    isLed.current = true;
    open(id);
  });
  useEffect(() => {
    if (initialId && !readonly) openInitial(initialId);
  }, [initialId, readonly]);

  /** A receipt without an answer may be recorded too, so all that it changes is read again. */
  const wasSent = useRef(false);
  const closeReceipt = () => {
    setReceiving(false);
    if (!wasSent.current || !transfer) return;
    wasSent.current = false;
    // Details that cannot be read now would still be old when the connection is back. The list is read then.
    if (readonly) return setTransfer(null);
    details.load(transfer.id, true);
    pager.open();
    onStockChanged();
  };

  const close = () => {
    details.forget();
    setTransfer(null);
  };
  const leave = () => {
    if (isSaving) return;
    if (isReceiving) closeReceipt();
    else close();
  };
  useBack('screen', transfer && leave);

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        pager={pager}
        readonly={readonly}
        loadingLabel="جارٍ تحميل المناقلات"
        empty={
          <Empty
            icon="truck"
            title="لا توجد مناقلات واردة"
            detail="تظهر هنا الشحنات المسندة إليك بعد خروجها من المستودع الرئيسي."
          />
        }
        draw={(row) => <TransferCard transfer={row} disabled={isLoading} onOpen={() => open(row.id)} />}
      >
        {header}
        <Card style={{ gap: 4 }}>
          <Text role="heading" style={s.heading}>
            المناقلات الواردة
          </Text>
          <Text style={s.muted}>الشحنات المرسلة إلى مستودعك وإيصالات استلامها.</Text>
        </Card>
        {readonly ? (
          <Text style={s.muted}>اتصل بالإنترنت لعرض المناقلات وتأكيد الاستلام.</Text>
        ) : (
          <AlertLine text={pager.error} />
        )}
      </PagedList>
      {transfer && !isReceiving && (
        <TransferSheet
          transfer={transfer}
          notice={notice}
          error={details.error}
          isLoading={isLoading}
          readonly={readonly}
          onReceive={() => setReceiving(true)}
          onRefresh={() => details.load(transfer.id, true)}
          onClose={close}
        />
      )}
      {transfer && isReceiving && (
        <ReceiptForm
          key={`${transfer.id} ${transfer.revision}`}
          transfer={transfer}
          readonly={readonly}
          setBusy={(isBusy) => {
            wasSent.current ||= isBusy;
            setSaving(isBusy);
          }}
          tellLate={tellLate}
          close={closeReceipt}
          saved={() => {
            setNotice(receivedText);
            closeReceipt();
          }}
        />
      )}
    </View>
  );
}

interface DetailsOptions {
  readonly: boolean;
  show: (transfer: WarehouseTransferDetails) => void;
  /** Tells above the list why a transfer did not open. */
  tell: (error: string) => void;
}

/** Loads one transfer at a time, until nobody waits for it. One that is open already keeps its failure to itself. */
function useDetails({ readonly, show, tell }: DetailsOptions) {
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState('');
  const isRunning = useRef(false);
  const begin = useNewestOnly();

  const run = (isOn: boolean) => {
    isRunning.current = isOn;
    setLoading(isOn);
  };

  function load(id: Id, isOpen: boolean) {
    if (isRunning.current || readonly) return;
    const isWanted = begin();
    run(true);
    setError('');
    api
      .stockTransfer(id)
      .then((loaded) => isWanted() && show(loaded))
      .catch((failure: unknown) => isWanted() && (isOpen ? setError : tell)(messageOf(failure, notCompleted)))
      .finally(() => isWanted() && run(false));
  }

  function forget() {
    begin();
    run(false);
  }

  return { isLoading, error, load, forget };
}
