/*
 * Holds two calls of the application itself: a public one for the brand logo, which answers null,
 * and one in which an installed application reports its version and device. A report replaces the
 * earlier one from the same user and device.
 */
import { oneOf, orNull, text, whole } from '../parameters';
import { type Procedures, procedure, publicProcedure } from '../procedure';

export const app: Procedures = {
  app_brand_logo: publicProcedure({ p_app: oneOf('captain') }, () => null),

  captain_report_app: procedure(
    {
      p_device: text(100, 1),
      p_version: text(40, 1),
      p_code: whole(1),
      p_channel: oneOf('acceptance', 'preview', 'production'),
      p_platform: oneOf('android'),
      p_os: text(64),
      p_model: orNull(text(64, 1)),
    },
    ({ world, user }, given) => {
      const report = {
        device: given.p_device,
        user_id: user.id,
        version: given.p_version,
        code: given.p_code,
        channel: given.p_channel,
        platform: given.p_platform,
        os: given.p_os,
        model: given.p_model,
        reported_at: world.clock.instant(),
      };
      // The user is part of the key, so two people who sign in on one device keep separate
      // reports.
      const key = `${user.id} ${given.p_device}`;
      if (world.installations.get(key)) world.installations.update(key, report);
      else world.installations.insert(report);
      return null;
    },
  ),
};
