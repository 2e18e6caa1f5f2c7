import type { Ability, DeviceRequests } from './device';

/** What the application has asked of the phone, in the order in which it asked. */
export const requests: DeviceRequests = {
  haptics: [],
  copied: [],
  announced: [],
  shared: [],
  links: [],
  intents: [],
};

/** Abilities that fail at present, as on a phone where nothing serves them. */
export const failing = new Set<Ability>();

export function failWhenTold(ability: Ability) {
  if (failing.has(ability)) throw new Error(`This device cannot serve: ${ability}`);
}
