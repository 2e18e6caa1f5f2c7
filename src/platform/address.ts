import { getLinkingURL } from 'expo-linking';

/** The path that a link of the application names: "/orders" of "tavrel://orders?order=5". */
export const pathOfLink = (link: string): string => link.replace(/[?#].*$/, '').replace(/^[^:]+:\/*/, '/');

/** The path at which the application stands, as seen from outside. */
export const address = {
  /** Where it starts: the link that opened it may name a screen. */
  get: (): string => pathOfLink(getLinkingURL() ?? ''),
  /** A phone shows no address. */
  show(_path: string) {},
  /** Nor does anybody change it there. */
  onChange(_listener: () => void) {},
};
