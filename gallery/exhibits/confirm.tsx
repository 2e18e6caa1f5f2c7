/*
 * Draws the confirmation prompt in three situations: a plain question, a dangerous one with an
 * error, and one in progress.
 */
import { View } from 'react-native';
import { Confirm } from '@/orders/forms/confirm';
import { Card } from '@/ui/controls/card';
import type { Exhibit } from '../exhibit';

/**
 * Fills the two callbacks, so pressing a button leaves the page as it is.
 */
const nothing = () => undefined;

/**
 * The progress wording of the third prompt comes from the caller through label, with pending
 * passed beside it as a separate prop.
 */
const Confirms = () => (
  <View style={{ gap: 16 }}>
    <Card>
      <Confirm
        message="استرجاع هذا الطلب ليعود «جديدًا»؟"
        label="نعم، استرجاع"
        confirm={nothing}
        cancel={nothing}
      />
    </Card>
    <Card>
      <Confirm
        message="هل تريد إلغاء هذا الطلب؟ السبب: «العنوان خاطئ»"
        label="نعم، إلغاء"
        danger
        error="تعذّر الاتصال بالخادم"
        confirm={nothing}
        cancel={nothing}
      />
    </Card>
    <Card>
      <Confirm
        message="هل تريد الخروج من حسابك؟"
        label="جارٍ التنفيذ…"
        danger
        pending
        confirm={nothing}
        cancel={nothing}
      />
    </Card>
  </View>
);

export const exhibits: Exhibit[] = [{ name: 'confirm', draw: () => <Confirms /> }];
