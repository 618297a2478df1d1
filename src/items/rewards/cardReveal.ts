/** Shows cards that the player has just won, one after another. The card system puts its way in place. */
export const cardReveal = {
  show: (_cards: readonly string[], whenShown: () => void): void => whenShown(),
};
