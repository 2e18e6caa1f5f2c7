/*
 * Draws the panel that takes a release through download and installation with one main button.
 * What that button says and does follows from the flags in `updates`, which the caller owns: a
 * press downloads until `isReady` is set, and installs from then on. Progress and problems come
 * back through the same object. The only state kept here is the message of a failed attempt to
 * open the installer settings.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { installerSettings } from '@/core/updates/package-update';
import type { ApkRelease, UpdateState } from '@/core/updates/update-state';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ApkUpdateProps {
  release: ApkRelease;
  updates: UpdateState;
  /** A change runs: neither download nor installation may start. */
  busy: boolean;
  /** Puts the offer away; only where it came by itself. */
  later?: () => void;
}

/**
 * Divides a size in bytes for display: 15_728_640 becomes "15.0 MB".
 */
const MEBIBYTE = 1_048_576;

/**
 * The first flag that holds wins, so a ready release whose installer is opening reads as opening,
 * not as ready. `isOffer` matters only when no flag is set.
 */
function mainLabel({ installing, isReady, downloading }: UpdateState, isOffer: boolean) {
  if (installing) return 'جارٍ فتح التثبيت…';
  if (isReady) return 'تثبيت التحديث';
  if (downloading) return 'جارٍ التنزيل…';
  return isOffer ? 'تحديث الآن' : 'تنزيل التحديث';
}

/**
 * `percent` is both the announced value and the width of the fill, so it has to be a number from 0
 * to 100.
 */
function Progress({ percent }: { percent: number }) {
  const { colors } = useTheme();
  return (
    <View style={{ gap: 6 }}>
      <Text aria-live="polite" style={{ fontSize: 14 }}>{`جارٍ التنزيل والتحقق… ${percent}%`}</Text>
      <View
        accessible
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percent}
        style={{
          height: 5,
          borderRadius: 3,
          overflow: 'hidden',
          alignItems: 'flex-end',
          backgroundColor: colors.soft,
        }}
      >
        <View style={{ width: `${percent}%`, height: 5, borderRadius: 3, backgroundColor: colors.action }} />
      </View>
    </View>
  );
}

/** Leads the captain from a newer release to its installation. */
export function ApkUpdate({ release, updates, busy, later }: ApkUpdateProps) {
  const { colors, s } = useTheme();
  const [settingsProblem, setSettingsProblem] = useState('');
  const { downloading, installing, isReady, progress } = updates;
  // A settings failure hides the problem in `updates` until it is cleared; the empty string lets
  // `||` fall through.
  const problem = settingsProblem || updates.problem;

  // Neither promise is awaited: the panel learns how the step went from the next `updates`.
  // Clearing the settings message first lets a problem reported there show.
  const proceed = () => {
    setSettingsProblem('');
    void (isReady ? updates.install() : updates.download(release));
  };
  // The old message goes before the attempt, so whatever stands afterwards belongs to this press.
  const openSettings = () => {
    setSettingsProblem('');
    installerSettings().catch((failure: Error) => setSettingsProblem(failure.message));
  };

  // `busy` locks the main button only; the settings and "later" buttons stay usable. An offer that
  // came by itself shows the settings button only once the download is ready or `updates` reports
  // a problem, while a panel without `later` shows it at once.
  return (
    <View style={{ gap: 12 }}>
      <View style={s.row}>
        <View
          style={{
            width: 44,
            height: 44,
            borderRadius: 14,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.soft,
          }}
        >
          <Icon name="refresh" />
        </View>
        <Text style={{ flex: 1, fontWeight: '700' }}>
          {`الإصدار ${release.versionName} · ${(release.size / MEBIBYTE).toFixed(1)} MB`}
        </Text>
      </View>
      {release.notes !== '' && <Text style={{ fontSize: 14 }}>{release.notes}</Text>}
      {downloading && <Progress percent={progress} />}
      {isReady && (
        <Text aria-live="polite" style={{ color: colors.green }}>
          تم التحقق من التحديث، جاهز للتثبيت.
        </Text>
      )}
      <AlertLine text={problem} />
      <Button
        label={mainLabel(updates, later !== undefined)}
        disabled={busy || downloading || installing}
        onPress={proceed}
      />
      {(!later || isReady || updates.problem !== '') && (
        <Button outline label="إذن تثبيت تحديثات التطبيق" onPress={openSettings} />
      )}
      {later && <Button outline label="لاحقًا" onPress={later} />}
    </View>
  );
}
