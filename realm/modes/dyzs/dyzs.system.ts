import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { canBeFought, canJoinRun, canSweep, FLOOR_BOSS, floorRowOf, hpOf } from '@/modes/dyzs/dyzsRules';
import { isSlain, MONSTERS, monsterTeamOf } from '@/modes/dyzs/dyzsRules';
import { DYZS_CARDS, DYZS_POSITION, DYZS_TARGETS } from '@/modes/dyzs/dyzsTypes';
import { DaYuZhiShuiProto } from '@/modes/trials/liLianProto';
import { chestRowsOf, rewardOf } from '@/social/tasks/taskRules';
import { battleOnTerms, type FightRequest } from '../../battle/fight.system';
import { cardAt, refreshPower } from '../../cards/formation.system';
import { calendarEvent } from '../../server/calendar';
import { give } from '../../server/goods';
import { parseRecord } from '../../server/json';
import { claimReply } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { isScreenOpen } from '../trials/trials';
import { cycle, cycleOf, enterFloor, notifyRun, recordOf, runOf, seatCards, slay, startedRunOf } from './run';
import { targetsIn, withPassBonus } from './run';

/** The living card and the reachable monster that a request names. */
function duelOf(player: Player, { id: floor, ext, selectCard }: FightRequest) {
  const run = startedRunOf(player);
  if (run instanceof Refusal) return run;
  const monster = MONSTERS.find((index) => index === parseRecord(ext).idx);
  const card = run.side.cards.find(({ id }) => id === (selectCard as { id?: unknown } | null)?.id);
  if (monster === undefined || !card) return refuse(EStatusCode.INVALID_PARAM);
  const isCurrent = floor === run.curFloor && canBeFought(run.monsterHps, monster) && hpOf(card) > 0;
  return isCurrent ? { run, card, monster } : refuse(EStatusCode.DATA_CHANGE);
}

const RICH_FLOOR = 7;

/** How many floors a daily player of this level has cleared. */
const floorsAt = (lv: number): number =>
  Math.min(rowsOf(EXlsName.DYZS_BASE).length, Math.max(0, Math.round(Math.min(1.3 * (lv - 38), 18 + 0.3 * lv))));

/** Puts a rich character in the middle of a run. */
function advanceRich(player: Player): void {
  const run = runOf(player);
  const team = player.view.formations[EFormationType.DEFAULT] ?? [];
  const uniqueIds = team.slice(0, DYZS_CARDS).map(({ uniqueId }) => uniqueId);
  const cards = seatCards(player, run, uniqueIds);
  cards.forEach((card, index) => (card.opts.curHp = Math.floor(hpOf(card) * [1, 0.8, 1, 0.4, 0][index]!)));
  enterFloor(run, RICH_FLOOR - 1);
  slay(player, run, MONSTERS);
  enterFloor(run, RICH_FLOOR);
  slay(player, run, [0, 1]);
  assign(run, { killNum: 32, key: 2 });
  for (const good of run.shopItems.slice(0, 4)) good.num = 1;
}

/** The rewards for so many slain demons in a run. */
const targets: Prizes = {
  layer: 'lyDYZSMain',
  until: 'round',
  tally: (player) => targetsIn(cycleOf(player)),
  all(player) {
    const { run } = player.view.dyzs;
    const slain = run?.round === cycleOf(player).round ? run.killNum : 0;
    return chestRowsOf(DYZS_TARGETS).map((row) => ({
      id: row.id,
      isEarned: slain >= row.activity,
      goods: rewardOf(row),
    }));
  },
  unclaimed: 'mailed',
};

