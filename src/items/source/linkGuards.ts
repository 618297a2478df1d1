/** By link id: a mode's own check before a source leads to it. It tells the player why it returns false. */
export const linkGuards: Partial<Record<number, () => boolean>> = {};
