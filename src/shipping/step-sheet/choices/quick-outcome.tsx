/*
 * Draws one operation as a compact pill and reports it on press. Glyph, tone and texts come from
 * the same tables that OpCard reads, but the pill calls onChoose straight away, with no fill to
 * wait for.
 */
import { type ShippingOp, shippingOpRules } from '@/domain/shipping/steps';
import { rtlRow } from '@/kit/text/layout';
import { opTitles } from '@/shipping/step-sheet/step-texts';
import { buzz } from '@/shipping/widgets/buzz';
import { Touchable } from '@/shipping/widgets/touchable';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface QuickOutcomeProps {
  op: ShippingOp;
  disabled: boolean;
  /**
   * The pill remembers nothing about the pick; what follows a press is up to the parent.
   */
  onChoose: (op: ShippingOp) => void;
}

/** How a call went, in a word. */
export function QuickOutcome({ op, disabled, onChoose }: QuickOutcomeProps) {
  // The hint is not drawn on the pill. It reaches only the spoken label, after the title.
  const { glyph, tone, hint } = shippingOpRules[op];
  const { ink, fill } = toneColors(useTheme().colors, tone);
  return (
    <Touchable
      aria-label={`${opTitles[op]}. ${hint}`}
      disabled={disabled}
      onPress={() => {
        buzz('select');
        onChoose(op);
      }}
      place={{ flexGrow: 1 }}
      style={{
        ...rtlRow,
        justifyContent: 'center',
        gap: 6,
        minHeight: 48,
        paddingHorizontal: 12,
        borderRadius: 24,
        backgroundColor: fill,
      }}
    >
      <ShippingGlyph name={glyph} size={22} color={ink} play={false} />
      <Text style={{ fontSize: 14, fontWeight: '700', color: ink }}>{opTitles[op]}</Text>
    </Touchable>
  );
}
