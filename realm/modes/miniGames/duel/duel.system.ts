import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { STARTING_DECK } from '@/modes/miniGames/duel/duelCards';
import { DUELS } from '@/modes/miniGames/duel/duelTypes';
import { EEventCondition } from '@/world/worldTypes';
import { amountOf } from '../../../server/goods';
import { claimOnce, type LastingTally } from '../../../server/limits';
import { isLinkOpen } from '../../../server/links';
import { refuse, system } from '../../../server/system';
import { buttonNeeds } from '../../../world/events.system';

const { TIDEMARK_PAI } = EEventCondition;
const gift: LastingTally = { key: 'duel.deck', per: 'ever' };

// The client plays the duels and can't be checked, so what they pay is small and daily.
buttonNeeds[TIDEMARK_PAI] = (player) => (isLinkOpen(player, DUELS) ? undefined : refuse(EStatusCode.NOT_OPEN));

export default system({
  /** Everybody has a deck long before the first duel. */
  dailyVisit(player) {
    claimOnce(player, gift, [1], () => ({ isEarned: true, goods: STARTING_DECK.map((id) => [id, 1]) }));
  },

  /** A duellist gives away the first of his cards that the player lacks. */
  worldEventPrizes(player, { needType, needPara }) {
    if (needType !== TIDEMARK_PAI) return [];
    const { prizes = [] } = gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_AI_GROUP, Number(needPara)) ?? {};
    const next = prizes.find((id) => !amountOf(player, id));
    return next ? [[next, 1]] : [];
  },
});
