/*
 * Checks how useSettings treats a save that fails with a network error, against a variable
 * standing in for the server's value.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { NetworkError } from '@/core/backend/errors';
import { useSettings } from './use-settings';

test('a save whose answer was lost counts when another load shows it, and only then', async () => {
  let days = 7;
  const { result } = renderHook(() => useSettings(false, async () => days));
  await waitFor(() => expect(result.current.settings).toBe(7));
  const save = (next: number, isMade: boolean) =>
    act(() =>
      result.current.save(
        async () => {
          // Both cases throw the same error; they differ in whether the value changed first. Hence
          // the reload and the predicate must decide: 9 is found, 10 is not.
          if (isMade) days = next;
          throw new NetworkError();
        },
        (now) => now === next,
      ),
    );

  await save(9, true);
  expect(result.current.settings).toBe(9);
  await expect(save(10, false)).rejects.toThrow(NetworkError);
  expect(result.current.settings).toBe(9);
});
