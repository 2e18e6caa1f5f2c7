import type { ShippingGlyphName } from '@/domain/shipping/steps';

/**
 * The lines of each drawing on a square of 24 units, in the parts that move apart. At rest it is a letter: run
 * `npm run icons` after a change.
 */
export const glyphLines = {
  truck: [
    'M21 6.5h2M21 10h1.2M21 13.5h2',
    'M8.2 6.5h10v10h-10zM8.2 9.7H5.1L1.9 13.2v3.3h6.3M3.6 17.5a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0z' +
      'M12.8 17.5a1.8 1.8 0 1 0 3.6 0a1.8 1.8 0 1 0-3.6 0z',
  ],
  parcel: ['M12 3.8 20.4 8v8.2L12 20.4l-8.4-4.2V8zM3.6 8l8.4 4.2L20.4 8M12 12.2v8.2', 'M7.8 6 16.2 10'],
  check: ['M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18z', 'M7.5 12.4 10.6 15.4 16.6 9'],
  return: ['M18 7.5A7.5 7.5 0 1 0 19.5 12M18.4 3.6 18 7.5l-3.9-.4', 'M9.5 10.5h5v5h-5z'],
  fail: [
    'M5.6 16.6V10.4a6.4 6.4 0 0 1 12.8 0v6.2l1.6 1.4H4zM10.2 20.8a2 2 0 0 0 3.6 0M12 8.2v3.4M12 14.4v.1',
  ],
} as const satisfies Record<ShippingGlyphName, readonly string[]>;
