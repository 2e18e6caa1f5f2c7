/*
 * Draws the bar through which a preview build fetches a newer script and restarts into it. One
 * PreviewController holds the phase and message, and the bar redraws through its subscription. A
 * press either starts a check or, once the phase is 'ready', asks for confirmation and then
 * restarts. The locked prop and the count in previewOperations both hold back the restart, but not
 * the fetch.
 */
import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, useWindowDimensions, View } from 'react-native';
import { config } from '@/core/config';
import { PreviewController, type PreviewPhase } from '@/core/preview/preview-controller';
import { previewOperations } from '@/core/preview/preview-operations';
import { confirmAlert } from '@/platform/alert';
import { application } from '@/platform/application';
import { scriptUpdates, useScriptUpdates } from '@/platform/script-updates';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * In these phases the button is disabled, so a second press can't start another run over the
 * first.
 */
const busyPhases: readonly PreviewPhase[] = ['checking', 'downloading', 'restarting'];

const createController = () =>
  new PreviewController({
    enabled: scriptUpdates.isEnabled,
    check: scriptUpdates.check,
    fetch: scriptUpdates.fetch,
    reload: scriptUpdates.reload,
    pending: () => false,
    // Read when the controller asks, not when it is created, so an operation begun after the
    // confirmation opened still counts.
    locked: () => previewOperations.count > 0,
  });

function actionLabel(phase: PreviewPhase) {
  if (phase === 'ready') return 'تطبيق المعاينة';
  if (phase === 'restarting') return 'جارٍ إعادة الفتح…';
  // 'restarting' is answered above, so the busy phases left here are 'checking' and 'downloading'.
  // Everything else, 'error' included, offers a fetch.
  return busyPhases.includes(phase) ? 'جارٍ الجلب…' : 'جلب آخر تعديل';
}

/**
 * Read only while the spinner is drawn, so every phase but 'restarting' can share the fetching
 * text.
 */
const spinnerLabel = (phase: PreviewPhase) =>
  phase === 'restarting' ? 'جارٍ إعادة فتح المعاينة' : 'جارٍ جلب المعاينة';

interface PreviewToolsProps {
  /** The captain is in the middle of something that a restart would lose. */
  locked?: boolean;
}

/** The thin bar of preview builds; every other build has none. */
export const PreviewTools = ({ locked = false }: PreviewToolsProps) =>
  config.quickPreview ? <Tools locked={locked} /> : null;

function Tools({ locked }: { locked: boolean }) {
  const { colors } = useTheme();
  const motion = useMotion();
  const { width, fontScale } = useWindowDimensions();
  // The function itself is passed, so React uses it for the first state only and the controller
  // keeps its phase across renders.
  const [controller] = useState(createController);
  const { phase, message } = useSyncExternalStore(controller.subscribe, controller.snapshot);
  // Subscribing redraws the bar when an operation begins or ends anywhere in the app; reading the
  // count alone would leave the button as it was.
  const inFlight = useSyncExternalStore(previewOperations.subscribe, previewOperations.snapshot);
  const { updateId, isPending, progress } = useScriptUpdates();
  // Layout effects run within the commit, before the new state is painted, so the controller hears
  // of a lock no later than the captain sees it.
  useLayoutEffect(() => controller.setLocked(locked), [controller, locked]);
  useLayoutEffect(() => controller.setPending(isPending), [controller, isPending]);

  // Either condition is enough: a width of 360 stacks at normal text size, and a width of 390
  // stacks once fontScale reaches 1.3.
  const isStacked = width < 380 || fontScale > 1.2;
  const isBusy = busyPhases.includes(phase);
  // Without motion the spinner is left out, but its box of width 20 stays, so the button doesn't
  // shift when a spinner comes or goes.
  const isSpinning = isBusy && motion;
  const isReady = phase === 'ready';
  // Only a ready preview can be held. With one operation in flight and nothing fetched yet, the
  // button still allows a fetch.
  const isHeld = isReady && (locked || inFlight > 0);
  // A null progress adds nothing to the message, while 0 is a real value and gives 0٪. A progress
  // of 0.426 gives 43٪.
  const percent = phase === 'downloading' && progress !== null ? ` · ${Math.round(progress * 100)}٪` : '';

  const act = async () => {
    // Also the way to retry, since after an error the phase isn't 'ready'.
    if (!isReady) return controller.check();
    const isSaved = await confirmAlert({
      title: 'تطبيق المعاينة',
      message: 'سيُعاد فتح التطبيق. احفظ أي مسودة أو تعديل قبل المتابعة.',
      cancel: 'لاحقاً',
      confirm: 'حفظت عملي، طبّق المعاينة',
    });
    // Declining calls nothing on the controller, so the preview stays ready for a later press.
    if (isSaved) await controller.restart();
  };

  return (
    <View
      testID="captain-preview-tools"
      style={{
        gap: 4,
        paddingHorizontal: 12,
        paddingVertical: 6,
        borderBottomWidth: 1,
        borderBottomColor: colors.border,
        backgroundColor: colors.card,
      }}
    >
      <View
        style={
          isStacked
            ? { gap: 6 }
            : { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'space-between' }
        }
      >
        <View style={{ flexShrink: 1 }}>
          <Text style={{ fontSize: 12, fontWeight: '700' }}>
            {`معاينة الكابتن · ${application.manifest.version ?? ''}`}
          </Text>
          <Text testID="captain-preview-revision" style={{ fontSize: 11, color: colors.muted }}>
            {`${updateId?.slice(0, 8) ?? 'تأسيسية'} · captain-preview`}
          </Text>
        </View>
        <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
          <View
            accessible={isSpinning}
            aria-label={isSpinning ? spinnerLabel(phase) : undefined}
            style={{ width: 20 }}
          >
            {isSpinning && <ActivityIndicator size="small" color={colors.primary} />}
          </View>
          <Button
            outline
            testID="captain-preview-action"
            icon={isReady ? 'check' : 'refresh'}
            label={actionLabel(phase)}
            disabled={isBusy || isHeld}
            onPress={act}
            style={isStacked && { flexGrow: 1 }}
          />
        </View>
      </View>
      <Text
        testID="captain-preview-status"
        aria-live="polite"
        style={{ fontSize: 11, color: phase === 'error' ? colors.red : colors.muted }}
      >
        {isHeld ? 'انتظر اكتمال العملية الحالية قبل تطبيق المعاينة' : message + percent}
      </Text>
    </View>
  );
}
