/*
 * Asks for the fingerprint shortly after it appears and reports the outcome to its parent. Each
 * attempt moves the phase to waiting, calls biometric.unlock and then either calls onOpen or
 * stores the failure as the next phase. The phase alone decides the message, the scanning line and
 * whether the fingerprint button is there and can be pressed. The way to the password stays open
 * in each phase.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { BrandImage } from '@/core/brand/brand-image';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { biometric } from './biometric';
import { ScanFrame } from './scan-frame';

/**
 * The last two are the results of unlock other than "ok", under the same names, so that a failed
 * result can be stored as the phase without translation.
 */
type GatePhase = 'idle' | 'waiting' | 'changed' | 'cancelled';

interface BiometricGateProps {
  owner: string;
  name: string;
  onOpen: () => void;
  /** The captain signs in with the password instead. */
  onPassword: () => void;
}

const plea = 'استخدم بصمتك لفتح حسابك على هذا الجهاز.';

const messages: Record<GatePhase, string> = {
  idle: plea,
  waiting: plea,
  changed: 'تغيّرت بصمات الجهاز أو الحساب، فأُلغي حفظ الدخول. ادخل بالطريقة المعتادة ثم فعّله من الإعدادات.',
  cancelled: 'لم يكتمل التحقق. جرّب البصمة مجدداً أو ادخل بالطريقة المعتادة.',
};

/** Covers the application until the enrolled captain's fingerprint opens it. */
export function BiometricGate({ owner, name, onOpen, onPassword }: BiometricGateProps) {
  const { colors } = useTheme();
  const [phase, setPhase] = useState<GatePhase>('idle');

  // Needs no catch around unlock, which turns a failed read into "changed" or "cancelled". After
  // "ok" the phase stays at waiting, so the button remains disabled until the parent takes the
  // gate away.
  const ask = async () => {
    setPhase('waiting');
    const result = await biometric.unlock(owner);
    if (result === 'ok') return onOpen();
    setPhase(result);
  };
  // Lets the effect call the current ask without listing it as a dependency. As a dependency, ask
  // would be new on each render and would start the timer again.
  const askOnce = useEffectEvent(ask);
  useEffect(() => {
    // The system's prompt comes once the gate can be seen.
    const timer = setTimeout(() => void askOnce(), 250);
    // A gate that goes away within the 250 ms must not bring up the prompt.
    return () => clearTimeout(timer);
  }, []);

  return (
    <View
      testID="biometric-gate"
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 18,
        padding: 26,
        backgroundColor: colors.navy,
      }}
    >
      <BrandImage style={{ width: 88, height: 88, borderRadius: 22 }} />
      <Text role="heading" style={{ fontSize: 22, fontWeight: '700', color: '#fff', textAlign: 'center' }}>
        {`أهلاً ${name}`}
      </Text>
      <ScanFrame isScanning={phase === 'waiting'} />
      <Text aria-live="polite" style={{ color: colors.headerText, textAlign: 'center', maxWidth: 340 }}>
        {messages[phase]}
      </Text>
      <View style={{ width: '100%', maxWidth: 340, gap: 10 }}>
        {phase !== 'changed' && (
          <Button
            accent
            icon="lock"
            testID="biometric-open"
            label={phase === 'waiting' ? 'بانتظار البصمة…' : 'افتح بالبصمة'}
            disabled={phase === 'waiting'}
            onPress={ask}
          />
        )}
        <Button outline testID="biometric-password" label="الدخول بالطريقة المعتادة" onPress={onPassword} />
      </View>
      <Text style={{ fontSize: 12, color: colors.headerText, textAlign: 'center' }}>
        البصمة لا تغادر جهازك، ولا تُرسل إلى Olvessa.
      </Text>
    </View>
  );
}
