/** The notice fills a good part of the window, and the shutter stays in reach under it. */
export const cameraHeight = (window: number): number =>
  Math.min(380, Math.max(240, Math.round(0.46 * window)));
