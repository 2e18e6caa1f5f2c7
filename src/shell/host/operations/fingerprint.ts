import type { HostActions } from '@/contract/host';
import { messageOf } from '@/core/message-of';
import type { Id } from '@/domain/records/vocabulary';
import { clock } from '@/platform/clock';
import type { ForegroundState } from '@/platform/foreground';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** Milliseconds in the background after which the fingerprint is asked again. */
const LONGEST_ABSENCE = 300_000;

/** The fingerprint lock of this phone, and signing out, which ends it. */
export function createFingerprint(core: HostCore, { show }: Changes) {
  // Asked before the first snapshot arrives, so that nothing of it shows in front of the lock.
  let enrolled: Promise<Id | null> | undefined = core.biometric.owner();
  /** The answer, once it is there: a snapshot that comes later is drawn with it at once. */
  let known: { owner: Id | null } | undefined;
  enrolled.then(
    (owner) => {
      known = enrolled && { owner };
    },
    () => undefined,
  );
  /** When the captain left, by both clocks: anybody can set the one, and the other sleeps with the phone. */
  let left: { now: number; monotonic: number } | null = null;

  const toggleBiometric: HostActions['toggleBiometric'] = async (on) => {
    const owner = core.captain().snapshot?.owner;
    if (!owner) return;
    if (!on) {
      await core.biometric.disable();
      core.set({ biometricOwner: null });
      show('أُلغي حفظ الدخول بالبصمة');
      return;
    }
    try {
      await core.biometric.enable(owner);
      core.set({ biometricOwner: owner });
      show('حُفظ الدخول بالبصمة على هذا الجهاز');
    } catch {
      show('لم يكتمل التحقق، فبقي حفظ الدخول متوقفاً', true);
    }
  };

  const signOut: HostActions['signOut'] = async () => {
    try {
      await core.captain().logout();
    } catch (failure) {
      // The session may still be there, and opens behind its lock.
      return show(messageOf(failure), true);
    }
    await core.biometric.disable();
    enrolled = undefined;
    known = undefined;
    core.set({ biometricOwner: null, biometricLocked: false });
  };

  /** Locks the start for the captain who enrolled; an enrolment of someone else ends here. */
  async function checkLock(owner: Id) {
    if (core.get().lockCheckedFor === owner) return;
    if (core.get().biometricOwner !== owner) core.set({ biometricOwner: null, biometricLocked: false });
    const stored = known ? known.owner : await (enrolled ?? core.biometric.owner());
    enrolled = undefined;
    known = undefined;
    if (core.captain().snapshot?.owner !== owner) return;

    const isEnrolled = stored === owner;
    core.set({ lockCheckedFor: owner, ...(isEnrolled && { biometricOwner: owner, biometricLocked: true }) });
    if (stored && !isEnrolled) await core.biometric.disable();
  }

  function lockAfterAbsence(state: ForegroundState) {
    if (state === 'background') left = { now: clock.now(), monotonic: clock.monotonic() };
    if (state !== 'active' || left === null) return;
    const absences = [clock.now() - left.now, clock.monotonic() - left.monotonic];
    left = null;
    const isLong = absences.some((absence) => absence < 0 || absence > LONGEST_ABSENCE);
    const { biometricOwner } = core.get();
    const isOwn = biometricOwner !== null && biometricOwner === core.captain().snapshot?.owner;
    if (isOwn && isLong) core.set({ biometricLocked: true });
  }

  return { toggleBiometric, signOut, checkLock, lockAfterAbsence };
}
