/*
 * Draws the switches that hide amounts and the one that allows a private profit, each bound to one
 * boolean of the draft.
 */
import { PrefGroup } from '@/kit/preferences/pref-group';
import type { SectionProps } from './section-props';
import { SwitchRow } from './switch-row';

/**
 * The detail under the profit switch is chosen by its draft value, so the text turns with the
 * switch. The same field reaches further: the navigation section passes it to the bar editor,
 * which offers the profits tab and the presets containing it only while it is on.
 */
export const MoneySection = ({ draft, edit }: SectionProps) => (
  <>
    <PrefGroup order={0} title="الخصوصية" caption="لمن يرى شاشتك أو إشعاراتك.">
      <SwitchRow
        icon="eye"
        title="إخفاء الرصيد على الشاشة"
        value={draft.hideBalance}
        onChange={(hideBalance) => edit({ hideBalance })}
      />
      <SwitchRow
        icon="bell"
        title="إخفاء المبالغ في الإشعارات"
        detail="تظهر «••••» فلا تُقرأ على شاشة القفل، وتراها كاملة داخل التطبيق."
        value={draft.hideNotificationAmounts}
        onChange={(hideNotificationAmounts) => edit({ hideNotificationAmounts })}
      />
    </PrefGroup>
    <PrefGroup order={1} title="البيع الخاص">
      <SwitchRow
        icon="cash"
        title="إضافة ربحي على طلبات البيع الخاصة"
        detail={
          draft.privateProfit
            ? 'تكتب ربحك لكل منتج ضمن سقفه عند البيع من زر «+»، ويحفظه التطبيق في «أرباحي الخاصة».'
            : 'طلبات البيع الخاصة بسعر الإدارة دون إضافة ربح.'
        }
        value={draft.privateProfit}
        onChange={(privateProfit) => edit({ privateProfit })}
        testID="pref-private-profit"
      />
    </PrefGroup>
  </>
);
