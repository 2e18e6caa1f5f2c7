/*
 * Shows a payment method picker built from choice cards, with a long glow note beneath it. The
 * chosen key lives in state and returns to the cards as their value, while the note stands alone
 * with fixed text to show wrapping.
 */
import { useState } from 'react';
import { ChoiceCards } from '@/kit/choice/choice-cards';
import { GlowNote } from '@/kit/choice/glow-note';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

/**
 * The options go from rich to bare: cash has detail, note and glow, wallet drops the note, bank is
 * disabled and gives a reason instead of a detail, and the last has only a key and a title.
 */
function Methods() {
  const { brand } = useUITheme();
  // Has to equal one of the option keys for a card to start out selected.
  const [method, setMethod] = useState('cash');
  return (
    <ChoiceCards
      label="طريقة الدفع"
      value={method}
      onChange={setMethod}
      options={[
        {
          key: 'cash',
          title: 'نقدًا عند التسليم',
          detail: 'يقبض الكابتن المبلغ من الزبون ويضاف إلى عهدته.',
          note: '125,000',
          icon: <Icon name="cash" size={19} color={brand} />,
          glow: { text: 'الأكثر استعمالًا في هذه المنطقة', tone: 'gold' },
        },
        {
          key: 'wallet',
          title: 'محفظة إلكترونية',
          detail: 'يدفع الزبون من هاتفه.',
          icon: <Icon name="wallet" size={19} color={brand} />,
          glow: { text: 'يصل المبلغ فورًا', tone: 'success' },
        },
        {
          key: 'bank',
          title: 'حوالة مصرفية',
          reason: 'غير متاحة لهذا الطلب: المبلغ أقل من الحد الأدنى.',
          icon: <Icon name="store" size={19} color={brand} />,
          disabled: true,
        },
        { key: 'later', title: 'الدفع لاحقًا' },
      ]}
    />
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'choice-cards',
    draw: () => (
      <>
        <Methods />
        <GlowNote
          text="ملاحظة طويلة تمتد على أكثر من سطر واحد لأن الكلام فيها لا يكفيه عرض الشاشة كله"
          tone="info"
        />
      </>
    ),
  },
];
