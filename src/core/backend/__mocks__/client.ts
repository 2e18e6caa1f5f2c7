/**
 * Replaces the backend client in Jest tests: `api` makes its operations on first use, and `client`
 * answers auth, rpc and storage calls without a failure.
 */
type Operation = jest.Mock<Promise<unknown>>;

const operations: Record<string, Operation> = {};

/** Every operation answers null until a test tells it what to answer. */
export const api = new Proxy(operations, {
  get(made, name: string) {
    // Made once and then kept, so the mock that a test prepares is the one the tested code calls.
    // Answers and recorded calls stay on it between uses.
    made[name] ??= jest.fn(async () => null);
    return made[name];
  },
});

export const currentSession = jest.fn(async () => null);

export const client = {
  auth: {
    getSession: jest.fn(async () => ({ data: { session: null }, error: null })),
    onAuthStateChange: jest.fn(() => ({ data: { subscription: { unsubscribe: jest.fn() } } })),
    signOut: jest.fn(async () => ({ error: null })),
    startAutoRefresh: jest.fn(async () => {}),
    stopAutoRefresh: jest.fn(async () => {}),
  },
  rpc: jest.fn(async () => ({ data: null, error: null, status: 200 })),
  storage: {
    from: jest.fn(() => ({
      upload: jest.fn(async () => ({ data: null, error: null })),
      createSignedUrl: jest.fn(async () => ({ data: null, error: null })),
    })),
  },
};
