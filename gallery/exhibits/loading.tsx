/*
 * Gathers the loading indicators on one page: the animated logo, the logo loader in its variants,
 * and the placeholders for company, summary and list.
 */
import { View } from 'react-native';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { CompanyLoading } from '@/ui/loading/company-loading';
import { ListLoading } from '@/ui/loading/list-loading';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { SummaryLoading } from '@/ui/loading/summary-loading';
import type { Exhibit } from '../exhibit';

export const exhibits: Exhibit[] = [
  {
    name: 'loading',
    // The fetch loader appears with and without a size, to show its default beside 48. The second
    // list is cut down to one row with one line and no amount, and its testID tells it apart from
    // the full list.
    draw: () => (
      <View style={{ gap: 24 }}>
        <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', alignItems: 'center', gap: 16 }}>
          <AnimatedLogo />
          <OlvessaLogoLoader variant="save" size={48} />
          <OlvessaLogoLoader variant="fetch" size={48} />
          <OlvessaLogoLoader variant="done" size={48} />
          <OlvessaLogoLoader variant="fetch" />
        </View>
        <CompanyLoading onRetry={() => undefined} />
        <SummaryLoading label="جارٍ تحميل أرباحك" />
        <ListLoading label="جارٍ تحميل الطلبات" />
        <ListLoading label="جارٍ تحميل الإشعارات" count={1} lines={1} amount={false} testID="short" />
      </View>
    ),
  },
];
