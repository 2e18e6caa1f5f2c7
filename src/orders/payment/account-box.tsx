/*
 * Shows the account a customer transfers to, in one of three states. The type carries the state:
 * undefined is still loading, null means there is no account, and an object is drawn with its code
 * and, if present, its holder's name.
 */
import { View } from 'react-native';
import type { PaymentAccount } from '@/domain/records/order';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export const NO_ACCOUNT = 'لا يوجد رمز شام كاش لحسابك';

/** Where the customer transfers to; undefined while it loads. */
export function AccountBox({ account }: { account: PaymentAccount | null | undefined }) {
  const { colors, s } = useTheme();
  // Has to come before the falsy test below, which would also catch undefined and tell the captain
  // that no account exists while it is still loading.
  if (account === undefined) {
    return (
      <View
        accessible
        aria-busy
        aria-label="جارٍ تحميل حسابك في شام كاش"
        style={{ gap: 8, alignItems: 'center' }}
      >
        <SkeletonBlock width="50%" height={16} />
        <SkeletonBlock height={40} />
      </View>
    );
  }
  if (!account) {
    return (
      <View style={s.notice}>
        <Text style={{ fontWeight: '700' }}>{NO_ACCOUNT}</Text>
        <Text style={s.muted}>تضيفه الإدارة من ملفك في لوحة الإدارة.</Text>
      </View>
    );
  }
  // The code is selectable so that it can be copied, and it is set left to right so that the
  // Arabic around it does not reorder its characters.
  return (
    <View
      style={{
        gap: 4,
        padding: 14,
        borderRadius: 14,
        borderWidth: 1.5,
        borderStyle: 'dashed',
        borderColor: colors.primary,
        backgroundColor: colors.soft,
      }}
    >
      <Text style={[s.muted, { fontSize: 12, textAlign: 'center' }]}>حسابك في شام كاش</Text>
      <Text
        selectable
        testID="captain-shamcash-code"
        style={{ fontSize: 20, fontWeight: '700', textAlign: 'center', writingDirection: 'ltr' }}
      >
        {account.code}
      </Text>
      {account.account_name && (
        <Text style={[s.muted, { textAlign: 'center' }]}>{`باسم ${account.account_name}`}</Text>
      )}
    </View>
  );
}
