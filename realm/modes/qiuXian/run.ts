// The state of a run on the road, and the steps that several requests share.
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { inRotation } from '@/core/time/rounds';
import { dueBoxes, eventRewardOf, nextRowOf, roadEventOf } from '@/modes/qiuXian/qiuXianRules';
import {
  type EQiuXianEventType,
  ERelicDifficulty,
  type QiuXianRecord,
  type RoadEvent,
  type RoadRowRecord,
} from '@/modes/qiuXian/qiuXianTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { cardAt } from '../../cards/formation.system';
import { give, type Received } from '../../server/goods';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { type Refusal, refuse } from '../../server/system';
import type { Prizes } from '../../social/prizes';
import { seatMainTeam } from '../trials/runs';
import { goodsOf, isScreenOpen } from '../trials/trials';
import { blankFloor, drawRelics, rollFloor } from './roll';

export interface Run extends Required<QiuXianRecord> {
  round: number;
}

declare module '../../server/system' {
  interface PlayerRecord {
    qiuXian: { run?: Run };
  }
}

export const cycle = inRotation({ days: 2 }, { run: [1] });
const roundOf = ({ realm, sid }: Player): number => cycle(realm.now(), realm.openTs(sid)).round;

/** The star chests that a run has earned and the player has not opened. */
export const chests: Prizes = {
  layer: 'lyQXMain',
  until: 'round',
  tally: (player) => ({ key: 'qiuXian.chests', per: { round: roundOf(player) } }),
  all(player) {
    const { run } = player.view.qiuXian;
    const due = run?.round === roundOf(player) ? dueBoxes(run) : [];
    return due.map(({ id, reward }) => ({ id, isEarned: true, goods: goodsOf(reward) }));
  },
  unclaimed: 'mailed',
};

export const isRoadOpen = (player: Player): boolean => isScreenOpen(player, 'lyQXMain');

/** The player's run. When its two days are over, a new one takes its place, and the hired cards leave. */
export function runOf(player: Player): Run {
  const { realm, sid } = player;
  const { round, endTs } = cycle(realm.now(), realm.openTs(sid));
  if (player.view.qiuXian.run?.round === round) return player.data.qiuXian.run!;
  const run: Run = {
    round,
    refreshTs: endTs,
    difficulty: 0,
    curFloor: 1,
    curRow: 0,
    rowList: blankFloor(1),
    optionalBuffs: [],
    buffs: [],
    assistList: [],
    cardHpMpList: [],
    starNum: 0,
    starRewardIds: [],
    rewardList: [],
  };
  return (player.data.qiuXian.run = run);
}

export function recordOf(player: Player): QiuXianRecord {
  const { round: _round, ...record } = runOf(player);
  return record;
}

export const notifyRun = (player: Player): void => player.notify({ fuBen: { qiuXian: recordOf(player) } });

export function enterFloor(player: Player, floor: number, difficulty: ERelicDifficulty): void {
  const rowList = rollFloor(player, floor, difficulty);
  assign(runOf(player), { curFloor: floor, curRow: 0, difficulty, rowList, optionalBuffs: [] });
  count(player, EPointKey.RELIC_FLOOR, floor);
}

/** Sets out with the price of one revival. Last run's hired cards leave the team, and an empty team is filled. */
export function beginRun(player: Player, difficulty: ERelicDifficulty): void {
  const type = EFormationType.QIU_XIAN;
  enterFloor(player, 1, difficulty);
  giveOnRoad(player, [gxls.getter.getGlobalParamById('qiuXianFuHuo')!]);
  const { formations } = player.data;
  formations[type] = (formations[type] ?? []).filter((entry) => cardAt(player, entry));
  if (!formations[type].length) seatMainTeam(player, type);
  player.notify({ card: { cardFormation: { [type]: formations[type] } } });
}

/** Adds goods to the list of what the run has brought. */
export function listGains(player: Player, goods: readonly Goods[]): void {
  const run = runOf(player);
  const before = run.rewardList.map(({ id, num }): Goods => [id, num]);
  run.rewardList = gxls.getter.addXlsGoods([...before, ...goods]).map(([id, num]) => ({ id, num }));
}

export function giveOnRoad(player: Player, goods: readonly Goods[]): Received['items'] {
  listGains(player, goods);
  return give(player, goods).items;
}

/** The event that the player has chosen and not finished, if it is of this type. */
export function currentEvent(
  player: Player,
  type: EQiuXianEventType,
): { row: RoadRowRecord; event: RoadEvent } | Refusal {
  const row = nextRowOf(runOf(player));
  const event = row?.events[row.eventIdx];
  const isCurrent = row && !row.isFinish && event && roadEventOf(event.eventId)?.eventType === type;
  return isCurrent ? { row, event } : refuse(EStatusCode.DATA_CHANGE);
}

/** Ends the chosen event of a row. A relic is then chosen with the next step; without one on offer it follows at once. */
export function finishRow(player: Player, row: RoadRowRecord): Goods[] {
  const run = runOf(player);
  row.isFinish = true;
  run.optionalBuffs = drawRelics(run.curFloor, run.buffs);
  if (!run.optionalBuffs.length) run.curRow++;
  count(player, EPointKey.RELIC);
  return eventRewardOf(row.events[row.eventIdx]?.eventId, run.difficulty);
}
