/*
 * Shows the training visit from sign-in to the role's own screen. TrainingAccess creates one
 * training object and subscribes to its store; stepOf picks the step that fits the state, and the
 * steps write typed text back with set() and start work through the object's methods. The frame
 * around the step holds what they share: title, spinner, message and the way out. Buttons and
 * fields are disabled while busy, as the training drops work that is started during other work.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useStore } from 'zustand';
import { config } from '@/core/config';
import { clock } from '@/platform/clock';
import { KeyboardArea } from '@/platform/keyboard-area';
import { createTraining, type Training, type TrainingState } from './training';
import { Action, BoldText, colors, Field, LineText } from './training-parts';
import { TrainingRole } from './training-role';
import { call } from './training-service';

/** The service takes a new code once this much of the old one's life has passed. */
const RESEND_FROM = 270;

interface StepProps {
  training: Training;
  state: TrainingState;
}

/**
 * The texts go into the store as typed, and digits of other scripts are turned into ASCII only on
 * sending. The button waits for exactly 10 characters, which is also the most that the field
 * accepts.
 */
function NumberStep({ training, state: { phone, password, busy } }: StepProps) {
  return (
    <>
      <Field
        kind="phone"
        label="الرقم التجريبي"
        value={phone}
        onChange={(value) => training.set({ phone: value })}
        disabled={busy}
      />
      <Field
        kind="password"
        label="كلمة المرور"
        value={password}
        onChange={(value) => training.set({ password: value })}
        disabled={busy}
      />
      <Action
        label="متابعة"
        onPress={training.login}
        disabled={busy || phone.length !== 10 || password === ''}
      />
    </>
  );
}

function CodeStep({ training, state: { code, expiresAt, now, busy } }: StepProps) {
  // The store's clock reading moves only by tick() or a new code, so without this timer the
  // countdown would stand still. Twice a second keeps the shown seconds close to the real ones,
  // and leaving the step stops it.
  useEffect(() => {
    const timer = setInterval(training.tick, 500);
    return () => clearInterval(timer);
  }, [training]);

  // Rounded up, so that 0 appears only once the time is really over. With 272,300 ms left,
  // remaining is 273, wait is 3 and the time reads 4:33.
  const remaining = Math.max(0, Math.ceil((expiresAt - now) / 1000));
  // For a code of 300 seconds this closes the resend button for the first 30. After that it stays
  // open until the code runs out.
  const wait = Math.max(0, remaining - RESEND_FROM);
  // The seconds are padded, so 65 reads 1:05 and not 1:5.
  const time = `${Math.floor(remaining / 60)}:${String(remaining % 60).padStart(2, '0')}`;
  return (
    <>
      <LineText>{`رمز التجربة ${config.trainingCode}`}</LineText>
      <Field
        kind="code"
        label="رمز التحقق"
        value={code}
        onChange={(value) => training.set({ code: value })}
        disabled={busy}
      />
      <LineText>{remaining > 0 ? `الصلاحية ${time}` : 'انتهت الصلاحية'}</LineText>
      <Action
        label="تأكيد الدخول"
        onPress={training.confirm}
        disabled={busy || remaining === 0 || code.length !== 6}
      />
      <Action
        secondary
        label={wait > 0 ? `إعادة الإرسال بعد ${wait} ث` : 'إعادة إرسال'}
        onPress={training.resend}
        disabled={busy || wait > 0 || remaining === 0}
      />
      <Action secondary label="تغيير الرقم" onPress={training.changeNumber} disabled={busy} />
    </>
  );
}

/** What shows now, and its title. */
function stepOf(training: Training, state: TrainingState): [title: string, step: ReactNode] {
  const { view, challenge, isSignedIn, busy } = state;
  // The order of the tests matters. A loaded view wins over everything, then an awaited code, then
  // a session without a view, and the number step is what remains.
  if (view)
    return [view.user.name, <TrainingRole key="role" training={training} view={view} state={state} />];
  if (challenge) return ['تحقّق من الدخول', <CodeStep key="code" training={training} state={state} />];
  const title = 'دخول حساب التجربة';
  // Reached when the code was accepted but reading the account failed. Reloading uses the session
  // already held, so no new code is needed.
  if (isSignedIn)
    return [
      title,
      <Action key="reload" label="إعادة تحميل الحساب" onPress={training.reload} disabled={busy} />,
    ];
  return [title, <NumberStep key="number" training={training} state={state} />];
}

/** The outside training environment: it shares nothing with the working day. */
export function TrainingAccess({ onExit }: { onExit: () => void }) {
  // The initializer runs once per mount, so renders share one session and one store. The onExit of
  // the first render is the one that is kept.
  const [training] = useState(() => createTraining(call, clock, onExit));
  const state = useStore(training.state);
  const [title, step] = stepOf(training, state);
  return (
    <KeyboardArea style={{ flex: 1, backgroundColor: colors.page }}>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 18 }}
        keyboardShouldPersistTaps="handled"
      >
        <View
          style={{
            width: '100%',
            maxWidth: 480,
            alignSelf: 'center',
            padding: 22,
            gap: 14,
            borderRadius: 22,
            borderWidth: 1,
            borderColor: colors.border,
            backgroundColor: colors.card,
          }}
        >
          <View
            style={{ flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'space-between' }}
          >
            <BoldText style={{ fontSize: 23, lineHeight: 36 }}>Olvessa</BoldText>
            <LineText style={{ fontSize: 13 }}>بيئة التدريب</LineText>
          </View>
          <BoldText role="heading" style={{ fontSize: 19, lineHeight: 32 }}>
            {title}
          </BoldText>
          {step}
          {state.busy && <ActivityIndicator color={colors.green} />}
          {state.message !== '' && (
            <LineText aria-live="polite" style={{ color: colors.red }}>
              {state.message}
            </LineText>
          )}
          <Action secondary label="خروج من التدريب" onPress={training.leave} disabled={state.busy} />
        </View>
      </ScrollView>
    </KeyboardArea>
  );
}
