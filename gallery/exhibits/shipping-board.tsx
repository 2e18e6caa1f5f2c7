/*
 * Gathers the pieces of the shipping screens into five exhibits, drawn from fixed data. Nothing
 * here keeps state: handlers do nothing, so each piece stays in the state its props describe. The
 * sections and the sample order come from shared modules, so changes there show up here as well.
 */
import { View } from 'react-native';
import { shippingSections } from '@/domain/shipping/board';
import { NoParcels, NothingFound, SortingParcels } from '@/shipping/board/empty-board';
import { CustomerStep } from '@/shipping/board/reminders/customer-step';
import { RemindProgress } from '@/shipping/board/reminders/remind-progress';
import { parcelFacts } from '@/shipping/board/reminders/reminders';
import { ActionStrip } from '@/shipping/board/rows/action-strip';
import { AreaHeading } from '@/shipping/board/rows/area-heading';
import { FilterRow } from '@/shipping/board/rows/filter-row';
import { SectionHeader } from '@/shipping/board/rows/section-header';
import { StockEmpty, StockError, StockLoading } from '@/shipping/carrier-stock/stock-state';
import { AreaRow } from '@/shipping/settings/areas/area-row';
import { BandRow } from '@/shipping/settings/fees/band-row';
import { Notice } from '@/ui/controls/notice';
import type { Exhibit } from '../exhibit';
import { parcels } from '../sample-orders';

const ignore = () => undefined;

/**
 * The keys are what FilterRow's value refers to; 'b' is selected below. The third label is long on
 * purpose of layout, next to two short ones.
 */
const filters = [
  { key: 'a', label: 'الفرقان', count: 12 },
  { key: 'b', label: 'العزيزية', count: 7 },
  { key: 'c', label: 'حي الشيخ مقصود الغربي قرب الدوار الكبير', count: 1 },
];

/**
 * Built once when the module loads, from empty lookups, and then passed to the CustomerStep of the
 * reminder exhibit.
 */
const facts = parcelFacts({ due: {}, companies: {}, country: '', template: '' });

export const exhibits: Exhibit[] = [
  {
    name: 'shipping-board-rows',
    // The index varies the headers without extra data: the first has count 0 and is open, the
    // second 17 and closed, the third, if there is one, 34 and open.
    draw: () => (
      <View style={{ gap: 8 }}>
        {shippingSections.map((section, index) => (
          <SectionHeader
            key={section.key}
            section={section}
            count={index * 17}
            isOpen={index % 2 === 0}
            onPress={ignore}
          />
        ))}
        <ActionStrip
          testID="strip"
          label="ذكّر الزبائن"
          hint="3 من 5 ينتظرون"
          icon="wa"
          tone="warning"
          onPress={ignore}
        />
        <FilterRow testID="filter" label="المنطقة" options={filters} value="b" onChange={ignore} />
        <AreaHeading label="حلب · العزيزية" count={7} />
        <Notice
          testID="notice"
          tone="warning"
          icon="hourglass"
          text="تعذّر جلب مواعيد الاستلام؛ تُعرض الشحنات بمراحلها فقط. تعذّر الاتصال بالخادم"
          action={{ label: 'إعادة المحاولة', onPress: ignore }}
        />
      </View>
    ),
  },
  {
    name: 'shipping-board-empty',
    draw: () => (
      <View style={{ gap: 12 }}>
        <NoParcels onStock={ignore} />
        <NothingFound onClear={ignore} />
        <SortingParcels />
      </View>
    ),
  },
  {
    name: 'pickup-reminder',
    // slice(0, 1) takes at most one sample, and an empty sample list simply draws no CustomerStep,
    // where reading the first element directly would throw. The position and count of
    // RemindProgress are fixed and independent of that list.
    draw: () => (
      <View style={{ gap: 12 }}>
        <RemindProgress position={2} count={5} />
        {parcels.slice(0, 1).map(({ order }) => (
          <CustomerStep
            key={order.id}
            order={order}
            facts={facts}
            isReminded
            onOpen={ignore}
            onSkip={ignore}
            onClose={ignore}
          />
        ))}
      </View>
    ),
  },
  {
    name: 'carrier-stock-states',
    // StockError is drawn twice so that both values of readonly can be compared, one of them with
    // a message.
    draw: () => (
      <View style={{ gap: 12 }}>
        <StockLoading />
        <StockError readonly error="الجرد يحتاج اتصالاً بالخادم" onRetry={ignore} />
        <StockError readonly={false} error="" onRetry={ignore} />
        <StockEmpty />
      </View>
    ),
  },
  {
    name: 'shipping-settings-faults',
    // Both rows show input at odds with its limits. The area has 7 pickup and 14 return days
    // stored, while the fields hold '14' for both. The band starts at 100,001 but ends at '50',
    // and its fee is blank. The issues are passed in ready-made, not worked out here, so the
    // amount in the message must be edited together with from.
    draw: () => (
      <View style={{ gap: 12 }}>
        <AreaRow
          area={{
            area_id: 'a',
            name: 'الفرقان',
            province: 'حلب',
            company: 'الشهباء للشحن',
            delivery_fee: 30_000,
            officer_fee: 5000,
            pickup_days: 7,
            return_days: 14,
            is_default: false,
          }}
          days={{ pickup: '14', back: '14' }}
          onChange={ignore}
        />
        <BandRow
          testID="band"
          index={1}
          from={100_001}
          row={{ key: 't', to: '50', fee: '' }}
          last={false}
          only={false}
          issues={{
            to: 'النهاية يجب ألا تقل عن البداية (100,001 ل.س)',
            fee: 'اكتب رسوم التحصيل بالليرة',
          }}
          onChange={ignore}
          onRemove={ignore}
        />
      </View>
    ),
  },
];
