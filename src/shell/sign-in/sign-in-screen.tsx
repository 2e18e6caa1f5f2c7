/*
 * Collects a phone number and a password and hands them to onLogin, or gives the whole screen over
 * to the training. The texts live in local state, while busy and error come from the caller. The
 * keyboard's height shrinks the brand block and tells the scroll hook when to act. Layout events
 * feed that hook the positions of the fields, so that focusing one can bring it into view.
 */
import { useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, TextInput, View } from 'react-native';
import { config } from '@/core/config';
import { dismissKeyboard, useKeyboardHeight } from '@/platform/keyboard';
import { KeyboardArea } from '@/platform/keyboard-area';
import { TrainingAccess } from '@/shell/training/training-access';
import { Button } from '@/ui/controls/button';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';
import { BrandBlock } from './brand-block';
import { useErrorShake } from './use-error-shake';
import { type SignInField, useScrollToField } from './use-scroll-to-field';

interface SignInScreenProps {
  busy: boolean;
  error: string;
  /** Both texts exactly as typed. */
  onLogin: (phone: string, password: string) => void;
}

/** In a browser a writing direction turns the row around. */
const row = {
  flexDirection: 'row-reverse',
  writingDirection: 'ltr',
  alignItems: 'center',
  paddingVertical: 0,
  paddingRight: 4,
} as const;

const label = { fontSize: 13, fontWeight: '700' } as const;

export function SignInScreen({ busy, error, onLogin }: SignInScreenProps) {
  const { colors, s } = useTheme();
  const scale = useTextScale();
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  const [isPasswordShown, setPasswordShown] = useState(false);
  // Undefined while neither field has the focus. Only the password row reads it, since its border
  // is drawn here around both the eye button and the input.
  const [focused, setFocused] = useState<SignInField>();
  const [isTraining, setTraining] = useState(false);
  // Lets the "next" key of the phone field move the focus on to the password.
  const passwordField = useRef<TextInput>(null);
  // One flag for both the compact brand and the scrolling, so the two react to the same keyboard
  // change.
  const isKeyboardShown = useKeyboardHeight() > 0;
  const { scroller, place, onResize, scrollTo } = useScrollToField(isKeyboardShown);
  const shake = useErrorShake(error);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. The component stays mounted meanwhile, so a typed phone and password are still
  // there after the training.
  if (isTraining) return <TrainingAccess onExit={() => setTraining(false)} />;

  // Trimming serves the test alone: a phone of two spaces blocks the button, while " 0944" passes
  // and is handed on with its space. A password made of spaces counts as filled in.
  const canSubmit = !busy && phone.trim() !== '' && password !== '';
  const submit = () => {
    // The "go" key of the password field calls this directly, past the disabled button, so the
    // rule is tested here too.
    if (!canSubmit) return;
    dismissKeyboard();
    onLogin(phone, password);
  };
  // Spread into both fields, so that each reports its focus under its own name, the same name that
  // its wrapper registers with place().
  const focusing = (field: SignInField) => ({
    onFocus: () => {
      setFocused(field);
      scrollTo(field);
    },
    // Takes back the highlight only; the scroll hook keeps the last field as its target.
    onBlur: () => setFocused(undefined),
  });

  // The wrappers marked card, inner, phone and password are nested just as the scroll hook adds
  // them up, so another positioned wrapper between them would make its sum too small. Taps are
  // "handled" so that a button works at the first tap while the keyboard is open. In the password
  // row the error style comes last: its red replaces the focus colour, while the focus width of 2
  // stays. The training link shows only without a session namespace.
  return (
    <KeyboardArea style={{ flex: 1, backgroundColor: colors.navy }}>
      <ScrollView
        ref={scroller}
        onLayout={onResize}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ flexGrow: 1, justifyContent: 'flex-end' }}
      >
        <BrandBlock isCompact={isKeyboardShown} />
        <View
          onLayout={place('card')}
          style={{
            padding: 22,
            paddingBottom: 38,
            borderTopLeftRadius: 28,
            borderTopRightRadius: 28,
            backgroundColor: colors.card,
          }}
        >
          <View
            onLayout={place('inner')}
            style={{ width: '100%', maxWidth: 420, alignSelf: 'center', gap: 12 }}
          >
            <View onLayout={place('phone')} style={{ gap: 4 }}>
              <Text style={label}>رقم الموبايل</Text>
              <TextField
                testID="login-phone"
                label="رقم الموبايل"
                placeholder="09xxxxxxxx"
                inputMode="tel"
                autoCapitalize="none"
                autoComplete="username"
                enterKeyHint="next"
                submitBehavior="submit"
                onSubmitEditing={() => passwordField.current?.focus()}
                value={phone}
                onChange={setPhone}
                {...focusing('phone')}
                style={{ textAlign: 'left', writingDirection: 'ltr' }}
              />
            </View>
            <Animated.View onLayout={place('password')} style={[{ gap: 4 }, shake]}>
              <Text style={label}>كلمة المرور</Text>
              <View
                style={[
                  s.input,
                  row,
                  focused === 'password' && { borderWidth: 2, borderColor: colors.primary },
                  error !== '' && { borderColor: colors.red },
                ]}
              >
                <Pressable
                  role="button"
                  aria-label={isPasswordShown ? 'إخفاء كلمة المرور' : 'إظهار كلمة المرور'}
                  onPress={() => setPasswordShown(!isPasswordShown)}
                  style={{ width: 48, height: 48, alignItems: 'center', justifyContent: 'center' }}
                >
                  <Icon name={isPasswordShown ? 'lock' : 'eye'} size={20} color={colors.muted} />
                </Pressable>
                <TextInput
                  ref={passwordField}
                  testID="login-password"
                  aria-label="كلمة المرور"
                  secureTextEntry={!isPasswordShown}
                  autoCapitalize="none"
                  autoComplete="current-password"
                  enterKeyHint="go"
                  onSubmitEditing={submit}
                  value={password}
                  onChangeText={setPassword}
                  {...focusing('password')}
                  style={{
                    flex: 1,
                    minWidth: 0,
                    minHeight: 52,
                    fontSize: 16 * scale,
                    fontFamily: s.input.fontFamily,
                    color: colors.text,
                    textAlign: 'left',
                    outlineStyle: 'solid',
                    outlineWidth: 0,
                  }}
                />
              </View>
              {error !== '' && (
                <Text role="alert" style={{ fontSize: 13, color: colors.red }}>
                  {error}
                </Text>
              )}
            </Animated.View>
            <View style={{ marginTop: 4 }}>
              <Button
                testID="login-submit"
                label={busy ? 'جارٍ الدخول…' : 'تسجيل الدخول'}
                disabled={!canSubmit}
                onPress={submit}
              />
            </View>
            <Text style={[s.muted, { textAlign: 'center' }]}>
              نسيت كلمة المرور؟ تواصل مع الإدارة لإعادة تعيينها.
            </Text>
            {!config.sessionNamespace && (
              <Pressable
                role="button"
                aria-label="وصول تدريبي"
                onPress={() => setTraining(true)}
                style={{ minHeight: 44, alignItems: 'center', justifyContent: 'center' }}
              >
                <Text style={{ fontSize: 13, fontWeight: '700', color: colors.primary }}>وصول تدريبي</Text>
              </Pressable>
            )}
          </View>
        </View>
      </ScrollView>
    </KeyboardArea>
  );
}
