/*
 * Tests `useAnswer` and `usePages` against a hand-driven server: each request waits in `open`
 * until the test settles it by its index, so answers can overtake each other. The index counts
 * requests in the order they were asked, over the whole test. That makes late answers, failures
 * and held-back questions repeatable without real delays.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useAnswer } from './use-answer';
import { usePages } from './use-pages';

/** A server whose answers come when, and in the order that, a test wants. */
function slowServer<Result>() {
  const open: { asked: unknown; answer: (result: Result) => void; fail: (text: string) => void }[] = [];
  const ask = (asked: unknown) =>
    new Promise<Result>((answer, reject) => {
      open.push({ asked, answer, fail: (text) => reject(new Error(text)) });
    });
  return {
    ask,
    open,
    // Settling inside `act` lets the hook's state update land before the next expectation. `fail`
    // has no such wrapper, so tests put their own `act` around it.
    reply: (index: number, result: Result) => act(async () => open[index]?.answer(result)),
  };
}

const draw = (server: ReturnType<typeof slowServer<string>>, question: string | null, wait?: number) =>
  renderHook(
    (props: { question: string | null }) => useAnswer(props.question, () => server.ask(props.question), wait),
    { initialProps: { question } },
  );

test('only the newest question counts, and an answer tells which it belongs to', async () => {
  const server = slowServer<string>();
  const { result, rerender } = draw(server, 'a');
  expect(result.current).toMatchObject({ isAsking: true, error: '' });
  rerender({ question: 'b' });
  await server.reply(1, 'of b');
  // Question b has begun a later turn, so this answer to a is dropped instead of replacing "of b".
  await server.reply(0, 'of a, late');
  expect(result.current).toMatchObject({ answer: 'of b', answered: 'b', isAsking: false });

  rerender({ question: 'c' });
  expect(result.current).toMatchObject({ answer: 'of b', answered: 'b', isAsking: true });
  await act(async () => server.open[2]?.fail('refused'));
  expect(result.current).toMatchObject({ answered: 'b', error: 'refused', isAsking: false });
  // Leaving c for null clears its failure. Otherwise the return to c would still count as settled
  // by the old error and `isAsking` would be false.
  rerender({ question: null });
  expect(result.current).toMatchObject({ error: '', isAsking: false });
  rerender({ question: 'c' });
  expect(result.current).toMatchObject({ error: '', isAsking: true });
});

test('asking again gives its answer back, also when a newer one shows', async () => {
  const server = slowServer<string>();
  const { result } = draw(server, 'a');
  await server.reply(0, 'first');
  // The two promises travel inside an array because `act` awaits what its callback returns: a bare
  // promise would block here, before any reply could be sent.
  const again = await act(async () => [result.current.again(), result.current.again()]);
  await server.reply(2, 'third');
  await server.reply(1, 'second');
  expect(await Promise.all(again)).toEqual(['second', 'third']);
  expect(result.current.answer).toBe('third');
});

test('a question that still changes is held back', () => {
  jest.useFakeTimers();
  const server = slowServer<string>();
  const { rerender } = draw(server, 'a', 300);
  // The timer for "a" has 100 of its 300 ms left when the question changes. The change clears it
  // and starts a full wait for "ab", so "a" is never asked.
  act(() => jest.advanceTimersByTime(200));
  rerender({ question: 'ab' });
  act(() => jest.advanceTimersByTime(300));
  expect(server.open.map(({ asked }) => asked)).toEqual(['ab']);
  jest.useRealTimers();
});

test('a list grows by rows not held yet and counts what it received', async () => {
  const server = slowServer<{ rows: { id: number }[] }>();
  const page = (...ids: number[]) => ({ rows: ids.map((id) => ({ id })) });
  const { result, rerender } = renderHook(
    ({ list }: { list: string }) => usePages(list, server.ask, ({ id }) => id),
    { initialProps: { list: 'a' } },
  );
  await server.reply(0, page(1, 2));
  act(() => void result.current.more());
  // Ignored, because a next page is already on its way. It needs its own `act`: `more` must be
  // read again after the drawing in which `running` is set.
  act(() => void result.current.more());
  await server.reply(1, page(2, 3));
  expect(server.open.map(({ asked }) => asked)).toEqual([0, 2]);
  expect(result.current.rows).toEqual(page(1, 2, 3).rows);
  // Two pages of two rows make 4, though row 2 is kept once. The next offset is therefore 4, not
  // the 3 rows shown.
  expect(result.current.received).toBe(4);

  act(() => void result.current.more());
  await act(async () => server.open[2]?.fail('lost'));
  expect(result.current).toMatchObject({ moreError: 'lost', error: '', isLoading: false });

  act(() => void result.current.more());
  rerender({ list: 'b' });
  // Request 3 is the next page of list a, still open when list b asks for its first page as
  // request 4. Its late row 9 must not join b.
  await server.reply(4, page(7));
  await server.reply(3, page(9));
  expect(result.current).toMatchObject({ list: 'b', rows: page(7).rows, received: 1 });
});
