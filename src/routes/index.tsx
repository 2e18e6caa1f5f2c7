/*
 * Shows one word in the middle of a coloured screen, without any state.
 */
import { Text, View } from 'react-native';

export default function Index() {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0f3d2e' }}>
      <Text style={{ color: '#f7ecd3', fontSize: 28 }}>Tavrel</Text>
    </View>
  );
}
