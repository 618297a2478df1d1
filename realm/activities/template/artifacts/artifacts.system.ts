import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { ShenQiActivityProto } from '@/activities/template/templateProto';
import type { Goods } from '@/config/tables';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { claimedIds } from '../../../server/limits';
import type { Player } from '../../../server/player';
import { Refusal, system } from '../../../server/system';
import { claimPrizes, type Prizes } from '../../../social/prizes';
import { nextDayOf, openPart, type Part, partsIn, partTally, templateActivity, templateKinds } from '../template';
import { serve } from '../template.system';

const { SHEN_QI } = ETemplateActivityId;
const { SIGN } = ETemplateSubActivity;

/** One sign-in a day, whose goods are the part's items. */
const SIGNED = 1;
const ofDay = (player: Player, part: Part) => partTally(player, part, 'sign', EPointCycleType.DAILY);

const gift: Prizes = {
  layer: 'lyActivityArtifact',
  until: 'day',
  tally: (player) => ofDay(player, partsIn(player, SHEN_QI, SIGN)[0]!),
  all: (player) =>
    partsIn(player, SHEN_QI, SIGN).map(({ row }) => ({ id: SIGNED, isEarned: true, goods: row.items as Goods[] })),
  unclaimed: 'lapses',
};

templateKinds[SIGN] = {
  record: (player, part) => ({
    sign: {
      isSign: claimedIds(player, ofDay(player, part)).includes(SIGNED),
      refreshTs: nextDayOf(player, part),
    },
  }),
  claim(player) {
    const result = claimPrizes(player, gift, [SIGNED]);
    return result instanceof Refusal ? result : result.reward.items;
  },
};

export default system({
  prizes: [gift],
  events: { shenQi: templateActivity('shenQi', SHEN_QI) },

  routes: {
    [ShenQiActivityProto.SIGN]: (player) => serve(player, openPart(player, SHEN_QI, { kind: SIGN }), 'claim', SIGNED),
    [ShenQiActivityProto.RECEIVE_POINT_TASK]: (player, { subActivityId = 0, taskId = 0 }) =>
      serve(player, openPart(player, SHEN_QI, { id: subActivityId }), 'claim', taskId),
  },
});
