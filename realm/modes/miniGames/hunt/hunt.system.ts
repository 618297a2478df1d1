/** The hunt for boxes: the maps, the keys and what the boxes hold. */
import { gxls } from '@/config/gxls';
import { getConfigByFilter, goodsOf, rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { nextUnitTs, regenerated, type Stock } from '@/core/time/regeneration';
import { BLOCKED, cellsOf } from '@/modes/miniGames/hunt/huntMap';
import { CangBaoProto } from '@/modes/miniGames/hunt/huntProto';
import { BOX_KEY, choicesOf, HUNT_TURNS, huntParam, keyGrowth } from '@/modes/miniGames/hunt/huntRules';
import { EHuntBox, type HuntBox, type HuntMapRow } from '@/modes/miniGames/hunt/huntTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { activity, isOpenTo, notifyNormal, shopOfTurn, turnOf } from '../../../activities/activities';
import type { Purchase } from '../../../recharge/products';
import { give, itemGivers, pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { count, isReached } from '../../../server/points';
import { refuse, system } from '../../../server/system';
import { taskKinds } from '../../../social/tasks/tasks.system';

interface Hunt {
  /** The activity's turn. In the next one the player begins anew, with the keys that he has left. */
  round: number;
  keys: Stock;
  mapId: number;
  opened: number[];
  /** The boxes that were opened in this turn. */
  total: number;
  location: number;
}

declare module '../../../server/system' {
  interface PlayerRecord {
    hunt?: Hunt;
  }
}

/** The keys that a player has at the start of his first hunt. */
const FIRST_KEYS = 6;

const mapOf = ({ mapId }: Pick<Hunt, 'mapId'>): HuntMapRow => gxls.getter.getByIdAndName('dxxbMap', mapId)!;

function arriveOn(map: HuntMapRow): Pick<Hunt, 'mapId' | 'opened' | 'location'> {
  return { mapId: map.id, opened: [], location: map.start };
}

/** The player's hunt with the keys that have grown back by now. */
function huntOf(player: Player): Hunt {
  const { round, startTs, endTs } = turnOf(player, HUNT_TURNS)!;
  const saved = player.view.hunt;
  const maps = rowsOf('dxxbMap');
  const hunt: Hunt =
    saved?.round === round
      ? saved
      : {
          ...arriveOn(maps[(round * 5) % maps.length]!),
          round,
          total: 0,
          keys: { count: Math.max(saved?.keys.count ?? 0, FIRST_KEYS), lastTs: startTs },
        };
  return { ...hunt, keys: regenerated(hunt.keys, keyGrowth(), Math.min(player.realm.now(), endTs)) };
}

function boxesOf(hunt: Hunt): HuntBox[] {
  const { wood, jade, shrine } = mapOf(hunt);
  const isGreatThere = hunt.opened.length >= huntParam('dxxbGetHighBoxTime');
  return [
    ...wood.map((id) => ({ id, type: EHuntBox.WOOD })),
    ...jade.map((id) => ({ id, type: EHuntBox.JADE })),
    ...(isGreatThere ? [{ id: shrine, type: EHuntBox.GREAT }] : []),
  ];
}

const isDone = (hunt: Hunt): boolean => hunt.opened.includes(mapOf(hunt).shrine);

function change(player: Player, changes: Partial<Hunt>): void {
  player.data.hunt = { ...huntOf(player), ...changes };
  notifyNormal(player, 'xb');
}

function addKeys(player: Player, num: number): void {
  const { keys } = huntOf(player);
  change(player, { keys: { ...keys, count: keys.count + num } });
}

itemGivers[BOX_KEY] = (player, id, num) => {
  addKeys(player, num);
  return { items: [{ id, num }] };
};

const boxRowOf = ({ type }: HuntBox) => gxls.getter.getByIdAndName('dxxbBox', type)!;

function prizesOf(box: HuntBox): Goods[] {
  const { sureReward, luckReward } = boxRowOf(box);
  const [lucky] = getRandomWeight(luckReward.map(([id, num, weight]) => ({ id, num, weight })));
  return [...sureReward, [lucky!.id, lucky!.num]];
}

// --- Shops, packs and tasks

const roundOf = (player: Player) => turnOf(player, HUNT_TURNS)?.round ?? 0;

function picksOf({ row, idxArr }: Purchase): Goods[] {
  const gift = gxls.getter.getByIdAndName(EXlsName.DXXB_OPTIONAL_RECHARGE, row.id);
  return gift ? choicesOf(gift).flatMap((goods, slot) => goods.filter((_, index) => index === idxArr[slot])) : [];
}

taskKinds[ETaskType.DXXB] = {
  layer: 'lyDXXBMain',
  until: 'day',
  isEarned: (player, { point, para }) => isOpenTo(player, HUNT_TURNS) && isReached(player, point ?? 0, para),
};

export default system({
  shopRules: { [EShopId.DXXB1]: shopOfTurn(HUNT_TURNS, 1), [EShopId.DXXB2]: shopOfTurn(HUNT_TURNS, 2) },
  created(player) {
    if (player.view.rich) change(player, { keys: { count: 30, lastTs: player.realm.now() }, total: 10 });
  },

  events: { [HUNT_TURNS]: activity(HUNT_TURNS) },

  normalRecords: {
    xb: (player) => {
      const turn = turnOf(player, HUNT_TURNS);
      if (!turn) return undefined;
      const hunt = huntOf(player);
      return {
        startTs: turn.startTs,
        endTs: turn.endTs,
        periods: turn.round,
        keys: hunt.keys.count,
        keysRefreshTs: turn.isActive ? nextUnitTs(hunt.keys, keyGrowth()) : 0,
        location: hunt.location,
        mapId: hunt.mapId,
        boxes: boxesOf(hunt),
        receivedIds: hunt.opened,
        openBoxCount: hunt.total,
        resetStatus: isDone(hunt),
      };
    },
  },

  products: {
    [ERechargeType.XUN_BAO_PLAY_GIFT]: {
      offer: (player, { row }) =>
        isOpenTo(player, HUNT_TURNS) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED),
      roundOf,
    },
    [ERechargeType.XUN_BAO_OPTIONAL_GIFT]: {
      offer(player, purchase) {
        if (!isOpenTo(player, HUNT_TURNS)) return refuse(EStatusCode.SALE_CLOSED);
        const picks = picksOf(purchase);
        return picks.length === 3 ? [...goodsOf(purchase.row.reward), ...picks] : refuse(EStatusCode.INVALID_PARAM);
      },
      picks: picksOf,
      roundOf,
    },
  },

  routes: {
    [CangBaoProto.OPEN_BOX](player, { id = 0, isUseKey = false }) {
      if (!isOpenTo(player, HUNT_TURNS)) return refuse(EStatusCode.NOT_OPEN);
      const { keys, opened, total, ...hunt } = huntOf(player);
      const box = boxesOf({ keys, opened, total, ...hunt }).find((each) => each.id === id);
      if (!box || !!boxRowOf(box).spend !== isUseKey) return refuse(EStatusCode.INVALID_PARAM);
      if (opened.includes(id)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (isUseKey && keys.count < 1) return refuse(EStatusCode.HUNT_NO_KEY);
      player.data.hunt = {
        ...hunt,
        keys: { ...keys, count: keys.count - Number(isUseKey) },
        opened: [...opened, id],
        total: total + 1,
        location: id,
      };
      count(player, EPointKey.ANY_TREASURE);
      const { items } = give(player, prizesOf(box));
      notifyNormal(player, 'xb');
      return { reward: items };
    },

    [CangBaoProto.REFRESH_KEYS](player) {
      if (!isOpenTo(player, HUNT_TURNS)) return refuse(EStatusCode.NOT_OPEN);
      change(player, {});
    },

    [CangBaoProto.RESET_BOX](player) {
      if (!isOpenTo(player, HUNT_TURNS)) return refuse(EStatusCode.NOT_OPEN);
      const hunt = huntOf(player);
      if (!isDone(hunt)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, huntParam('dxxbResetExpend'));
      if (refusal) return refusal;
      const others = getConfigByFilter('dxxbMap', ({ id }) => id !== hunt.mapId);
      change(player, arriveOn(others[Math.floor(Math.random() * others.length)]!));
    },

    [CangBaoProto.SAVE_LOCATION](player, { id = 0 }) {
      if (!isOpenTo(player, HUNT_TURNS)) return refuse(EStatusCode.NOT_OPEN);
      const hunt = huntOf(player);
      const { type = BLOCKED } = cellsOf(mapOf(hunt), boxesOf(hunt)).get(id) ?? {};
      if (type === BLOCKED) return refuse(EStatusCode.INVALID_PARAM);
      change(player, { location: id });
    },
  },
});
