import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import {
  bagCapacity,
  COMPASS_LINK,
  compassRow,
  goodsOfGrid,
  highestMultiple,
  levelOf,
  luckRow,
  meetsPrerequisite,
  spinCost,
  talentCost,
  talentRow,
  wishCost,
  wishesLeft,
} from '@/world/compass/compassRules';
import {
  LuoPanProto,
  CELL_COUNT,
  type CompassRow,
  type LuckRecord,
  type SpinResult,
  type TalentRecord,
  type Wish,
} from '@/world/compass/compassTypes';
import { give, isCount, pay } from '../../server/goods';
import { addCount, countsOf, type Tally } from '../../server/limits';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { openAreas } from '../areas';
import { eventsOnMap, placeEvents } from '../events.system';
import { drawTurn } from './turns';

declare module '../../server/system' {
  interface PlayerRecord {
    compass: {
      talents: TalentRecord[];
      /** The wished cell, or 0. */
      wishId: number;
      bag: Goods[];
      buffs: LuckRecord['items'];
      turnsSinceEvent: number;
    };
  }
}

const WISHES: Tally = { key: 'compass.wishes', per: 'day' };
const [FREE, PAID] = [0, 1];
/** While so many events wait in an area, its turns give only goods. */
const MOST_WAITING_EVENTS = 5;

function wishOf(player: Player): Wish {
  const { [FREE]: free = 0, [PAID]: buy = 0 } = countsOf(player, WISHES);
  return { id: player.view.compass.wishId, free, buy };
}

/** Uses up one of today's wishes and returns the wished cell. If none is left or offered, the spin is an ordinary one. */
function useWish(player: Player, isSpend: boolean): number | Refusal | undefined {
  const wish = wishOf(player);
  const left = wishesLeft(wish);
  if (!wish.id || !(left.free || (left.paid && isSpend))) return undefined;
  const refusal = left.free ? undefined : pay(player, [wishCost()]);
  if (refusal) return refusal;
  addCount(player, WISHES, left.free ? FREE : PAID, 1);
  return wish.id;
}

function turn(player: Player, compass: CompassRow, area: number, wishedCell: number | undefined): SpinResult {
  const state = player.data.compass;
  const pos = compass.positions[area - 1];
  const waiting = () => eventsOnMap(player).filter((event) => event.pos === pos);
  const isDue = ++state.turnsSinceEvent >= (gxls.getter.getWorldConfig().compassBaoDi ?? Infinity);
  const event = waiting().length >= MOST_WAITING_EVENTS ? 'never' : isDue ? 'certain' : undefined;
  const { gridId, goods, eventId, isFree } = drawTurn({ ...state, compass, area, wishedCell, event });

  for (const buff of state.buffs) buff.num = Math.max(0, buff.num - 1);
  if (isFree) give(player, [spinCost()]);
  state.bag = gxls.getter.addXlsGoods(state.bag, goods);
  if (!eventId) return { id: gridId, reward: goods.map(([id, num]) => ({ id, num })) };

  state.turnsSinceEvent = 0;
  placeEvents(player, [{ id: eventId, pos, endTs: player.realm.now() + DAY_MS }]);
  return { id: gridId, events: [waiting().at(-1)!._id] };
}

/** A test account has some talents in each world, goods in the bag, luck buffs and entries in the handbook. */
function playAWhile({ data: { compass, worldEvents } }: Player): void {
  const learned = getConfigByFilter(EXlsName.COMPASS_TALENT, ({ id, area }) => id % 10 < 1 + ((3 * area) % 5));
  compass.talents = learned.map(({ id, levelMax }) => ({ id, lv: Math.max(1, levelMax - 2 * (id % 10)) }));
  compass.bag = gxls.getter.addXlsGoods(...(compassRow(1)?.rewards ?? []).map(([grid]) => goodsOfGrid(grid)));
  const events = getConfigByFilter(EXlsName.EVENT_BASE, ({ buff }) => !!buff).slice(0, 5);
  compass.buffs = events.map(({ buff }) => ({ id: buff!, num: luckRow(buff)!.para }));
  const found = getConfigByFilter(EXlsName.EVENT_COLLECT, ({ quality }) => quality < 5);
  worldEvents.collects = found.map(({ id }, index) => ({ id, isReward: index > 1 }));
}

