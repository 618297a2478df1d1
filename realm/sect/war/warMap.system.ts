import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { ZMWarProto } from '@/sect/war/warProto';
import { jmWarParserMapKey, WAR_LINK } from '@/sect/war/warRules';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { sectIdOf } from '../sectRecords';
import { seatOf, sectOf } from '../sects';
import { warReader } from '../sectViews';
import { playerWarOf, suppliesUsed, useSupply } from './bands';
import { layoutOf } from './layout';
import * as wars from './war';
import { gather, mayJoin } from './warDeeds';

/** The lowest position that may move the sect, where the parameters name none. */
const MOVE_POSITION = 3;

/**
 * A sect that was founded during the week doesn't wait for the next hour, and one that has had no players until now gets
 * to see the land around its base.
 */
function welcome(player: Player): void {
  const { realm } = player;
  if (!wars.contenderOf(player)) realm.transact(() => gather(realm, wars.changeWar(player)));
  const { base } = wars.contenderOf(player) ?? {};
  const [war, sect] = [wars.warOf(player), sectIdOf(player)];
  if (base && !wars.isKeyOpen(wars.landOf(realm, war, sect), base))
    realm.transact(() => wars.openAround(wars.changeLand(realm, war, sect), base));
}

/** Enters the player's sect into the war if it isn't in it yet. Returns the sect's id while it still fights, or a refusal. */
export function enterWar(player: Player): number | Refusal {
  if (!isLinkOpen(player, WAR_LINK)) return refuse(EStatusCode.NOT_OPEN);
  const id = sectIdOf(player);
  if (!id) return refuse(EStatusCode.NO_SECT);
  welcome(player);
  const contender = wars.contenderOf(player);
  return contender && !contender.outRound ? id : refuse(EStatusCode.WAR_OUT);
}

warReader.read = (player) => {
  const { realm } = player;
  if (!isLinkOpen(player, WAR_LINK)) return {};
  const sect = sectIdOf(player);
  if (sect) welcome(player);
  const war = wars.warOf(player);
  const contender = war.sects[sect];
  const isWaiting = !!sect && realm.now() < gxls.getter.getWarOpenTs(realm.now()).startTs && mayJoin(realm, sect);
  return {
    groupId: contender || isWaiting ? war.id : 0,
    isSettle: !!contender?.outRound,
    isDestroyWarn: wars.isInDanger(war, sect),
    warns: wars.landOf(realm, war, sect).warns.filter(({ endTs = 0 }) => endTs > realm.now()),
  };
};

export default system({
  hourlyVisit(player) {
    if (sectIdOf(player) && isLinkOpen(player, WAR_LINK)) wars.warOf(player);
  },

  newDay(player) {
    if (sectIdOf(player) && isLinkOpen(player, WAR_LINK))
      player.notify({ jm: { war: { propNum: suppliesUsed(player) } } });
  },

  routes: {
    [ZMWarProto.GETINFO](player) {
      const { realm } = player;
      const id = enterWar(player);
      if (id instanceof Refusal) return id;
      sectOf(player);
      const war = wars.warOf(player);
      const land = wars.landOf(realm, war, id);
      const { boxes, decorations } = layoutOf(war.weekTs);
      return {
        ...playerWarOf(player),
        round: war.round,
        masks: land.fog,
        grids: [...decorations],
        jmMoveNum: land.moves,
        baseJJCRNum: land.baseJJCRNum,
        towerJJCRNum: land.towerJJCRNum,
        boxes: boxes.filter((key) => !land.opened.includes(key)),
        buildings: Object.keys(war.places).map((key) => wars.buildingOf(realm, war, key, id)),
        warns: land.warns.filter(({ endTs = 0 }) => endTs > realm.now()),
      };
    },

    [ZMWarProto.UNLOCKAREA](player, { col = -1, row = -1 }) {
      const { realm } = player;
      const id = enterWar(player);
      if (id instanceof Refusal) return id;
      const war = wars.warOf(player);
      const land = wars.landOf(realm, war, id);
      if (!wars.isReachable(land, col, row)) return refuse(EStatusCode.WAR_PLACE_CHANGED);
      const refusal = useSupply(player);
      if (refusal) return refusal;
      wars.openTile(wars.changeLand(realm, war, id), col, row);
      wars.tellSect(realm, id, { area: [col, row] });
    },

    [ZMWarProto.MOVE](player, { id: key = '' }) {
      const { realm } = player;
      const id = enterWar(player);
      if (id instanceof Refusal) return id;
      const { moveProLimit, warMigrateTime } = gxls.getter.getJmConfig();
      const position = seatOf(player, sectOf(player))?.zhiWeiId ?? Infinity;
      if (position > (moveProLimit || MOVE_POSITION)) return refuse(EStatusCode.SECT_NO_RIGHT);
      const war = wars.warOf(player);
      const place = Object.hasOwn(war.places, key) ? war.places[key]! : undefined;
      if (!place || wars.typeAt(key) !== EJmWarGridType.BUILDING) return refuse(EStatusCode.INVALID_PARAM);
      const [, col, row] = jmWarParserMapKey(key);
      const land = wars.landOf(realm, war, id);
      if (place.jmId || wars.hasFallen(war, key) || !wars.isOpen(land, col, row))
        return refuse(EStatusCode.WAR_PLACE_CHANGED);
      if (land.moves >= warMigrateTime) return refuse(EStatusCode.WAR_NO_MOVES);
      const moves = (wars.changeLand(realm, war, id).moves += 1);
      wars.settleIn(realm, wars.changeWar(player), id, key);
      wars.tellSect(realm, id, { jmMoveNum: moves });
    },
  },
});
