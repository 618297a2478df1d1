/** What a player has bought and claimed of an activity's pass in this turn. */
import { activityDay, dayTierState, tiersOfDayPass } from '@/activities/kit/dayPassRules';
import type { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { contentsOf } from '@/activities/template/templateRules';
import type { TemplatePass } from '@/activities/template/templateTypes';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import type { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RewardItem } from '@/net/proto/messages';
import { isFreeDue, isPaidDue } from '@/recharge/passes/passRules';
import type { BattlePassRewardRow } from '@/recharge/rechargeRows';
import { give } from '../../server/goods';
import { addCount, claimedIds } from '../../server/limits';
import type { Player } from '../../server/player';
import { type Refusal, refuse } from '../../server/system';
import type { Prizes } from '../../social/prizes';
import { type Part, partsIn, partTally } from './template';

const BOUGHT = 1;
const tracks = (player: Player, part: Part) => ({
  free: partTally(player, part, 'free'),
  paid: partTally(player, part, 'paid'),
  purchase: partTally(player, part, 'purchase'),
});

export function tokenOf(player: Player, part: Part): Required<TemplatePass> {
  const { free, paid, purchase } = tracks(player, part);
  return {
    isPay: claimedIds(player, purchase).includes(BOUGHT),
    freeReceivedIds: claimedIds(player, free),
    payReceivedIds: claimedIds(player, paid),
  };
}

/** Both tracks of an activity's pass, for the tiers that nobody has claimed when the turn ends. */
export const passTracks = (
  activityId: ETemplateActivityId,
  kind: ETemplateSubActivity,
  { layer, activity }: { layer: string; activity: string },
): Prizes[] =>
  (['free', 'paid'] as const).map((track) => ({
    layer,
    until: { activity },
    tally: (player) => tracks(player, partsIn(player, activityId, kind)[0]!)[track],
    all(player) {
      const [part] = partsIn(player, activityId, kind);
      if (!part) return [];
      const day = activityDay(part.turn.startTs, player.realm.now());
      const isOpen = track === 'free' || tokenOf(player, part).isPay;
      return tiersOfDayPass(contentsOf(part.row)).map(({ id, para, commonReward, payReward }) => ({
        id,
        isEarned: isOpen && para <= day,
        goods: goodsOf(track === 'free' ? commonReward : payReward),
      }));
    },
    unclaimed: 'mailed',
  }));

export const openPaidTrack = (player: Player, part: Part): void =>
  addCount(player, tracks(player, part).purchase, BOUGHT, 1);

/** Gives what is due of these tiers, on the paid track only if that is wanted. The caller sends the new record. */
export function claimTiers(
  player: Player,
  part: Part,
  tiers: readonly BattlePassRewardRow[],
  withPaid = true,
): RewardItem[] | Refusal {
  const token = tokenOf(player, part);
  const day = activityDay(part.turn.startTs, player.realm.now());
  const { free, paid } = tracks(player, part);
  const goods: Goods[] = [];
  for (const tier of tiers) {
    const state = dayTierState(tier, token, day);
    if (isFreeDue(state)) {
      addCount(player, free, tier.id, 1);
      goods.push(...goodsOf(tier.commonReward));
    }
    if (withPaid && isPaidDue(state, token.isPay)) {
      addCount(player, paid, tier.id, 1);
      goods.push(...goodsOf(tier.payReward));
    }
  }
  return goods.length ? give(player, gxls.getter.addXlsGoods(goods)).items : refuse(EStatusCode.CONDITION_NOT_MET);
}
