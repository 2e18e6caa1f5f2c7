import { registerRootComponent } from 'expo';
import '@/platform/fonts';
import RootLayout from './routes/_layout';

registerRootComponent(RootLayout);
