/**
 * How a layer interacts with the others. The stacks test single bits when they hide layers and handle taps on the mask,
 * but compare the exact value when they place the mask. The combined values rely on that difference.
 */
export enum UIType {
  /** Dims what is below it; a tap on the mask closes it. */
  NORMAL = 1,
  /** Dims what is below it; a tap on the mask does nothing. */
  NORMAL_BLOCK = 2,
  ALERT = 4,
  /** Like `NORMAL`, but it fills the panel and fades in. */
  DIALOG = 8,
  /** Has no mask, hides nothing and is not hidden by a full screen. */
  INDEPEND = 16,
  /** Like `INDEPEND`, and no mask is shown at all while it is on top. */
  INDEPEND_DARK = 48,
  /** Hides every layer below it. */
  FULLSCREEN = 64,
  /** Independent, but with a mask that ignores taps. */
  BLOCK = 82,
}
