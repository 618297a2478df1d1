import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { getConsumeNumByTimes } from '@/core/math/amounts';
import { EGuildFightState, healthOf } from '@/sect/duel/duelRules';
import { GuildFightProto } from '@/sect/duel/guildFightProto';
import type { DuelLog, DuelNotice, DuelOutcome } from '@/sect/duel/guildFightProto';
import { activity, notifyNormal } from '../../activities/activities';
import { type Battle, fightAtOnce, opponentIn } from '../../battle/fight.system';
import { formationOf, sideOf } from '../../cards/formation.system';
import { goodsOf } from '../../modes/trials/trials';
import { briefOf } from '../../player/brief';
import { groupOf } from '../../server/gameServers';
import { give, pay } from '../../server/goods';
import { asText, parseRecord } from '../../server/json';
import { claimedIds, claimReply } from '../../server/limits';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { payByRank, placeOf } from '../../social/rankings';
import { savedSect, type Sect, sectIdOf } from '../sectRecords';
import { sectOf } from '../sects';
import { sectTeams } from '../sectTeams';
import { type Attack, attackOthers, bestOf, duels, KEY, noteNewcomer, phaseOf, rivalsOf, roundOf } from './duelGroup';
import * as runs from './duelRun';

const { GUILD_BATTLE, GUILD_BATTLE_PERSONAL } = ERankingType;

const claims = (player: Player) => ({ key: 'duel.tasks', per: { round: roundOf(player) } });

const scoreOf = (player: Player, board: ERankingType): number => placeOf(player, board).score;
const pointsOf = (player: Player, board: ERankingType) => ({
  weekly: { keyValue: { guildBattleScore: board === GUILD_BATTLE ? bestOf(player) : scoreOf(player, board) } },
});

const goals: Prizes = {
  layer: 'lyGuildFight',
  until: 'round',
  tally: claims,
  all: (player) =>
    rowsOf(EXlsName.BATTLE_TASK).map(({ id, type, para, reward }) => ({
      id,
      // What a player has reached himself stays his when he leaves the sect.
      isEarned:
        type === 1 ? scoreOf(player, GUILD_BATTLE_PERSONAL) >= para : !!sectIdOf(player) && bestOf(player) >= para,
      goods: goodsOf(reward),
    })),
  unclaimed: 'mailed',
};

/** The player's sect if the player may fight now, or a refusal. */
function fighter(player: Player): Readonly<Sect> | Refusal {
  if (!isLinkOpen(player, 'lyGuildFight')) return refuse(EStatusCode.NOT_OPEN);
  const sect = sectOf(player);
  if (!sect) return refuse(EStatusCode.NO_SECT);
  duels.read(player);
  if (phaseOf(player) !== EGuildFightState.Fight) return refuse(EStatusCode.BATTLE_NOT_INT);
  const isLarge = Object.keys(sect.members).length >= gxls.getter.getGuildBattleParam().battleAttendLimit;
  return isLarge ? sect : refuse(EStatusCode.SECT_TOO_SMALL);
}

const noticeOf = (player: Player, { ts, uid, from, to, count }: Attack): DuelNotice => {
  const { realm } = player;
  const { name, icon, headIconFrame } = briefOf(realm.character(uid)!);
  return {
    uid,
    username: name,
    icon,
    headIconFrame,
    count,
    ts,
    fromGuildId: from,
    fromGuildName: savedSect(realm, from)?.name,
    targetGuildName: savedSect(realm, to)?.name,
  };
};

const logOf = ({ realm }: Player, { uid, from, count, lost }: Attack): DuelLog => {
  const sect = savedSect(realm, from);
  const { name } = briefOf(realm.character(uid)!);
  return { fromGuildId: from, fromGuildName: sect?.name, username: name, icon: sect?.icon, count, jf: -lost };
};

function settleBattle(player: Player, { request, result }: Battle): DuelOutcome {
  const state = runs.changeState(player);
  const enemy = opponentIn(player, request)!;
  const jf = result.win ? runs.beat(player, state, enemy) : 0;
  runs.tire(state, result.win, healthOf(result.self));
  if (runs.isOver(player, state)) return { jf, ...runs.endRun(player, state) };
  return { jf, getScore: state.jf, enemies: runs.enemiesOf(player, state), killCount: state.died.length };
}

