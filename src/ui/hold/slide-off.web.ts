import type { slideOff as native } from './slide-off';

/** In a browser a press lasts until the finger is lifted, wherever it has gone. */
export const slideOff: typeof native = (leave) => ({
  onPressMove: ({ currentTarget, nativeEvent: { locationX: x, locationY: y } }) => {
    if (!(currentTarget instanceof Element)) return;
    const { width, height } = currentTarget.getBoundingClientRect();
    if (x < 0 || y < 0 || x > width || y > height) leave();
  },
});
