/*
 * Presents a highlighted card that slides in and invites the captain to send the customer the
 * details by WhatsApp and the photo by the phone's share sheet. They are separate buttons because
 * the link carries text alone. One useShareRun serves both, so a second press during a running
 * share does nothing, and a new share clears the previous error.
 */
import type { ShippingReceipt } from '@/domain/records/shipping';
import { PillButton } from '@/shipping/widgets/pill-button';
import { FieldError } from '@/ui/fields/field-error';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { openWhatsApp } from './open-whatsapp';
import { noticeWhatsApp, type ShareContext } from './share-context';
import { shareNoticeImage } from './share-notice-image';
import { useShareRun } from './use-share-run';

interface ShareOfferProps {
  context: ShareContext;
  /**
   * When null, the photo button stays in place but is disabled and its label says that the photo
   * is not available now.
   */
  receipt: ShippingReceipt | null;
  readonly: boolean;
  title?: string;
}

/** Right after a notice was stored: the customer should have it too. */
export function ShareOffer({
  context,
  receipt,
  readonly,
  title = 'شارك الإشعار مع الزبون',
}: ShareOfferProps) {
  const { colors, s } = useTheme();
  // A failure of either button ends up in the same line at the bottom; busy holds 'wa' or 'img' so
  // that just the pressed button shows progress.
  const { busy, error, run } = useShareRun();
  return (
    <Entrance distance={16} style={{ gap: 10, padding: 16, borderRadius: 20, backgroundColor: colors.soft }}>
      <Text role="heading" style={{ fontSize: 17, fontWeight: '700' }}>
        {title}
      </Text>
      <Text style={s.muted}>
        واتساب يرسل التفاصيل ورابط التتبّع، أما الصورة فتُرسل من زر المشاركة لأن روابط واتساب لا ترفق الصور.
      </Text>
      <PillButton
        icon="wa"
        label="أرسل التفاصيل عبر واتساب"
        disabled={readonly}
        busy={busy === 'wa'}
        onPress={() => void run('wa', () => openWhatsApp(noticeWhatsApp(context)))}
      />
      <PillButton
        kind="outline"
        icon="receipt"
        label={receipt ? 'شارك صورة الإشعار' : 'صورة الإشعار غير متاحة الآن'}
        disabled={readonly || !receipt}
        busy={busy === 'img'}
        onPress={() => receipt && void run('img', () => shareNoticeImage(context.order, receipt))}
      />
      <FieldError message={error} />
    </Entrance>
  );
}
