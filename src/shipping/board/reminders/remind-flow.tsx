/*
 * Walks through a queue of orders one at a time inside a sheet and opens a chat with the reminder
 * for each. The position is the only pointer: opening or skipping moves it forward by one, and
 * once it passes the last order the closing view takes the place of the customer. A successful
 * opening is reported to the caller through onMark and also kept here for the final count.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { DirectionalSwap } from '@/shipping/switcher/directional-swap';
import { Button } from '@/ui/controls/button';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CustomerStep } from './customer-step';
import { RemindProgress } from './remind-progress';
import { openReminder, type ParcelFacts } from './reminders';

interface RemindFlowProps {
  /** As it was when the flow opened. */
  queue: readonly Order[];
  /**
   * Read once to find the starting place, then on each render for the note that a customer was
   * reminded.
   */
  reminded: ReadonlySet<Id>;
  facts: ParcelFacts;
  onMark: (order: Order) => void;
  onClose: () => void;
  onError: (text: string) => void;
}

/** Where the first customer stands who was not reminded today. */
const startOf = (queue: readonly Order[], reminded: ReadonlySet<Id>) =>
  Math.max(
    0,
    queue.findIndex(({ id }) => !reminded.has(id)),
  );

/** Leads through the customers whose parcels wait; each message leaves by the captain's own tap. */
export function RemindFlow({ queue, reminded, facts, onMark, onClose, onError }: RemindFlowProps) {
  // Worked out on the first render only, so marking customers later doesn't make the flow jump.
  // With the first of three reminded it starts at 1; with all three reminded findIndex gives -1,
  // which becomes 0, and the flow starts over from the first.
  const [position, setPosition] = useState(() => startOf(queue, reminded));
  const [opened, setOpened] = useState<readonly Id[]>([]);
  // A ref rather than state, because it must hold at once: a second tap before the next render
  // would still see the old state and open the chat twice.
  const isOpening = useRef(false);
  // Undefined once the position equals the queue's length, which brings up the closing view; an
  // empty queue shows it straight away.
  const order = queue[position];

  /** The captain may have gone on while the phone was opening the chat. */
  const goOn = (from: number) => setPosition((at) => (at === from ? at + 1 : at));

  const open = async (reminding: Order) => {
    if (isOpening.current) return;
    isOpening.current = true;
    const isOpened = await openReminder(facts.linkFor(reminding), onError);
    isOpening.current = false;
    // A failed opening was already reported through onError. The customer stays in place,
    // unmarked, and can be tried again.
    if (!isOpened) return;
    onMark(reminding);
    // The id is taken out before it is appended, so the final count has each order once.
    setOpened((before) => [...before.filter((id) => id !== reminding.id), reminding.id]);
    // This is the position from the render in which the tap fell. Tapped at 2 and skipped to 3
    // during the wait, the flow stays at 3 instead of passing over a customer.
    goOn(position);
  };

  return (
    <BackSheet title="ذكّر الزبائن بالاستلام" testID="remind-flow" onClose={onClose}>
      <RemindProgress position={position} count={queue.length} />
      <DirectionalSwap index={position}>
        {order ? (
          <CustomerStep
            order={order}
            facts={facts}
            isReminded={reminded.has(order.id) || opened.includes(order.id)}
            onOpen={() => void open(order)}
            onSkip={() => goOn(position)}
            onClose={onClose}
          />
        ) : (
          <Finished count={opened.length} onClose={onClose} />
        )}
      </DirectionalSwap>
    </BackSheet>
  );
}

function Finished({ count, onClose }: { count: number; onClose: () => void }) {
  const { s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <OlvessaLogoLoader variant="done" size={72} label="تم" />
      <Text aria-live="polite" style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>
        {count > 0 ? `فُتح واتساب لـ ${count} من الزبائن` : 'لم يُرسَل أي تذكير'}
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        كل رسالة خرجت بضغطتك أنت؛ التطبيق لا يرسل شيئاً وحده. تظهر «ذُكّر اليوم» على بطاقة كل زبون.
      </Text>
      <Button label="تم" style={{ alignSelf: 'stretch' }} onPress={onClose} />
    </View>
  );
}
