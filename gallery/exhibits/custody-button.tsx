/*
 * Draws the custody button in fixed and live states for the gallery. Two fixed copies show a
 * landed gain on a visible amount and a drop on a hidden one, and a third sits under two buttons
 * that change its amount. Each press there updates the balance and records a gain or a drop, which
 * the button receives as props.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { CustodyFab } from '@/wallet/custody-button/custody-fab';
import type { CustodyDrop, CustodyGain } from '@/wallet/custody-button/custody-move';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;
const room = { height: 150 };

/** A button whose amount can be moved. */
function Moving() {
  const [value, setValue] = useState(999_500);
  const [gain, setGain] = useState<CustodyGain | null>(null);
  const [drop, setDrop] = useState<CustodyDrop | null>(null);
  // The sign picks the prop: 1,250 takes the value from 999,500 to 1,000,750 and sets a gain that
  // has not landed, while -64,000 sets a drop whose amount is the positive 64,000. The timestamp
  // gives repeated moves of the same amount different ids.
  const move = (amount: number) => {
    setValue(value + amount);
    if (amount > 0) setGain({ id: Date.now(), amount, landed: false });
    else setDrop({ id: Date.now(), amount: -amount });
  };
  return (
    <View style={{ height: 260 }}>
      <Button label="زيادة" onPress={() => move(1_250)} />
      <Button label="نقصان" outline onPress={() => move(-64_000)} />
      <CustodyFab value={value} currency="ل.س" hidden={false} gain={gain} drop={drop} onPress={ignore} />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'custody-button',
    draw: () => (
      <>
        <View style={room}>
          <CustodyFab
            value={1_220_499.5}
            currency="ل.س"
            hidden={false}
            gain={{ id: 1, amount: 250_000, landed: true }}
            onPress={ignore}
          />
        </View>
        <View style={room}>
          <CustodyFab
            hidden
            value={1_220_499.5}
            currency="ل.س"
            drop={{ id: 1, amount: 64_000 }}
            onPress={ignore}
          />
        </View>
        <Moving />
      </>
    ),
  },
];
