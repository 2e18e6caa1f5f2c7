/*
 * Lets the captain edit the waiting days of every area and saves the changed ones in one request.
 * Edits live in `drafts`, keyed by area id, over the loaded settings; the changed areas, the
 * issues and the button label are all derived from the two. The same `saveAreas` serves the card's
 * own button and the screen's registry of pending changes, and the button is left out when the
 * screen does the saving.
 */
import { useState } from 'react';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { CompanyFeeSet } from '@/domain/records/shipping';
import { LoadState } from '@/shipping/settings/load-state';
import { SettingsCard } from '@/shipping/settings/settings-card';
import { useSettings } from '@/shipping/settings/use-settings';
import { Collapsible } from '@/shipping/switcher/collapsible';
import { usePendingChange } from '@/ui/registry/use-pending-change';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { changedAreas, type DayDrafts, parseDays, textsIssue, textsOf } from './area-days';
import { AreaRow } from './area-row';

interface ShippingAreasProps {
  readonly: boolean;
  /** Missing until they are loaded. */
  fees?: readonly CompanyFeeSet[];
}

/** How long parcels may wait at the carrier, area by area. */
export function ShippingAreas({ readonly, fees }: ShippingAreasProps) {
  const { settings, error, isAsking, again, save } = useSettings(readonly, () =>
    api.captainShippingSettings(),
  );
  // Holds areas that were touched; for the rest `textsOf` falls back to the saved days. Typing a
  // value and then the old one again leaves an entry here, but the area no longer counts as
  // changed.
  const [drafts, setDrafts] = useState<DayDrafts>({});
  const [saveError, setSaveError] = useState('');
  const areas = settings?.areas ?? [];
  // Compares parsed numbers, so 014 equals a saved 14. A text that is no number parses to NaN,
  // which equals nothing, so a cleared field counts as changed and is caught by the next check.
  const changed = changedAreas(areas, drafts);
  // Looks at changed areas alone, so an untouched area can't block saving the others.
  const hasIssue = changed.some((area) => textsIssue(textsOf(area, drafts)) !== null);

  // Expects that no changed area has an issue, because an unreadable text would go into the
  // request as NaN. The button's `disabled` and the `problem` given to the registry express that
  // condition.
  const saveAreas = async () => {
    setSaveError('');
    try {
      const days = changed.map((area) => {
        const { pickup, back } = textsOf(area, drafts);
        return { area_id: area.area_id, pickup_days: parseDays(pickup), return_days: parseDays(back) };
      });
      await save(
        () => api.captainShippingSettings({ areas: days }),
        (now) => changedAreas(now.areas, drafts).length === 0,
      );
      // Comes after the awaited save, so a failure leaves the typed days in place for another try.
      setDrafts({});
    } catch (failure) {
      setSaveError(messageOf(failure));
      // The message is kept for the card, and the error goes on to whoever called, so neither the
      // button nor the registry takes the save for done.
      throw failure;
    }
  };

  // Reports the number of changed areas, so the entry goes back to 0 by itself when the edits are
  // undone by hand. The result tells whether the screen offers the saving.
  const isSavedByScreen = usePendingChange('shipping-days', {
    section: 'shipping',
    count: changed.length,
    problem: hasIssue ? 'صحّح أيام المناطق المعلّمة بالأحمر قبل الاعتماد.' : null,
    apply: saveAreas,
    // Clearing the drafts is enough to bring the saved days back, since they were never
    // overwritten.
    discard() {
      setDrafts({});
      setSaveError('');
    },
  });

  return (
    <SettingsCard
      icon="truck"
      title="مناطق الشحن"
      about="لكل منطقة شركتها وأجورها، ومواعيدها: بعد اليوم الأول تصير الشحنة «تم الوصول» و«جاهزة للاستلام» لتذكّر زبونها، وبعد اليوم الثاني «حان موعد استردادها». الافتراضي 7 و14 يوماً."
    >
      {!settings && (
        <LoadState
          testID="shipping-settings"
          label="جارٍ جلب إعدادات الشحن"
          isAsking={isAsking}
          error={readonly ? 'الإعدادات تحتاج اتصالاً بالخادم' : error}
          onRetry={readonly ? undefined : again}
        />
      )}
      {settings && areas.length === 0 && (
        <Text style={{ textAlign: 'center' }}>لا مناطق شحن مربوطة بحسابك بعد؛ تضيفها الإدارة.</Text>
      )}
      {areas.map((area) => (
        <AreaRow
          key={area.area_id}
          area={area}
          days={textsOf(area, drafts)}
          onChange={(days) => setDrafts((before) => ({ ...before, [area.area_id]: days }))}
          fees={fees}
        />
      ))}
      <Collapsible open={saveError !== ''}>
        <AlertLine text={saveError} />
      </Collapsible>
      {areas.length > 0 && !isSavedByScreen && (
        <StateButton
          testID="shipping-days-save"
          label={changed.length > 1 ? `حفظ ${changed.length} مناطق` : 'حفظ المواعيد'}
          doneLabel="حُفظت"
          disabled={changed.length === 0 || hasIssue || readonly}
          onPress={saveAreas}
        />
      )}
    </SettingsCard>
  );
}
