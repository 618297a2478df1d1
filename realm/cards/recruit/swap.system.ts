import { SMCARD_PROTO } from '@/cards/cardProto';
import { cardRowOf } from '@/cards/cardValues';
import { swapRowOf } from '@/cards/recruit/altars/swapRules';
import { rowsOf } from '@/config/lookups/tableRows';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomItems } from '@/core/math/random';
import { isLinkOpen } from '../../server/links';
import { pay } from '../../server/goods';
import { Refusal, refuse, system } from '../../server/system';
import { addCard, ownCard } from '../ownCards';
import { giveUpChosen, payBack } from '../rebirth.system';

/** Another card of the same camp, as close in quality as the camp allows. */
function counterpartOf({ id, cardCamp, quality }: CardRow): CardRow {
  const others = rowsOf(EXlsName.CARD_BASE).filter((row) => row.cardCamp === cardCamp && row.id !== id);
  const gap = (row: CardRow) => Math.abs(row.quality - quality);
  const least = Math.min(...others.map(gap));
  return getRandomItems(others.filter((row) => gap(row) === least))[0]!;
}

export default system({
  routes: {
    [SMCARD_PROTO.DFRECRUIT_CHANGECARD](player, { id, uniqueId = '' }) {
      if (!isLinkOpen(player, 'lyDFGuanShenTai:1')) return refuse(EStatusCode.NOT_OPEN);
      const card = ownCard(player, uniqueId);
      const row = card && swapRowOf(card);
      if (!card || !row || row.id !== id) return refuse(EStatusCode.INVALID_PARAM);
      const given = pay(player, row.itemSpend) ?? giveUpChosen(player, [uniqueId]);
      if (given instanceof Refusal) return given;
      const received = addCard(player, counterpartOf(cardRowOf(card.id)!).id, { star: card.star, lv: card.lv });
      return { newCards: [received], reward: payBack(player, [], given) };
    },
  },
});
