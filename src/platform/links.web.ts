/*
 * Plays the phone's links in a browser: the page's address is the starting link, `sendLink` makes
 * one arrive, and opened links are noted before a new tab is asked for.
 */
import type { links as native } from './links';
import { failing, failWhenTold, requests } from './requests.web';
import { createSignal } from './signal';

/**
 * Read once on loading, so later navigation within the page does not change it.
 */
const initial = location.href;
const arriving = createSignal<string>();

export const sendLink = arriving.send;

export const links: typeof native = {
  initial: async () => initial,
  onArrive: arriving.listen,
  canOpen: async () => !failing.has('links'),
  async open(link) {
    failWhenTold('links');
    requests.links.push(link);
    window.open(link, '_blank', 'noopener');
  },
  async openSettings() {
    failWhenTold('links');
    requests.links.push('app-settings:');
  },
};
