import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { BEAST, EIsWindowStatus, EWMZBRecordType, EWMZBSkillType } from '@/sect/war/alliance/wmzbTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { activity } from '../../../activities/activities';
import { give, pay } from '../../../server/goods';
import { isLinkOpen } from '../../../server/links';
import type { Player } from '../../../server/player';
import { count } from '../../../server/points';
import { Refusal, refuse, system } from '../../../server/system';
import { placeOf } from '../../../social/rankings';
import { sectIdOf } from '../../sectRecords';
import {
  allianceWar,
  type AllianceWar,
  changeWar,
  clearRuins,
  type City,
  cityOf,
  cityView,
  infoFor,
  KEY,
  LINK,
  WMZB_JM,
  WMZB_PERSON,
  warOf,
  tellPlayer,
} from './allianceWar';
import { sectTeams } from '../../sectTeams';
import { attackerData, attackerOf, noteWindow, spendAttack, staminaOf } from './attackers';
import { attack, blowOf, creditHarm, groupWith, isStanding, stageFought, tellAttack } from './fights';
import { drawPrizes } from './prizes';
import { answer, storm } from './raids';
import { beginPhases, enterLate, musterAll } from './rounds';
import { donateAndToil, guess, tellEfforts } from './betweenFights/helpers';

/** One of so many attacks is answered at once by the city that it has hit. */
const ATTACKS_PER_ANSWER = 3;

interface Field {
  war: AllianceWar;
  stage: NonNullable<ReturnType<typeof stageFought>>;
  own: City;
  /** The cities of the player's group, the own one included. */
  group: City[];
}

/** Where the player may fight now, or a refusal. */
function fieldOf(player: Player): Field | Refusal {
  if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
  const saved = warOf(player);
  const stage = stageFought(saved);
  if (!stage) return refuse(EStatusCode.NOT_OPEN);
  if (!cityOf(player, saved)) return refuse(EStatusCode.WAR_NO_CITY);
  const war = changeWar(player);
  const own = war.cities.find(({ id }) => id === cityOf(player, saved)!.id)!;
  const group = groupWith(war.cities, own, stage);
  return group.length ? { war, stage, own, group } : refuse(EStatusCode.WAR_NO_CITY);
}

/** Leads the player's attack, pays for it and shows it to everybody. Without targets it hits the beast. */
function lead(player: Player, { war, stage, own }: Field, targets: readonly City[], power: number, skill?: number) {
  if (!targets.length) creditHarm(player, own, stage, Math.round(power));
  const beaten = targets.reduce((sum, target) => sum + attack(war, stage, player, own, target, power), 0);
  const attacks = attackerOf(player, war);
  tellAttack(player.realm, war, player, targets, skill, [own], (other) => (other === player ? staminaOf(attacks) : {}));
  count(player, EPointKey.WMZB_HELP_COUNT, 1);
  const { wmzbFightReward = [], wmzbKillReward } = gxls.getter.getYyzcBaseConfig();
  return {
    reward: give(player, wmzbFightReward).items,
    coreReward: give(player, drawPrizes(wmzbKillReward, beaten)).items,
  };
}

const isBeastThere = ({ group }: Field) => !group.some(isStanding);

function attackBeast(player: Player) {
  const field = fieldOf(player);
  if (field instanceof Refusal) return field;
  if (!isBeastThere(field)) return refuse(EStatusCode.DATA_CHANGE);
  return spendAttack(player, field.war) ?? { reward: lead(player, field, [], blowOf(player)).reward };
}

