import type { Page } from '@playwright/test';

/** Moves to a screen of the running application. Loading its address would begin at the captain's start screen. */
export const goTo = (page: Page, path: string) =>
  page.evaluate((target) => {
    history.pushState(null, '', target);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
