/** The two pages of the medicine dialog. */
export enum EMedicine {
  POISON = 1,
  CURE = 2,
}
