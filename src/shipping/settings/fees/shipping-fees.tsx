/*
 * Loads the fee sets and draws one CompanyFees panel for each company, or a loading state, or a
 * line saying that no company is linked yet. Each save passes two functions to useSettings: one
 * sends the bands, the other tells whether a given list already holds them. That check also covers
 * a removed exception: tiersOf finds no such area and gives an empty list, equal to the empty one
 * that was sent.
 */
import { useEffect, useEffectEvent } from 'react';
import { api } from '@/core/backend/client';
import type { CompanyFeeSet } from '@/domain/records/shipping';
import { LoadState } from '@/shipping/settings/load-state';
import { SettingsCard } from '@/shipping/settings/settings-card';
import { useSettings } from '@/shipping/settings/use-settings';
import { Text } from '@/ui/text/text';
import { CompanyFees } from './company-fees';
import { sameTiers, tiersOf } from './fee-bands';

interface ShippingFeesProps {
  readonly: boolean;
  /** Hears of the fees after every load and every save. */
  onLoaded?: (list: CompanyFeeSet[]) => void;
}

/** What the carriers of the captain's areas keep for collecting the money. */
export function ShippingFees({ readonly, onLoaded }: ShippingFeesProps) {
  const { settings: list, error, isAsking, again, save } = useSettings(readonly, api.captainShippingFees);
  // Calls the newest onLoaded without making it a dependency, so a parent that passes a new
  // function on each render doesn't set off another report.
  const report = useEffectEvent((loaded: CompanyFeeSet[]) => onLoaded?.(loaded));
  // Runs for each new list object, and not while there is none; an empty list is reported too.
  useEffect(() => {
    if (list) report(list);
  }, [list]);

  return (
    <SettingsCard
      testID="shipping-fees"
      icon="receipt"
      title="رسوم التحصيل لكل شركة"
      about="مبلغ ثابت تقتطعه شركة الشحن حسب قيمة الطلب. التعديل يسري على الطلبات الجديدة فقط؛ كل طلب يحتفظ برسوم وقت إنشائه."
    >
      {!list && (
        <LoadState
          testID="shipping-fees"
          label="جارٍ جلب رسوم التحصيل"
          isAsking={isAsking}
          error={readonly ? 'رسوم التحصيل تحتاج اتصالاً بالخادم' : error}
          onRetry={readonly ? undefined : again}
        />
      )}
      {list?.length === 0 && (
        <Text style={{ textAlign: 'center' }}>لا شركات شحن مربوطة بمناطقك بعد؛ تربطها الإدارة.</Text>
      )}
      {list?.map((item) => (
        <CompanyFees
          key={item.company_id}
          item={item}
          readonly={readonly}
          startOpen={list.length === 1}
          onSave={(area, tiers) =>
            save(
              () => api.captainSaveShippingFees(item.company_id, area, tiers),
              (now) => sameTiers(tiersOf(now, item.company_id, area), tiers),
            )
          }
        />
      ))}
    </SettingsCard>
  );
}
