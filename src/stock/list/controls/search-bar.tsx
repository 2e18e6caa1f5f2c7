/*
 * Sets a search field beside a square scan button and leaves both the text and the scanning to the
 * caller.
 */
import { View } from 'react-native';
import { Tap } from '@/stock/widgets/tap';
import { SearchField } from '@/ui/fields/search-field';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /**
   * The caller owns the text: what `onChange` reports has to come back here to be shown.
   */
  value: string;
  onChange: (text: string) => void;
  /**
   * Signals the press and carries no barcode, so the caller has to run the scan and handle its
   * result.
   */
  onScan: () => void;
}

/** Finds a product by its name or its barcode, typed or scanned. */
export function SearchBar({ value, onChange, onScan }: Props) {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <SearchField
        label="بحث في الجرد"
        placeholder="ابحث بالاسم أو الباركود"
        value={value}
        onChange={onChange}
        style={{ flex: 1 }}
      />
      <Tap
        aria-label="مسح باركود"
        depth={0.92}
        onPress={onScan}
        style={{
          width: 52,
          height: 52,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 16,
          backgroundColor: colors.action,
        }}
      >
        <Icon name="scan" size={24} color="#FFFFFF" />
      </Tap>
    </View>
  );
}
