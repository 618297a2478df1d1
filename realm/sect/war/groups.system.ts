// The player's groups, and the places that they hold.
import { gxls } from '@/config/gxls';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { formationOfGroup, towerFloorOn } from '@/sect/war/building/garrisonRules';
import { ZMWarProto } from '@/sect/war/warProto';
import { ZMWarTranEffectData } from '@/sect/war/warRules';
import { EJmWarGridType, EJmWarItemId, zmWarItemToShopId } from '@/sect/war/warTypes';
import { formationOf, isOwnFormation, strongestTeam } from '../../cards/formation.system';
import { briefPowerOf } from '../../player/brief';
import type { Deed } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { Refusal, refuse, system } from '../../server/system';
import { savedSect, sectIdOf } from '../sectRecords';
import { standInsIn } from '../sects';
import { changeBand, healthOf } from './bands';
import { canFight, type Guard, stationsOf, teamOfGroup, viewOfGroup } from './groups';
import * as wars from './war';
import { enterWar } from './warMap.system';
import type { Place, War } from './warRecords';

const { TOWER } = EJmWarGridType;
const HIDDEN = -1;

/** The groups' numbers, from 1. */
const groupNumbers = (): number[] =>
  Array.from({ length: gxls.getter.getJmConfig().squadLimit }, (_, index) => index + 1);

const isGroup = (group: number): boolean => groupNumbers().includes(group);

// A card stands in one group only, and a group that holds a place stays as it is.
const checkOfGroup =
  (group: number) =>
  (player: Player, entries: readonly Partial<FormationEntry>[]): boolean => {
    const elsewhere = groupNumbers()
      .filter((other) => other !== group)
      .flatMap((other) => formationOf(player, formationOfGroup(other)))
      .map(({ uniqueId }) => uniqueId);
    return (
      isOwnFormation(player, formationOfGroup(group)!, entries) &&
      !entries.some(({ uniqueId }) => elsewhere.includes(uniqueId)) &&
      !(sectIdOf(player) && stationsOf(player, wars.warOf(player)).has(group))
    );
  };

/** Whether a leaf hides from others who holds the place. */
const isHidden = (player: Player, { jmId, effects }: Readonly<Place>): boolean =>
  jmId !== sectIdOf(player) &&
  effects.map(ZMWarTranEffectData).some(({ id, endTs }) => id === EJmWarItemId.YYZM && endTs > player.realm.now());

const guardsOf = ({ realm }: Player, { guards }: Readonly<Place>, key: string) =>
  guards.flatMap(({ uid, group }) => {
    const guard = realm.character(uid);
    return guard ? [viewOfGroup(guard, group, key)] : [];
  });

function withdraw(war: War, { uid }: Player, groups?: readonly number[], at?: string): string[] {
  return Object.entries(war.places).flatMap(([key, place]) => {
    const left = place.guards.filter(
      (guard) => guard.uid !== uid || (at && key !== at) || (groups && !groups.includes(guard.group)),
    );
    if (left.length === place.guards.length) return [];
    place.guards = left;
    return [key];
  });
}

/** Stand-ins that have joined another sect leave their posts in the old one. Players do so at once. */
function relieve(realm: Realm, { places }: War): void {
  for (const place of Object.values(places)) {
    const isMember = ({ uid }: Guard) => !!savedSect(realm, place.jmId)?.members[uid];
    if (!place.guards.every(isMember)) place.guards = place.guards.filter(isMember);
  }
}

const [AT_GATES, AT_TOWERS] = [2, 1];

/** In the morning the realm's sects send their strongest to their gates and towers. */
export const garrison: Deed<War> = (realm, war, { hour }) => {
  if (war.isOver) return;
  relieve(realm, war);
  if (hour !== gxls.getter.getJmConfig().ackTime[0][0] - 1) return;
  for (const [id] of wars.standingIn(war)) {
    const sect = savedSect(realm, id);
    if (!sect) continue;
    const busy = Object.values(war.places).flatMap(({ guards }) => guards.map(({ uid }) => uid));
    const free = standInsIn(realm, sect)
      .filter(({ uid }) => !busy.includes(uid))
      .sort((a, b) => briefPowerOf(a) - briefPowerOf(b));
    const held = Object.entries(war.places).filter(([, { jmId }]) => jmId === id);
    const isTower = ([key]: [string, Place]) => Number(wars.typeAt(key) === TOWER);
    for (const [key, place] of held.sort((a, b) => isTower(a) - isTower(b))) {
      const wanted = wars.typeAt(key) === TOWER ? AT_TOWERS : AT_GATES;
      while (place.guards.length < wanted && free.length) place.guards.push({ uid: free.pop()!.uid, group: 1 });
    }
  }
};
const SAMPLE_GROUPS = 3;