export default system({
  start: () => ({ duel: structuredClone(runs.NEVER_FOUGHT) }),
  prizes: [goals],
  rankings: {
    [GUILD_BATTLE_PERSONAL]: { crossServer: true },
    [GUILD_BATTLE]: { crossServer: true, teams: sectTeams },
  },
  events: {
    guildBattle: activity(KEY, { crossServer: true }),
    duels: duels.event({
      deeds: [attackOthers],
      end: {
        fight(on) {
          runs.endRuns(on);
          payByRank(on, GUILD_BATTLE_PERSONAL, ELogId.MAIL_GUILD_BATTLE_PERSONAL);
          payByRank(on, GUILD_BATTLE, ELogId.MAIL_GUILD_BATTLE);
        },
        reward: (on) => settlePrizes(on, goals),
      },
    }),
  },

  onSectJoined(player) {
    if (!player.standIn && isLinkOpen(player, 'lyGuildFight')) noteNewcomer(player);
  },

  hourlyVisit(player) {
    if (isLinkOpen(player, 'lyGuildFight') && sectIdOf(player)) duels.read(player);
  },

  battles: {
    [EFightType.GUILD_BATTLE]: {
      isOneStep: true,
      meet(player, request) {
        const sect = fighter(player);
        if (sect instanceof Refusal) return sect;
        const other = opponentIn(player, request);
        const enemies = runs.enemiesOf(player, runs.stateOf(player));
        if (!other || !enemies.some(({ uid }) => uid === other.uid)) return refuse(EStatusCode.DATA_CHANGE);
        const enemy = sideOf(other, formationOf(other, EFormationType.PVP));
        if (!enemy.cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
        const own = runs.sideInRun(runs.stateOf(player), formationOf(player, EFormationType.PVP));
        return { enemy, isPvp: true, own };
      },
      settle(player, battle) {
        const outcome = settleBattle(player, battle);
        notifyNormal(player, KEY);
        const isEnd = !outcome.enemies?.length;
        return { reward: runs.spoilsOf(Number(battle.result.win), isEnd), ext: JSON.stringify(outcome) };
      },
    },
  },

  normalRecords: {
    guildBattle: (player) => {
      if (!isLinkOpen(player, 'lyGuildFight') || !sectIdOf(player)) return undefined;
      duels.read(player);
      const { matches, sect, round: _round, ...state } = runs.stateOf(player);
      return {
        ...state,
        ...matches,
        ...(!sect && { energy: gxls.getter.getGuildBattleParam().battleEnergyLimit }),
        task: { receivedIds: claimedIds(player, claims(player)) },
        point: pointsOf(player, GUILD_BATTLE_PERSONAL),
      };
    },
  },

  pointReaders: {
    guildBattleScore: (player) => scoreOf(player, GUILD_BATTLE_PERSONAL),
  },

  products: {
    [ERechargeType.DOU_FA]: {
      offer: (player, { row }) =>
        isLinkOpen(player, 'lyGuildFight') ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED),
    },
  },

  routes: {
    [GuildFightProto.GET_INTO](player) {
      const id = sectIdOf(player);
      if (!id || !isLinkOpen(player, 'lyGuildFight')) return {};
      const attacks = duels.read(player).attacks.toReversed();
      const { battleNoticeNum } = gxls.getter.getGuildBattleParam();
      const state = runs.stateOf(player);
      const matched = savedSect(player.realm, state.sect);
      const isFighting = phaseOf(player) === EGuildFightState.Fight;
      notifyNormal(player, KEY);
      return {
        sids: groupOf(player.sid),
        ...(matched && isFighting && { info: runs.sectInfo(matched), enemies: runs.enemiesOf(player, state) }),
        notices: attacks
          .filter(({ from, to }) => from === id || to === id)
          .slice(0, battleNoticeNum)
          .map((attack) => noticeOf(player, attack)),
        logs: attacks.filter(({ to }) => to === id).map((attack) => logOf(player, attack)),
        point: pointsOf(player, GUILD_BATTLE),
      };
    },

    [GuildFightProto.MATCH](player) {
      const sect = fighter(player);
      if (sect instanceof Refusal) return sect;
      const state = runs.stateOf(player);
      if (runs.isMatched(player, state)) return refuse(EStatusCode.BATTLE_MATCHED);
      const { battleMatchNum, battleMatchSpent } = gxls.getter.getGuildBattleParam();
      const rivals = rivalsOf(player.realm, sect).slice(0, battleMatchNum);
      const rival = rivals[Math.floor(Math.random() * rivals.length)];
      if (!rival) return refuse(EStatusCode.BATTLE_NOT_INT);
      const isFree = state.matches.count > 0;
      const refusal = isFree ? undefined : pay(player, battleMatchSpent);
      if (refusal) return refusal;
      if (isFree) runs.changeState(player).matches.count -= 1;
      const match = runs.startRun(player, rival);
      notifyNormal(player, KEY);
      return match;
    },

    [GuildFightProto.CHALLENGE](player, { id = 0 }) {
      const sect = fighter(player);
      if (sect instanceof Refusal) return sect;
      const rival = savedSect(player.realm, id);
      const hasAttacked = duels.read(player).attacks.some(({ from, to }) => from === id && to === sect.id);
      if (!rival || !hasAttacked) return refuse(EStatusCode.INVALID_PARAM);
      const state = runs.changeState(player);
      const { battleRevenge, battleRevengeSpent } = gxls.getter.getGuildBattleParam();
      const refusal = pay(player, [
        [battleRevengeSpent, getConsumeNumByTimes(battleRevenge, state.challengeCount + 1)],
      ]);
      if (refusal) return refusal;
      state.challengeCount += 1;
      if (runs.isMatched(player, state)) {
        runs.endRun(player, state);
        give(player, runs.spoilsOf(0, true));
      }
      const match = runs.startRun(player, rival);
      notifyNormal(player, KEY);
      return match;
    },

    [GuildFightProto.BUY_BUFF](player, { idx = 0 }) {
      const sect = fighter(player);
      if (sect instanceof Refusal) return sect;
      const buff = gxls.getter.getGuildBattleParam().battleAttrBonus[idx];
      const state = runs.stateOf(player);
      if (!buff || !runs.isMatched(player, state)) return refuse(EStatusCode.INVALID_PARAM);
      if (state.idx.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      const refusal = buff[1] ? pay(player, [[202, buff[1]]]) : undefined;
      if (refusal) return refusal;
      runs.changeState(player).idx = [idx];
      notifyNormal(player, KEY);
    },

    [GuildFightProto.SWEEP](player) {
      const sect = fighter(player);
      if (sect instanceof Refusal) return sect;
      if (!runs.isMatched(player, runs.stateOf(player))) return refuse(EStatusCode.DATA_CHANGE);
      if (scoreOf(player, GUILD_BATTLE_PERSONAL) < gxls.getter.getGuildBattleParam().battleOneClick)
        return refuse(EStatusCode.CONDITION_NOT_MET);
      let outcome: DuelOutcome = {};
      while (runs.isMatched(player, runs.stateOf(player))) {
        const [weakest] = runs.enemiesOf(player, runs.stateOf(player));
        const ext = JSON.stringify({ uid: weakest!.uid });
        const fought = fightAtOnce(player, { type: EFightType.GUILD_BATTLE, ext });
        if (fought instanceof Refusal) return fought;
        outcome = parseRecord(asText(fought.ext));
      }
      const { getScore, loseScore, killCount, rewards } = outcome;
      return { getScore, loseScore, killCount, rewards };
    },

    [GuildFightProto.RECEIVE_TASK](player, { id = 0 }) {
      if (!sectIdOf(player)) return refuse(EStatusCode.NO_SECT);
      duels.read(player);
      return claimReply(claimPrizes(player, goals, [id]), () => notifyNormal(player, KEY));
    },
  },
});
