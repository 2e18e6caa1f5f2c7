import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { address } from '@/platform/address';

const read = () => address.get().replace(/\/+$/, '') || '/';

const path = createStore(read);
address.onChange(() => path.setState(read()));

/** Goes to another path. There is no history: the host itself knows the way back. */
export function replacePath(next: string) {
  address.show(next);
  path.setState(next);
}

export const usePath = (): string => useStore(path);
