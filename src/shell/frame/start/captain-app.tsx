import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { useFontsReady } from '@/platform/fonts';
import { splash } from '@/platform/splash';
import { AppContent } from '@/shell/frame/app-content';

splash.hold();

/** The application once its texts can be drawn; until then the start picture stays. */
export function CaptainApp() {
  const isReady = useFontsReady();
  useEffect(() => {
    if (isReady) splash.hide();
  }, [isReady]);

  if (!isReady) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <AppContent />
    </SafeAreaProvider>
  );
}
