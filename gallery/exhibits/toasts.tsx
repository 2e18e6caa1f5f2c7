/*
 * Shows three toasts as soon as the exhibit mounts and another on each press. Notices gets show
 * from the toast context, so it has to be drawn inside ToastProvider.
 */
import { useEffect } from 'react';
import { Pressable, View } from 'react-native';
import { useToast } from '@/kit/feedback/toast-context';
import { ToastProvider } from '@/kit/feedback/toast-provider';
import { T } from '@/kit/text/t';
import type { Exhibit } from '../exhibit';

function Notices() {
  const { show } = useToast();

  // The effect depends on show: if its identity changed between renders, the three toasts would be
  // raised again.
  useEffect(() => {
    show({ title: 'اعتُمدت التغييرات', message: 'تغييران' });
    show({
      title: 'الاتصال ضعيف',
      message: 'نعرض آخر ما وصل قبل دقيقتين، ونتابع المحاولة.',
      meaning: 'attention',
    });
    // The one toast with an action; its handler does nothing, so no retry takes place.
    show({
      title: 'تعذّر حفظ الطلب',
      message: 'لم يصل الطلب إلى الخادم.',
      meaning: 'problem',
      action: { label: 'أعد المحاولة', onPress: () => undefined },
    });
  }, [show]);

  return (
    <Pressable role="button" onPress={() => show({ title: 'نُسخ رقم الطلب', meaning: 'info' })}>
      <T bold center>
        أظهر إشعارًا
      </T>
    </Pressable>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'toasts',
    // The fixed height gives the toasts 360 of room, with the content held at the bottom.
    draw: () => (
      <View style={{ height: 360, justifyContent: 'flex-end' }}>
        <ToastProvider>
          <Notices />
        </ToastProvider>
      </View>
    ),
  },
];
