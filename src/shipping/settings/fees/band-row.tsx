/*
 * Draws one fee band as an editable card: a heading with its number and starting amount, fields
 * for its end and its fee, and the joined error messages beneath. It holds no state: an edit hands
 * the whole changed row to onChange, and the new values come back through row. The start can't be
 * edited here, as it arrives already worked out in from.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { rtlRow, touch } from '@/kit/text/layout';
import { buzz } from '@/shipping/widgets/buzz';
import { Row } from '@/shipping/widgets/row';
import { Touchable } from '@/shipping/widgets/touchable';
import { FieldError } from '@/ui/fields/field-error';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AmountField } from './amount-field';
import type { BandDraft } from './fee-bands';

interface BandRowProps {
  /**
   * Zero-based; the number shown and used in the labels is one more.
   */
  index: number;
  /** NaN while the band before it has no end. */
  from: number;
  row: BandDraft;
  /**
   * Only the last band is announced as open-ended: with a blank end its heading gains the words
   * for "and above", and its field has them as placeholder.
   */
  last: boolean;
  /**
   * Takes the delete button away, so a sole band can't be removed from here.
   */
  only: boolean;
  /**
   * Either message turns the border red.
   */
  issues: { to?: string; fee?: string };
  /**
   * Gets a copy of the row with one field replaced; the key stays the same, so the owner can still
   * find the row by it.
   */
  onChange: (row: BandDraft) => void;
  onRemove: () => void;
  testID: string;
}

/** Orders up to an amount, and what the carrier takes from each of them. */
export function BandRow(props: BandRowProps) {
  const { index, from, row, last, only, issues, onChange, onRemove, testID } = props;
  const { colors, s } = useTheme();
  const number = index + 1;
  // Absent messages are dropped, so a row without issues has a length of 0 and keeps the plain
  // border.
  const messages = [issues.to, issues.fee].filter(Boolean);
  return (
    <View
      testID={testID}
      style={{
        gap: 8,
        padding: 10,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: messages.length > 0 ? colors.red : colors.border,
      }}
    >
      <View style={{ ...rtlRow, gap: 8, minHeight: touch }}>
        <View
          style={{
            width: 26,
            height: 26,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 13,
            backgroundColor: colors.soft,
          }}
        >
          <Text style={{ fontSize: 13, lineHeight: 20, fontWeight: '700', color: colors.primary }}>
            {number}
          </Text>
        </View>
        <Text style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>
          {`من ${Number.isNaN(from) ? '…' : money(from)}`}
          {last && row.to.trim() === '' && <Text style={s.muted}>{' ·\u00a0وما\u00a0فوق'}</Text>}
        </Text>
        {!only && (
          <Touchable
            aria-label={`حذف الشريحة ${number}`}
            onPress={() => {
              buzz('select');
              onRemove();
            }}
            style={{ width: touch, height: touch, alignItems: 'center', justifyContent: 'center' }}
          >
            <Icon name="trash" size={20} color={colors.red} />
          </Touchable>
        )}
      </View>
      <Row>
        <AmountField
          testID={`${testID}-to`}
          label={`نهاية الشريحة ${number} بالليرة`}
          placeholder={last ? 'وما فوق' : 'مثلاً 100,000'}
          value={row.to}
          error={issues.to}
          onChange={(to) => onChange({ ...row, to })}
        />
        <AmountField
          testID={`${testID}-fee`}
          label={`رسوم تحصيل الشريحة ${number} بالليرة`}
          placeholder="مثلاً 1,500"
          value={row.fee}
          error={issues.fee}
          onChange={(fee) => onChange({ ...row, fee })}
        />
      </Row>
      <FieldError message={messages.join('\n')} />
    </View>
  );
}
