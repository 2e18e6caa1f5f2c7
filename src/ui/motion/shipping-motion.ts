/** How long things take in the order and shipping screens: milliseconds, and points for the shake. */
export const shippingMotion = {
  press: 90,
  select: 180,
  stage: { out: 200, in: 280 },
  journey: 400,
  success: 480,
  shakeStep: 55,
  shakeOffsets: [-6, 6, -4, 4, 0],
  saveDelay: 400,
  saveMin: 600,
  /** After this long the screen says that the connection is slow. */
  slowHint: 8000,
  timeout: 20000,
  closeAfterSuccess: 900,
} as const;
