import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { dismissKeyboard } from '@/platform/keyboard';
import type { PlaceArea, PlaceProvince, PlaceSuggestion } from './names/place';
import { placeSuggestions } from './names/suggestions';
import { PlaceField } from './place-field';
import { PlaceSheet } from './sheet/place-sheet';
import { placeTiming } from './timing';
import { defaultWords, type PlaceWords } from './words';

export interface PlacePickerHandle {
  /** Opens the sheet, for the area in the chosen province. */
  open: (which?: 'province' | 'area') => void;
}

interface Props {
  provinces: readonly PlaceProvince[];
  areas: readonly PlaceArea[];
  /** Ids of the chosen ones. */
  province?: string | null;
  area?: string | null;
  /** Called when the sheet has closed after a pick; the province is empty for an area without one. */
  onChange: (province: string, area: string) => void;
  /** An area has been picked, and its animation begins. */
  onPicking?: () => void;
  suggestions?: readonly PlaceSuggestion[];
  /** Replace the picker's own words one by one. */
  labels?: Partial<PlaceWords>;
  provinceError?: string;
  areaError?: string;
  onHaptic?: (kind: 'selection' | 'light') => void;
  /** Of the system, below the lists. */
  bottomInset?: number;
  onOpen?: () => void;
  ref?: Ref<PlacePickerHandle>;
  testID?: string;
}

const none: readonly PlaceSuggestion[] = [];

/** Chooses where something is delivered. */
export function PlacePicker({
  provinces,
  areas,
  province,
  area,
  onChange,
  onPicking,
  suggestions = none,
  labels,
  provinceError,
  areaError,
  onHaptic,
  bottomInset = 0,
  onOpen,
  ref,
  testID,
}: Props) {
  const words = { ...defaultWords, ...labels };
  const chosenProvince = provinces.find(({ id }) => id === province);
  const chosenArea = areas.find(({ id }) => id === area);
  const [visit, setVisit] = useState<{ start?: string }>();

  const open = (which: 'province' | 'area' = 'province') => {
    dismissKeyboard();
    onOpen?.();
    setVisit({ start: which === 'area' ? chosenProvince?.id : undefined });
  };
  useImperativeHandle(ref, () => ({ open }));

  return (
    <View testID={testID} style={{ gap: 14 }}>
      {provinces.length > 0 && (
        <PlaceField
          label={words.province}
          placeholder={words.chooseProvince}
          value={chosenProvince?.name ?? ''}
          error={provinceError}
          onPress={() => open()}
          delay={0}
        />
      )}
      <PlaceField
        area
        label={words.area}
        placeholder={words.chooseArea}
        value={chosenArea?.name ?? ''}
        error={areaError}
        onPress={() => open('area')}
        delay={provinces.length > 0 ? placeTiming.landStagger : 0}
      />
      {visit && (
        <PlaceSheet
          provinces={provinces}
          areas={areas}
          province={chosenProvince?.id}
          area={chosenArea?.id}
          suggestions={placeSuggestions(suggestions, areas)}
          words={words}
          start={visit.start}
          bottomInset={bottomInset}
          onHaptic={onHaptic}
          onClose={() => setVisit(undefined)}
          onPicking={onPicking}
          onPick={onChange}
        />
      )}
    </View>
  );
}
