/*
 * Shows the follow-up mode, three times of day and the message templates of an account. A press on
 * a mode or time sends just that field, and the server's answer goes up through onSaved to return
 * as new settings. Nothing is changed here beforehand, so a failed save leaves the old value on
 * show. The message rows save by themselves and share only the settings and onSaved.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import type { FollowupSettings } from '@/domain/records/followup';
import { useToast } from '@/kit/feedback/toast-context';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ModeChoice } from './mode-choice';
import { TemplateRow } from './template-row';
import { templateLooks } from './templates';
import { TimeStepper } from './time-stepper';
import { stepTime, timeRows } from './times';

interface FollowupPreferencesProps {
  settings: FollowupSettings;
  /** The captain's name. */
  captain: string;
  /**
   * Receives the server's answer, not the change that was sent.
   */
  onSaved: (settings: FollowupSettings) => void;
  /** The place of its first group among those of the screen. */
  order?: number;
}

/** How postponed orders are followed up. It belongs to the account: each press is saved there at once. */
export function FollowupPreferences({ settings, captain, onSaved, order = 0 }: FollowupPreferencesProps) {
  const { colors, s } = useTheme();
  const toast = useToast();
  const [error, setError] = useState('');

  // Failures end here as a message, which is why callers may drop the promise.
  const save = async (change: Parameters<typeof api.saveSettings>[0]) => {
    // Clearing first also makes a repeated failure a new change of the error, so the toast appears
    // again.
    setError('');
    try {
      onSaved(await api.saveSettings(change));
    } catch (failure) {
      setError(messageOf(failure));
    }
  };
  // Its line stands below the last row, often out of sight of the one that was pressed.
  const tell = useEffectEvent(() => toast.show({ title: error, meaning: 'problem' }));
  // The event function reads the current toast and message without being a dependency, so only a
  // change of the error shows a toast.
  useEffect(() => {
    if (error !== '') tell();
  }, [error]);

  return (
    <>
      <PrefGroup
        order={order}
        title="متابعة الطلبات المؤجلة"
        caption="تُحفظ في حسابك فور اختيارها، وتعود عند تسجيل الدخول."
      >
        <ModeChoice
          value={settings.followup_mode}
          onChange={(followup_mode) => void save({ followup_mode })}
        />
        {timeRows.map(({ field, title, usual, detail }) => {
          // An empty time counts as unset too, as does null.
          const time = settings[field] || usual;
          // Steps from the time on show: with no end of work set, 30 minutes further sends 21:30.
          const step = (minutes: number) => void save({ [field]: stepTime(time, minutes, usual) });
          return (
            <PrefRow key={field} icon={<Icon name="hourglass" size={18} />} title={title} detail={detail}>
              <TimeStepper title={title} time={time} onStep={step} />
            </PrefRow>
          );
        })}
        <View style={{ gap: 8, padding: 14 }}>
          <Text style={s.muted}>
            الطلبات المستحقة تبقى ظاهرة في التطبيق ولوحة الإدارة مهما كانت إعدادات الهاتف.
          </Text>
          {error !== '' && (
            <Text role="alert" style={{ color: colors.red }}>
              {error}
            </Text>
          )}
        </View>
      </PrefGroup>
      <PrefGroup
        order={order + 1}
        title="رسائل واتساب"
        caption="تُرسل عند عدم الرد أو إغلاق الهاتف. افتح الرسالة لتعديلها ومعاينتها."
      >
        {templateLooks.map((look) => (
          <TemplateRow key={look.kind} {...look} settings={settings} captain={captain} onSaved={onSaved} />
        ))}
      </PrefGroup>
    </>
  );
}
