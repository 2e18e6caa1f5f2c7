/*
 * Mounts a screen inside `Covered` with zero, one or two portals and an outlet, then asks which
 * texts can be found.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Covered } from './covered';
import { Portal } from './portal';
import { PortalOutlet } from './portal-outlet';

/** The window with so many layers open, each opened by the one below it. */
const Window = ({ layers }: { layers: string[] }) => (
  <>
    <Covered>
      <Text>الشاشة</Text>
      {layers.map((layer) => (
        <Portal key={layer}>
          <Text>{layer}</Text>
        </Portal>
      ))}
    </Covered>
    <PortalOutlet />
  </>
);

test.each([
  [[], 'الشاشة'],
  [['نافذة'], 'نافذة'],
  [['نافذة', 'قائمة'], 'قائمة'],
])('with %j open, a screen reader reaches only what is on top', (layers, top) => {
  render(<Window layers={layers} />);
  // `queryByText` passes over what is hidden from accessibility, so a covered text drops out of
  // the list although it is still mounted; two reachable texts would fail as surely as none.
  const reached = ['الشاشة', 'نافذة', 'قائمة'].filter((text) => screen.queryByText(text));
  expect(reached).toEqual([top]);
});
