/*
 * Renders the three bar charts with motion reduced and compares the percentage widths they end up
 * with. Fixed widths, such as those of the legend squares, are numbers and are filtered out, which
 * leaves just the bars.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { FlowBars } from './flow-bars';
import { SplitBar } from './split-bar';
import { Waterfall } from './waterfall';

/**
 * The value doubles as the key, so the values within one case must differ.
 */
const amount = (value: number) => ({ key: `${value}`, label: 'مبلغ', text: `${value}`, value });
const step = (value: number) => ({ ...amount(value), kind: 'plus' as const });

/** Every width that is a share of its track, in the order drawn. */
const shares = () =>
  screen.root
    .findAll((node) => typeof node.type === 'string')
    .map((node) => StyleSheet.flatten(node.props.style)?.width)
    .filter((width) => typeof width === 'string');

// In the split, -5 counts as 0 and the total is 40: 30 / 40 is 75% and 10 / 40 is 25%.
test.each([
  ['flows are compared by size', <FlowBars key="" rows={[100, -50, 0].map(amount)} />, ['100%', '50%', '0%']],
  ['flows of nothing draw no bar', <FlowBars key="" rows={[0].map(amount)} />, ['0%']],
  ['a step of nothing still shows', <Waterfall key="" steps={[-200, 0].map(step)} />, ['100%', '2%']],
  [
    'a negative part has no share',
    <SplitBar key="" parts={[30, -5, 10].map(amount)} />,
    ['75%', '0%', '25%'],
  ],
  ['a split of nothing is an empty track', <SplitBar key="" parts={[0, -5].map(amount)} />, []],
])('%s', (_, bars, expected) => {
  // With reduced motion the bars start fully grown, so no timers have to be run.
  render(<OlvessaUIProvider reduceMotion>{bars}</OlvessaUIProvider>);
  expect(shares()).toEqual(expected);
});
