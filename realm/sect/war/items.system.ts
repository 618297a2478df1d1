// The war's items and boxes, the targets that members mark, and the tasks for lifting fog.
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { goodsOf } from '@/config/lookups/tableRows';
import { EWarLog } from '@/sect/war/records/warLogs';
import { ZMWarProto } from '@/sect/war/warProto';
import { jmWarParserMapKey } from '@/sect/war/warRules';
import { EJmWarGridType, EJmWarItemId, type WarEffect, zmWarItemToShopId } from '@/sect/war/warTypes';
import { ETaskType } from '@/social/tasks/taskTypes';
import { nameOf } from '../../player/brief';
import { give, isCount, itemGivers, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { taskKinds } from '../../social/tasks/tasks.system';
import { savedSect } from '../sectRecords';
import { seatOf } from '../sects';
import { addPoints, bandOf, changeBag, changeBand, showExplored } from './bands';
import { teamOfGroup } from './groups';
import { hurtGuardian, isShielded } from './guardian';
import { layoutOf } from './layout';
import { placeTextOf, tellMembersOf } from './reports';
import * as wars from './war';
import { enterWar } from './warMap.system';

const { MJXZ, SZZX, YYZM, SLCF, JJCR, HYWC, TDTS } = EJmWarItemId;
const { BUILDING, JM_BOX, TOWER } = EJmWarGridType;
const TWELVE_HOURS = 12 * HOUR_MS;
const [FEAST, BREAK_GATE, BREAK_TOWER, LEFT_OVER] = [0.1, 0.05, 0.2, 0.01];
/** How many places one use shows under the fog. */
const REVEALED = 3;

for (const item of [MJXZ, SZZX, YYZM, SLCF, JJCR, HYWC, TDTS])
  itemGivers[item] = (player, id, num) => {
    changeBag(player, id, num);
    return { items: [{ id, num }] };
  };

taskKinds[ETaskType.JMZZ_OPEN_WORLD] = {
  layer: 'lyZMWarMain',
  until: 'round',
  round: (player) => bandOf(player).weekTs,
};

interface Use {
  player: Player;
  sect: number;
  /** The place that it is used on, or the own base. */
  key: string;
}

const setEffect = ({ player, key }: Use, effect: WarEffect): void => {
  const place = wars.changeWar(player).places[key]!;
  place.effects = [...place.effects.filter(({ id }) => id !== effect.id), effect];
};

/** Shows the nearest places of a type that still lie under fog. */
function reveal(use: Use, id: EJmWarItemId, type: EJmWarGridType): EStatusCode | undefined {
  const { player, sect, key: base } = use;
  const war = wars.warOf(player);
  const land = wars.landOf(player.realm, war, sect);
  const known = war.places[base]!.effects.filter((effect) => effect.id === id).flatMap(({ para }) => JSON.parse(para!));
  const [, col, row] = jmWarParserMapKey(base);
  const distance = (key: string) => {
    const [, c, r] = jmWarParserMapKey(key);
    return Math.hypot(c - col, r - row);
  };
  const found = Object.entries(war.places)
    .filter(([key, { jmId }]) => wars.typeAt(key) === type && (type === TOWER || jmId) && !wars.isKeyOpen(land, key))
    .map(([key]) => key)
    .filter((key) => !known.includes(key))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, REVEALED);
  if (!found.length) return EStatusCode.WAR_PLACE_CHANGED;
  setEffect(use, { id, para: JSON.stringify([...known, ...found]) });
  return undefined;
}

/** Weakens another sect's guardian, or wounds all who hold a tower. */
function breakPlace({ player, sect, key }: Use): EStatusCode | undefined {
  const { realm } = player;
  const war = wars.changeWar(player);
  const place = war.places[key]!;
  const isTower = wars.typeAt(key) === TOWER;
  if (isShielded(place, realm.now())) return EStatusCode.WAR_JM_IN_INVINCIBLE;
  const land = wars.changeLand(realm, war, sect);
  const { warFunTime, warTowerTime } = gxls.getter.getJmConfig();
  const count = isTower ? 'towerJJCRNum' : 'baseJJCRNum';
  if (land[count] >= (isTower ? warTowerTime : warFunTime)) return EStatusCode.NO_TIMES_LEFT;
  land[count] += 1;
  wars.tellSect(realm, sect, { [count]: land[count] });
  if (isTower)
    for (const { uid, group } of place.guards) {
      const guard = realm.character(uid);
      if (!guard) continue;
      const { health } = changeBand(guard);
      for (const { uniqueId } of teamOfGroup(guard, group))
        health[uniqueId] = Math.max(0.01, (health[uniqueId] ?? 1) - BREAK_TOWER);
    }
  // The last blow has to be struck by hand.
  else hurtGuardian(place, BREAK_GATE, realm.now(), LEFT_OVER);
  tellMembersOf(realm, place.jmId, EWarLog.ITEM_SUFFERED, [savedSect(realm, sect)!.name, JJCR, placeTextOf(key)]);
  return undefined;
}

const until = ({ player }: Use) => String(player.realm.now() + TWELVE_HOURS);

