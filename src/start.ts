// What reports failures comes first, then what everything else is built on, and the screens.
import '@/core/diagnostics/diagnostics';
import '@/core/push/push';
import '@/core/store/running';
import '@/platform/device-console';
import '@/platform/fonts';
import { registerRootComponent } from 'expo';
import { RootLayout } from './shell/frame/start/root-layout';

registerRootComponent(RootLayout);
