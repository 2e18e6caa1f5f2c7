/*
 * Draws one Sheet in three forms, chosen by buttons: short, long with a footer, and anchored as a
 * popover. The open state names the form and null means closed, so at most one sheet is mounted at
 * a time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

/**
 * Numbering from 1 makes every line's text different, which matters because Sheets uses the text
 * itself as the React key.
 */
const lines = (count: number) =>
  Array.from({ length: count }, (_, index) => `السطر ${index + 1} من محتوى النافذة`);

function Sheets() {
  // Starting at 'short' shows a sheet with 4 lines at once, without a press; the other two forms
  // get 40.
  const [open, setOpen] = useState<'short' | 'long' | 'popover' | null>('short');
  return (
    <View style={{ gap: 10 }}>
      <Button label="نافذة قصيرة" onPress={() => setOpen('short')} />
      <Button label="نافذة طويلة" onPress={() => setOpen('long')} />
      <Button label="نافذة تحت الجرس" onPress={() => setOpen('popover')} />
      {open && (
        <Sheet
          title={open === 'popover' ? 'الإشعارات' : 'خطة التوصيل'}
          onClose={() => setOpen(null)}
          anchor={open === 'popover' ? { x: 20, y: 40, width: 48, height: 48 } : undefined}
          footer={open === 'long' && <Button label="حفظ" />}
        >
          {lines(open === 'short' ? 4 : 40).map((line) => (
            <Text key={line}>{line}</Text>
          ))}
        </Sheet>
      )}
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'sheet', draw: () => <Sheets /> }];
