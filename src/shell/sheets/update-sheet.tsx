import type { FrameHost } from '@/shell/host/use-host';
import { ApkUpdate } from '@/shell/updates/apk-update';
import { Sheet } from '@/ui/sheet/sheet';

/** Offers a newer release once, when nothing else wants the captain. */
export function UpdateSheet({ host }: { host: FrameHost }) {
  const { updatePrompt, updates, busy, dismissUpdate } = host;
  if (!updatePrompt) return null;
  return (
    <Sheet title="تحديث جديد متاح" onClose={dismissUpdate}>
      <ApkUpdate release={updatePrompt} updates={updates} busy={busy} later={dismissUpdate} />
    </Sheet>
  );
}
