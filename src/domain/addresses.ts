/** Addresses of outside services and the sign-in domain; a build may set its own. */
export const addresses = {
  /** A mobile number at this domain is the e-mail that a captain signs in with. */
  loginDomain: process.env.EXPO_PUBLIC_LOGIN_DOMAIN || 'captain.invalid',
  /** Opens a chat with the number that follows. */
  whatsapp: process.env.EXPO_PUBLIC_WHATSAPP_URL || 'https://wa.me',
  /** Answers map searches below "/maps/search/". */
  mapSearch: process.env.EXPO_PUBLIC_MAP_SEARCH_URL || 'https://www.google.com',
};
