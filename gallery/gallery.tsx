/*
 * Filters the exhibits by the address and draws each inside one scrolling Frame, with its name as
 * key and testID, so names must be unique.
 */
import { ScrollView, Text, View } from 'react-native';
import { exhibits } from './all';
import { Frame } from './frame';
import { query } from './query';

/** Every widget in its states; `?show=<name>` leaves only one, without its heading. */
export function Gallery() {
  const { show } = query;
  // An absent or empty `show` keeps every exhibit; a name that matches none leaves the gallery
  // empty.
  const shown = exhibits.filter((exhibit) => !show || exhibit.name === show);
  return (
    <Frame>
      <ScrollView testID="gallery" contentContainerStyle={{ padding: 16, gap: 28 }}>
        {shown.map((exhibit) => (
          <View key={exhibit.name} testID={exhibit.name} style={{ gap: 12 }}>
            {!show && (
              <Text style={{ fontSize: 12, color: '#8a8a8a', textAlign: 'left' }}>{exhibit.name}</Text>
            )}
            {exhibit.draw()}
          </View>
        ))}
      </ScrollView>
    </Frame>
  );
}
