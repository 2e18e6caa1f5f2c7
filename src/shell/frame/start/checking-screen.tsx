import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const LOGO = 110;
const SHORT_WAIT = 600;

/** Drawing and moving the logo holds up the very work that is waited for: a short wait goes without it. */
function LateLogo() {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), SHORT_WAIT);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={{ width: LOGO, height: LOGO }}>
      {isDrawn && <AnimatedLogo size={LOGO} testID="animated-logo" />}
    </View>
  );
}

/** Shows while the session is checked. */
export function CheckingScreen() {
  const { colors } = useTheme();
  const { bottom, left, right } = useSafeAreaInsets();
  return (
    <LinearGradient
      colors={[colors.navy, colors.primary]}
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 14,
        // The colour runs on under the system's own bars.
        marginBottom: -bottom,
        marginLeft: -left,
        marginRight: -right,
      }}
    >
      <LateLogo />
      <Text style={{ fontSize: 28, fontWeight: '700', color: '#fff', textAlign: 'center' }}>Tavrel</Text>
      <Text testID="session-checking" style={{ color: colors.headerText, textAlign: 'center' }}>
        جارٍ التحقق من الجلسة…
      </Text>
    </LinearGradient>
  );
}
