/*
 * Lets the captain set how one list of orders is grouped and sorted, and see the first orders that
 * result. All choices go into a local draft, `edited`, and the saved lens stays as it is until the
 * main button hands the draft to `onApply`. The preview follows the draft at once. For the manual
 * sort a card that starts arranging by hand takes its place, and that card applies the draft too.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { applyLens, type LensContext } from '@/domain/lenses/apply-lens';
import { defaultLenses, type Lens, type LensKey, lensLabels, sortChoices } from '@/domain/lenses/lenses';
import { toHindi } from '@/domain/lenses/plan-badge';
import type { Order } from '@/domain/records/order';
import { Button } from '@/ui/controls/button';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Icon } from '@/ui/icons/icon';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { Choice } from './choice';
import { previewDetail } from './preview-detail';

interface LensSheetProps {
  lensKey: LensKey;
  lens: Lens;
  /**
   * Feeds the preview only; choices and defaults come from `lensKey`.
   */
  orders: readonly Order[];
  ctx: LensContext;
  /**
   * Gets the whole draft, not just the field that changed.
   */
  onApply: (lens: Lens) => void;
  /** The captain wants to put the list in order by hand. */
  onArrange: () => void;
  onClose: () => void;
}

function Grouping({ isOn, onChange }: { isOn: boolean; onChange: (isOn: boolean) => void }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.card, s.row, { gap: 12, padding: 12 }]}>
      <View style={{ padding: 9, borderRadius: 12, backgroundColor: colors.soft }}>
        <Icon name="pin" size={18} />
      </View>
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>حسب المنطقة</Text>
        <Text style={s.muted}>كل منطقة في مجموعة، والترتيب أدناه داخلها</Text>
      </View>
      <FlexSwitch testID="lens-group" label="التجميع حسب المنطقة" value={isOn} onChange={onChange} />
    </View>
  );
}

/**
 * Stands where the preview would be while `manual` is chosen. Its button leaves the sheet, so the
 * text tells beforehand how arranging works and that later orders join after the arranged ones.
 */
function ByHand({ onStart }: { onStart: () => void }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={{
        gap: 8,
        padding: 14,
        borderRadius: 18,
        borderWidth: 1.5,
        borderStyle: 'dashed',
        borderColor: colors.field,
      }}
    >
      <Text style={{ fontWeight: '700' }}>رتّبها بنفسك</Text>
      <Text style={s.muted}>
        بالسحب والإفلات أو بالأسهم حسب تفضيلاتك. ما يصل بعدها من طلبات ينضم بعد ترتيبك.
      </Text>
      <Button outline icon="swap" label="ابدأ الترتيب الآن" onPress={onStart} />
    </View>
  );
}

/**
 * Takes the sort but not the grouping, so the switch above does not alter these rows.
 */
function Preview({ orders, sort, ctx }: { orders: readonly Order[]; sort: Lens['sort']; ctx: LensContext }) {
  const { colors, s } = useTheme();
  // The whole list is sorted before it is cut, because the first three are not known earlier. With
  // two orders there are two rows, and the divider stands only under the first, since index 1 is
  // not below 2 - 1.
  const first = applyLens(orders, sort, ctx).slice(0, 3);
  return (
    <View testID="lens-preview" style={{ gap: 4 }}>
      <Text style={s.muted}>معاينة: أول الطلبات بهذا الترتيب</Text>
      {first.length === 0 && <Text>لا طلبات في هذه الحالة الآن.</Text>}
      {first.map((order, index) => (
        <View
          key={order.id}
          style={[
            s.row,
            { minHeight: 44 },
            index < first.length - 1 && { borderBottomWidth: 1, borderBottomColor: colors.border },
          ]}
        >
          <Text
            style={{ width: 24, textAlign: 'center', color: colors.muted, fontVariant: ['tabular-nums'] }}
          >
            {toHindi(index + 1)}
          </Text>
          <Text numberOfLines={1} style={{ flex: 1, fontWeight: '700' }}>
            {order.customer_name}
          </Text>
          <Text numberOfLines={1} style={[s.muted, { maxWidth: '45%' }]}>
            {previewDetail(sort, order, ctx)}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** How one list of orders is grouped and sorted. */
export function LensSheet({ lensKey, lens, orders, ctx, onApply, onArrange, onClose }: LensSheetProps) {
  const { colors } = useTheme();
  const tick = useHaptic();
  // `lens` is only the starting value. The layer that shows this sheet gives it `lensKey` as its
  // key, so another list mounts a new sheet with its own draft.
  const [edited, setEdited] = useState(lens);
  // Compared field by field with the saved lens, so switching the grouping on and off again counts
  // as unchanged.
  const isChanged = edited.group !== lens.group || edited.sort !== lens.sort;
  // Takes only the fields that change: the switch sends `group`, a radio row sends `sort`, and the
  // other one is kept from the draft.
  const change = (next: Partial<Lens>) => {
    tick();
    setEdited({ ...edited, ...next });
  };

  // Label and action of the main button hang on the same flag: a changed draft is applied, an
  // unchanged one just closes the sheet without a save. The default button only fills the draft
  // with the defaults of this list, which still have to be applied.
  const footer = (
    <>
      <Button
        accent
        testID="lens-apply"
        icon="check"
        label={isChanged ? 'تطبيق الترتيب' : 'تم'}
        onPress={() => (isChanged ? onApply(edited) : onClose())}
      />
      <Pressable
        role="button"
        aria-label="الترتيب الافتراضي لهذه الحالة"
        hitSlop={8}
        onPress={() => change(defaultLenses[lensKey])}
        style={{ alignSelf: 'center' }}
      >
        <Text style={{ fontWeight: '700', color: colors.dark ? colors.primary : colors.action }}>
          الافتراضي
        </Text>
      </Pressable>
    </>
  );
  return (
    <Sheet title={`ترتيب «${lensLabels[lensKey]}»`} onClose={onClose} footer={footer}>
      <View testID="lens-sheet" style={{ gap: 12 }}>
        <Grouping isOn={edited.group} onChange={(group) => change({ group })} />
        <Text role="heading" style={{ fontSize: 17, fontWeight: '700' }}>
          رتّب حسب
        </Text>
        <View role="radiogroup" style={{ gap: 8 }}>
          {sortChoices[lensKey].map((choice) => (
            <Choice
              key={choice.key}
              choice={choice}
              on={choice.key === edited.sort}
              onPress={() => change({ sort: choice.key })}
            />
          ))}
        </View>
        {edited.sort === 'manual' ? (
          <ByHand
            onStart={() => {
              // The draft goes out first and without a look at `isChanged`, so the manual sort is
              // handed over before arranging begins. Nothing here waits for the save to finish.
              onApply(edited);
              onArrange();
            }}
          />
        ) : (
          <Preview orders={orders} sort={edited.sort} ctx={ctx} />
        )}
      </View>
    </Sheet>
  );
}
