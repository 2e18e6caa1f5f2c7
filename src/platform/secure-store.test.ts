/**
 * Tests how secureStore falls back to its spare place, against an in-memory mock of
 * expo-secure-store. Items are filed by keychain service and key, and a flag makes the usual
 * service throw.
 */
type Options = { keychainService?: string };

/**
 * Jest lifts the mock factory above the imports and lets it use outer variables only when their
 * names begin with "mock".
 */
const mockItems = new Map<string, string>();
let mockIsDamaged = false;

const mockPlace = (key: string, { keychainService = 'usual' }: Options) => `${keychainService} ${key}`;
const mockUse = ({ keychainService }: Options) => {
  if (mockIsDamaged && !keychainService) throw new Error('Invalid key blob');
};

jest.mock('expo-secure-store', () => ({
  async getItemAsync(key: string, options: Options) {
    const kept = mockItems.get(mockPlace(key, options)) ?? null;
    // A missing item gives null even with a damaged key, which lets get go on to the spare place.
    if (kept !== null) mockUse(options);
    return kept;
  },
  async setItemAsync(key: string, text: string, options: Options) {
    mockUse(options);
    mockItems.set(mockPlace(key, options), text);
  },
  async deleteItemAsync(key: string, options: Options) {
    mockItems.delete(mockPlace(key, options));
  },
}));

const { secureStore } = jest.requireActual<typeof import('./secure-store')>('./secure-store');

test("keeps secrets also when the phone's own key is damaged for good", async () => {
  await secureStore.set('key', 'old');
  mockIsDamaged = true;
  await expect(secureStore.get('key')).rejects.toThrow('Invalid key blob');
  // Writing to the usual place throws, so set removes the old item and keeps "new" in the spare
  // one.
  await secureStore.set('key', 'new');
  expect(await secureStore.get('key')).toBe('new');
  await secureStore.remove('key');
  expect(await secureStore.get('key')).toBeNull();
});
