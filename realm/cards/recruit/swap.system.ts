import { cardRowOf } from '@/cards/cardValues';
import { swapRowOf } from '@/cards/recruit/altars/swapRules';
import { PROTECTING_FORMATIONS } from '@/cards/spend/spendRules';
import { gxls } from '@/config/gxls';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomItems } from '@/core/math/random';
import { isLinkOpen } from '../../modes/trials/trials';
import { pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { refreshPower } from '../formation.system';
import { addCard, giveUpCards, ownCard } from '../ownCards';
import { leaveResonance } from '../resonance.system';

const SWAP_LINK = 7401;

/** Another card of the same camp, as close in quality as the camp allows. */
function counterpartOf({ id, cardCamp, quality }: CardRow): CardRow {
  const others = Object.values(gxls.getter.getConfigByName(EXlsName.CARD_BASE) ?? {}).filter(
    (row) => row.cardCamp === cardCamp && row.id !== id,
  );
  const gap = (row: CardRow) => Math.abs(row.quality - quality);
  const least = Math.min(...others.map(gap));
  return getRandomItems(others.filter((row) => gap(row) === least))[0]!;
}

/** Takes a card out of the formations that protect it, unless that would empty one. */
function standDown(player: Player, uniqueId: string): Refusal | undefined {
  const { formations } = player.data;
  for (const type of PROTECTING_FORMATIONS) {
    const entries = formations[type] ?? [];
    const kept = entries.filter((entry) => entry.uniqueId !== uniqueId);
    if (kept.length === entries.length) continue;
    if (!kept.length) return refuse(EStatusCode.CARD_PROTECTED);
    formations[type] = kept;
    player.notify({ card: { cardFormation: { [type]: kept } } });
  }
  return undefined;
}

export default system({
  routes: {
    'main.cardHandler.changeCard'(player, { id, uniqueId = '' }) {
      if (!isLinkOpen(player, SWAP_LINK)) return refuse(EStatusCode.NOT_OPEN);
      const card = ownCard(player, uniqueId);
      const row = card && swapRowOf(card);
      if (!card || !row || row.id !== id) return refuse(EStatusCode.INVALID_PARAM);
      leaveResonance(player, uniqueId);
      const given = pay(player, row.itemSpend) ?? standDown(player, uniqueId) ?? giveUpCards(player, [uniqueId]);
      if (given instanceof Refusal) return given;
      const received = addCard(player, counterpartOf(cardRowOf(card.id)!).id, { star: card.star, lv: card.lv });
      refreshPower(player);
      return { newCards: [received] };
    },
  },
});
