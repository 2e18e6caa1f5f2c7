/*
 * Shows a picked file by name and size, with a button to upload it. The upload itself is the
 * parent's work, reached through onUpload.
 */
import { Image } from 'react-native';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { kilobytes } from './proof-file';

interface ChosenProofProps {
  /**
   * The size is in bytes; the uri is read only for the preview.
   */
  file: { uri: string; name: string; mimeType: string; size: number };
  disabled: boolean;
  onUpload: () => void;
}

/** The file that the captain picked, before it goes out. */
export function ChosenProof({ file, disabled, onUpload }: ChosenProofProps) {
  const { s } = useTheme();
  // The preview hangs on the MIME type: image/png gets one, application/pdf shows by name and size
  // alone. Fitting by contain keeps the whole picture in view instead of cropping it.
  return (
    <Card style={{ gap: 8 }}>
      <Text style={{ fontWeight: '700' }}>{file.name}</Text>
      {file.mimeType.startsWith('image/') && (
        <Image
          source={{ uri: file.uri }}
          resizeMode="contain"
          aria-label="معاينة صورة الإثبات المحددة"
          accessibilityIgnoresInvertColors
          style={{ width: '100%', height: 128 }}
        />
      )}
      <Text style={s.muted}>{`${kilobytes(file.size)} · سيُحفظ مع هذه العملية`}</Text>
      <Button label="رفع وحفظ المرفق" disabled={disabled} onPress={onUpload} />
    </Card>
  );
}
