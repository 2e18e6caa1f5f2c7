/*
 * Turns the state of the carrier lookup into one of three views: a loader, a warning with a retry
 * button, or a plain line of text. The loader and the warning share the same retry callback.
 */
import { View } from 'react-native';
import type { Carrier } from '@/shipping/step-sheet/use-parcel-facts';
import { PillButton } from '@/shipping/widgets/pill-button';
import { CompanyLoading } from '@/ui/loading/company-loading';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Who carries the parcel. */
export function CompanyLine({ company, state, retry }: Carrier) {
  const { colors } = useTheme();
  if (state === 'loading') return <CompanyLoading onRetry={retry} />;
  if (state === 'error')
    return (
      <View style={{ alignItems: 'flex-end', gap: 6 }}>
        <Text role="alert" style={{ fontSize: 14, color: colors.warning }}>
          تعذّر جلب الشركة · رابط التتبّع غير متاح.
        </Text>
        <PillButton kind="outline" icon="refresh" label="أعد المحاولة" onPress={retry} />
      </View>
    );
  // The lookup can end without a company; the bare label then stands alone, so the name is read
  // only after this check.
  return <Text style={{ fontSize: 15 }}>{company ? `شركة الشحن: ${company.name}` : 'شركة الشحن'}</Text>;
}
