/*
 * Holds the draft of an order's products and moves the sheet between editing, reviewing and asking
 * whether to leave. Only the lines, mode, reason and two flags are stored; changes, summary and
 * problem are derived from the order and the lines at each render. The sheet asks `holdClose`
 * before it closes, and `stay` or `discard` answers the question that may follow.
 */
import { useState } from 'react';
import {
  type EditLine,
  editChangeList,
  editLines,
  editProblem,
  editSummary,
  undoEditLine,
} from '@/domain/orders/order-edits';
import type { Order } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { withPiece, withQuantity } from './edited-lines';

export type EditSheetMode = 'edit' | 'review';

export type SaveItems = (items: { product_id: Id; qty: number }[], note: string) => Promise<void>;

export type ItemEdit = ReturnType<typeof useItemEdit>;

/** The order's products while the captain changes them. */
export function useItemEdit(order: Order, onSave: SaveItems) {
  // The function runs on the first render only, so an `order` that changes later does not
  // overwrite the draft.
  const [lines, setLines] = useState(() => editLines(order));
  const [mode, setMode] = useState<EditSheetMode>('edit');
  const [reason, setReason] = useState('');
  const [isSaving, setSaving] = useState(false);
  /** The captain wanted to close the sheet. */
  const [isLeaving, setLeaving] = useState(false);
  useSheetContents([lines, reason]);

  const changes = editChangeList(order, lines);
  const hasChanges = changes.length > 0;
  // Nothing is left to review, nor to ask about.
  if (!hasChanges && (mode === 'review' || isLeaving)) {
    // State set during render makes React render again at once, before the children are drawn.
    // Both values then fail the condition above, which is what ends the loop.
    setMode('edit');
    setLeaving(false);
  }

  const change = (next: EditLine[]) => {
    setLines(next);
    // Going on with the edit answers the question about leaving, so it is taken back.
    setLeaving(false);
  };
  const show = (next: EditSheetMode) => {
    setMode(next);
    setLeaving(false);
  };

  return {
    lines,
    changes,
    summary: editSummary(order, lines),
    problem: editProblem(lines),
    mode,
    reason,
    isSaving,
    isLeaving,
    setReason,
    setQuantity: (product: Id, qty: number) => change(withQuantity(lines, product, qty)),
    add: (product: CatalogProduct) => setLines(withPiece(order, lines, product)),
    undo: (key: string) => setLines(undoEditLine(order, lines, key)),
    discard: () => {
      change(editLines(order));
      setMode('edit');
    },
    review: () => show('review'),
    goBack: () => show('edit'),
    stay: () => setLeaving(false),
    /** Whether the sheet has to stay: for a running save, or until the captain says what becomes of the changes. */
    holdClose: () => {
      // A running save holds the sheet without raising the question, since its outcome is still
      // open.
      if (!isSaving) setLeaving(hasChanges);
      return isSaving || hasChanges;
    },
    save: () => {
      const settled = () => setSaving(false);
      // Set before `onSave` is called and cleared by `settled` on success and failure alike, so a
      // failed save leaves the draft open to edit and send again.
      setSaving(true);
      onSave(
        lines.map(({ product_id, qty }) => ({ product_id, qty })),
        reason,
      ).then(settled, settled);
    },
  };
}
