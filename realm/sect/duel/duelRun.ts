// A player's run against the matched sect.
import { duelCards } from '@/sect/duel/duelRules';
import type { DuelEnemy, DuelOutcome, DuelSect } from '@/sect/duel/guildFightProto';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { BASE_VALUE } from '@/core/constants/numbers';
import { MINUTE_MS } from '@/core/time/days';
import { regenerated, type Stock } from '@/core/time/regeneration';
import type { Goods } from '@/config/tables';
import { assign } from '@/core/data/objects';
import { formationOf, type SideOptions } from '../../cards/formation.system';
import { briefOf } from '../../player/brief';
import type { Occasion } from '../../server/calendar';
import { give } from '../../server/goods';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { EPointKey } from '@/shell/points/pointKeys';
import { savedSect, type Sect, sectIdOf } from '../sectRecords';
import { charactersIn } from '../sectViews';
import { addAttack, addScore, roundOf } from './duelGroup';

export interface DuelRun {
  /** The matched sect; 0 if there is none. */
  sect: number;
  /** Its members who have been beaten. */
  died: string[];
  winCount: number;
  energy: number;
  /** The health of the player's team, from 0 to 1. */
  hpPer: number;
  /** The positions of the buffs bought, in `battleAttrBonus`. */
  idx: number[];
  jf: number;
}

export interface DuelState extends DuelRun {
  round: number;
  matches: Stock;
  challengeCount: number;
}

declare module '../../server/system' {
  interface PlayerRecord {
    duel: DuelState;
  }
}

export const noRun = (): DuelRun => ({ sect: 0, died: [], winCount: 0, energy: 0, hpPer: 1, idx: [], jf: 0 });
export const NEVER_FOUGHT: DuelState = { ...noRun(), round: 0, matches: { count: 0, lastTs: 0 }, challengeCount: 0 };

const regeneration = () => {
  const { battleMatchTime, battleMatchLimit } = gxls.getter.getGuildBattleParam();
  return { everyMs: battleMatchTime * MINUTE_MS, limit: battleMatchLimit };
};

/** The player's present state. A new week begins without a match and with all free ones. */
export function stateOf(player: Player): Readonly<DuelState> {
  const { view, realm } = player;
  const round = roundOf(player);
  const matches = regenerated(
    view.duel.round === round ? view.duel.matches : NEVER_FOUGHT.matches,
    regeneration(),
    realm.now(),
  );
  return view.duel.round === round ? { ...view.duel, matches } : { ...NEVER_FOUGHT, round, matches };
}

/** The state for changing. */
export const changeState = (player: Player): DuelState =>
  (player.data.duel = structuredClone(stateOf(player)) as DuelState);

/**
 * The members of the matched sect who haven't been beaten, without players who have no team. A player who has joined that
 * sect has no rival in it. In older saves, deleted accounts are still members.
 */
export const standing = (player: Player, { sect, died }: Readonly<DuelRun>): Player[] => {
  const { realm } = player;
  const saved = sect === sectIdOf(player) ? undefined : savedSect(realm, sect);
  const hasTeam = (member: Player) => !!member.standIn || formationOf(member, EFormationType.PVP).length > 0;
  const isStanding = (member: Player) => !died.includes(member.uid) && !member.isDeleted && hasTeam(member);
  return saved ? charactersIn(realm, saved).filter(isStanding) : [];
};

/** Whether the player has a rival. A sect that has been dissolved meanwhile is none. */
export const isMatched = (player: Player, run: Readonly<DuelRun>): boolean => standing(player, run).length > 0;

/** The matched sect's members who can be challenged now, the weakest first. */
export function enemiesOf(player: Player, run: Readonly<DuelRun>): DuelEnemy[] {
  const { battleFoeNum } = gxls.getter.getGuildBattleParam();
  return standing(player, run)
    .map(briefOf)
    .sort((a, b) => (a.ce ?? 0) - (b.ce ?? 0))
    .slice(0, battleFoeNum);
}

export const sectInfo = ({ name, sid, icon, members }: Readonly<Sect>): DuelSect => ({
  name,
  sid,
  icon,
  memberNum: Object.keys(members).length,
});

export function startRun(player: Player, sect: Readonly<Sect>) {
  const state = changeState(player);
  const { battleEnergyLimit } = gxls.getter.getGuildBattleParam();
  assign(state, { ...noRun(), sect: sect.id, energy: battleEnergyLimit });
  count(player, EPointKey.GUILD_BATTLE_COUNT);
  return { info: sectInfo(sect), enemies: enemiesOf(player, state) };
}

/** How the run has changed the player's own cards. */
export const sideInRun = (run: Readonly<DuelRun>, team: readonly { uniqueId: string }[]): SideOptions => {
  const extra = duelCards(run);
  return {
    carried: run.hpPer < 1 ? Object.fromEntries(team.map(({ uniqueId }) => [uniqueId, { hpPer: run.hpPer }])) : {},
    optionsOf: () => extra,
  };
};

/** A victory over a member of the matched sect. Returns its score. */
export function beat(player: Player, state: DuelState, enemy: Player): number {
  state.winCount += 1;
  state.died.push(enemy.uid);
  const score = gxls.getter.calcBattleScore(state.winCount, briefOf(enemy).lv ?? 1);
  state.jf += score;
  addScore(player, score);
  return score;
}

/** What the energy and the health of the team are after a battle. A beaten team rests before it goes on. */
export function tire(state: DuelState, isWin: boolean, health: number): void {
  const { battleEnergyCut, battleRecover } = gxls.getter.getGuildBattleParam();
  state.energy = Math.max(0, state.energy - battleEnergyCut[isWin ? 0 : 1]);
  state.hpPer = isWin ? Math.min(1, health + battleRecover[0]![1] / BASE_VALUE) : 1;
  if (!isWin) state.winCount = 0;
}

export const isOver = (player: Player, state: Readonly<DuelState>): boolean =>
  !state.energy || !standing(player, state).length;

/** The goods for beating so many, and for the end of a run. */
export const spoilsOf = (beaten: number, isEnd: boolean): Goods[] => {
  const { battleMerit1, battleMerit2 } = gxls.getter.getGuildBattleParam();
  return gxls.getter.addXlsGoods([
    ...(beaten ? gxls.getter.arrayMultiplyByTimes(battleMerit1, beaten) : []),
    ...(isEnd ? battleMerit2 : []),
  ]);
};

/** Ends the run: its extra score, the other sect's loss, and the summary that the client shows. */
export function endRun(player: Player, state: DuelState): DuelOutcome {
  const { died, jf, sect } = state;
  const { getScore } = gxls.getter.calcBattleTotalScore(jf);
  addScore(player, getScore - jf);
  const loseScore = addAttack(player, sect, died.length, jf);
  const rewards = spoilsOf(died.length, true).map(([id, num]) => ({ id, num }));
  assign(state, { ...noRun(), energy: state.energy, jf: getScore });
  return { getScore, loseScore, killCount: died.length, rewards, enemies: [] };
}

/** Whoever is under way when the fights end has what he has won until then. */
export function endRuns({ realm, sids }: Occasion): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) {
    const run = stateOf(player);
    if (!run.died.length || !sectIdOf(player) || !isMatched(player, run)) continue;
    endRun(player, changeState(player));
    give(player, spoilsOf(0, true));
  }
}
