/*
 * Offers the four things a captain can begin on a request and reports the pick as a form's name
 * through onOpen; showing that form is the caller's part. Blocking closes all four. Delivery needs
 * canDeliver as well, so a request that cannot be paid out yet can still change its stage, be
 * assigned or be cancelled.
 */
import { View } from 'react-native';
import type { Numeric } from '@/domain/records/vocabulary';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { useTheme } from '@/ui/theme/use-theme';
import type { CardForm } from './card-form';

interface EntryProps {
  /** The request's number. */
  number: Numeric;
  isBlocked: boolean;
  canDeliver: boolean;
  /**
   * Receives 'deliver', 'stage', 'assign' or 'cancel'; the 'none' that CardForm also allows is not
   * sent from here.
   */
  onOpen: (form: CardForm) => void;
}

/** What the captain can begin on a card. */
export function Entry({ number, isBlocked, canDeliver, onOpen }: EntryProps) {
  const { red } = useTheme().colors;
  return (
    <View style={{ gap: 8 }}>
      <Button
        icon="checkc"
        label="تم التسليم"
        testID={`withdrawal-deliver-${number}`}
        disabled={isBlocked || !canDeliver}
        onPress={() => onOpen('deliver')}
      />
      <View style={[rtlRow, { gap: 8 }]}>
        <Button
          outline
          label="الحالة"
          disabled={isBlocked}
          onPress={() => onOpen('stage')}
          style={{ flex: 1 }}
        />
        <Button
          outline
          label="إسناد"
          testID={`withdrawal-assign-${number}`}
          disabled={isBlocked}
          onPress={() => onOpen('assign')}
          style={{ flex: 1 }}
        />
        <Button
          outline
          label="إلغاء"
          color={red}
          testID={`withdrawal-cancel-${number}`}
          disabled={isBlocked}
          onPress={() => onOpen('cancel')}
          style={{ flex: 1 }}
        />
      </View>
    </View>
  );
}
