/** The session's storage key in a regular build, which alone takes over an older build's session. */
export const defaultSessionKey = 'sb-captain-native-auth';

/** Where a build keeps what it stores; a namespace keeps test builds apart. */
export const storageNames = (namespace?: string) =>
  namespace
    ? {
        entryPrefix: `${namespace}:captain:`,
        keyItem: `${namespace}-captain-key`,
        sessionKey: `${namespace}-captain-auth`,
      }
    : { entryPrefix: 'ov-captain-v2:', keyItem: 'ov-captain-key', sessionKey: defaultSessionKey };
