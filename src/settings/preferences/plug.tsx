/*
 * Plugs the preferences editor into the host's screens. On each render the screen reads the
 * preferences, the snapshot and the way back from the host and hands them on as props. Approved
 * drafts return through `save`, while the shipping and follow-up cards write through calls of
 * their own. Either card is left out when the host has nothing to feed it.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { backLabel } from '@/domain/back-label';
import type { Preferences } from '@/domain/preferences';
import { FollowupPreferences } from '@/settings/followups/followup-preferences';
import { ShippingSettings } from '@/shipping/settings/shipping-settings';
import { PreferencesScreen } from './preferences-screen';

/** Some properties are written elsewhere, and may have changed there since the editor opened. */
const save = ({ store }: Host, draft: Preferences) => {
  // Destructuring takes these three out and copies the other keys into a new object, so the draft
  // itself stays whole.
  const { pickupReminderTemplate, pickupReminded, ordersMode, ...edited } = draft;
  return store.savePreferences(edited);
};

export const preferencesScreens: Plug['screens'] = {
  preferences: {
    // Derived from the owner alone, so other changes in the snapshot leave the key as it is.
    key: ({ snapshot }) => snapshot.owner,
    Screen: ({ host }) => {
      const { snapshot, operations, preferencesFrom } = host;
      return (
        <PreferencesScreen
          value={host.prefs}
          save={(draft) => save(host, draft)}
          backLabel={backLabel(preferencesFrom, 'رجوع إلى حسابي')}
          onBack={() => host.go(preferencesFrom)}
          onGuard={(leaveGuard) => host.remember({ leaveGuard })}
          shipping={
            host.shippingOn && (
              <ShippingSettings
                prefs={host.prefs}
                readonly={host.readonly}
                onSave={host.store.savePreferences}
              />
            )
          }
          followups={
            operations &&
            ((order) => (
              <FollowupPreferences
                order={order}
                settings={operations.settings}
                captain={snapshot.captain.name}
                onSaved={(settings) =>
                  void host.patchOps(snapshot.owner, (known) => ({ ...known, settings }))
                }
              />
            ))
          }
        />
      );
    },
  },
};
