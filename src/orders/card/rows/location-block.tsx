import { Pressable, StyleSheet, View } from 'react-native';
import { AddressText } from '@/orders/card/place/address-text';
import type { MapDestination } from '@/orders/card/place/destination';
import { MapPin } from '@/orders/card/place/map-pin';
import type { AddressCopy } from '@/orders/card/place/use-address-copy';
import { useTheme } from '@/ui/theme/use-theme';
import { OrderNote } from './order-note';

interface Props {
  place: MapDestination | null;
  /** Empty hides the address. */
  shown: string;
  copy: AddressCopy;
  /** Empty when there is none to show. */
  note: string;
  onError: (text: string) => void;
  /** Given where there is room: the block then shows all of its text and opens the order. */
  onDetail?: () => void;
}

/** Where to go, and what the order says about it. */
export function LocationBlock({ place, shown, copy, note, onError, onDetail }: Props) {
  const { s } = useTheme();
  if (!shown && !note) return null;
  return (
    <View style={{ gap: 8 }}>
      {onDetail && <BlockButton label={[shown, note].filter(Boolean).join('، ')} onPress={onDetail} />}
      {shown !== '' && (
        <View style={[s.row, onDetail && { alignItems: 'flex-start' }]}>
          <MapPin place={place} onError={onError} />
          <AddressText
            shown={shown}
            copy={copy}
            lines={onDetail ? undefined : 1}
            size={onDetail ? 16 : 15}
            onPress={onDetail}
          />
        </View>
      )}
      {note !== '' && <OrderNote note={note} whole={onDetail !== undefined} />}
    </View>
  );
}

/** Lies behind the block: a button around it would swallow the pin's. */
function BlockButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint="يفتح تفاصيل الطلب كاملة"
      onPress={onPress}
      style={({ pressed }) => [
        StyleSheet.absoluteFill,
        { margin: -6, borderRadius: 12, backgroundColor: pressed ? colors.soft : undefined },
      ]}
    />
  );
}
