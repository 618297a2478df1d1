/** What the guests give: the sign-in, the star gifts and the pass. */
import { activityDay, tiersOfDayPass } from '@/activities/kit/dayPassRules';
import { getItemIdByCardId, paidStarGoods, signRowsOn, starTiers } from '@/activities/crossover/ipLinkRules';
import { IpLinkGiftProto, IpLinkSignProto, IpLinkXKJSProto } from '@/activities/crossover/ipLinkTypes';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { contentsOf } from '@/activities/template/templateRules';
import type { TemplateParts } from '@/activities/template/templateTypes';
import { goodsOf } from '@/config/lookups/tableRows';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RewardItem } from '@/net/proto/messages';
import { claimedIds } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { claimTiers, openPaidTrack, passTracks, tokenOf } from '../template/dayPass';
import { boughtOf } from '../template/packs';
import { notifyTemplate, openPart, type Part, partsIn, partTally, templateKinds } from '../template/template';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The card that the player has chosen for the star gifts, and in which round. */
    starCard: { round: number; id: number };
  }
}

const KEY = 'ldhd';
const { LDHD } = ETemplateActivityId;
const { SHEN_NV_SIGN, STAR_UP, TOKEN } = ETemplateSubActivity;

/** Runs `claim` on the crossover's part of a kind, and sends that part's new record. */
function claimFrom(
  player: Player,
  kind: ETemplateSubActivity,
  member: keyof TemplateParts,
  claim: (part: Part) => RewardItem[] | Refusal,
): { reward: RewardItem[] } | Refusal {
  const part = openPart(player, LDHD, { kind });
  const reward = part instanceof Refusal ? part : claim(part);
  if (reward instanceof Refusal) return reward;
  notifyTemplate(player, LDHD, member);
  return { reward };
}

// --- The sign-in

const signed = (player: Player, part: Part) => partTally(player, part, 'signed');

templateKinds[SHEN_NV_SIGN] = {
  record: (player, part) => ({ shenNvSign: { receivedIds: claimedIds(player, signed(player, part)) } }),
};

/** What the guests give on each day. A missed day can be made up for until they leave. */
const signGifts: Prizes = {
  layer: 'lyIPLinkSign',
  until: { activity: KEY },
  tally: (player) => signed(player, partsIn(player, LDHD, SHEN_NV_SIGN)[0]!),
  all(player) {
    const [part] = partsIn(player, LDHD, SHEN_NV_SIGN);
    if (!part) return [];
    const day = activityDay(part.turn.startTs, player.realm.now());
    return signRowsOn(day).map((row) => ({ id: row.id, isEarned: row.day <= day, goods: goodsOf(row.reward) }));
  },
  unclaimed: 'mailed',
};

// --- The star gifts

const chosenCard = ({ view }: Player, { turn }: Part) => (view.starCard.round === turn.round ? view.starCard.id : 0);
const freeStars = (player: Player, part: Part) => partTally(player, part, 'free');

/** The highest star of the player's cards of the chosen kind; 0 while none is chosen. */
function chosenStar(player: Player, part: Part): number {
  const chosen = chosenCard(player, part);
  return Math.max(0, ...player.view.cards.filter(({ id }) => id === chosen).map(({ star }) => star));
}

templateKinds[STAR_UP] = {
  record(player, part) {
    const { record } = boughtOf(player, contentsOf(part.row));
    return {
      starUp: {
        shenMoId: chosenCard(player, part),
        freeReceivedIds: claimedIds(player, freeStars(player, part)),
        payReceivedIds: contentsOf(part.row).filter((id) => record[id]!.num > 0),
      },
    };
  },
  pack(player, part, { row }) {
    const tier = starTiers().find(({ id }) => id === row.id);
    if (!tier) return refuse(EStatusCode.INVALID_PARAM);
    if (chosenStar(player, part) < tier.star) return refuse(EStatusCode.CONDITION_NOT_MET);
    return paidStarGoods(tier, chosenCard(player, part));
  },
};

const starGifts: Prizes = {
  layer: 'lyIPLinkGift',
  until: { activity: KEY },
  tally: (player) => freeStars(player, partsIn(player, LDHD, STAR_UP)[0]!),
  all(player) {
    const [part] = partsIn(player, LDHD, STAR_UP);
    const star = part ? chosenStar(player, part) : 0;
    return starTiers().map((tier) => ({ id: tier.id, isEarned: star >= tier.star, goods: goodsOf(tier.commonReward) }));
  },
  unclaimed: 'mailed',
};

function claimGift(player: Player, gifts: Prizes, id: number): RewardItem[] | Refusal {
  const claimed = claimPrizes(player, gifts, [id]);
  return claimed instanceof Refusal ? claimed : claimed.reward.items;
}

// --- The pass

templateKinds[TOKEN] = {
  record: (player, part) => ({ token: tokenOf(player, part) }),
  sold: openPaidTrack,
};

export default system({
  start: () => ({ starCard: { round: 0, id: 0 } }),
  prizes: [signGifts, starGifts, ...passTracks(LDHD, TOKEN, { layer: 'lyIPLinkXKJS', activity: KEY })],

  routes: {
    [IpLinkSignProto.SHENNVSIGN]: (player, { id = 0 }) =>
      claimFrom(player, SHEN_NV_SIGN, 'shenNvSign', () => claimGift(player, signGifts, id)),

    [IpLinkGiftProto.SETCARD](player, { id = 0 }) {
      const part = openPart(player, LDHD, { kind: STAR_UP });
      if (part instanceof Refusal) return part;
      if (!getItemIdByCardId(id)) return refuse(EStatusCode.INVALID_PARAM);
      player.data.starCard = { round: part.turn.round, id };
      notifyTemplate(player, LDHD, 'starUp');
    },

    [IpLinkGiftProto.RECEIVESTAR]: (player, { id = 0 }) =>
      claimFrom(player, STAR_UP, 'starUp', () => claimGift(player, starGifts, id)),

    [IpLinkXKJSProto.BATTLE_PASS_REWARD]: (player, { passId = 0 }) =>
      claimFrom(player, TOKEN, 'token', (part) =>
        part.row.preCondition === passId
          ? claimTiers(player, part, tiersOfDayPass(contentsOf(part.row)))
          : refuse(EStatusCode.INVALID_PARAM),
      ),
  },
});
