import { registerAccessor, TableAccessor } from '@/config/accessor';
import { limitPlayConst } from '@/config/lookups/limitPlayConst';
import type { Goods } from '@/config/tables';
import { BASE_VALUE } from '@/core/constants/numbers';

/** The constants of the duels between sects. */
export interface GuildBattleParams {
  /** The hours from the opening to the first fights, and those that are left for the rewards. */
  battleReady: number;
  battleReward1: number;
  /** The weekday and the hour of the opening, and the days between two of them. */
  battleOpen: [day: number, hour: number];
  battleInterval: number;
  battleReady1: number;

  /** Free matches: the minutes in which one grows back, and the most that are kept. */
  battleMatchTime: number;
  battleMatchLimit: number;
  battleMatchSpent: Goods[];
  /** How many sects of similar power a match is drawn from. */
  battleMatchNum: number;
  /** How much stronger they may be, in hundredths of a percent. */
  battleMatchRange: number;
  /** The members that a sect needs to take part. */
  battleAttendLimit: number;
  /** The item that a revenge costs, and how many at the first, second … time of a week. */
  battleRevengeSpent: number;
  battleRevenge: number[];
  /** How many opponents stand there at a time. */
  battleFoeNum: number;

  /** The buffs: a bonus in hundredths of a percent, and its price in jade. */
  battleAttrBonus: [bonus: number, price: number][];
  /** The attributes that a buff raises. */
  battleAttr: number[];
  battleEnergyLimit: number;
  /** What a victory and a defeat cost. */
  battleEnergyCut: [victory: number, defeat: number];
  /** The bonus falls by so much for every so much energy spent. */
  battleEnergyNum: [fall: number, energy: number][];
  /** The health that the team regains after so many victories, in hundredths of a percent. */
  battleRecover: [victories: number, health: number][];

  /** The score of a victory: by the opponent's level, a base, and a factor by the streak. */
  battlePointBase: [perLevel: number, upTo: number][];
  battlePointBase1: number;
  battlePointBonus: [factor: number, upTo: number][];
  /** Added at the end of a run. */
  battleAssure: number;
  /** The part of a run's score that the other sect loses, in parts of 10000. */
  battleLose: number;
  /** The goods for each opponent beaten, and for the end of a run. */
  battleMerit1: Goods[];
  battleMerit2: Goods[];
  /** The scores that unlock skipping battles and sweeping a sect. */
  battleSkip: number;
  battleOneClick: number;
  battleLogLimit: number;
  battleNoticeNum: number;
}

interface ShownRows {
  /** The packs, each with the number of its background. */
  battleGiftPack: [recharge: number, style: number][];
  /** The items that the pop-up at login shows. */
  battleShow: number[];
}

/** An achievement: a score to reach, by the player (type 1) or the whole sect (type 2). */
export interface BattleTaskRow {
  id: number;
  type: 1 | 2;
  para: number;
  point: number;
  reward: number;
}

declare module '@/config/tables' {
  interface LimitPlayConsts extends GuildBattleParams, ShownRows {}
  interface Tables {
    battleTask: BattleTaskRow;
  }
}

const PARAMS: readonly (keyof GuildBattleParams)[] = [
  'battleOpen', 'battleInterval', 'battleReady', 'battleMatchNum', 'battleMatchTime', 'battleMatchLimit',
  'battleMatchSpent', 'battleRevengeSpent', 'battleRevenge', 'battleFoeNum', 'battleAttrBonus', 'battleEnergyLimit',
  'battleEnergyCut', 'battleEnergyNum', 'battleAttr', 'battleRecover', 'battleAttendLimit', 'battleMatchRange',
  'battleLogLimit', 'battleNoticeNum', 'battlePointBase', 'battlePointBase1', 'battlePointBonus', 'battleAssure',
  'battleSkip', 'battleOneClick', 'battleLose', 'battleMerit1', 'battleMerit2', 'battleReady1', 'battleReward1',
]; // prettier-ignore

/** Every row exists. */
const constOf = <Key extends keyof GuildBattleParams>(id: Key): GuildBattleParams[Key] => limitPlayConst(id)!;

/** Lookups and formulas of the duels. */
export class GuildBattle extends TableAccessor {
  getGuildBattleParam(): GuildBattleParams {
    return Object.fromEntries(PARAMS.map((id) => [id, limitPlayConst(id)])) as never;
  }

  /** The factor that the n-th victory of a streak has, in parts of 10000. */
  battleBonusOf(streak: number): number {
    const battlePointBonus = constOf('battlePointBonus');
    return this.xlsMethod.getItemByRange(battlePointBonus, streak)?.[0] ?? 0;
  }

  /** The score for beating an opponent of this level as the n-th victory of a streak. */
  calcBattleScore(streak: number, lv: number): number {
    const [battlePointBase, battlePointBase1] = [constOf('battlePointBase'), constOf('battlePointBase1')];
    const perLevel = this.xlsMethod.getItemByRange(battlePointBase, lv)?.[0] ?? 0;
    const base = battlePointBase1 + (lv * perLevel) / BASE_VALUE;
    return Math.floor((base * this.xlsMethod.battleBonusOf(streak)) / BASE_VALUE);
  }

  /** What a run with this score brings to the player's sect, and takes from the other one. */
  calcBattleTotalScore(score: number): { getScore: number; loseScore: number } {
    const [battleAssure, battleLose] = [constOf('battleAssure'), constOf('battleLose')];
    return { getScore: battleAssure + score, loseScore: Math.floor((score * battleLose) / BASE_VALUE) };
  }

  /** The bonus to attributes with these buffs after spending so much energy, in hundredths of a percent. */
  calcBattleAttr(energy: number, buffs: readonly number[]): number {
    const [battleAttrBonus, battleEnergyNum] = [constOf('battleAttrBonus'), constOf('battleEnergyNum')];
    const [fall = 0, step = 1] = battleEnergyNum[0] ?? [];
    const bonus = buffs.reduce((sum, buff) => sum + (battleAttrBonus[buff]?.[0] ?? 0), 0);
    return bonus - fall * Math.floor(energy / step);
  }
}

registerAccessor('GuildBattle', GuildBattle);

declare module '@/config/accessor' {
  interface Accessors extends GuildBattle {}
}
