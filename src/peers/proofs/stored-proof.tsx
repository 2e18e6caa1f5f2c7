/*
 * Draws one stored file as a row with its name, its size and a button. It fetches nothing itself:
 * opening is left to the parent through onOpen.
 */
import { View } from 'react-native';
import type { ProofFile } from '@/domain/records/peer';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { kilobytes } from './proof-file';

interface StoredProofProps {
  file: ProofFile;
  disabled: boolean;
  onOpen: () => void;
}

/**
 * The size is rounded up, so 200 bytes read as 1 KB. The text takes the free width and the button
 * does not shrink, so a long name cannot squeeze it.
 */
export function StoredProof({ file, disabled, onOpen }: StoredProofProps) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { gap: 12 }]}>
      <Icon name="receipt" size={22} color={colors.muted} />
      <View style={{ flex: 1 }}>
        <Text>{file.name}</Text>
        <Text style={s.muted}>{kilobytes(file.size_bytes)}</Text>
      </View>
      <Button outline label="فتح المرفق" disabled={disabled} onPress={onOpen} style={{ flexShrink: 0 }} />
    </View>
  );
}
