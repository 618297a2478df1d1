/** The crossover. Its invitations are ranked. */
import { ETemplateActivityId } from '@/core/constants/activities';
import { ERankingType } from '@/core/constants/rankings';
import { system } from '../../server/system';
import { clearRanking, rankings, setScore } from '../../social/rankings';
import { turnOf } from '../activities';
import { letRivalsGain } from '../rivals';
import { templateActivity } from '../template/template';
import { wishListeners } from '../template/wishes.system';

const KEY = 'ldhd';
const BOARD = ERankingType.CLZM;
/** How many letters the most eager stand-in writes in a day. */
const RIVAL_LETTERS = 24;

rankings[BOARD] = {
  onRead(player) {
    const turn = turnOf(player, KEY);
    if (turn) letRivalsGain(player, KEY, turn, BOARD, RIVAL_LETTERS);
  },
};

wishListeners.push((player, activityId, num) => {
  if (activityId === ETemplateActivityId.LDHD) setScore(player, BOARD, (before) => before + num);
});

export default system({
  events: { ldhd: templateActivity(KEY, ETemplateActivityId.LDHD, { begin: (on) => clearRanking(on, BOARD) }) },
});
