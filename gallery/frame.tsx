import type { ReactNode } from 'react';
import { View } from 'react-native';

export function Frame({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1, backgroundColor: '#f6f3ea' }}>{children}</View>;
}
