/*
 * Prepares a WhatsApp message to the customer from a template and lets the captain edit it before
 * opening the chat or copying the text. The template is filled once when the sheet mounts; from
 * then on the text in state is what gets checked, opened and copied. Both actions run inside
 * attempt and signal failure by throwing a readable message. Opening needs a usable text and
 * number, whereas copying works without either check.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import {
  defaultTemplates,
  fill,
  unresolved,
  type WhatsAppTemplateKind,
  waLink,
  waNumber,
} from '@/domain/orders/whatsapp-templates';
import type { FollowupSettings } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { copyText } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { StatusBadge } from '@/ui/controls/status-badge';
import { NoteField } from '@/ui/fields/note-field';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { Sheet } from '@/ui/sheet/sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface WhatsAppSheetProps {
  order: Order;
  kind: WhatsAppTemplateKind;
  /** The captain's name. */
  captain: string;
  country: string;
  settings: FollowupSettings;
  onClose: () => void;
  onCustomize: () => void;
}

/**
 * An empty own template falls back to the default just as a missing one does, because of || in
 * place of ??. Every kind other than no_answer reads the wa_phone_off setting.
 */
function ownTemplate(kind: WhatsAppTemplateKind, settings: FollowupSettings): string {
  const own = kind === 'no_answer' ? settings.wa_no_answer : settings.wa_phone_off;
  return own || defaultTemplates[kind];
}

/**
 * Returns the first problem found, or an empty string when the message can be opened. The order
 * decides what is reported: a blank text with an invalid number gives the message about the text,
 * and the number comes up once the text is fixed.
 */
function problemOf(text: string, number: string | null): string {
  if (text.trim() === '') return 'الرسالة فارغة';
  if (unresolved(text)) return 'في الرسالة متغير لم يُستبدل';
  return number ? '' : 'رقم الزبون غير صالح لواتساب';
}

/** A message to a customer who could not be reached. Opening the chat proves nothing, so nothing is recorded. */
export function WhatsAppSheet({
  order,
  kind,
  captain,
  country,
  settings,
  onClose,
  onCustomize,
}: WhatsAppSheetProps) {
  const { colors, s } = useTheme();
  const { alert, attempt } = useAttempt(onClose);
  // The initializer runs on the first render only, so a later change of the order or the settings
  // does not overwrite what the captain has typed. It also means that a new template shows up only
  // when the sheet is mounted again.
  const [text, setText] = useState(() =>
    fill(ownTemplate(kind, settings), {
      customer: order.customer_name,
      captain,
      orderNo: order.order_no,
    }),
  );
  // An empty country falls back to '963'. The result is null when the phone can't be turned into a
  // number, and the rest of the sheet handles that case.
  const number = waNumber(order.customer_phone, country || '963');

  const open = () =>
    attempt(async () => {
      const problem = problemOf(text, number);
      // problemOf already reports a missing number; testing it again here narrows the type, so
      // that waLink below receives a string.
      if (problem || !number) throw new Error(problem);
      // The original failure is replaced by advice the captain can act on: copy the message and
      // the number and send them by hand.
      await links.open(waLink(number, text)).catch(() => {
        throw new Error('تعذّر فتح واتساب. انسخ الرسالة والرقم وأرسلها يدوياً.');
      });
      // Reached only if the link opened. After a failure the sheet stays up with the edited text
      // still in it.
      onClose();
    });
  const copy = () =>
    attempt(async () => {
      // With a valid number the clipboard gets the text, a line break and the number with a
      // leading plus; without one it gets the text alone. problemOf is not consulted, so an
      // unfinished message can be copied too.
      const copied = await copyText(number ? `${text}\n+${number}` : text);
      if (!copied) throw new Error('تعذّر النسخ');
    });

  const footer = (
    <>
      <AlertLine text={alert} />
      <StateButton label="فتح واتساب" doneLabel="فُتح واتساب" icon="wa" onPress={open} />
      <View style={s.row}>
        <View style={{ flex: 1 }}>
          <StateButton outline label="لاحقاً" onPress={onClose} />
        </View>
        <View style={{ flex: 1 }}>
          <StateButton outline label="نسخ الرسالة" doneLabel="نُسخت" onPress={copy} />
        </View>
      </View>
    </>
  );

  return (
    <Sheet title="رسالة واتساب للزبون" onClose={onClose} footer={footer}>
      <View testID="whatsapp-sheet" style={{ gap: 10 }}>
        <View style={[s.row, { flexWrap: 'wrap' }]}>
          <StatusBadge tone="warning" label={kind === 'no_answer' ? 'لم يتم الرد' : 'الهاتف مغلق'} />
          <Text style={s.muted}>{`الطلب #${order.order_no} · ${order.customer_name || 'زبون'}`}</Text>
        </View>
        <Text
          aria-label={`رقم الزبون ${number ? `+${number}` : 'غير صالح'}`}
          style={[s.muted, { fontSize: 12 }]}
        >
          {number ? `إلى \u2066+${number}\u2069` : 'لا يوجد رقم صالح'}
        </Text>
        <NoteField
          label="نص الرسالة لهذه المرة"
          maxLength={1000}
          height={170}
          value={text}
          onChange={setText}
        />
        <Text style={[s.muted, { fontSize: 12 }]}>
          تعديلك هنا لهذه الرسالة فقط. فتح واتساب لا يعني أن الرسالة أُرسلت.
        </Text>
        <Pressable role="link" onPress={onCustomize} style={{ minHeight: 44, justifyContent: 'center' }}>
          <Text style={{ color: colors.primary, fontWeight: '700', textDecorationLine: 'underline' }}>
            تخصيص الرسائل في التفضيلات
          </Text>
        </Pressable>
      </View>
    </Sheet>
  );
}
