import type { ReactNode } from 'react';
import { View } from 'react-native';
import { touch } from '@/kit/text/layout';
import { AddressText } from '@/orders/card/place/address-text';
import type { MapDestination } from '@/orders/card/place/destination';
import { MapPin } from '@/orders/card/place/map-pin';
import type { AddressCopy } from '@/orders/card/place/use-address-copy';
import { Pill } from '@/ui/pills/pill';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  place: MapDestination | null;
  shown: string;
  copy: AddressCopy;
  /** Empty when there is none to show. */
  note: string;
  onError: (text: string) => void;
  /** The card's own buttons. */
  children: ReactNode;
}

/** The one line of a dense card that tells where to go. */
export function LocationRow({ place, shown, copy, note, onError, children }: Props) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { gap: 6, height: touch }]}>
      <MapPin place={place} onError={onError} />
      <AddressText shown={shown} copy={copy} lines={1} size={14} />
      {note !== '' && <Pill icon="note" label="ملاحظة" tone="warning" spoken={`ملاحظة الطلب: ${note}`} />}
      <View style={[s.row, { gap: 0 }]}>{children}</View>
    </View>
  );
}
