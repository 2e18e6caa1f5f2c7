/*
 * Shows an address that is copied by holding it and, when `onPress` is given, also answers a tap.
 * The copying and its short-lived mark come from `useAddressCopy` through `copy`.
 */
import { Pressable } from 'react-native';
import { HoldView } from '@/ui/menu/hold-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { AddressCopy } from './use-address-copy';

interface Props {
  /** What the card shows of the address. */
  shown: string;
  copy: AddressCopy;
  lines?: number;
  size: number;
  onPress?: () => void;
}

const copyAction = [{ name: 'copy', label: 'نسخ العنوان' }];

/**
 * Callers pass this very text as `shown` when there is no address, because the comparison below
 * decides the muted colour by it.
 */
export const NO_ADDRESS = 'لا يوجد عنوان مسجّل';

/** An address that is copied by holding it. */
export function AddressText({ shown, copy, lines, size, onPress }: Props) {
  const { colors } = useTheme();
  const { address, copied, copyAddress } = copy;
  const color = shown === NO_ADDRESS ? colors.muted : colors.text;
  const text = (
    <Text numberOfLines={lines} style={{ fontSize: size, color: copied ? colors.green : color }}>
      {copied ? 'تم نسخ العنوان' : shown}
    </Text>
  );
  // A screen reader hears the full address that would be copied, not the shortened one. Without an
  // address the hint and the copy action are left out.
  const spoken = {
    accessible: true,
    accessibilityRole: 'text',
    'aria-label': address || NO_ADDRESS,
    accessibilityHint: address ? 'اضغط مطولاً لنسخ العنوان' : undefined,
    accessibilityActions: address ? copyAction : undefined,
    onAccessibilityAction: copyAddress,
  } as const;
  const hold = { testID: 'address-hold', onHeld: copyAddress, style: { flex: 1 } } as const;
  if (!onPress) {
    return (
      <HoldView {...hold} {...spoken}>
        {text}
      </HoldView>
    );
  }
  // The spoken props move to the inner Pressable, so one element carries both the tap and the copy
  // action.
  return (
    <HoldView {...hold}>
      <Pressable {...spoken} onPress={onPress}>
        {text}
      </Pressable>
    </HoldView>
  );
}
