/*
 * Runs the sheet in which the products of an order are edited, reviewed and saved. `useItemEdit`
 * holds the draft, and its one `edit` object goes to the lines, the review, the totals and the
 * footer, so they all follow the same mode. `CrossFade` swaps the body when the mode changes,
 * while the totals stay mounted beneath it. Closing the sheet skips the exit animations inside it.
 */
import { useRef } from 'react';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import type { Order } from '@/domain/records/order';
import { Sheet } from '@/ui/sheet/sheet';
import { CrossFade } from './cross-fade';
import { Footer } from './footer';
import { LineCard } from './line-card';
import { ProductFinder } from './product-finder';
import { Review } from './review';
import { Totals } from './totals';
import { type SaveItems, useItemEdit } from './use-item-edit';
import { useProductSearch } from './use-product-search';

interface EditItemsFormProps {
  order: Order;
  currency: string;
  readonly: boolean;
  title: string;
  onClose: () => void;
  /** The owner tells how it went, and closes the sheet when the edit is saved. */
  onSave: SaveItems;
}

/** Changes the products of an open order: first the lines, then a review. */
export function EditItemsForm({ order, currency, readonly, title, onClose, onSave }: EditItemsFormProps) {
  const edit = useItemEdit(order, onSave);
  // Called here and not in `ProductFinder`, so the search outlives the finder, which is unmounted
  // during the review.
  const search = useProductSearch(order.id, readonly);
  // Shared between `Sheet` and the leave button of the footer. Leaving goes through the sheet's
  // own closing instead of straight to `onClose`; while the ref is null, the button does nothing.
  const closeRef = useRef<(() => void) | null>(null);
  const isReview = edit.mode === 'review';
  return (
    <LayoutAnimationConfig skipExiting>
      <Sheet
        title={title}
        closeRef={closeRef}
        closeDisabled={edit.isSaving}
        holdClose={edit.holdClose}
        holdHeight={isReview}
        onClose={onClose}
        footer={<Footer edit={edit} readonly={readonly} onLeave={() => closeRef.current?.()} />}
      >
        <CrossFade name={edit.mode} gap={12} testID={isReview ? 'edit-review' : undefined}>
          {isReview ? (
            <Review edit={edit} />
          ) : (
            <>
              {edit.lines.map((line) => (
                <LineCard
                  key={line.product_id}
                  line={line}
                  currency={currency}
                  onQuantity={(qty) => edit.setQuantity(line.product_id, qty)}
                />
              ))}
              <ProductFinder
                search={search}
                order={order}
                currency={currency}
                readonly={readonly}
                onAdd={edit.add}
              />
            </>
          )}
        </CrossFade>
        <Totals edit={edit} currency={currency} />
      </Sheet>
    </LayoutAnimationConfig>
  );
}
