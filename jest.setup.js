jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));

// Animations run in JavaScript, so that fake timers move them.
jest.mock('react-native/src/private/animated/NativeAnimatedHelper', () => {
  const { default: helper } = jest.requireActual('react-native/src/private/animated/NativeAnimatedHelper');
  return { __esModule: true, default: { ...helper, shouldUseNativeDriver: () => false } };
});
