/*
 * Edits a cart that its owner holds: a new quantity or profit becomes a new list of lines for
 * `onChange`, and the cards and totals are drawn from the `lines` that come back. Only the note,
 * the submitting state and the profit texts as typed live here. `withProfit` switches the
 * captain's profit on or off in the prices, fields and totals alike, and `cartProblem` decides
 * with it whether the cart can be submitted.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { money } from '@/domain/money';
import { type CartLine, cartProblem, cartTotals, privateMaxProfit } from '@/domain/orders/sale-cart';
import type { Id } from '@/domain/records/vocabulary';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Stepper } from '@/ui/controls/stepper';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { typedProfit, withProfitOf, withQuantity } from './edited-cart';

interface CartFormProps {
  lines: readonly CartLine[];
  withProfit: boolean;
  currency: string;
  /**
   * Blocks the submit button alone; the lines and the note stay editable.
   */
  readonly: boolean;
  /**
   * Gets the whole new list, not just the line that changed.
   */
  onChange: (lines: CartLine[]) => void;
  /** Ends when the sale has, also when it failed: the owner tells how it went. */
  onSubmit: (note: string) => Promise<void>;
}

/** What the captain sells, and what it comes to. */
export function CartForm({ lines, withProfit, currency, readonly, onChange, onSubmit }: CartFormProps) {
  const [note, setNote] = useState('');
  const [isSubmitting, setSubmitting] = useState(false);
  // Kept beside the numbers in `lines`, because a field filled from the parsed number could turn a
  // half-typed `12.` back into `12`.
  const [typed, setTyped] = useState<Readonly<Record<Id, string>>>({});
  // Null means that the cart can be submitted. With no lines the text is not shown, but a problem
  // still disables the button.
  const problem = cartProblem(lines, withProfit);

  const submit = () => {
    // Given for success and failure alike, so a failed sale frees the button again and its
    // rejection does not go unhandled.
    const settled = () => setSubmitting(false);
    setSubmitting(true);
    onSubmit(note).then(settled, settled);
  };

  return (
    <>
      {lines.map((line) => (
        <LineCard
          key={line.product.id}
          line={line}
          withProfit={withProfit}
          currency={currency}
          typed={typed[line.product.id]}
          onQuantity={(qty) => onChange(withQuantity(lines, line.product.id, qty))}
          onProfit={(text) => {
            // The text goes to the field and the parsed number to the owner; without the second
            // call the totals would not follow the typing.
            setTyped({ ...typed, [line.product.id]: text });
            onChange(withProfitOf(lines, line.product.id, typedProfit(text)));
          }}
        />
      ))}
      <Totals lines={lines} withProfit={withProfit} currency={currency} />
      <NoteField
        label="ملاحظة الطلب"
        placeholder="ملاحظة (اختياري)"
        height={72}
        maxLength={500}
        value={note}
        onChange={setNote}
      />
      {lines.length > 0 && <AlertLine text={problem ?? ''} />}
      <Button
        testID="cart-submit"
        icon="check"
        label={isSubmitting ? 'جارٍ إنشاء الطلب…' : 'إتمام الطلب'}
        disabled={readonly || isSubmitting || problem !== null}
        onPress={submit}
      />
    </>
  );
}

interface LineCardProps {
  line: CartLine;
  withProfit: boolean;
  currency: string;
  /** The profit as it was typed. */
  typed?: string;
  onQuantity: (qty: number) => void;
  onProfit: (text: string) => void;
}

/**
 * The field shows `typed` as soon as there is one, even when it has been cleared. Before that it
 * shows the line's own profit, with 0 left blank so that the placeholder appears.
 */
function LineCard({ line, withProfit, currency, typed, onQuantity, onProfit }: LineCardProps) {
  const { s } = useTheme();
  // The price beside the name is for one piece, whatever `qty` is: an admin price of 50 and a
  // profit of 8 show 58, or 50 without `withProfit`.
  const { product, qty, profit } = line;
  // Zero when profit is switched off, which hides the field just as a product without room for
  // profit does.
  const cap = withProfit ? privateMaxProfit(product) : 0;
  return (
    <Card style={{ gap: 10 }}>
      <View style={[s.row, { alignItems: 'flex-start' }]}>
        <Text style={{ flex: 1, fontWeight: '700' }}>{product.name}</Text>
        <Text style={{ flexShrink: 0, fontVariant: ['tabular-nums'] }}>
          {money(product.admin_price + (withProfit ? profit : 0), currency)}
        </Text>
      </View>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Stepper value={qty} label={product.name} onChange={onQuantity} />
        <Text style={s.muted}>{`المتاح ${product.available}`}</Text>
      </View>
      {cap > 0 && (
        <View style={{ gap: 4 }}>
          <Text style={s.muted}>{`ربحك للقطعة (حتى ${money(cap, currency)})`}</Text>
          <TextField
            label={`ربحك لـ ${product.name}`}
            placeholder="0"
            inputMode="decimal"
            value={typed ?? (profit ? String(profit) : '')}
            onChange={onProfit}
          />
        </View>
      )}
    </Card>
  );
}

function Totals({ lines, withProfit, currency }: Pick<CartFormProps, 'lines' | 'withProfit' | 'currency'>) {
  const { colors, s } = useTheme();
  // The three sums come from one call with the same lines and flag, so the rows cannot disagree
  // about what was counted.
  const { total, owed, profit } = cartTotals(lines, withProfit);
  // `as const` keeps `space-between` a literal type; widened to string it would not fit the
  // style's type.
  const row = { ...s.row, justifyContent: 'space-between' } as const;
  return (
    <View style={s.notice}>
      <View style={row}>
        <Text>المبلغ من الزبون</Text>
        <Text style={{ fontSize: 20, fontWeight: '700', fontVariant: ['tabular-nums'] }}>
          {money(total, currency)}
        </Text>
      </View>
      <View style={row}>
        <Text style={s.muted}>عليك للإدارة (سعر الإدارة)</Text>
        <Text style={s.muted}>{money(owed, currency)}</Text>
      </View>
      {withProfit && (
        <View style={row}>
          <Text style={s.muted}>ربحك</Text>
          <Text style={{ fontWeight: '700', color: colors.green }}>{money(profit, currency)}</Text>
        </View>
      )}
    </View>
  );
}
