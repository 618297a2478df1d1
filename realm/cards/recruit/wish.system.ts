import { WCCARD_PROTO } from '@/cards/recruit/wish/wishProto';
import { JIGSAW_PIECES, wishItemsOf, wishParams, wishPrice } from '@/cards/recruit/wish/wishRules';
import { goodsOf } from '@/config/lookups/tableRows';
import { EDrawSpendType } from '@/core/constants/goods';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime } from '@/core/time/days';
import { pointOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { activity, notifyNormal, turnOf } from '../../activities/activities';
import type { Product } from '../../recharge/products';
import { pay } from '../../server/goods';
import { addCount, claimedIds, claimReply, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes } from '../../social/prizes';
import { listGroupOf, taskKinds, taskPrizes } from '../../social/tasks/tasks.system';
import { checkRoom } from '../ownCards';
import { grantWishes } from './grantWishes';
import { isWishOpen, jigsawProgress, piecesTally, wishRoundOf } from './wishRound';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The item of the wish, or 0, and the draws since it was last granted. Both outlast a round. */
    wish: { id: number; curNum: number };
  }
}

const { XIN_YUAN, XIN_YUAN_DAILY } = ETaskType;
const RICH_WISH = 57201;

const freeTries = (): Tries => ({ key: 'wish.free', per: 'day', free: wishParams().xinYuanFree });
const jadeTries = (): Tries => ({ key: 'wish.jade', per: 'day', free: wishParams().xinYuanMax });
const activityIdOf = (player: Player) => turnOf(player, 'xinYuan')?.id ?? 0;
const wishItemOf = (player: Player, item: number | undefined) =>
  wishItemsOf(activityIdOf(player)).find(({ itemId }) => itemId[0]![0] === item);
const piecesOf = (player: Player) => claimedIds(player, piecesTally(player));

taskKinds[XIN_YUAN] = {
  layer: 'lyActivityWishCard',
  until: { activity: 'xinYuan' },
  round: wishRoundOf,
  isEarned: (player, task) => jigsawProgress(player, task) >= task.para,
  value: (player) => piecesOf(player).length,
};
taskKinds[XIN_YUAN_DAILY] = {
  layer: 'lyActivityWishCard',
  until: 'day',
  isEarned: (player, { point = 0, para }) => isWishOpen(player) && isReached(player, point, para),
};

const pack: Product = {
  offer: (player, { row }) => (isWishOpen(player) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
  roundOf: wishRoundOf,
};

function payWish(player: Player, num: number, type: EDrawSpendType): Refusal | undefined {
  if (type === EDrawSpendType.FREE && num === 1) return useTries(player, freeTries());
  if (type === EDrawSpendType.ITEM) return pay(player, wishPrice(type, num));
  if (type !== EDrawSpendType.CURRENCY) return refuse(EStatusCode.INVALID_PARAM);
  return useTries(player, jadeTries(), num) ?? pay(player, wishPrice(type, num));
}

function claim(player: Player, what: 'tasks' | 'chests', id = 0) {
  if (!isWishOpen(player)) return refuse(EStatusCode.NOT_OPEN);
  return claimReply(claimPrizes(player, taskPrizes(XIN_YUAN)[what], [id]), () => notifyNormal(player, 'xinYuan'));
}

export default system({
  start: ({ rich }) => ({ wish: rich ? { id: RICH_WISH, curNum: 23 } : { id: 0, curNum: 0 } }),
  events: { xinYuan: activity('xinYuan') },
  products: { [ERechargeType.XIN_YUAN]: pack, [ERechargeType.XIN_YUAN_JF]: pack },

  normalRecords: {
    xinYuan: (player) => ({
      ...player.view.wish,
      free: triesOf(player, freeTries()).used,
      buy: triesOf(player, jadeTries()).used,
      refreshTs: addDays(getDayStartTime(player.realm.now()), 1),
      pinTu: {
        ...listGroupOf(player, XIN_YUAN),
        keyValue: Object.fromEntries(taskRowsOf(XIN_YUAN).map((task) => [pointOf(task), jigsawProgress(player, task)])),
        pieces: piecesOf(player),
      },
    }),
  },

  shopRules: {
    [EShopId.HD1]: { isOpen: isWishOpen, periodEndTs: (player) => turnOf(player, 'xinYuan')?.endTs ?? 0 },
  },

  routes: {
    [WCCARD_PROTO.WCCARD_CHOOSE_SHENMO](player, { id = 0 }) {
      if (!isWishOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      if (!wishItemOf(player, id)) return refuse(EStatusCode.INVALID_PARAM);
      player.data.wish.id = id;
      notifyNormal(player, 'xinYuan');
    },

    [WCCARD_PROTO.WCCARD_DRAW](player, { num = 0, type = 0 }) {
      if (!isWishOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      const { wish } = player.data;
      const wished = wishItemOf(player, wish.id);
      if (!wished || (num !== 1 && num !== 10)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = checkRoom(player, 1) ?? payWish(player, num, type);
      if (refusal) return refusal;

      const [coin, score] = wishParams().xinYuanScore;
      const { drawn, misses } = grantWishes(player, wished, num, wish.curNum, [[coin, score * num]]);
      wish.curNum = misses;
      notifyNormal(player, 'xinYuan');
      return { reward: drawn.map(([id, num]) => ({ id, num })) };
    },

    [WCCARD_PROTO.WCCARD_UNLOCK](player, { idx = -1 }) {
      if (!isWishOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      if (!Number.isInteger(idx) || idx < 0 || idx >= JIGSAW_PIECES) return refuse(EStatusCode.INVALID_PARAM);
      if (piecesOf(player).includes(idx)) return refuse(EStatusCode.ALREADY_RECEIVED);
      const refusal = pay(player, wishParams().pinTuSpend);
      if (refusal) return refusal;
      addCount(player, piecesTally(player), idx, 1);
      notifyNormal(player, 'xinYuan');
    },

    [WCCARD_PROTO.WCCARD_TASK_REWARD]: (player, { id }) => claim(player, 'tasks', id),
    [WCCARD_PROTO.WCCARD_RANK_REWARD]: (player, { id }) => claim(player, 'chests', id),
  },
});
