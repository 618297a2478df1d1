import { gui } from '@/game';

/** Blocks touches at once, and shows that something is awaited after a moment. */
const MASK = { ts: 10, delay: 0.5 };

/** From the tap on "Fight" until the battle is there, the player can't open what would then cover it. */
export const maskBattle = (): void => gui.loading(MASK);

/** The battle screen may be loading by now. It then needs the loading view, and hides it once it is there. */
export function unmaskBattle(): void {
  if (!gui.getLoadingCount()) gui.loading(false);
}
