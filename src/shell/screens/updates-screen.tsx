/*
 * Shows the installed version and offers two separate ways to a newer one: a new package and new
 * scripts for the installed package. Package state comes ready in host.updates, and this page only
 * triggers the search and draws the release. Scripts are checked, fetched and applied here through
 * scriptUpdates, with the host showing messages and asking before the restart. Each part has its
 * own condition, so one can appear without the other.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { useBrandSource } from '@/core/brand/use-brand-source';
import { config } from '@/core/config';
import { messageOf } from '@/core/message-of';
import { captainStore } from '@/core/store/captain';
import { versionText } from '@/core/version-text';
import { backLabel } from '@/domain/back-label';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { scriptUpdates } from '@/platform/script-updates';
import { ApkUpdate } from '@/shell/updates/apk-update';
import { Card } from '@/ui/controls/card';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RowIcon } from './row-icon';
import { ScreenPage } from './screen-page';

/**
 * isNewerOffered is about packages only; a waiting script update changes neither the text nor its
 * colour.
 */
function VersionCard({ business, isNewerOffered }: { business: string; isNewerOffered: boolean }) {
  const { colors, s } = useTheme();
  return (
    <Card style={[s.row, { gap: 14 }]}>
      <AnimatedLogo size={56} image={useBrandSource()} label={`شعار ${business}`} />
      <View style={{ flex: 1 }}>
        <Text style={s.muted}>الإصدار الحالي</Text>
        <Text style={{ fontSize: 20, fontWeight: '700', fontVariant: ['tabular-nums'] }}>{versionText}</Text>
        <Text style={{ fontSize: 13, color: isNewerOffered ? colors.action : colors.green }}>
          {isNewerOffered ? 'إصدار أحدث متاح للتثبيت' : 'أنت على آخر إصدار متاح'}
        </Text>
      </View>
    </Card>
  );
}

/** Looks for new scripts of the installed package. */
async function checkScripts(host: Host) {
  // Set before the first await, so the row is disabled while the check runs and can't start a
  // second one.
  host.set({ uiUpdateChecking: true });
  try {
    const { isAvailable } = await scriptUpdates.check();
    // Leaves early when there is nothing to fetch; the finally block still runs and frees the row.
    if (!isAvailable) return host.show('الواجهات محدثة');
    await scriptUpdates.fetch();
    // The question comes only after the fetch has succeeded, so agreeing needs a restart and no
    // further download. The call isn't awaited, so the checking flag is cleared without waiting
    // for the captain's answer.
    host.confirm({
      title: 'تحديث الواجهات جاهز',
      message: 'حفظ التحديث. إعادة تشغيل التطبيق لتطبيقه؟',
      label: 'إعادة التشغيل',
      async work() {
        // Asks the store at the moment of confirmation, because an operation may have started
        // since the question opened and the host passed in here is from the earlier render.
        // Throwing, rather than returning, makes the work count as failed, so the confirmation
        // isn't taken as done.
        if (captainStore.get().busy) throw new Error('انتظر اكتمال العملية');
        await scriptUpdates.reload();
      },
    });
  } catch (failure) {
    // Covers both the check and the fetch. An error from the restart doesn't come here, since that
    // work runs later, from the confirmation.
    host.show(messageOf(failure), true);
  } finally {
    host.set({ uiUpdateChecking: false });
  }
}

export function UpdatesScreen({ host }: { host: Host }) {
  // updatesFrom is the screen that the captain came from; it gives both the back label and the
  // target, so the two can't differ.
  const { business, prefs, updates, updatesFrom, uiUpdateChecking, busy, navigate } = host;
  // supported controls the search group alone; a release is drawn whenever there is one. Scripts
  // get no group in a quick preview build, where the preview bar fetches them.
  const { supported, release, checking, downloading } = updates;
  const saveAutoDownload = (autoDownload: boolean) => {
    // Saves only this one preference. The switch shows prefs.autoDownload and not a local copy, so
    // a failed save is reported and leaves no separate value to undo.
    host.store.savePreferences({ autoDownload }).catch((failure: Error) => host.show(failure.message, true));
  };
  return (
    <ScreenPage
      testID="updates-screen"
      title="تحديث التطبيق"
      backLabel={backLabel(updatesFrom)}
      onBack={() => navigate(updatesFrom)}
    >
      <VersionCard business={business} isNewerOffered={release !== null} />
      {supported && (
        <PrefGroup order={0} title="التطبيق">
          <PrefRow
            icon={<RowIcon name="flash" />}
            title="تنزيل التحديثات تلقائياً"
            detail="عبر Wi-Fi فقط، ثم يسألك قبل التثبيت"
          >
            <FlexSwitch
              label="تنزيل التحديثات تلقائيًا عبر Wi-Fi"
              value={prefs.autoDownload}
              onChange={saveAutoDownload}
            />
          </PrefRow>
          <PrefAction
            testID="updates-check"
            icon={<RowIcon name="search" />}
            title={checking ? 'جارٍ البحث…' : 'البحث عن تحديث'}
            disabled={checking || downloading}
            onPress={() => void host.checkUpdates()}
          />
        </PrefGroup>
      )}
      {release && <ApkUpdate release={release} updates={updates} busy={busy} />}
      {scriptUpdates.isEnabled() && !config.quickPreview && (
        <PrefGroup order={1} title="الواجهات">
          <PrefAction
            icon={<RowIcon name="refresh" />}
            title={uiUpdateChecking ? 'جارٍ التحقق…' : 'التحقق من تحديث الواجهات'}
            detail="تحديث صغير يصل دون تثبيت جديد"
            disabled={uiUpdateChecking || busy}
            onPress={() => void checkScripts(host)}
          />
        </PrefGroup>
      )}
    </ScreenPage>
  );
}
