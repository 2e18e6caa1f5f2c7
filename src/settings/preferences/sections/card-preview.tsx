/*
 * Draws the sample order with the real order card, wrapped in the look of the draft instead of the
 * one in use.
 */
import { View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import { OrderCard } from '@/orders/card/order-card';
import { sampleOrder } from '@/settings/preferences/sample-order';
import { InLook } from '@/settings/preferences/theme/in-look';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The card requires its callbacks, but no touch reaches it here.
 */
const ignore = () => undefined;

/** A card as the lists will draw it. */
export const CardPreview = ({ prefs }: { prefs: Preferences }) => (
  <InLook look={prefs}>
    <Ground>
      <OrderCard
        order={sampleOrder}
        currency="ل.س"
        business=""
        captain=""
        country=""
        requests={[]}
        changing={false}
        actionsDisabled={false}
        onAction={ignore}
        onDetail={ignore}
        onStatus={ignore}
        onError={ignore}
      />
    </Ground>
  </InLook>
);

/**
 * A component of its own below `InLook`, so that `useTheme` is called inside that look. Screen
 * readers meet one labelled image instead of the card's buttons.
 */
const Ground = ({ children }: { children: React.ReactNode }) => (
  <View
    accessible
    role="img"
    aria-label="معاينة بطاقة الطلب"
    testID="card-preview"
    style={{ padding: 6, pointerEvents: 'none', backgroundColor: useTheme().colors.bg }}
  >
    <View aria-hidden>{children}</View>
  </View>
);
