import { View } from 'react-native';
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

/** Rows that the captain puts into an order of their own. */
export function ArrangePanel({ items, mode, onChange }: ArrangePanelProps) {
  const drag = useDragState(items.map(({ id }) => id).join('|'));
  const move = (from: number, to: number) => {
    if (from !== to) onChange(movedIds(items, from, to));
  };
  return (
    <View testID="arrange-panel" style={{ height: items.length * STEP - (STEP - ROW) }}>
      {items.map((item, index) => (
        <ArrangeRow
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