export default system({
  formationChecks: Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7, 8].map((group) => [formationOfGroup(group)!, checkOfGroup(group)]),
  ),

  /** The rich account has its best cards in the first groups, and some of each item. */
  created(player) {
    if (!player.view.rich) return;
    const { formations } = player.data;
    let left = player.view.cards;
    for (let group = 1; group <= SAMPLE_GROUPS; group++) {
      const team = strongestTeam(left);
      formations[formationOfGroup(group)!] = team;
      left = left.filter((card) => !team.some(({ uniqueId }) => uniqueId === card.uniqueId));
    }
    const band = changeBand(player);
    for (const item of Object.keys(zmWarItemToShopId)) band.bag[Number(item)] = 2;
  },

  onSectLeft(player) {
    // Leaving must not begin a war at which no player has looked.
    if (player.standIn || !wars.sectWar.savedOf(player)) return;
    if (stationsOf(player, wars.warOf(player)).size) withdraw(wars.changeWar(player), player);
  },

  routes: {
    [ZMWarProto.GETFORMATIONS](player, { id: key }) {
      const war = wars.warOf(player);
      if (!key) {
        const stations = stationsOf(player, war);
        const formations = groupNumbers().map((group) => viewOfGroup(player, group, stations.get(group)));
        return { formations, cardHpMpList: healthOf(player) };
      }
      const place = Object.hasOwn(war.places, key) ? war.places[key] : undefined;
      if (!place) return refuse(EStatusCode.INVALID_PARAM);
      return { formations: isHidden(player, place) ? [] : guardsOf(player, place, key) };
    },

    [ZMWarProto.GETBUILDINGINFO](player, { id: key = '' }) {
      const war = wars.warOf(player);
      const place = Object.hasOwn(war.places, key) ? war.places[key] : undefined;
      if (!place) return refuse(EStatusCode.INVALID_PARAM);
      if (enterWar(player) instanceof Refusal || !wars.isKeyOpen(wars.landOf(player.realm, war, sectIdOf(player)), key))
        return { formationNum: HIDDEN, ce: HIDDEN };
      wars.scout(player, key);
      if (isHidden(player, place)) return { formationNum: HIDDEN, ce: HIDDEN };
      const guards = guardsOf(player, place, key);
      return { formationNum: guards.length, ce: guards.reduce((sum, { ce = 0 }) => sum + ce, 0) };
    },

    [ZMWarProto.SETBUILDINGFORMATIONS](player, { id: key = '', groups = [] }) {
      const { realm, sid, uid } = player;
      const sect = enterWar(player);
      if (sect instanceof Refusal) return sect;
      const war = wars.warOf(player);
      const place = Object.hasOwn(war.places, key) ? war.places[key] : undefined;
      if (!place || !groups.length || new Set(groups).size < groups.length || !groups.every(isGroup))
        return refuse(EStatusCode.INVALID_PARAM);
      const isTower = wars.typeAt(key) === TOWER;
      const isFree = !place.jmId && isTower;
      if ((place.jmId !== sect && !isFree) || !wars.isKeyOpen(wars.landOf(realm, war, sect), key))
        return refuse(EStatusCode.WAR_PLACE_CHANGED);
      const stations = stationsOf(player, war);
      if (groups.some((group) => stations.has(group))) return refuse(EStatusCode.WAR_GROUP_BUSY);
      if (groups.some((group) => !canFight(player, teamOfGroup(player, group))))
        return refuse(EStatusCode.FORMATION_EMPTY);
      const floor = isTower ? towerFloorOn(realm.openDay(sid)) : 0;
      if (groups.some((group) => viewOfGroup(player, group).ce! < floor)) return refuse(EStatusCode.WAR_GROUP_WEAK);
      const held = wars.changeWar(player).places[key]!;
      held.jmId = sect;
      held.guards.push(...groups.map((group) => ({ uid, group })));
      if (isFree) wars.tellPlaces(realm, wars.warOf(player), [key]);
    },

    [ZMWarProto.CLEARBUILDINGFORMATIONS](player, { id: key = '', groups = [] }) {
      const stations = stationsOf(player, wars.warOf(player));
      if (!groups.length || groups.some((group) => stations.get(group) !== key))
        return refuse(EStatusCode.WAR_PLACE_CHANGED);
      withdraw(wars.changeWar(player), player, groups, key);
    },
  },
});
