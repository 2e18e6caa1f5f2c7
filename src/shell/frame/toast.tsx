import { useState } from 'react';
import { View } from 'react-native';
import type { ToastMessage } from '@/contract/requests';
import { touchThrough } from '@/kit/theme/touch-through';
import { type FrameHost, hasCard } from '@/shell/host/use-host';
import { useFootTaken } from '@/ui/controls/foot';
import { useCovered } from '@/ui/portal/covered';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * What wants the captain's eyes first; an error, or news of an earlier sheet, shows over a sheet all the same. Over a
 * card an error shows whatever lies behind it, and news of the day does not.
 */
function isHeldBack(host: FrameHost) {
  const { toast, sheet, confirmation, updatePrompt, arrangeHint } = host;
  if (hasCard(host)) return !toast?.error;
  return Boolean(
    arrangeHint.kind || updatePrompt || confirmation || (sheet && !toast?.error && !toast?.isOverSheets),
  );
}

/** News of an order names it over the sheet of another. */
function textOf({ text, order }: ToastMessage, sheet: FrameHost['sheet']) {
  const isOther = order && sheet && 'order' in sheet && sheet.order.id !== order.id;
  return isOther ? `الطلب #${order.order_no} · ${text}` : text;
}

export function Toast({ host }: { host: FrameHost }) {
  const { colors } = useTheme();
  const { toast, sheet, insets } = host;
  const isOverSheet = useCovered() || sheet !== null;
  const isInTheWay = useFootTaken() || isOverSheet;
  // It stays there for its time: a sheet that closes does not pull it down again.
  const [raised, setRaised] = useState<ToastMessage | null>(null);
  if (isInTheWay && raised !== toast) setRaised(toast);
  const isAbove = isInTheWay || (toast !== null && raised === toast);
  return (
    <View
      aria-live="polite"
      style={[
        { position: 'absolute', left: 20, right: 20, alignItems: 'center' },
        // A touch that went through would close the sheet, with all that is typed in it.
        isOverSheet ? touchThrough : { pointerEvents: 'none' },
        isAbove ? { top: insets.top + 10 } : { bottom: insets.bottom + 90 },
      ]}
    >
      {toast && !isHeldBack(host) && (
        <View
          testID="toast"
          style={{
            width: '100%',
            maxWidth: 600,
            paddingVertical: 12,
            paddingHorizontal: 16,
            borderRadius: 16,
            borderWidth: 1,
            // Sets it off from cards of its own colour.
            borderColor: 'rgba(255, 255, 255, 0.16)',
            backgroundColor: toast.error ? colors.dangerAction : colors.navy,
            boxShadow: '0 8px 24px rgba(8, 32, 26, 0.22)',
          }}
        >
          <Text style={{ color: '#fff', textAlign: 'center' }}>{textOf(toast, sheet)}</Text>
        </View>
      )}
    </View>
  );
}
