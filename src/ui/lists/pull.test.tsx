/*
 * Checks that Pull keeps its children mounted when its refresh binding disappears and comes back,
 * since a remount would lose what was typed and scrolled.
 */
import { render, screen } from '@testing-library/react-native';
import { ScrollView, TextInput } from 'react-native';
import type { RefreshBinding } from '@/core/refresh-binding';
import { Pull } from './pull';

test('a list keeps what it holds while its refresh goes and returns', () => {
  const list = (refresh: RefreshBinding | null) => (
    <Pull refresh={refresh}>
      <ScrollView>
        <TextInput />
      </ScrollView>
    </Pull>
  );
  const refresh = { refreshing: false, onRefresh: () => undefined };
  render(list(refresh));
  // The instance is compared by identity: a remounted field would be another object.
  const field = screen.UNSAFE_getByType(TextInput).instance;
  for (const next of [null, refresh]) {
    screen.rerender(list(next));
    expect(screen.UNSAFE_getByType(TextInput).instance).toBe(field);
  }
});
