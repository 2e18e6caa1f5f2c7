import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { createKeptRequest } from '@/core/requests/kept-request';
import { checkDraft, draftItems } from '@/domain/carriers/carrier-payment';
import { damascusDay } from '@/domain/damascus';
import type { CarrierCompany, CarrierPayment } from '@/domain/records/carrier';
import type { Day, Id } from '@/domain/records/vocabulary';
import { useBusy } from '@/finance/carriers/widgets/use-busy';
import { clock } from '@/platform/clock';
import { haptic } from '@/platform/haptics';
import { dueParcels } from './due-parcels';

/** What the captain typed beside the parcels. */
export interface Typed {
  received: string;
  day: string;
  note: string;
}

interface Options {
  companies: readonly CarrierCompany[];
  /** The carrier that the screen shows. */
  start: Id | null;
  onBusy: (busy: boolean) => void;
  onSaved: (payment: CarrierPayment) => void;
}

function firstCompany({ companies, start }: Options): Id | null {
  if (companies.some(({ id }) => id === start)) return start;
  return companies.length === 1 ? (companies[0]?.id ?? null) : null;
}

/** A payment on its way into the books: typed, sent, and sent again as it was when the answer got lost. */
export function useRecord(options: Options) {
  const { onBusy, onSaved } = options;
  const today: Day = damascusDay(clock.now());
  const [company, setCompany] = useState(() => firstCompany(options));
  const [fees, setFees] = useState<ReadonlyMap<Id, string>>(new Map());
  const [typed, setTyped] = useState<Typed>({ received: '', day: today, note: '' });
  const [attempt, setAttempt] = useState(0);
  const [request] = useState(createKeptRequest);
  const [isWorking, hold] = useBusy(onBusy);
  const [hasTried, setTried] = useState(false);
  const [isLost, setLost] = useState(false);
  const [isUncertain, setUncertain] = useState(false);
  const [failure, setFailure] = useState('');
  const [payment, setPayment] = useState<CarrierPayment>();

  const question = company && `${company} ${attempt}`;
  const loaded = useAnswer(question, async () => (company ? dueParcels(company) : []));
  const parcels = loaded.answered === question ? loaded.answer : undefined;
  const lines = (parcels ?? []).flatMap((order) => {
    const feeText = fees.get(order.id);
    return feeText === undefined ? [] : [{ order, feeText }];
  });
  const { received, day, note } = typed;
  const check = checkDraft({ company, lines, receivedText: received, receivedOn: day, note, today });
  const isLocked = isWorking || isLost;

  const keep = (recorded: CarrierPayment) => {
    setUncertain(false);
    setLost(false);
    setPayment(recorded);
    onSaved(recorded);
    haptic('success');
  };
  const explain = (error: unknown) => {
    if (!(error instanceof NetworkError)) return setFailure(messageOf(error));
    setUncertain(true);
    // A refusal that follows may not speak of the payment that got lost: the fields stay locked through it.
    setLost(true);
  };

  function save() {
    setTried(true);
    if (!check.ok || !company || check.received === null || !check.receivedOn) return;
    setFailure('');
    hold(true);
    void api
      .recordCarrierPayment({
        // What the server refused is mended under the same id; only a new beginning is another payment.
        request: request.idFor(attempt),
        company,
        receivedOn: check.receivedOn,
        received: check.received,
        items: draftItems(lines).map(({ order_id, fee }) => (fee == null ? { order_id } : { order_id, fee })),
        note: note.trim(),
      })
      .then(keep, explain)
      .finally(() => hold(false));
  }

  /** The fee as typed; null leaves the parcel out. */
  const setFee = (id: Id, fee: string | null) =>
    setFees((before) => {
      const next = new Map(before);
      if (fee === null) next.delete(id);
      else next.set(id, fee);
      return next;
    });

  return {
    today,
    company,
    parcels,
    loadError: loaded.error,
    isLoading: loaded.isAsking,
    loadAgain: loaded.again,
    fees,
    lines,
    typed,
    check,
    /** Problems show from the first attempt on. */
    errors: hasTried ? check.errors : {},
    feeErrors: hasTried ? check.feeErrors : {},
    isWorking,
    isLocked,
    isLost,
    isUncertain,
    failure,
    payment,
    save,
    type: (change: Partial<Typed>) => setTyped((before) => ({ ...before, ...change })),
    setFee,
    chooseCompany(id: Id) {
      if (id === company) return;
      setCompany(id);
      setAttempt(attempt + 1);
      setFees(new Map());
    },
    toggleAll() {
      const areAll = lines.length === parcels?.length;
      setFees(new Map(areAll ? [] : parcels?.map(({ id }) => [id, fees.get(id) ?? ''])));
    },
    /** Opens a payment again that may have been recorded: from here on it is another one. */
    startAgain() {
      setAttempt(attempt + 1);
      setLost(false);
      setFailure('');
      setTried(false);
    },
  };
}

export type RecordDraft = ReturnType<typeof useRecord>;
