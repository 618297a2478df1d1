import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { EFunId } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { enemyHealth, healthShare, isFight, spiritBonus } from '@/modes/abyss/explore/exploreRules';
import { ESymyEventType, type SymyEnemy, type SymyEvent } from '@/modes/abyss/shenYuanTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { assign } from '@/core/data/objects';
import type { Battle, Encounter } from '../../battle/fight.system';
import { formationOf, sideOf, type SideOptions } from '../../cards/formation.system';
import { powersIn } from '../../player/others.system';
import { asText, parseRecord } from '../../server/json';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { closedTo, countHearts, eventRow, finishEvent, logForTeam, logOwn } from './events';
import { followFinder, openRequestOf, requestedEvent, winRequest } from './requests';
import { abyssOf, changeAbyss, countHelp, helpsLeft, tellAbyss } from './season';
import { changingTeam, earn, teamOf, tellTeam } from './teams';

type Units = Battle['result']['self'];

const sumOf = (units: Units, key: 'hp' | 'maxHp') => units.reduce((sum, unit) => sum + Math.max(0, unit[key] ?? 0), 0);
/** The share of a side's hit points that a battle has left. */
const shareLeft = (units: Units): number => Math.min(1, sumOf(units, 'hp') / Math.max(1, sumOf(units, 'maxHp')));

const healthOf = (cards: readonly CardRecord[]) => cards.reduce((sum, { baseAttr }) => sum + (baseAttr.hp ?? 0), 0);

/** The player's cards with the strength of the spirits, and with the same share of their hit points each. */
function ownCards(player: Player, share = 1): SideOptions {
  const bonus = spiritBonus(abyssOf(player).attrBag);
  const carried = Object.fromEntries(formationOf(player).map(({ uniqueId }) => [uniqueId, { hpPer: share }]));
  return { optionsOf: () => bonus, ...(share < 1 && { carried }) };
}

/** The enemy as earlier battles have left it. */
function enemyOf({ realm }: Player, data: SymyEnemy): Pick<Encounter, 'enemy' | 'monsters' | 'isPvp'> | undefined {
  const share = Math.min(1, enemyHealth(data) / (data.maxHp || 1));
  if (data.monsterTeam) {
    const cards = gxls.getter.getMonsterTeam(data.monsterTeam);
    const monsters = cards.map(({ id, baseAttr }) => ({ id, curHp: Math.ceil(share * (baseAttr.hp ?? 0)) }));
    return { enemy: data.monsterTeam, monsters: share < 1 ? monsters : undefined };
  }
  const rival = realm.character(data.player?.uid ?? '');
  if (!rival) return undefined;
  const enemy = sideOf(rival, formationOf(rival), ownCards(rival, share));
  return enemy.cards.length ? { enemy, isPvp: true } : undefined;
}

/** What the battle has taken from the enemy's hit points, as the client's result panel shows it. */
function harmOf(data: SymyEnemy, { result }: Battle): string {
  const harm = enemyHealth(data) - shareLeft(result.target) * (data.maxHp ?? 0);
  return JSON.stringify({ harm: Math.max(0, Math.round(harm)) });
}

/** What a lost battle has left of the enemy, and when it can be fought again. */
function wound({ realm }: Player, event: Pick<SymyEvent, 'data' | 'coldEndTs'>, { result }: Battle): void {
  const { maxHp = 1 } = event.data!;
  event.data = { ...event.data, hp: Math.max(1, Math.round(shareLeft(result.target) * maxHp)) };
  event.coldEndTs = realm.now() + 1000 * (gxls.getter.getYyzcBaseConfig().symyCombetGap ?? 0);
}

/** The score that a row of victories adds to the next one. */
const streakBonus = (wins: number) =>
  gxls.getter.getYyzcBaseConfig().symyWinningStreak?.findLast(([from]) => wins >= from)?.[1] ?? 0;

