/*
 * Draws StateButton in its variants, with handlers that return promises: some resolve after a
 * short wait, others reject. The button gets no busy or error prop, so the promise is its only
 * news of the outcome.
 */
import { View } from 'react-native';
import { StateButton } from '@/ui/state-button/state-button';
import type { Exhibit } from '../exhibit';

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
/**
 * Waits 900 ms before rejecting, so the pending time is as long as that of a successful press. The
 * Error is created only after the wait.
 */
const fail = () => wait(900).then(() => Promise.reject(new Error('refused')));

export const exhibits: Exhibit[] = [
  {
    name: 'state-button',
    draw: () => (
      <View style={{ gap: 12 }}>
        <StateButton label="حفظ الملاحظة" icon="check" onPress={() => wait(900)} testID="save" />
        <StateButton label="إرسال الطلب" outline icon="share" onPress={() => wait(900)} testID="outline" />
        <StateButton label="إلغاء الطلب" danger icon="trash" onPress={fail} testID="danger" />
        <StateButton label="حذف المسودة" danger outline icon="trash" onPress={fail} testID="danger-outline" />
        <StateButton label="غير متاح الآن" disabled onPress={fail} testID="disabled" />
        <StateButton
          label="تأكيد استلام كامل المبلغ من الزبون وإغلاق الطلب نهائيًا"
          onPress={() => wait(900)}
        />
      </View>
    ),
  },
];
