import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useTimer } from '@/kit/motion/use-timer';
import type { PlaceArea } from '@/kit/place/names/place';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { AreaRow } from './area-row';
import { type ListRow, listRows } from './list-rows';
import { LetterHeader } from './pieces';

/** Where the chosen row stands when the list opens, as a share of its height. */
const CHOSEN_AT = 0.35;

/** After this time the list shows wherever it stands. */
const LONGEST_AIM = 500;

interface Props {
  list: readonly PlaceArea[];
  /** Id of the chosen one. */
  area?: string;
  /** Id of the one that is being picked. */
  planting?: string;
  onPick: (area: PlaceArea) => void;
  bottomInset: number;
  /** Above the rows. */
  header?: ReactElement;
  /** In place of missing rows. */
  empty?: ReactElement;
}

/** Opens at the chosen area, however long it is. */
export function AreaList({ list, area, planting, onPick, bottomInset, header, empty }: Props) {
  const rows = listRows(list);
  const chosen = rows.findIndex((row) => 'area' in row && row.area.id === area);
  const { ref, opacity, reveal } = useAim(chosen);
  return (
    <Animated.View style={{ flex: 1, opacity }}>
      <FlashList
        ref={ref}
        data={rows}
        keyExtractor={(row) => row.key}
        getItemType={(row) => ('area' in row ? 'area' : 'letter')}
        renderItem={({ item }) =>
          'area' in item ? (
            <View style={{ paddingHorizontal: 16 }}>
              <AreaRow
                area={item.area}
                label={item.area.name}
                chosen={item.area.id === area}
                planting={item.area.id === planting}
                onPick={onPick}
              />
            </View>
          ) : (
            <LetterHeader letter={item.letter} />
          )
        }
        onLoad={reveal}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        contentContainerStyle={{ paddingTop: 4, paddingBottom: bottomInset + 24 }}
      />
    </Animated.View>
  );
}

/** Brings a row into view before the list shows. */
function useAim(index: number) {
  const still = useReduceMotion();
  const ref = useRef<FlashListRef<ListRow>>(null);
  const patience = useTimer();
  const [opacity] = useState(() => new Animated.Value(index < 0 ? 1 : 0));
  const show = () => {
    patience.stop();
    glide(opacity, 1, still ? 120 : 160).start();
  };
  const reveal = async () => {
    if (index < 0) return;
    patience.start(LONGEST_AIM, show);
    await ref.current?.scrollToIndex({ index, viewPosition: CHOSEN_AT, animated: false });
    show();
  };
  return { ref, opacity, reveal };
}
