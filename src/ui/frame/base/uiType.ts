/**
 * How a layer stands among the others. The stacks ask for single bits when they hide layers and hear taps on the mask,
 * but for the exact value when they place the mask: the combinations rely on the difference.
 */
export enum UIType {
  /** A tap beside it, on the dim mask, closes it. */
  NORMAL = 1,
  /** Dims what lies beneath, but a tap beside it does nothing. */
  NORMAL_BLOCK = 2,
  ALERT = 4,
  /** As `NORMAL`; it takes the panel's size and fades in. */
  DIALOG = 8,
  /** Neither hidden by a full screen nor hiding anything, and without a mask. */
  INDEPEND = 16,
  /** As `INDEPEND`, and no mask shows anywhere while it is on top. */
  INDEPEND_DARK = 48,
  /** Hides all that lies beneath. */
  FULLSCREEN = 64,
  /** Independent, yet with a mask, and a tap beside it does nothing. */
  BLOCK = 82,
}