/** A strike costs charms in place of an attack. */
function strike(player: Player, cityId: number, skill: number) {
  const field = fieldOf(player);
  if (field instanceof Refusal) return field;
  const [id, num, power] = gxls.getter.getYyzcBaseConfig().wmzbSkill?.[skill - 1] ?? [];
  if (!id || !num || !power) return refuse(EStatusCode.INVALID_PARAM);
  const others = field.group.filter((city) => city !== field.own && isStanding(city));
  const isOnAll = skill === EWMZBSkillType.MultipleSkill;
  const targets = isOnAll ? others : others.filter((city) => city.id === cityId);
  if (!targets.length && !isBeastThere(field)) return refuse(EStatusCode.WAR_CITY_FALLEN);
  return pay(player, [[id, num]]) ?? lead(player, field, targets, power * blowOf(player), skill);
}

function attackCity(player: Player, cityId: number) {
  const field = fieldOf(player);
  if (field instanceof Refusal) return field;
  const { war, stage, own, group } = field;
  const target = group.find(({ id }) => id === cityId);
  if (!target || target === own) return refuse(EStatusCode.INVALID_PARAM);
  if (!isStanding(target)) return refuse(EStatusCode.WAR_CITY_FALLEN);
  const refusal = spendAttack(player, war);
  if (refusal) return refusal;
  const reward = lead(player, field, [target], blowOf(player));
  const { stamina, paid } = attackerOf(player, war);
  if ((stamina.count + paid.num) % ATTACKS_PER_ANSWER === 0) answer(player.realm, war, stage, target, own);
  return reward;
}

export default system({
  allianceWarData: attackerData,
  rankings: {
    [WMZB_PERSON]: { crossServer: true },
    [WMZB_JM]: { crossServer: true, teams: sectTeams },
  },

  events: {
    wmzb: activity(KEY, { crossServer: true }),
    allianceWar: allianceWar.event({
      deeds: [clearRuins, beginPhases, musterAll, storm, donateAndToil, guess, tellEfforts],
      // The last phase pays as it begins. Here it gets its turn, although nobody may look any more.
      end: { active: () => undefined },
    }),
  },

  /** The cities fight on while the player is elsewhere in the game. */
  hourlyVisit(player) {
    if (isLinkOpen(player, LINK)) warOf(player);
  },

  routes: {
    [WmzbProto.GET_CURRENT_INFO](player) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const sect = sectIdOf(player);
      // A test account has just founded its sect, and wouldn't see the war before Monday.
      if (player.view.rich && sect && !cityOf(player)) enterLate(player.realm, changeWar(player), sect);
      return infoFor(player);
    },

    [WmzbProto.FIGHT_JM_CITY]: (player, { cityId = 0, skill = 0 }) =>
      skill ? strike(player, cityId, skill) : cityId === BEAST ? attackBeast(player) : attackCity(player, cityId),

    [WmzbProto.FIGHT_BOSS]: attackBeast,

    /** The client asks for it when an attack has come back. */
    [WmzbProto.REFRESH_STAMINA](player) {
      if (isLinkOpen(player, LINK)) tellPlayer(player, staminaOf(attackerOf(player)));
    },

    [WmzbProto.FIGHT_AND_GUARD](player, { type }) {
      const war = warOf(player);
      const own = cityOf(player, war)?.id;
      const isAttack = type === EWMZBRecordType.Attack;
      const list = war.assaults
        .filter(({ from, to }) => own === (isAttack ? from : to))
        .map(({ from, to, harm }) => ({ id: isAttack ? to : from, harm }));
      return { list };
    },

    [WmzbProto.ONLINE_DATA](player) {
      const city = isLinkOpen(player, LINK) ? cityOf(player) : undefined;
      return city ? { onLineData: cityView(player.realm, city) } : {};
    },

    [WmzbProto.CHECK_JM_AND_PERSON]: (player) => ({
      myRank: placeOf(player, WMZB_PERSON).rank,
      myJmRank: placeOf(player, WMZB_JM).rank,
    }),

    [WmzbProto.WINDOWS_OPEN](player, { type = 0 }) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      if (!EIsWindowStatus[type]) return refuse(EStatusCode.INVALID_PARAM);
      noteWindow(player, type);
      return undefined;
    },
  },
});