export default system({
  prizes: [targets],
  events: { dyzs: calendarEvent({ spanAt: cycle, end: { run: (on) => settlePrizes(on, targets) } }) },

  start: ({ rich, standIn }) => ({
    dyzs: { best: rich ? 18 : floorsAt(standIn?.lv ?? 0) },
  }),
  grow: ({ data, standIn }) => void (data.dyzs.best = floorsAt(standIn!.lv)),

  created(player) {
    if (player.view.rich) advanceRich(player);
  },

  login: (player) => ({ fuBen: { dyzs: recordOf(player) } }),
  newDay: (player) => ({ refreshFuBen: { dyzs: recordOf(player) } }),

  battles: {
    [EFightType.DYZS]: battleOnTerms({
      meet(player, request) {
        const duel = duelOf(player, request);
        if (duel instanceof Refusal) return duel;
        const { run, card, monster } = duel;
        const enemy = monsterTeamOf(run.curFloor, monster)!;
        const curHp = run.monsterHps[monster];
        if (request.monsterHpMpList?.[0]?.curHp !== curHp) return refuse(EStatusCode.DATA_CHANGE);
        refreshPower(player);
        return {
          enemy,
          monsters: [{ id: gxls.getter.getBossId(enemy), curHp }],
          side: { role: { ...run.side.role, ce: player.view.userInfo.ce }, cards: [structuredClone(card)] },
          extEffects: [...run.skillIds],
          terms: { monster, round: run.round, events: run.events },
        };
      },

      settle(player, { request, result }, { monster, round, events }) {
        const hp = result.target[0]!.hp;
        // Both sides can fall in the same battle, which is then lost.
        const slain = result.win || hp <= 0 ? [monster] : [];
        const current = runOf(player);
        const duel = duelOf(player, request);
        if (current.round !== round || duel instanceof Refusal) {
          // The run has ended or gone on during the battle. The monster is paid and counted without it.
          const past = { ...current, curFloor: request.id!, monsterHps: [], skillIds: [], events };
          return { reward: slay(player, past, slain).goods };
        }
        duel.card.opts.curHp = Math.max(0, result.self[0]!.hp);
        duel.run.monsterHps[monster] = hp;
        const { goods, removed } = slay(player, duel.run, slain);
        notifyRun(player, removed);
        return { reward: goods };
      },
    }),
  },

  rankings: {
    [ERankingType.DYZS]: { scoreOf: ({ view }) => view.dyzs.best },
  },

  formationChecks: {
    // The formation names a run card, which fights on even if the player has since given up the card itself.
    [EFormationType.DYZS]: (player, [entry, ...others]) =>
      !others.length &&
      entry?.position === DYZS_POSITION &&
      !!runOf(player).side?.cards.some(({ id }) => id === entry.id),
  },

  routes: {
    [DaYuZhiShuiProto.DYZS_REFRESH](player) {
      const before = player.view.dyzs.run;
      notifyRun(player, before && before.round !== runOf(player).round ? before.events : []);
    },

    [DaYuZhiShuiProto.DYZS_SETMEMBERS](player, { uniqueIds = [] }) {
      if (!isScreenOpen(player, 'lyDYZSMain')) return refuse(EStatusCode.NOT_OPEN);
      const run = runOf(player);
      if (run.side) return refuse(EStatusCode.DATA_CHANGE);
      const cardIds = uniqueIds.flatMap((uniqueId) => cardAt(player, { uniqueId, position: DYZS_POSITION })?.id ?? []);
      const kinds = new Set(cardIds.filter(canJoinRun)).size;
      if (!kinds || kinds > DYZS_CARDS || kinds !== uniqueIds.length) return refuse(EStatusCode.INVALID_PARAM);
      refreshPower(player);
      seatCards(player, run, uniqueIds);
      notifyRun(player);
    },

    [DaYuZhiShuiProto.DYZS_TO_NEXT_FLOOR](player) {
      const run = runOf(player);
      if (!isSlain(run.monsterHps, FLOOR_BOSS) || !floorRowOf(run.curFloor + 1)) return refuse(EStatusCode.DATA_CHANGE);
      const left = run.events;
      give(player, withPassBonus(player, floorRowOf(run.curFloor)!.reward));
      enterFloor(run, run.curFloor + 1);
      notifyRun(player, left);
    },

    /** Clears the floors below `sweepFloor`. Events that need the player's choice are left behind. */
    [DaYuZhiShuiProto.DYZS_SAO_DANG](player) {
      if (!canSweep(recordOf(player))) return refuse(EStatusCode.NOT_OPEN);
      const run = runOf(player);
      const left = run.events;
      const goods: Goods[] = [];
      while (run.curFloor < run.sweepFloor) {
        const living = MONSTERS.filter((monster) => !isSlain(run.monsterHps, monster));
        goods.push(...slay(player, run, living).goods, ...withPassBonus(player, floorRowOf(run.curFloor)!.reward));
        enterFloor(run, run.curFloor + 1);
      }
      notifyRun(player, left);
      return { reward: give(player, gxls.getter.addXlsGoods(goods)).items };
    },

    [DaYuZhiShuiProto.DYZS_GET_SKILL_NUM_REWARD](player, { id = 0 }) {
      return claimReply(claimPrizes(player, targets, [id]), () => notifyRun(player));
    },
  },
});
