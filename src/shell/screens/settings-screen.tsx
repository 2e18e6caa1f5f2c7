/*
 * Draws the settings page, with groups for the application, the fingerprint and the account. It
 * holds no state: rows navigate through the host, and values such as the release badge are read
 * from it at each render. The fingerprint group is left out altogether when biometric.available()
 * says no. Signing out is not done by the press itself; signOut is handed to host.confirm as the
 * work behind a question.
 */
import type { Host } from '@/contract/host';
import { appVersion } from '@/core/updates/package-update';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefRow } from '@/kit/preferences/pref-row';
import { biometric } from '@/shell/fingerprint/biometric';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { useTheme } from '@/ui/theme/use-theme';
import { RowIcon } from './row-icon';
import { ScreenPage } from './screen-page';

export function SettingsScreen({ host }: { host: Host }) {
  // biometricOwner is compared with the owner of the current snapshot, so the fingerprint switch
  // is on only for the account that turned it on. If it belongs to another account, the switch
  // shows as off here.
  const { business, snapshot, updates, biometricOwner, navigate } = host;
  // The account row shows the captain's phone, and the email when the phone is empty.
  const { owner, captain } = snapshot;
  const { red } = useTheme().colors;
  return (
    <ScreenPage
      testID="settings-screen"
      title="الإعدادات"
      backLabel="رجوع إلى متجرك"
      onBack={() => navigate('hub')}
    >
      <PrefGroup order={0} title="التطبيق">
        <PrefAction
          icon={<RowIcon name="sliders" />}
          title="تفضيلات الكابتن"
          detail="المظهر والتنقل والبطاقات والطلبات والتسليم"
          onPress={() => navigate('preferences')}
        />
        <PrefAction
          icon={<RowIcon name="bell" />}
          title="الإشعارات وفحص الاتصال"
          detail="تأكد أن الإشعارات تصل إلى هذا الهاتف"
          onPress={() => {
            navigate('diagnostics');
            // Drops the result of an earlier check, so that the diagnostics page opens without old
            // findings and with its first-time button text. Without this, a permission changed
            // since then in the device settings could still be shown with its former state.
            host.set({ pushCheck: null });
          }}
        />
        <PrefAction
          icon={<RowIcon name="refresh" />}
          title="تحديث التطبيق"
          detail={updates.release ? 'إصدار أحدث متاح للتثبيت' : 'أنت على آخر إصدار متاح'}
          value={appVersion}
          badge={updates.release ? 1 : 0}
          onPress={() => navigate('updates')}
        />
      </PrefGroup>
      {biometric.available() && (
        <PrefGroup order={1} title="الأمان على هذا الهاتف">
          <PrefRow
            icon={<RowIcon name="lock" />}
            title="الدخول بالبصمة"
            detail="يفتح التطبيق ببصمتك بدل كلمة المرور. يُلغى عند الخروج أو تغيير بصمات الجهاز."
          >
            <FlexSwitch
              testID="pref-biometric"
              label="الدخول بالبصمة على هذا الجهاز"
              value={biometricOwner === owner}
              onChange={host.toggleBiometric}
            />
          </PrefRow>
        </PrefGroup>
      )}
      <PrefGroup order={2} title="الحساب">
        <PrefRow
          icon={<RowIcon name="user" />}
          title={captain.name}
          detail={`${business} · ${captain.phone || captain.email}`}
        />
        <PrefAction
          testID="sign-out"
          tone="danger"
          icon={<RowIcon name="logout" color={red} />}
          title="تسجيل الخروج"
          detail="تحتاج كلمة المرور للدخول مجدداً"
          onPress={() =>
            host.confirm({
              title: 'تسجيل الخروج',
              message: 'هل تريد الخروج من حسابك؟',
              label: 'نعم، خروج',
              danger: true,
              work: host.signOut,
            })
          }
        />
      </PrefGroup>
    </ScreenPage>
  );
}
