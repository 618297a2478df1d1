// The state of a run through the flood, and the steps that several requests share.
import { getDyzsRewardAdd } from '@/battle/attributes/perks';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight, shuffled } from '@/core/math/random';
import { inRotation } from '@/core/time/rounds';
import { eventRowOf, FLOOR_BOSS, floorRowOf, guardOf } from '@/modes/dyzs/dyzsRules';
import { DYZS_POSITION, EDyzsEventType } from '@/modes/dyzs/dyzsTypes';
import type { DyzsEvent, DyzsRecord } from '@/modes/trials/trialTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { giveUpBattle } from '../../battle/fight.system';
import { type Side, sideOf } from '../../cards/formation.system';
import { perksOf } from '../../recharge/rechargeData';
import { claimedIds, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { type Refusal, refuse } from '../../server/system';

export interface Run extends Required<Omit<DyzsRecord, 'cards' | 'role' | 'delEvents' | 'rankIds' | 'reward'>> {
  round: number;
  /** The cards and the role as they were when the run began. */
  side?: Side;
}

declare module '../../server/system' {
  interface PlayerRecord {
    /** `best` is the highest floor that has ever been cleared. */
    dyzs: { best: number; run?: Run };
  }
}

export const cycle = inRotation({ days: 3 }, { run: [1] });

const EVENT_PLACES = [2, 4, 6, 8].flatMap((row) => [0, 2].map((index): DyzsEvent['pos'] => [row, index]));
const QUESTIONS = 3;
const MERCHANT_GOODS = 3;

/** These events take effect when their guard dies. */
const { TREAT_ITEM, POISON_ITEM, SHOP_ITEM, ATTR, MONSTER_BOX } = EDyzsEventType;
const AUTOMATIC = [TREAT_ITEM, POISON_ITEM, SHOP_ITEM, ATTR, MONSTER_BOX];

export const targetsIn = ({ round }: { round: number }): Tally => ({ key: 'dyzs.targets', per: { round } });
const goodIds = () => gxls.getter.getGlobalParamById('dyzsGoods') ?? [];

function paramOf(type: EDyzsEventType): string {
  if (type === EDyzsEventType.ANSWER) {
    const questions = getConfigByFilter(EXlsName.WORLD_QUESTION, ({ result }) => !!result).map(({ id }) => id);
    return JSON.stringify(shuffled(questions).slice(0, QUESTIONS));
  }
  if (type !== EDyzsEventType.SHOP) return '';
  const offered = shuffled(goodIds()).slice(0, MERCHANT_GOODS);
  return JSON.stringify(offered.map((id) => ({ id, num: 1 })));
}

export function enterFloor(run: Run, floor: number): void {
  const rows = getConfigByFilter(EXlsName.DYZS_EVENT, () => true);
  run.curFloor = floor;
  run.monsterHps = floorRowOf(floor)!.monsterTeam[0].map((team) => gxls.getter.getMonsterTeamHp(team));
  run.events = EVENT_PLACES.map((pos) => {
    const { id, type } = getRandomWeight(rows)[0]!;
    return { _id: [run.round, floor, ...pos].join('-'), id, pos: [...pos], param: paramOf(type) };
  });
}

export const cycleOf = ({ realm, sid }: Player) => cycle(realm.now(), realm.openTs(sid));

/** The player's run. When its cycle has ended, a new one takes its place. */
export function runOf(player: Player): Run {
  const { round, endTs } = cycleOf(player);
  const state = player.data.dyzs;
  if (state.run?.round === round) return state.run;
  state.run = {
    round,
    refreshTs: endTs,
    sweepFloor: Math.floor(state.best / 2) + 1,
    curFloor: 1,
    monsterHps: [],
    events: [],
    // The client merges this list by id and never shortens it, so it always names every good.
    shopItems: goodIds().map((id) => ({ _id: String(id), id, num: 0 })),
    skillIds: [],
    useTimes: [0, 0, 0],
    poisonBought: 0,
    key: 0,
    killNum: 0,
  };
  enterFloor(state.run, 1);
  return state.run;
}

/** The run, once its cards have been chosen. */
export function startedRunOf(player: Player): (Run & { side: Side }) | Refusal {
  const run = runOf(player);
  return hasSide(run) ? run : refuse(EStatusCode.FORMATION_EMPTY);
}

const hasSide = (run: Run): run is Run & { side: Side } => !!run.side;

export function seatCards(player: Player, run: Run, uniqueIds: readonly string[]): CardRecord[] {
  const entries = uniqueIds.map((uniqueId) => ({ uniqueId, position: DYZS_POSITION }));
  // The JSON form is what the client fights with, and it shares no objects with the tables.
  run.side = JSON.parse(JSON.stringify(sideOf(player, entries))) as Side;
  return run.side.cards;
}

export function recordOf(player: Player): DyzsRecord {
  const run = runOf(player);
  const { side, round: _round, ...rest } = run;
  return {
    ...rest,
    cards: side ? JSON.stringify(side.cards) : '',
    role: side ? JSON.stringify(side.role) : '',
    rankIds: claimedIds(player, targetsIn(run)),
    reward: withPassBonus(player, floorRowOf(run.curFloor)?.reward ?? []),
  };
}

export function notifyRun(player: Player, removed: readonly DyzsEvent[] = []): void {
  player.notify({ fuBen: { dyzs: { ...recordOf(player), delEvents: removed.map(({ _id }) => _id) } } });
}

export const scaled = (goods: readonly Goods[], rate: number): Goods[] =>
  goods.map(([id, num]): Goods => [id, Math.floor(num * rate)]).filter(([, num]) => num > 0);

export const withPassBonus = (player: Player, goods: readonly Goods[]): Goods[] =>
  scaled(goods, 1 + getDyzsRewardAdd(gxls.getter, perksOf(player)) / 10_000);

/** Kills living monsters and resolves the automatic events that they guarded. The caller gives the goods. */
export function slay(player: Player, run: Run, monsters: readonly number[]): { goods: Goods[]; removed: DyzsEvent[] } {
  const goods = monsters.flatMap(() => withPassBonus(player, floorRowOf(run.curFloor)!.killReward));
  for (const monster of monsters) run.monsterHps[monster] = 0;
  run.killNum += monsters.length;
  if (monsters.length) {
    count(player, EPointKey.DA_YU_NUM, monsters.length);
    giveUpBattle(player, EFightType.DYZS);
  }
  if (monsters.includes(FLOOR_BOSS)) {
    player.data.dyzs.best = Math.max(player.data.dyzs.best, run.curFloor);
    count(player, EPointKey.DYZS_BASE_MAX, run.curFloor);
  }

  const removed = run.events.filter(
    ({ id, pos }) => monsters.includes(guardOf(pos[0])) && AUTOMATIC.includes(eventRowOf(id)!.type),
  );
  for (const event of removed) {
    const { type, para, reward = [] } = eventRowOf(event.id)!;
    if (type === ATTR && para) run.skillIds.push(para);
    goods.push(...reward);
  }
  run.events = run.events.filter((event) => !removed.includes(event));
  return { goods: gxls.getter.addXlsGoods(goods), removed };
}
