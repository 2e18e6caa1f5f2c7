/*
 * Marks notices as read per reader, by adding the user's lowercased email to read_by.
 */
import { id, listOf } from '../parameters';
import { type Procedures, procedure } from '../procedure';

export const notices: Procedures = {
  mark_notifications_read: procedure({ p_ids: listOf(id, 1) }, ({ world, captain, user }, { p_ids }) => {
    const reader = user.email.toLowerCase();
    for (const noticeId of p_ids) {
      const notice = world.notices.get(noticeId);
      // A missing notice yields undefined, so unknown and foreign ids are skipped without failing
      // the rest.
      if (notice?.captain_id !== captain.id || notice.read_by.includes(reader)) continue;
      world.notices.update(notice.id, { read_by: [...notice.read_by, reader] });
    }
    return null;
  }),
};