/** What each item does, or why it can't. */
const uses: Partial<Record<number, (use: Use) => EStatusCode | undefined | void>> = {
  [MJXZ]: (use) => reveal(use, MJXZ, BUILDING),
  [SZZX]: (use) => reveal(use, SZZX, TOWER),
  [YYZM]: (use) => setEffect(use, { id: YYZM, para: until(use) }),
  [HYWC]: (use) => setEffect(use, { id: HYWC, para: until(use) }),
  [SLCF]({ player, key }) {
    const place = wars.changeWar(player).places[key]!;
    if (place.bossRate >= 1) return EStatusCode.WAR_GUARDIAN_WELL;
    place.bossRate = Math.min(1, place.bossRate + FEAST);
    return undefined;
  },
  [JJCR]: breakPlace,
};

const offers = Object.entries(zmWarItemToShopId).map(([item, id]) => ({ id, item: Number(item) }));

export default system({
  /** The points of the tasks begin again with the week's war. */
  newDay: showExplored,

  routes: {
    [ZMWarProto.BUYITEM](player, { id = 0, num = 0 }) {
      const row = offers.some((offer) => offer.id === id) && gxls.getter.getByIdAndName(EXlsName.SHOP_ITEMS, id);
      if (!row || !isCount(num, 1000)) return refuse(EStatusCode.INVALID_PARAM);
      const bought = (bandOf(player).buys[id] ?? 0) + num;
      if (bought > (row.maxNum ?? Infinity)) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, gxls.getter.arrayMultiplyByTimes(row.price ?? [], num));
      if (refusal) return refusal;
      changeBand(player).buys[id] = bought;
      give(player, gxls.getter.arrayMultiplyByTimes(row.items, num));
      const shopItemBuys = [{ id, num: bought }];
      player.notify({ jm: { war: { shopItemBuys } } });
      return { shopItemBuys };
    },

    [ZMWarProto.USEITEM](player, { id = 0, paras: [named = ''] = [] }) {
      const { realm } = player;
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      const use = uses[id];
      if (!use || !bandOf(player).bag[id]) return refuse(use ? EStatusCode.NOT_ENOUGH_ITEM : EStatusCode.INVALID_PARAM);
      const position = seatOf(player, savedSect(realm, sect))!.zhiWeiId;
      if (!gxls.getter.checkJmWarItemZhiWei(position, id)) return refuse(EStatusCode.SECT_NO_RIGHT);
      const war = wars.warOf(player);
      const { base } = war.sects[sect]!;
      const key = id === JJCR ? named : base;
      const place = Object.hasOwn(war.places, key) ? war.places[key]! : undefined;
      const isForeign = !!place?.jmId && place.jmId !== sect;
      const isVisible = wars.isKeyOpen(wars.landOf(realm, war, sect), key);
      if (!place || (id === JJCR && !(isForeign && isVisible))) return refuse(EStatusCode.WAR_PLACE_CHANGED);
      const flaw = use({ player, sect, key });
      if (flaw) return refuse(flaw);
      changeBag(player, id, -1);
      tellMembersOf(realm, sect, EWarLog.ITEM_USED, [player.view.name, id]);
      wars.tellPlaces(realm, wars.warOf(player), [key]);
    },

    [ZMWarProto.OPENBOX](player, { idPos: key = '' }) {
      const { realm } = player;
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      const war = wars.warOf(player);
      const land = wars.landOf(realm, war, sect);
      const row = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(key)[0]);
      if (!row || !layoutOf(war.weekTs).boxes.includes(key)) return refuse(EStatusCode.INVALID_PARAM);
      if (land.opened.includes(key) || !wars.isKeyOpen(land, key)) return refuse(EStatusCode.WAR_PLACE_CHANGED);
      const price = row.para ?? 0;
      if (bandOf(player).points < price) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
      addPoints(player, -price);
      const changed = wars.changeLand(realm, war, sect);
      changed.opened.push(key);
      const isShared = row.type === JM_BOX;
      const goods = goodsOf(row.reward);
      if (isShared) changed.trove = gxls.getter.accIdNumByXlsGoods([...changed.trove.map(pairOf), ...goods]);
      wars.tellSect(realm, sect, { boxes: key, ...(isShared && { trove: changed.trove }) });
      tellMembersOf(realm, sect, isShared ? EWarLog.SECT_BOX : EWarLog.BOX, [nameOf(player)]);
      return { reward: isShared ? goods.map(([id, num]) => ({ id, num })) : give(player, goods).items };
    },

    [ZMWarProto.GETJMTROVE](player) {
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      return { trove: [...wars.landOf(player.realm, wars.warOf(player), sect).trove] };
    },

    [ZMWarProto.SETATTACKSIGN](player, { id: key = '' }) {
      const { realm } = player;
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      const war = wars.warOf(player);
      const place = Object.hasOwn(war.places, key) ? war.places[key]! : undefined;
      if (!place?.jmId || place.jmId === sect) return refuse(EStatusCode.WAR_PLACE_CHANGED);
      const land = wars.changeLand(realm, war, sect);
      if (!land.signs.includes(key)) land.signs.push(key);
      land.foes = { ...land.foes, [key]: place.jmId };
      wars.tellSect(realm, sect, { buildings: [{ id: key, isSign: true }] });
    },

    [ZMWarProto.CLEARATTACKSIGN](player, { ids = [] }) {
      const { realm } = player;
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      const land = wars.changeLand(realm, wars.warOf(player), sect);
      const cleared = land.signs.filter((key) => ids.includes(key));
      land.signs = land.signs.filter((key) => !ids.includes(key));
      if (cleared.length) wars.tellSect(realm, sect, { buildings: cleared.map((id) => ({ id, isSign: false })) });
    },
  },
});

const pairOf = ({ id, num }: GoodsItem): [number, number] => [id, num];
