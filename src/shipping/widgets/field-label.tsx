import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface FieldLabelProps {
  label: string;
  optional?: boolean;
}

/** The caption over a field. */
export const FieldLabel = ({ label, optional = false }: FieldLabelProps) => (
  <Text style={[useTheme().s.muted, { fontWeight: '700', marginBottom: 4 }]}>
    {optional ? `${label} (اختياري)` : label}
  </Text>
);
