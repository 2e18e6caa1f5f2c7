/*
 * Finds the screen for the current path and sets it inside the gesture root, the diagnostic
 * boundary and the application's frame. The import below stands first so that its module runs
 * before the others are loaded.
 */
import '@/platform/device-console';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DiagnosticBoundary } from '@/core/diagnostics/diagnostic-boundary';
import { diagnosticContext } from '@/core/diagnostics/diagnostics';
import { CaptainApp } from '@/shell/frame/start/captain-app';
import { routeName } from '@/shell/frame/start/route-name';
import { usePath } from '@/shell/host/path';
import { routeOf } from './_table';

/** Surrounds every route. */
export default function RootLayout() {
  const { segments, Route } = routeOf(usePath());
  const name = routeName(segments);
  // Depends on the name alone, so drawing the same route again doesn't repeat it.
  useEffect(() => diagnosticContext(name, 'navigation'), [name]);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <DiagnosticBoundary>
        <CaptainApp>
          <Route />
        </CaptainApp>
      </DiagnosticBoundary>
    </GestureHandlerRootView>
  );
}
