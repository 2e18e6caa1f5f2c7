/*
 * Shows a long-press menu around an order card that has other touch targets inside it. The menu
 * hands its content a show function, which the more button uses to open the same actions without a
 * hold. Whatever is triggered writes a word into one shared state, printed below the card.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Card } from '@/ui/controls/card';
import { MoreButton } from '@/ui/controls/more-button';
import { HoldView } from '@/ui/menu/hold-view';
import { LongPressMenu } from '@/ui/menu/long-press-menu';
import type { MenuAction } from '@/ui/menu/menu-action';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

function Order() {
  // Names the last handler that ran. With nested targets this tells which one took the touch: a
  // tap on the card writes one word, a hold on the address another.
  const [last, setLast] = useState('لا شيء بعد');
  // Recreated on each render, which is harmless as the handlers use only the state setter. The
  // cancelling action is marked as danger so it stands out from the other three.
  const actions: MenuAction[] = [
    { label: 'اتصال بالزبون', icon: 'phone', onPress: () => setLast('اتصال') },
    { label: 'رسالة واتساب', icon: 'wa', onPress: () => setLast('واتساب') },
    { label: 'نسخ العنوان', icon: 'copy', onPress: () => setLast('نسخ') },
    { label: 'إلغاء الطلب', icon: 'xc', danger: true, onPress: () => setLast('إلغاء') },
  ];
  return (
    <View style={{ gap: 12 }}>
      <LongPressMenu title="طلب 1042، سمر الحلبي" actions={actions} testID="order">
        {(show) => (
          <Pressable onPress={() => setLast('فتح')}>
            <Card style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 12 }}>
              <View style={{ flex: 1 }}>
                <Text style={{ fontWeight: '700' }}>سمر الحلبي</Text>
                <HoldView testID="address" onHeld={() => setLast('العنوان')}>
                  <Text style={{ fontSize: 13 }}>المزة، فيلات غربية، بناء 12</Text>
                </HoldView>
              </View>
              <MoreButton label="إجراءات الطلب" onPress={show} />
            </Card>
          </Pressable>
        )}
      </LongPressMenu>
      <Text testID="last">{last}</Text>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'long-press-menu', draw: () => <Order /> }];
