import type { HostActions } from '@/contract/host';
import type { Id } from '@/domain/records/vocabulary';
import { links } from '@/platform/links';

const orderId = /^[0-9a-f-]{36}$/i;

/** The order that a link asks for; anything but a well-formed id opens nothing. */
export function orderOfLink(link: string): Id | null {
  const query = link.split('#', 1)[0]?.split('?')[1] ?? '';
  const order = new URLSearchParams(query).get('order') ?? '';
  return orderId.test(order) ? order : null;
}

/** Links that name an order. */
export function createLinks({ openOrder }: Pick<HostActions, 'openOrder'>) {
  let isLaunchLinkRead = false;

  function openLink(link: string) {
    const order = orderOfLink(link);
    if (order) void openOrder(order);
  }

  /** The link that started the application, honoured once. */
  async function openLaunchLink() {
    if (isLaunchLinkRead) return;
    isLaunchLinkRead = true;
    const link = await links.initial().catch(() => null);
    if (link) openLink(link);
  }

  return { openLink, openLaunchLink };
}
