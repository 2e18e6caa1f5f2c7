import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';
import { sameValue } from '@/domain/draft-changes';
import { useNewest } from '@/kit/drafts/use-newest';
import { type ArrangeItem, movedIds, ROW, STEP } from './arrange-item';
import { ArrangeRow } from './arrange-row';
import { useDragState } from './use-drag-state';

interface ArrangePanelProps {
  items: readonly ArrangeItem[];
  /** "arrows", or anything else for dragging. */
  mode: string;
  /** The ids in their new order; the owner gives the items back that way. */
  onChange: (ids: string[]) => void;
}

const SCREENFUL = 12;

/** A move draws again only the rows whose place it changes. */
const SteadyRow = memo(ArrangeRow, sameValue);

/** How many rows are drawn: the first ones at once, the others a few at a time, so that a long list opens at once. */
function useDrawn(count: number) {
  const [drawn, setDrawn] = useState(SCREENFUL);
  useEffect(() => {
    if (drawn >= count) return;
    const next = setTimeout(() => setDrawn(drawn + SCREENFUL));
    return () => clearTimeout(next);
  }, [drawn, count]);
  return drawn;
}

/** Rows that the captain puts into an order of their own. */
export function ArrangePanel({ items, mode, onChange }: ArrangePanelProps) {
  const drag = useDragState(items.map(({ id }) => id).join('|'));
  const drawn = useDrawn(items.length);
  const newest = useNewest({ items, onChange });
  const move = (from: number, to: number) => {
    if (from !== to) newest.current.onChange(movedIds(newest.current.items, from, to));
  };
  return (
    <View testID="arrange-panel" style={{ height: items.length * STEP - (STEP - ROW) }}>
      {items.slice(0, drawn).map((item, index) => (
        <SteadyRow
          key={item.id}
          item={item}
          index={index}
          count={items.length}
          mode={mode}
          drag={drag}
          onMove={move}
        />
      ))}
    </View>
  );
}
