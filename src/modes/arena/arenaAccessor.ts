import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import { EArenaParamType } from '../trials/trialTypes';
import type { ArenaParams, XdzdParams } from './arenaRows';
import { XdzdState } from './arenaTypes';

const scoreKeys = {
  [EArenaParamType.LI_LIAN_INCREASE]: ['liLianAttackAdd', 'winAddLimit'],
  [EArenaParamType.LI_LIAN_REDUCE]: ['liLianAttackReduce', 'loseReduceLimit'],
  [EArenaParamType.XLDC_INCREASE]: ['xldcAttackAdd', 'xldcWinAddLimit'],
  [EArenaParamType.XLDC_REDUCE]: ['xldcDefenseReduce', 'xldcLoseReduceLimit'],
} as const;

const xdzdKeys = [
  'xdzdOpenDay',
  'xdzdOpenTime',
  'xdzdStageTime',
  'xdzdVictoryPoints',
  'xdzdInitialRatio',
  'xdzdGuessingFreeNumber',
  'xdzdGuessingNumber',
  'xdzdGuessingRedPacketItem',
  'xdzdGuessingRedPacket',
  'xdzdGuessingRedPacketTime',
  'xdzdGuessingRewards',
  'xdzdContactsNumber',
  'xdzdRobot',
] as const satisfies (keyof XdzdParams)[];

export interface XdzdMatchState {
  state: XdzdState;
  /** Completed rounds since the contest began. */
  round: number;
  /** The stage's times; outside a contest, the contest's. */
  startTs: number;
  endTs: number;
}

export class Arena extends TableAccessor {
  getArenaConfig<Key extends keyof ArenaParams>(key: Key): ArenaParams[Key] | undefined {
    return this.xlsMethod.getConfigByName(EXlsName.ARENA_PARA)?.[key]?.content as ArenaParams[Key] | undefined;
  }

  /** What a battle adds to the player's own score. */
  getArenaScore(own: number, opponent: number, kind: EArenaParamType): number {
    const [base, bounds] = scoreKeys[kind];
    const [lower, upper] = this.xlsMethod.getArenaConfig(bounds)?.[0] ?? [0, 0];
    return this.xlsMethod.arenaFightScore(own, opponent, this.xlsMethod.getArenaConfig(base) ?? 0, lower, upper);
  }

  arenaFightScore(own: number, opponent: number, base: number, lower: number, upper: number): number {
    // Two players without points are equals, as any other two with the same score.
    const raw = own === opponent ? base : ((opponent - own) / own + 1) * base;
    return Math.min(Math.max(lower, Math.round(raw)), upper);
  }

  getXdzdPara(): Pick<XdzdParams, (typeof xdzdKeys)[number]> {
    const rows = this.xlsMethod.getConfigByName(EXlsName.XDZD_PARA)!;
    return Object.fromEntries(xdzdKeys.map((key) => [key, rows[key]!.content])) as unknown as XdzdParams;
  }

  /** The round and stage of a contest that lasts from `startTs` to `endTs`. */
  calXdzdMatchState(now: number, startTs: number, endTs: number): XdzdMatchState {
    const outside = { state: XdzdState.end, round: 0, startTs, endTs };
    if (startTs > now || (endTs || startTs) < now) return outside;
    const lengths = this.xlsMethod.getXdzdPara().xdzdStageTime[0].map((seconds) => 1000 * Number(seconds));
    const cycle = lengths.reduce((sum, length) => sum + length, 0);
    if (!cycle) return outside;
    const round = Math.floor((now - startTs) / cycle);
    let stageTs = startTs + round * cycle;
    let state = 0;
    while (now >= stageTs + lengths[state]!) stageTs += lengths[state++]!;
    return { state, round, startTs: stageTs, endTs: stageTs + lengths[state]! };
  }
}

registerAccessor('Arena', Arena);

declare module '@/config/accessor' {
  interface Accessors extends Arena {}
}
