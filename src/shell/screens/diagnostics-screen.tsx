/*
 * Shows whether notifications can reach this phone and offers the actions that repair or test the
 * path. A check reads push.diagnostics and stores its outcome in the host as pushCheck, and
 * findings turns that into rows. The host also keeps pushChecking, which names and disables the
 * check button. Since both live in the host, the screen holds no state of its own.
 */
import type { Host } from '@/contract/host';
import type { PushCheck } from '@/contract/host-state';
import { messageOf } from '@/core/message-of';
import { push } from '@/core/push/push';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { links } from '@/platform/links';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RowIcon } from './row-icon';
import { ScreenPage } from './screen-page';

/**
 * Keys are the permission statuses that have a text of their own; findings shows any other status
 * as it came.
 */
const permissions = new Map([
  ['granted', 'مسموح'],
  ['denied', 'مرفوض: اسمح بها من إعدادات الجهاز'],
  ['undetermined', 'لم يُطلب بعد'],
]);

/**
 * For results that pass or fail. The preview row goes around it with a neutral icon, since being a
 * preview build is neither.
 */
function Finding({ title, detail, isGood }: { title: string; detail: string; isGood: boolean }) {
  const { green, red } = useTheme().colors;
  const icon = isGood ? <RowIcon name="checkc" color={green} /> : <RowIcon name="xc" color={red} />;
  return <PrefRow icon={icon} title={title} detail={detail} />;
}

/** Each link of the chain that brings a notification to this phone. */
function findings({ error, permission, configured = false, bound = false, preview }: PushCheck) {
  // A failed check has no values for the links, and the defaults would draw them all as broken, so
  // the error stands alone.
  if (error) return [<Finding key="error" isGood={false} title="تعذّر الفحص" detail={error} />];
  // A missing permission becomes an empty text, which is not 'granted' and so gets the red icon
  // with a blank detail.
  const allowed = permission ?? '';
  // An absent configured or bound counts as false and is shown as a failed link. When preview is
  // false the last entry is false too, which React draws as nothing.
  return [
    <Finding
      key="permission"
      title="إذن الإشعارات"
      isGood={allowed === 'granted'}
      detail={permissions.get(allowed) ?? allowed}
    />,
    <Finding
      key="service"
      title="خدمة الإشعارات"
      isGood={configured}
      detail={configured ? 'مضمّنة في هذا البناء' : 'غير مضمّنة في هذا البناء'}
    />,
    <Finding
      key="binding"
      title="ربط الهاتف بحسابك"
      isGood={bound}
      detail={bound ? 'محفوظ' : 'غير محفوظ: اضغط «تفعيل إشعارات الجهاز»'}
    />,
    preview && (
      <PrefRow
        key="preview"
        icon={<RowIcon name="info" />}
        title="نسخة معاينة"
        detail="حزمة مستقلة عن التطبيق المنشور"
      />
    ),
  ];
}

async function check({ set }: Host) {
  // The previous pushCheck is left in place, so its rows stay on screen until the new result
  // replaces them.
  set({ pushChecking: true });
  try {
    const { permission, configured, bound, preview } = await push.diagnostics();
    set({ pushCheck: { permission, configured, bound, preview } });
  } catch (failure) {
    // Stores the error without any other field; findings looks at it first and draws a single row.
    set({ pushCheck: { error: messageOf(failure) } });
  } finally {
    // Runs after success and failure alike; without it a failed check would leave the button
    // disabled.
    set({ pushChecking: false });
  }
}

function checkTitle({ pushChecking, pushCheck }: Host) {
  // Comes first because during a repeated check the old result is still there and would otherwise
  // decide the title.
  if (pushChecking) return 'جارٍ الفحص…';
  return pushCheck ? 'إعادة الفحص' : 'فحص الحالة';
}

export function DiagnosticsScreen({ host }: { host: Host }) {
  const { busy, readonly, pushCheck, pushChecking, navigate } = host;
  const { s } = useTheme();
  return (
    <ScreenPage
      testID="diagnostics-screen"
      title="الإشعارات وفحص الاتصال"
      backLabel="رجوع إلى الإعدادات"
      onBack={() => navigate('settings')}
    >
      <Text style={s.muted}>تصل إشعارات الطلبات إلى هذا الهاتف وحسابك فقط، وتفتح الطلب المرتبط بها.</Text>
      <PrefGroup order={0} title="الإشعارات على هذا الهاتف">
        <PrefAction
          testID="diag-enable"
          icon={<RowIcon name="bell" />}
          title="تفعيل إشعارات الجهاز"
          detail="يطلب الإذن ويربط هذا الهاتف بحسابك"
          disabled={busy || readonly}
          onPress={() => void host.enablePush()}
        />
        <PrefAction
          testID="diag-test"
          icon={<RowIcon name="msg" />}
          title="إرسال إشعار تجريبي"
          detail="يصلك خلال ثوانٍ إن كان الاتصال سليماً"
          disabled={busy || readonly}
          onPress={() => {
            // The catch keeps a failed test from becoming an unhandled rejection; nothing on this
            // screen waits for the outcome.
            host.run(push.test, 'تم إرسال الاختبار لهذا الجهاز', { close: false }).catch(() => undefined);
          }}
        />
        <PrefAction
          icon={<RowIcon name="sliders" />}
          title="فتح إعدادات الجهاز"
          detail="للسماح بالإشعارات إن رفضتها سابقاً"
          onPress={() => {
            // Opening the device settings can fail, and the captain is then told through host.show
            // instead of the press seeming to do nothing.
            links.openSettings().catch((failure: unknown) => host.show(messageOf(failure), true));
          }}
        />
      </PrefGroup>
      <PrefGroup order={1} title="فحص الاتصال">
        {pushCheck && findings(pushCheck)}
        <PrefAction
          testID="diag-check"
          icon={<RowIcon name="refresh" />}
          title={checkTitle(host)}
          detail={pushCheck ? undefined : 'يعرض كل حلقة في وصول الإشعار وحالتها'}
          disabled={pushChecking}
          onPress={() => void check(host)}
        />
      </PrefGroup>
    </ScreenPage>
  );
}
