/*
 * Feeds one lookup from two sources, the camera and a text field. Both end in useScan, whose phase
 * drives the viewfinder, the result below it and the search button. The camera goes through read,
 * which is ignored unless the scanner is waiting for a code, while typed text goes through lookUp,
 * which may repeat the last code at once. When the camera gives no picture a notice takes its
 * place, and typing goes on working.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { validBarcode } from '@/domain/stock/barcode';
import { useBack } from '@/platform/back';
import { useCameraPermission } from '@/platform/camera';
import { links } from '@/platform/links';
import { Button } from '@/ui/controls/button';
import { TextField } from '@/ui/fields/text-field';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CameraNotice, type NoPicture } from './camera-notice';
import type { ScanAnswer } from './scan-phase';
import { ScanResult } from './scan-result';
import { useScan } from './use-scan';
import { Viewfinder } from './viewfinder';

/**
 * More than the 64 characters the error message allows, so a somewhat longer entry is kept whole
 * and checked instead of being cut to fit.
 */
const LONGEST = 80;

interface Props {
  title?: string;
  hint?: string;
  /** Gets the code in plain digits and letters, and never two at once. */
  onCode: (code: string) => Promise<ScanAnswer>;
  onClose: () => void;
}

const ignore = () => undefined;

/** Reads barcodes one at a time, with the camera or as the captain types them. */
export function BarcodeScanner({ title = 'مسح باركود', hint, onCode, onClose }: Props) {
  const { s } = useTheme();
  const { phase, read, lookUp, again } = useScan(onCode);
  const camera = useCameraState();
  // Lives here and not in the viewfinder, so the setting outlasts a viewfinder that is remounted
  // after a failure.
  const [torch, setTorch] = useState(false);
  useBack('screen', onClose);

  // Without a picture the hint about automatic reading is hidden, but the outcome of a typed code
  // still shows.
  const hasPicture = camera.missing === null;
  return (
    <Sheet title={title} onClose={onClose} testID="barcode-scanner">
      {hint && <Text style={s.muted}>{hint}</Text>}
      {camera.missing === null ? (
        <Viewfinder
          key={camera.start}
          phase={phase.kind}
          torch={torch}
          onTorch={setTorch}
          onCode={read}
          onError={camera.fail}
        />
      ) : (
        <CameraNotice reason={camera.missing} onPress={camera.help} />
      )}
      {(hasPicture || phase.kind !== 'scanning') && <ScanResult phase={phase} onAgain={again} />}
      <Divider label={hasPicture ? 'أو اكتب الرقم' : 'اكتب الرقم'} />
      <TypedCode isLooking={phase.kind === 'looking'} onSubmit={lookUp} />
    </Sheet>
  );
}

/** Whether there is a picture; if not, why, and what can be done about it. */
function useCameraState() {
  const { status, request } = useCameraPermission();
  const [hasFailed, setFailed] = useState(false);
  const [start, setStart] = useState(0);
  // A ref, since asking must not cause a drawing. It limits the automatic request to one for as
  // long as the scanner is mounted; the notice's button can still ask again.
  const hasAsked = useRef(false);
  // An effect event sees the latest request, so the effect below can depend on status alone and
  // does not run again when request changes.
  const ask = useEffectEvent(() => {
    if (hasAsked.current) return;
    hasAsked.current = true;
    request().catch(ignore);
  });
  useEffect(() => {
    if (status === 'unknown') ask();
  }, [status]);

  // A failure outranks the permission: with status 'granted' and hasFailed true the result is
  // 'failed', not null.
  const missing: NoPicture | null = hasFailed ? 'failed' : status === 'granted' ? null : status;
  return {
    missing,
    /** A camera that failed is started anew under another number. */
    start,
    fail: () => setFailed(true),
    help: () => {
      if (hasFailed) {
        setFailed(false);
        // The number is the viewfinder's key, so going from 0 to 1 unmounts the failed camera and
        // mounts a new one. Clearing hasFailed alone brings the picture back only if permission is
        // granted.
        setStart(start + 1);
      } else if (status === 'blocked') links.openSettings().catch(ignore);
      else request().catch(ignore);
    },
  };
}

function Divider({ label }: { label: string }) {
  const { colors, s } = useTheme();
  const line = { flex: 1, height: 1, backgroundColor: colors.border };
  return (
    <View style={[s.row, { gap: 12 }]}>
      <View style={line} />
      <Text style={s.muted}>{label}</Text>
      <View style={line} />
    </View>
  );
}

function TypedCode({ isLooking, onSubmit }: { isLooking: boolean; onSubmit: (text: string) => void }) {
  const { s } = useTheme();
  const [text, setText] = useState('');
  const [error, setError] = useState('');

  // Checks the text as typed and hands it on unchanged; useScan normalizes it. The keyboard's
  // search key comes here even while the button is disabled, and useScan then drops the code
  // because a lookup is running.
  const submit = () => {
    const isValid = validBarcode(text);
    setError(isValid ? '' : 'اكتب الرقم كما هو تحت الباركود: من 4 إلى 64 رقماً أو حرفاً لاتينياً.');
    if (isValid) onSubmit(text);
  };
  return (
    <>
      <View style={s.row}>
        <TextField
          label="رقم الباركود"
          placeholder="مثال 6291041500213"
          maxLength={LONGEST}
          value={text}
          onChange={(typed) => {
            setText(typed);
            // The message was about the former text, so it goes with the first change.
            setError('');
          }}
          onSubmitEditing={submit}
          autoCorrect={false}
          autoCapitalize="characters"
          enterKeyHint="search"
          error={error !== ''}
          style={{
            flex: 1,
            minWidth: 0,
            paddingHorizontal: 6,
            fontSize: 15,
            textAlign: 'center',
            fontVariant: ['tabular-nums'],
          }}
        />
        <Button
          outline
          label="بحث"
          icon="search"
          disabled={isLooking || text.trim() === ''}
          onPress={submit}
        />
      </View>
      <AlertLine text={error} />
    </>
  );
}
