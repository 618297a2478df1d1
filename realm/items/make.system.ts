/** Alchemy and smelting. A job is only its end time, so it finishes whether or not the player or the realm is on. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { QUALITY } from '@/core/constants/quality';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { getRandomWeight } from '@/core/math/random';
import '@/items/crafting/makeAccessor';
import {
  asGoods,
  isChoice,
  MAX_BATCH,
  piecesDone,
  recipeOf,
  speedUpOf,
  speedUpsNeeded,
  stRongLianParm,
} from '@/items/crafting/makeRules';
import { MakeProto, EMakeLink, EMakeType, type JobRecord, makeKeys } from '@/items/crafting/makeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { isLinkOpen } from '../server/links';
import { give, isCount, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    make: { lianDan: Required<JobRecord>; itemSmelt: Required<JobRecord> };
    /** The yield of the running smelting job. */
    smeltGain: Goods[];
  }
}

type TimedType = EMakeType.LIAN_DAN | EMakeType.ITEM_SMELT;

const { LIAN_DAN, ITEM_SMELT } = EMakeType;
const { INVALID_PARAM, DATA_CHANGE, MAKE_BUSY, NOT_OPEN, CONDITION_NOT_MET } = EStatusCode;

const noJob = () => ({ curTuZhiId: 0, endTs: 0, num: 0, idxArr: [], totalTime: 0, smelted: [] });
const isTimed = (type: number | undefined): type is TimedType => type === LIAN_DAN || type === ITEM_SMELT;
const itemOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
const timeLeft = ({ view, realm }: Player, type: TimedType) => view.make[makeKeys[type]].endTs - realm.now();

function changeJob(player: Player, type: TimedType, change: JobRecord): void {
  assign(player.data.make[makeKeys[type]], change);
  player.notify({ make: { [makeKeys[type]]: change } });
}

const lasting = ({ realm }: Player, seconds: number) => ({
  endTs: realm.now() + 1000 * seconds,
  totalTime: 1000 * seconds,
});

/** Ends the alchemy job. The finished pieces are drawn one by one, and the costs of the others are returned. */
function emptyFurnace(player: Player) {
  const { curTuZhiId: id, num, idxArr } = player.view.make.lianDan;
  const done = piecesDone(recipeOf(LIAN_DAN, id)!, num, timeLeft(player, LIAN_DAN));
  const { product, spends } = gxls.getter.getMakeInfo(LIAN_DAN, id, num - done, idxArr);
  const pills = gxls.getter.accGoodsItem(getRandomWeight(product, done), 'id', 'num');
  changeJob(player, LIAN_DAN, noJob());
  if (done) count(player, EPointKey.LIAN_DAN);
  for (const pill of pills)
    if (itemOf(pill.id)?.quality === QUALITY.GOLD) count(player, EPointKey.LIAN_DAN_ORANGE, pill.num);
  return { reward: give(player, asGoods(pills)).items, returnRes: give(player, asGoods(spends)).items };
}

export default system({
  start: ({ rich }) => ({
    make: { lianDan: { ...noJob(), tuZhiIds: rich ? [1, 2, 3, 1001] : [] }, itemSmelt: { ...noJob(), tuZhiIds: [] } },
    smeltGain: [],
  }),
  login: ({ view }) => ({ make: view.make }),

  routes: {
    [MakeProto.UNLOCKMAKETUZHI](player, { type, id = 0 }) {
      const recipe = type === LIAN_DAN && recipeOf(type, id);
      const { tuZhiIds } = player.view.make.lianDan;
      if (!recipe) return refuse(INVALID_PARAM);
      if (tuZhiIds.includes(id)) return refuse(DATA_CHANGE);
      if (player.view.userInfo.lv < recipe.levelUnlock) return refuse(CONDITION_NOT_MET);
      return pay(player, recipe.itemUnlock) ?? changeJob(player, LIAN_DAN, { tuZhiIds: [...tuZhiIds, id] });
    },

    [MakeProto.STARTMAKE](player, { type, id = 0, num, idxArr = [] }) {
      const recipe = type === LIAN_DAN && recipeOf(type, id);
      const { tuZhiIds, curTuZhiId } = player.view.make.lianDan;
      if (!recipe || !isCount(num, MAX_BATCH) || !isChoice(recipe, idxArr)) return refuse(INVALID_PARAM);
      if (!tuZhiIds.includes(id)) return refuse(CONDITION_NOT_MET);
      if (curTuZhiId) return refuse(MAKE_BUSY);
      const { time, spends } = gxls.getter.getMakeInfo(LIAN_DAN, id, num, idxArr);
      return (
        pay(player, asGoods(spends)) ??
        changeJob(player, LIAN_DAN, { curTuZhiId: id, num, idxArr, ...lasting(player, time) })
      );
    },

    [MakeProto.STOPMAKE](player, { type }) {
      if (type !== LIAN_DAN) return refuse(INVALID_PARAM);
      return player.view.make.lianDan.curTuZhiId ? emptyFurnace(player) : refuse(DATA_CHANGE);
    },

    [MakeProto.RECEIVEMAKE](player, { type }) {
      if (!isTimed(type)) return refuse(INVALID_PARAM);
      if (!player.view.make[makeKeys[type]].endTs) return refuse(DATA_CHANGE);
      if (timeLeft(player, type) > 0) return refuse(MAKE_BUSY);
      if (type === LIAN_DAN) return emptyFurnace(player);
      changeJob(player, type, noJob());
      return { reward: give(player, player.data.smeltGain.splice(0)).items };
    },

    [MakeProto.CHOOSEMAKE](player, { type, items = [] }) {
      const chosen = items.map(({ id = 0, num = 0 }) => ({ id, num }));
      const canSmelt = chosen.length && chosen.every(({ id, num }) => isCount(num) && itemOf(id)?.acquire);
      if (type !== ITEM_SMELT || !canSmelt) return refuse(INVALID_PARAM);
      if (!isLinkOpen(player, EMakeLink.SMELTING)) return refuse(NOT_OPEN);
      if (player.view.make.itemSmelt.endTs) return refuse(MAKE_BUSY);
      const { rcInfo, rcSecond } = stRongLianParm(chosen);
      player.data.smeltGain = asGoods([rcInfo]);
      return (
        pay(player, asGoods(chosen)) ??
        changeJob(player, type, { ...lasting(player, rcSecond), smelted: chosen.map(({ id }) => id) })
      );
    },

    /** Time passes while the player chooses a count, so only the items that are still needed are taken. */
    [MakeProto.SPEEDUP](player, { type, num }) {
      if (!isTimed(type) || !isCount(num)) return refuse(INVALID_PARAM);
      const left = timeLeft(player, type);
      const used = Math.min(num, speedUpsNeeded(type, left));
      if (!used) return refuse(DATA_CHANGE);
      const { item, seconds } = speedUpOf(type);
      const endTs = player.realm.now() + Math.max(0, left - 1000 * seconds * used);
      return pay(player, [[item, used]]) ?? changeJob(player, type, { endTs });
    },
  },
});
