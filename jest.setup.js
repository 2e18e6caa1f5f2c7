jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));

// Animations run in JavaScript, so that fake timers move them.
jest.mock('react-native/src/private/animated/NativeAnimatedHelper', () => {
  const { default: helper } = jest.requireActual('react-native/src/private/animated/NativeAnimatedHelper');
  return { __esModule: true, default: { ...helper, shouldUseNativeDriver: () => false } };
});

// Their packages need a phone; the doubles stand in src/platform/__mocks__.
jest.mock('@/platform/announcements');
jest.mock('@/platform/clipboard');
jest.mock('@/platform/document-picker');
jest.mock('@/platform/foreground');
jest.mock('@/platform/haptics');
jest.mock('@/platform/intents');
jest.mock('@/platform/key-value');
jest.mock('@/platform/links');
jest.mock('@/platform/network');
jest.mock('@/platform/notifications');
jest.mock('@/platform/printing');
jest.mock('@/platform/random');
jest.mock('@/platform/sealing');
jest.mock('@/platform/secure-store');
jest.mock('@/platform/share');

// The backend client refuses to start without one, and this Node has none.
globalThis.WebSocket ??= require('ws');

// A build's settings, and the one connection to the backend; their doubles stand beside them.
jest.mock('@/core/config');
jest.mock('@/core/backend/client');
