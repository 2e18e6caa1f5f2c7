import '@/platform/device-console';
import { Slot, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DiagnosticBoundary } from '@/core/diagnostics/diagnostic-boundary';
import { diagnosticContext } from '@/core/diagnostics/diagnostics';
import { CaptainApp } from '@/shell/frame/start/captain-app';
import { routeName } from '@/shell/frame/start/route-name';

export default function RootLayout() {
  const route = routeName(useSegments());
  useEffect(() => diagnosticContext(route, 'navigation'), [route]);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <DiagnosticBoundary>
        <CaptainApp>
          <Slot />
        </CaptainApp>
      </DiagnosticBoundary>
    </GestureHandlerRootView>
  );
}