/** The profile's power, and what the spirits add to it. */
powersIn[EFunId.SYMY] = (player) => {
  const powerOf = (options?: SideOptions) =>
    gxls.getter.calcICardsCE(sideOf(player, formationOf(player), options).cards);
  return player.view.userInfo.ce + Math.max(0, powerOf(ownCards(player)) - powerOf());
};

/** What helping adds to the helper's score. */
const HELPER_SCORE = 10;

export default system({
  battles: {
    [EFightType.SYMY_EVENT]: {
      isOneStep: true,

      meet(player, { id }) {
        const refusal = closedTo(player);
        if (refusal) return refusal;
        const { event, ...state } = abyssOf(player);
        if (!event?.id || event.id !== id || !isFight(eventRow(id)?.eventType)) return refuse(EStatusCode.DATA_CHANGE);
        if ((event.coldEndTs ?? 0) > player.realm.now()) return refuse(EStatusCode.ABYSS_ENEMY_RESTS);
        const enemy = enemyOf(player, event.data!);
        return enemy ? { ...enemy, own: ownCards(player, healthShare(state)) } : refuse(EStatusCode.DATA_CHANGE);
      },

      settle(player, battle) {
        const { win, self } = battle.result;
        const state = changeAbyss(player);
        const event = state.event!;
        const id = event.id!;
        const ext = harmOf(event.data!, battle);
        if (!win) {
          wound(player, event, battle);
          assign(state, { wins: 0, hp: 0, maxHp: 0 });
          followFinder(player, event, false);
          tellAbyss(player, 'event', 'hp', 'maxHp');
          return { ext };
        }
        state.wins++;
        state.maxHp = healthOf(sideOf(player, formationOf(player), ownCards(player)).cards);
        state.hp = Math.max(1, Math.round(shareLeft(self) * state.maxHp));
        state.event = null;
        const reward = finishEvent(player, id, streakBonus(state.wins));
        countHearts(player, reward);
        followFinder(player, event, true);
        logOwn(player, ELogId.ABYSS_WON, id, reward);
        if (eventRow(id)?.eventType === ESymyEventType.SENIOR_MONSTER)
          logForTeam(
            { realm: player.realm, members: teamOf(player)!.members },
            player,
            ELogId.ABYSS_TEAM_WON,
            id,
            reward,
          );
        tellAbyss(player, 'event', 'eventCounts', 'hp', 'maxHp');
        return { reward, ext };
      },
    },
    [EFightType.SYMY_ASSIST]: {
      isOneStep: true,

      meet(player, { id, ext }) {
        const refusal = closedTo(player);
        if (refusal) return refusal;
        if (!helpsLeft(player)) return refuse(EStatusCode.NO_TIMES_LEFT);
        const request = openRequestOf(teamOf(player), asText(parseRecord(ext).uid), id);
        if (!request) return refuse(EStatusCode.DATA_CHANGE);
        if ((request.coldEndTs ?? 0) > player.realm.now()) return refuse(EStatusCode.ABYSS_ENEMY_RESTS);
        const enemy = enemyOf(player, request.data!);
        return enemy ? { ...enemy, own: ownCards(player) } : refuse(EStatusCode.DATA_CHANGE);
      },

      settle(player, battle) {
        const { id, ext: request } = battle.request;
        const { realm } = player;
        const team = changingTeam(player)!;
        const assist = openRequestOf(team, asText(parseRecord(request).uid), id)!;
        const ext = harmOf(assist.data!, battle);
        countHelp(player);
        tellAbyss(player, 'assistCount');
        if (battle.result.win) {
          winRequest(realm, team, assist, player);
          const reward = gxls.getter.getYyzcBaseConfig().symyHelpAdd ?? [];
          countHearts(player, reward);
          earn(player, { score: HELPER_SCORE, hearts: 0 });
          return { reward, ext };
        }
        wound(player, assist, battle);
        const finder = realm.players.get(assist.uid!);
        const event = finder && requestedEvent(finder, assist);
        if (event) {
          assign(event, { data: assist.data, coldEndTs: assist.coldEndTs });
          tellAbyss(finder, 'event');
        }
        tellTeam(realm, team, { assist });
        return { ext };
      },
    },
  },
});
