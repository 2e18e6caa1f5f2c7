// Reloading changed code in the browser needs this first.
import '@expo/metro-runtime';
// Then what reports failures, what everything else is built on, and the screens.
import '@/core/diagnostics/diagnostics';
import '@/core/push/push';
import '@/core/store/running';
import './start';
