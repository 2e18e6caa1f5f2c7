import type { announce as native } from './announcements';
import { card } from './card';
import { requests } from './requests.web';

let region: HTMLElement | undefined;

// In a closed shadow tree only screen readers find the text, not a search through the page.
function createRegion() {
  const host = document.createElement('div');
  host.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  const created = document.createElement('div');
  created.ariaLive = 'polite';
  host.attachShadow({ mode: 'closed' }).append(created);
  document.body.append(host);
  return created;
}

export const announce: typeof native = (text) => {
  if (card.isUp()) return;
  requests.announced.push(text);
  region ??= createRegion();
  region.textContent = text;
};
