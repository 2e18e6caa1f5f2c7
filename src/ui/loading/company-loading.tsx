/*
 * Shows a placeholder line whose parts arrive in steps: the skeleton at once, the logo after the
 * usual delay, and the retry button after LATE if there is something to retry.
 */
import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { busy } from './busy';
import { OlvessaLogoLoader } from './olvessa-logo-loader';
import { useDelayedFlag } from './use-delayed-flag';

const LATE = 6000;

interface Props {
  label?: string;
  onRetry?: () => void;
  testID?: string;
}

/** One line in place of a shipment's carrier; a long wait offers to try again. */
export function CompanyLoading({ label = 'جارٍ جلب شركة الشحن', onRetry, testID = 'company-loading' }: Props) {
  const { colors } = useTheme();
  // The flag is constantly active, so once the logo is shown it stays; its fixed box of 20 by 20
  // keeps the skeleton from shifting.
  const showsLogo = useDelayedFlag(true);
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    // Counted from mounting and not restarted by a retry: the button stays until the line
    // unmounts.
    const timer = setTimeout(() => setLate(true), LATE);
    return () => clearTimeout(timer);
  }, []);

  // The busy props make the whole line a single accessible element, which would hide the button
  // inside it from a screen reader. They are dropped as soon as it appears.
  const offersRetry = isLate && onRetry !== undefined;
  return (
    <View
      {...(offersRetry ? undefined : busy(label))}
      testID={testID}
      style={{
        minHeight: 24,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'flex-end',
        gap: 8,
      }}
    >
      <View style={{ width: 20, height: 20 }}>
        {showsLogo && <OlvessaLogoLoader variant="fetch" size={20} label={label} />}
      </View>
      <SkeletonBlock width="40%" height={14} />
      {offersRetry && (
        <Pressable
          role="button"
          aria-label="إعادة المحاولة"
          hitSlop={12}
          onPress={onRetry}
          style={{ minWidth: 44, minHeight: 44, justifyContent: 'center' }}
        >
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>إعادة المحاولة</Text>
        </Pressable>
      )}
    </View>
  );
}
