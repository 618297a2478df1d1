import { gui, gutil_char, hasEnoughSpends, iconNameOf, sprintf_g } from '@/game';
import { cardMgr } from '../cardMgr';
import { cardRowOf } from '../cardValues';
import { smCheckCardInWork } from '../formation/formationMgr';
import { EFormationType } from '../formation/formationTypes';
import { resetPrice } from '../levelUp/levelRules';
import { smResonance } from '../resonance/smResonance';
import type { SMCard } from '../store/smCard';

/** Offers to take a card back to its first level, or to remove what prevents that. */
export function askToReset(card: SMCard): void {
  const { uniqueId } = card;
  const idx = smResonance.getSlotIdxByUuid(uniqueId);
  if (card.realLv <= (cardRowOf(card.id)?.initialLevel ?? 1)) gui.tidTip('LYSMCARDDETAIL_9');
  else if (card.isLock) gui.confirm(gutil_char('LYSMCARDDETAIL_12'), () => cardMgr.cardCardUnlock({ uniqueId }));
  else if (idx >= 0) gui.confirm(gutil_char('LYSMCARDDETAIL_13'), () => cardMgr.unWearResonanceCard({ idx }));
  else if (smCheckCardInWork(uniqueId, EFormationType.DEFAULT))
    gui.confirm(gutil_char('LYSMCARDDETAIL_11'), () => sendCardReset(card));
  else sendCardReset(card);
}

function sendCardReset({ uniqueId, realLv }: SMCard): void {
  const price = resetPrice(realLv);
  const [item, num] = price[0] ?? [];
  const icon = iconNameOf(item);
  gui.confirm(item ? sprintf_g('LYSMCARDDETAIL_10', `'${icon}'`, num) : gutil_char('LYSMCARDDETAIL_14'), () => {
    if (hasEnoughSpends(price)) cardMgr.cardCardReset({ uniqueId });
  });
}
