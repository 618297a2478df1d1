/** By link id: whether a mode that opens and closes lets the player in now. The function shows why it returns false. */
export const linkGuards: Partial<Record<number, () => boolean>> = {};
