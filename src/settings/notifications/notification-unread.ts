import type { Notification } from '@/domain/records/captain';

/** Whether the captain with this e-mail address has not read the notice yet. */
export const notificationUnread = (
  notice: Pick<Notification, 'read_by'>,
  email: string | null | undefined,
): boolean => !notice.read_by?.includes((email ?? '').toLowerCase());
