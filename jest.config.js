process.env.NODE_ENV = 'test'; // the shell, or npm with `omit=dev`, may say production

module.exports = {
  testTimeout: 60_000, // a first run compiles React Native inside the first test
  projects: [
    {
      displayName: 'rules',
      testMatch: ['<rootDir>/{src/domain,backend,scripts,plugins,modules}/**/*.test.ts'],
      testEnvironment: 'node',
      transform: { '\\.[jt]s$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'], // where the preset reads EXPO_PUBLIC_ settings
    },
    {
      displayName: 'application',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['<rootDir>/src/domain/'],
      setupFiles: [
        'react-native-gesture-handler/jestSetup.js',
        '@shopify/flash-list/jestSetup.js',
        './jest.setup.js',
      ],
      transformIgnorePatterns: [
        '/node_modules/(?!(react-native|@react-native|expo|@expo|@shopify/flash-list))',
        '/node_modules/react-native-reanimated/plugin/',
        '/node_modules/@react-native/babel-preset/',
      ],
    },
  ],
};
