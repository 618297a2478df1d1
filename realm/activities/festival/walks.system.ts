/** The day's walks over the festival's boards, and the tasks that ask for them. */
import { FestivalActivityBPProto } from '@/activities/festival/festivalProto';
import { dailyValueOf } from '@/activities/festival/festivalRules';
import type { FestivalMiniGame } from '@/activities/festival/festivalTypes';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { contentsOf } from '@/activities/template/templateRules';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';
import { ERankingType } from '@/core/constants/rankings';
import { addDays, getDayStartTime } from '@/core/time/days';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { addCount, claimedIds, claimReply, countsOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { setScore } from '../../social/rankings';
import { roadOf } from './roadLevels';
import { notifyTemplate, openPart, type Part, partsIn, partTally, templateKinds } from '../template/template';

const FESTIVAL = ETemplateActivityId.DXJRHD;
const { MINI_GAME } = ETemplateSubActivity;
const [WALKS, SCORE] = [1, 2];

const today = (player: Player, part: Part) => partTally(player, part, 'walks', EPointCycleType.DAILY);
const claims = (player: Player, part: Part) => partTally(player, part, 'claims', EPointCycleType.DAILY);

function dayOf(player: Player, part: Part): FestivalMiniGame {
  const { [WALKS]: dailyFightNum = 0, [SCORE]: dailyScore = 0 } = countsOf(player, today(player, part));
  const midnight = addDays(getDayStartTime(player.realm.now()), 1);
  return {
    refreshTs: Math.min(midnight, part.turn.endTs),
    receivedIds: claimedIds(player, claims(player, part)),
    dailyFightNum,
    dailyScore,
  };
}

/** The day's tasks. */
const tasks: Prizes = {
  layer: 'lyActivityFestivalTask',
  until: 'day',
  tally: (player) => claims(player, partsIn(player, FESTIVAL, MINI_GAME)[0]!),
  all(player) {
    const [part] = partsIn(player, FESTIVAL, MINI_GAME);
    if (!part) return [];
    const day = dayOf(player, part);
    return rowsOf(EXlsName.GREAT_FESTI_TASK)
      .filter(({ id }) => contentsOf(part.row).includes(id))
      .map(({ id, point, para, itemReward }) => ({
        id,
        isEarned: (dailyValueOf(day, point) ?? 0) >= para,
        goods: goodsOf(itemReward),
      }));
  },
  unclaimed: 'mailed',
};

templateKinds[MINI_GAME] = {
  record: (player, part) => ({ miniGame: { ...dayOf(player, part), ...roadOf(player, part) } }),
};

// --- The ranking

const BOARD = ERankingType.DXJRHD_GSYJ;

/** Counts a stone's score at once, so that a walk which the festival's end cuts short is ranked too. */
export function countScore(player: Player, part: Part, score: number): void {
  if (!score) return;
  addCount(player, today(player, part), SCORE, score);
  setScore(player, BOARD, (before) => before + score);
}

/** Counts a finished walk for the day's tasks. The caller sends the record's `miniGame`. */
export const countWalk = (player: Player, part: Part): void => addCount(player, today(player, part), WALKS, 1);

export default system({
  prizes: [tasks],

  routes: {
    [FestivalActivityBPProto.RECEIVE_DAILY_TASK](player, { taskId = 0 }) {
      const part = openPart(player, FESTIVAL, { kind: MINI_GAME });
      if (part instanceof Refusal) return part;
      return claimReply(claimPrizes(player, tasks, [taskId]), () => notifyTemplate(player, FESTIVAL, 'miniGame'));
    },
  },
});