export default system({
  start: () => ({ compass: { talents: [], wishId: 0, bag: [], buffs: [], turnsSinceEvent: 0 } }),

  created(player) {
    if (player.view.rich) playAWhile(player);
  },

  dailyVisit(player) {
    if (player.view.tallies?.[WISHES.key]) player.notify({ world: { compass: { wish: wishOf(player) } } });
  },

  worldState(player) {
    const { talents, bag, buffs } = player.view.compass;
    return { compass: { talents, wish: wishOf(player), bagLen: bag.length }, buff: { items: buffs } };
  },

  onWorldEvent(player, { row }) {
    const luck = luckRow(row.buff);
    if (!luck) return;
    const state = player.data.compass;
    const buff = { id: luck.id, num: luck.para + (state.buffs.find(({ id }) => id === luck.id)?.num ?? 0) };
    state.buffs = [...state.buffs.filter(({ id }) => id !== luck.id), buff];
    player.notify({ world: { buff: { items: [buff] } } });
  },

  routes: {
    [LuoPanProto.GET_COMPASS_REWARD](player, { mapId, num, area, isSpend = false }) {
      const compass = compassRow(mapId);
      if (!compass || !isCount(num, highestMultiple(player.view.userInfo.lv))) return refuse(EStatusCode.INVALID_PARAM);
      if (!isLinkOpen(player, COMPASS_LINK) || !isCount(area, openAreas(player, mapId)))
        return refuse(EStatusCode.NOT_OPEN);
      if (player.view.compass.bag.length >= bagCapacity()) return refuse(EStatusCode.COMPASS_BAG_FULL);
      const wishedCell = pay(player, [spinCost(num)]) ?? useWish(player, isSpend);
      if (wishedCell instanceof Refusal) return wishedCell;

      const cpRewards = Array.from({ length: num }, () => turn(player, compass, area, wishedCell));
      count(player, EPointKey.COMPASS_NUM, num);
      const state = player.data.compass;
      const wish = wishedCell ? { wish: wishOf(player) } : {};
      player.notify({ world: { compass: { ...wish, bagLen: state.bag.length }, buff: { items: state.buffs } } });
      state.buffs = state.buffs.filter((buff) => buff.num);
      return { cpRewards };
    },

    [LuoPanProto.SET_COMPASS_WISH](player, { id = 0 }) {
      if (id && !isCount(id, CELL_COUNT)) return refuse(EStatusCode.INVALID_PARAM);
      player.data.compass.wishId = id;
      player.notify({ world: { compass: { wish: { id } } } });
    },

    [LuoPanProto.GET_COMPASS_BAG]: ({ view }) => ({ bag: view.compass.bag.map(([id, num]) => ({ id, num })) }),

    [LuoPanProto.GET_COMPASS_BAG_REWARD](player) {
      give(player, player.data.compass.bag.splice(0));
      player.notify({ world: { compass: { bagLen: 0 } } });
    },

    [LuoPanProto.SHENG_JI](player, { id }) {
      const row = talentRow(id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      if (!isLinkOpen(player, COMPASS_LINK) || !openAreas(player, row.map)) return refuse(EStatusCode.NOT_OPEN);
      const state = player.data.compass;
      const lv = levelOf(state.talents, row.id);
      if (lv >= row.levelMax || !meetsPrerequisite(state.talents, row.talentPre))
        return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, [talentCost(row, lv)]);
      if (refusal) return refusal;
      const talent = { id: row.id, lv: lv + 1 };
      state.talents = [...state.talents.filter((other) => other.id !== row.id), talent];
      return { talent };
    },
  },
});
