/*
 * Asks who bears the loss on a returned parcel and how much it was, then spells out the result.
 * The parent holds the bearer and the amount; presses and typing only report changes to it. On
 * each render parseLoss turns the typed text into a number for Consequence, which shows a phrase
 * and, above zero, the sum. A shake moves the amount and its error but not the choice of bearer.
 */
import { Animated, View } from 'react-native';
import { money } from '@/domain/money';
import type { LossBearer } from '@/domain/records/shipping';
import { latinDigits, parseLoss } from '@/domain/shipping/step-form';
import { FieldLabel } from '@/shipping/widgets/field-label';
import { Row } from '@/shipping/widgets/row';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { FieldError } from '@/ui/fields/field-error';
import { TextField } from '@/ui/fields/text-field';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BearerOption } from './bearer-option';

interface ReturnFieldsProps {
  bearer: LossBearer;
  /**
   * The text as typed, not a number, so a half-written amount can stand in the field.
   */
  loss: string;
  currency: string;
  error: string;
  /** Sideways offset. */
  shake: Animated.Value;
  locked: boolean;
  onBearer: (bearer: LossBearer) => void;
  onLoss: (text: string) => void;
}

/** What a parcel that came back has cost the captain, and who bears it. */
export function ReturnFields(props: ReturnFieldsProps) {
  const { bearer, loss, currency, error, shake, locked, onBearer, onLoss } = props;
  // When parseLoss yields no number, the consequence reads as for 0. That fallback touches neither
  // the typed text nor the error, which both come from the parent.
  return (
    <View style={{ gap: 12 }}>
      <View>
        <FieldLabel label="دفعتَ ثمن المرتجع من جيبك. من يتحمل الخسارة؟" />
        <View role="radiogroup" style={{ flexDirection: 'row-reverse', gap: 8 }}>
          <BearerOption
            on={bearer === 'olvessa'}
            label="على الشركة (تعوّضني)"
            disabled={locked}
            onPress={() => onBearer('olvessa')}
          />
          <BearerOption
            on={bearer === 'captain'}
            label="عليّ"
            disabled={locked}
            onPress={() => onBearer('captain')}
          />
        </View>
      </View>
      <Animated.View style={{ transform: [{ translateX: shake }] }}>
        <FieldLabel label="مبلغ ما دفعته للمرتجع" />
        <TextField
          testID="shipping-loss"
          label="مبلغ الخسارة"
          accessibilityHint="الصفر إن لم تدفع شيئًا"
          placeholder="0"
          inputMode="decimal"
          selectTextOnFocus
          value={loss}
          filter={latinDigits}
          onChange={onLoss}
          error={error !== ''}
          locked={locked}
          style={{ fontVariant: ['tabular-nums'] }}
        />
        <FieldError message={error} />
      </Animated.View>
      <Consequence bearer={bearer} amount={parseLoss(loss) ?? 0} currency={currency} />
    </View>
  );
}

interface ConsequenceProps {
  bearer: LossBearer;
  amount: number;
  currency: string;
}

/**
 * Looked up by bearer, then by whether there is a loss: `captain` with 5 gives its `some` text
 * followed by the sum, with 0 its `none` text alone.
 */
const texts = {
  olvessa: { some: 'تعوّضك الإدارة', none: 'لا خسارة تُسجَّل عليك' },
  captain: { some: 'تبقى عليك', none: 'لا خسارة عليك' },
};

function Consequence({ bearer, amount, currency }: ConsequenceProps) {
  const { colors } = useTheme();
  const kind = amount > 0 ? 'some' : 'none';
  const style = { fontWeight: '700', color: bearer === 'olvessa' ? colors.green : colors.warning } as const;
  // The key holds bearer and kind but not the amount. Going from 5 to 50 keeps the same
  // RollingNumber mounted, so it sees the value change; going from 0 to 5, or switching the
  // bearer, mounts the row anew and plays the entrance again.
  return (
    <View aria-live="polite">
      <Entrance key={`${bearer} ${kind}`} distance={0} time={140}>
        <Row>
          <Text style={style}>{texts[bearer][kind]}</Text>
          {amount > 0 && (
            <RollingNumber value={amount} format={(value) => money(value, currency)} style={style} />
          )}
        </Row>
      </Entrance>
    </View>
  );
}
