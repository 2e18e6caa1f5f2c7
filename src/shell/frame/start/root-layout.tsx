/*
 * Wraps the application in the gesture root and the diagnostic boundary, and tells diagnostics
 * which route is current.
 */
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DiagnosticBoundary } from '@/core/diagnostics/diagnostic-boundary';
import { diagnosticContext } from '@/core/diagnostics/diagnostics';
import { usePath } from '@/shell/host/path';
import { routeName } from '@/shell/host/screens';
import { CaptainApp } from './captain-app';

/** Surrounds every screen. */
export function RootLayout() {
  const name = routeName(usePath());
  // Runs on mount and when the name changes; two paths with the same name count as one here.
  useEffect(() => diagnosticContext(name, 'navigation'), [name]);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <DiagnosticBoundary>
        <CaptainApp />
      </DiagnosticBoundary>
    </GestureHandlerRootView>
  );
}
