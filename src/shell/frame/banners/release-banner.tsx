/*
 * Announces an available release and leads to the updates screen, where the banner itself is not
 * shown.
 */
import type { UpdateState } from '@/core/updates/update-state';
import type { FrameHost } from '@/shell/host/use-host';
import { UpdateBanner } from '@/ui/banner/update-banner';

/**
 * The order decides: installing wins over downloading, and both over isReady.
 */
function labelOf({ installing, downloading, isReady }: UpdateState) {
  if (installing) return 'جارٍ فتح التثبيت';
  if (downloading) return 'جارٍ تنزيل التحديث';
  return isReady ? 'جاهز للتثبيت' : 'تحديث متاح';
}

/** A newer release, for as long as there is one. */
export function ReleaseBanner({ host }: { host: FrameHost }) {
  const { updates, screen, sheet, confirmation, updatePrompt } = host;
  if (!updates.release || screen === 'updates') return null;
  // The banner is inactive during this work, and also while a sheet, a confirmation or the update
  // prompt is open.
  const isWorking = updates.downloading || updates.installing;
  return (
    <UpdateBanner
      label={labelOf(updates)}
      version={updates.release.versionName}
      active={!(isWorking || sheet || confirmation || updatePrompt)}
      onPress={() => host.navigate('updates')}
    />
  );
}
