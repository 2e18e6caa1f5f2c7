/**
 * Checks that a repeated launch withholds the starting link, with both Expo modules mocked. Jest
 * lets a mock factory use this outer variable because its name begins with `mock`.
 */
const mockLaunch = { isRepeated: jest.fn(() => false) };
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockLaunch }));
jest.mock('expo-linking', () => ({ getInitialURL: async () => 'tavrel://captain?order=1' }));

/**
 * Loaded only here, because the module asks for its native part while loading, when `mockLaunch`
 * must already exist.
 */
const { links } = jest.requireActual<typeof import('./links')>('./links');

test('the link that started the application counts once, not whenever Android restores it', async () => {
  expect(await links.initial()).toBe('tavrel://captain?order=1');
  mockLaunch.isRepeated.mockReturnValue(true);
  expect(await links.initial()).toBeNull();
});
