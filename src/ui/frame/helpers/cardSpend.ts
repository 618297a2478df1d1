import { gd } from '@/core/data/gd';
import { gui } from '../gui';

/** Cards that an action would use up. */
export interface CardSpend {
  cards: string[];
  txt: string;
  tTitle?: string;
  /** Adds a "don't ask again today" box whose state is stored under this key. */
  noTipKey?: string;
  cb: () => void;
}

declare module '../base/layers' {
  interface Layers {
    lyCardSpendConfirmation: CardSpend;
  }
}

/** Asks the player before cards are used up. */
export function openCardSpendConfirmation(spend: CardSpend): void {
  if (spend.noTipKey && gd.user.get(spend.noTipKey, 0) > gd.sysTs) spend.cb();
  else gui.openLayer('lyCardSpendConfirmation', spend);
}
