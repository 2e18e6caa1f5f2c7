/*
 * Draws the sign-in screen without and with an error message, then the biometric gate and the
 * training access screen, stacked in boxes of equal size. The handlers do nothing, so no screen
 * leads on to another.
 */
import { View } from 'react-native';
import { BiometricGate } from '@/shell/fingerprint/biometric-gate';
import { SignInScreen } from '@/shell/sign-in/sign-in-screen';
import { TrainingAccess } from '@/shell/training/training-access';
import type { Exhibit } from '../exhibit';

/**
 * The fixed height bounds each full screen within the stack, and the negative margin stretches its
 * box 16 past the container on each side.
 */
const screen = { height: 844, margin: -16 };

export const exhibits: Exhibit[] = [
  {
    name: 'sign-in',
    draw: () => (
      <>
        <View style={screen}>
          <SignInScreen busy={false} error="" onLogin={() => undefined} />
        </View>
        <View style={screen}>
          <SignInScreen
            busy={false}
            error="فشل الدخول: تحقق من رقم الموبايل وكلمة المرور"
            onLogin={() => undefined}
          />
        </View>
        <View style={screen}>
          <BiometricGate owner="nobody" name="أحمد" onOpen={() => undefined} onPassword={() => undefined} />
        </View>
        <View style={screen}>
          <TrainingAccess onExit={() => undefined} />
        </View>
      </>
    ),
  },
];
