/*
 * Notes the intent instead of starting it, without waiting for anyone to return.
 */
import type { intents as native } from './intents';
import { failWhenTold, requests } from './requests.web';

export const intents: typeof native = {
  async start(intent) {
    failWhenTold('intents');
    requests.intents.push(intent);
  },
};
