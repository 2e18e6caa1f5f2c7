/*
 * Guards the behaviour of FlashList that the application relies on when a list gets shorter. The
 * first two cases render a real list and bring about a late layout event and a leftover place; the
 * third drives the package's render stack directly. They import internal modules by path, so an
 * update of the package may move or rename what they use.
 */
import { FlashList } from '@shopify/flash-list';
import { ConsecutiveNumbers } from '@shopify/flash-list/dist/recyclerview/helpers/ConsecutiveNumbers';
import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { RenderStackManager } from '@shopify/flash-list/dist/recyclerview/RenderStackManager';
import { act, render, screen } from '@testing-library/react-native';
import { type LayoutChangeEvent, Text, View, type ViewProps } from 'react-native';

/**
 * Collects the layout handler of each cell render, so handlers of rows that have since gone can
 * still be called.
 */
const tellSize: NonNullable<ViewProps['onLayout']>[] = [];

function Cell({ onLayout, children }: ViewProps) {
  if (onLayout) tellSize.push(onLayout);
  return <View>{children}</View>;
}

const List = ({ count }: { count: number }) => (
  <FlashList
    data={Array.from({ length: count }, (_, index) => index)}
    renderItem={({ item }) => <Text>{`row ${item}`}</Text>}
    CellRendererComponent={Cell}
  />
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// An unpatched package throws in the first two cases, and the application would end on a phone.

test('a row that is gone may still tell its size', () => {
  const { rerender } = render(<List count={5} />);
  rerender(<List count={1} />);
  // A layout of 1 by 1 is enough: what counts is that handlers for rows 1 to 4 run while the data
  // holds just one item.
  const size = { nativeEvent: { layout: { x: 0, y: 0, width: 1, height: 1 } } } as LayoutChangeEvent;
  act(() => {
    for (const tell of tellSize) tell(size);
  });
  expect(screen.getAllByText(/^row/)).toHaveLength(1);
});

test('a place that is left over from a longer list is not drawn', () => {
  const place = (index: number) => ({ index, itemType: '', stableId: `${index}` });
  // Index 9 lies beyond a list of one item, so there is no data to draw it from.
  const places = new Map([0, 9].map((index) => [`${index}`, place(index)]));
  jest.spyOn(RecyclerViewManager.prototype, 'getRenderStack').mockReturnValue(places);
  render(<List count={1} />);
  expect(screen.getAllByText(/^row/)).toHaveLength(1);
});

test('no row is drawn twice after others have gone', () => {
  const places = new RenderStackManager();
  // Keys are the row texts, types their first letters; the range runs from the given index to the
  // last row.
  const show = (rows: string[], from: number) =>
    places.sync(
      (index) => rows[index] ?? '',
      (index) => rows[index]?.[0] ?? '',
      new ConsecutiveNumbers(from, rows.length - 1),
      rows.length,
    );
  show(['order 1', 'section 1', 'section 2'], 0);
  // 'section 2' moves from index 2 to 0, outside the range of 1 to 1. It must still appear once,
  // beside the new row at 1.
  show(['section 2', 'order 2'], 1);
  const drawn = Array.from(places.getRenderStack().values(), ({ index }) => index);
  expect(drawn.sort()).toEqual([0, 1]);
});
