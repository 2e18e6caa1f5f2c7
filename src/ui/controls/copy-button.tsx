import { useEffect, useRef, useState } from 'react';
import { Pressable } from 'react-native';
import { copyText } from '@/platform/clipboard';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const SHOWN_FOR = 1600;

interface CopyButtonProps {
  value: string;
  /** What is copied, for the screen reader. */
  label: string;
}

export function CopyButton({ value, label }: CopyButtonProps) {
  const { colors } = useTheme();
  const [isCopied, setCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const copy = async () => {
    if (!(await copyText(value)) || timer.current) return;
    setCopied(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setCopied(false);
    }, SHOWN_FOR);
  };

  return (
    <Pressable
      role="button"
      aria-label={isCopied ? 'تم النسخ' : `نسخ ${label}`}
      onPress={copy}
      style={{
        minWidth: 48,
        minHeight: 48,
        paddingHorizontal: 12,
        borderRadius: 16,
        flexDirection: 'row-reverse',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 6,
        backgroundColor: isCopied ? colors.successFill : colors.soft,
      }}
    >
      <Icon name={isCopied ? 'check' : 'copy'} size={20} color={isCopied ? colors.green : colors.primary} />
      {isCopied && <Text style={{ fontSize: 12, fontWeight: '700', color: colors.green }}>تم النسخ</Text>}
    </Pressable>
  );
}
