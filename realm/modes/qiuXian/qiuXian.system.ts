import type { MonsterState, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { hasFallen } from '@/cards/battleCard';
import { EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { goodRowOf } from '@/items/shop/shopTerms';
import { QiuXianProto } from '@/modes/qiuXian/qiuXianProto';
import '@/modes/trials/trialAccessor';
import { dueBoxes, eventRewardOf, nextRowOf, roadEventOf } from '@/modes/qiuXian/qiuXianRules';
import {
  EQiuXianEventType,
  ERelicDifficulty,
  LAST_FLOOR,
  type RoadEvent,
  type RoadRowRecord,
} from '@/modes/qiuXian/qiuXianTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { type Battle, battleOnTerms } from '../../battle/fight.system';
import { calendarEvent } from '../../server/calendar';
import { give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { count, isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { settlePrizes } from '../../social/prizes';
import { cardsAfter } from '../trials/runs';
import { goodsOf } from '../trials/trials';
import {
  beginRun,
  chests,
  cycle,
  currentEvent,
  enterFloor,
  finishRow,
  giveOnRoad,
  isRoadOpen,
  listGains,
  notifyRun,
  recordOf,
  runOf,
} from './run';
import { stationsOf } from './roll';
import { type Cure, cured } from './wounds';

/** The shares of health that the stations of the road, the revive item and a night's rest restore. */
const REVIVAL: Cure = { fallen: 0.6 };
const HEALING: Cure = { living: 0.6 };
const REST: Cure = { fallen: 0.5, living: 0.5 };

const { FIGHT, HIRE, REVIVE, RECOVER, SHOP, BOX, EXIT } = EQiuXianEventType;

/** The enemies' hit points and rage after a battle. They keep them for the next attempt, as the player's cards do. */
function enemiesAfter(team: ResolvedTeam, { result }: Battle): MonsterState[] {
  return gxls.getter.getMonsterTeam(team).flatMap(({ id, opts }) => {
    const unit = result.target.find(({ position }) => position === opts.position);
    return unit ? [{ id, curHp: Math.max(0, unit.hp), curMp: unit.mp }] : [];
  });
}

/** A row's event is chosen once. A fight and a market then last until they are won or left. */
function select(player: Player, row: RoadRowRecord, idx: number, uniqueId = ''): Goods[] | Refusal {
  const run = runOf(player);
  const event = row.events[idx]!;
  const { eventType } = roadEventOf(event.eventId)!;
  row.eventIdx = idx;
  switch (eventType) {
    case FIGHT:
    case SHOP:
      return [];
    case HIRE: {
      const card = event.hireList?.find((each) => each.uniqueId === uniqueId);
      if (!card) return refuse(EStatusCode.INVALID_PARAM);
      run.assistList.push(card);
      // A team takes only one card of a kind, so nobody offers another.
      for (const later of run.rowList.flatMap(({ events }) => events))
        later.hireList = later.hireList?.filter(({ id }) => id !== card.id);
      break;
    }
    case REVIVE:
    case RECOVER:
      run.cardHpMpList = cured(player, run.cardHpMpList, eventType === REVIVE ? REVIVAL : HEALING);
      break;
    case BOX:
      break;
    case EXIT:
      // The other floors are left by their doors, which ask for the next difficulty.
      if (run.curFloor < LAST_FLOOR) return refuse(EStatusCode.INVALID_PARAM);
      row.isFinish = true;
      return eventRewardOf(event.eventId, run.difficulty);
    default:
      return refuse(EStatusCode.INVALID_PARAM);
  }
  return finishRow(player, row);
}

function isHardOpen(player: Player): boolean {
  const [cell, target] = gxls.getter.getGlobalParamById('qiuXianOpen') ?? [0, 0];
  return isReached(player, cell, target);
}

/** The hard way must have been earned, and only some of the doors lead to it. */
function checkDifficulty(player: Player, difficulty: number | undefined, offersHard = true): Refusal | undefined {
  if (difficulty === ERelicDifficulty.NORMAL) return undefined;
  if (difficulty !== ERelicDifficulty.HARD || !offersHard) return refuse(EStatusCode.INVALID_PARAM);
  return isHardOpen(player) ? undefined : refuse(EStatusCode.HARD_ROAD_CLOSED);
}

function leaveFloor(player: Player, difficulty: number): Refusal | undefined {
  const { curFloor, curRow, rowList } = runOf(player);
  if (curFloor >= LAST_FLOOR || curRow !== rowList.length - 2) return refuse(EStatusCode.DATA_CHANGE);
  const refusal = checkDifficulty(player, difficulty, curFloor === LAST_FLOOR - 1);
  if (!refusal) enterFloor(player, curFloor + 1, difficulty);
  return refusal;
}

function takeRelic(player: Player, relic: number, curRow: number | undefined): Refusal | undefined {
  const run = runOf(player);
  const row = nextRowOf(run);
  if (curRow !== run.curRow || !row?.isFinish) return refuse(EStatusCode.DATA_CHANGE);
  if (!run.optionalBuffs.includes(relic)) return refuse(EStatusCode.INVALID_PARAM);
  row.selectedBuff = relic;
  run.buffs.push(relic);
  run.optionalBuffs = [];
  run.curRow++;
  return undefined;
}

function stepOn(player: Player): Refusal | undefined {
  const run = runOf(player);
  if (!nextRowOf(run)?.isFinish || run.optionalBuffs.length) return refuse(EStatusCode.DATA_CHANGE);
  run.curRow++;
  return undefined;
}

function buy(player: Player, event: RoadEvent, id: number): Refusal | undefined {
  const good = event.shopItems?.includes(id) && goodRowOf(id);
  if (!good) return refuse(EStatusCode.INVALID_PARAM);
  const bought = (event.shopBuyItems ??= []);
  const entry = bought.find((each) => each.id === id) ?? { id, num: 0 };
  if (entry.num >= (good.maxNum ?? Infinity)) return refuse(EStatusCode.NO_TIMES_LEFT);
  const refusal = pay(player, good.price ?? []);
  if (refusal) return refusal;
  if (!entry.num++) bought.push(entry);
  give(player, good.items);
  return undefined;
}

const RICH_ROW = 3;
/** What lies ahead of a rich character, so that it meets every kind of station. */
const RICH_ROWS = [
  [SHOP, FIGHT, HIRE],
  [FIGHT, RECOVER],
];

/** Puts a rich character on the second floor, wounded and with a hired card. */
function advanceRich(player: Player): void {
  beginRun(player, ERelicDifficulty.NORMAL);
  enterFloor(player, 2, ERelicDifficulty.NORMAL);
  const run = runOf(player);
  const { getter } = gxls;
  while (run.curRow < RICH_ROW) {
    const idx = run.rowList[run.curRow + 1]!.events.findIndex((_, at) =>
      getter.validRelicRoute(run.rowList, run.curRow, at),
    );
    const row = nextRowOf(run)!;
    row.eventIdx = idx;
    finishRow(player, row);
    takeRelic(player, run.optionalBuffs[0]!, run.curRow);
  }
  run.assistList = stationsOf(player, RICH_ROW, [HIRE])[0]!.hireList!.slice(0, 1);
  RICH_ROWS.forEach((types, index) => {
    const row = run.rowList[RICH_ROW + 1 + index]!;
    row.events = stationsOf(player, row.id, types);
  });
  count(player, EPointKey.RELIC_FLOOR, LAST_FLOOR);
  run.starNum = 12;
  run.starRewardIds = [1];
  const team = player.view.formations[EFormationType.QIU_XIAN] ?? [];
  run.cardHpMpList = team.slice(0, 3).map(({ uniqueId }, index) => ({ uniqueId, curHp: 40_000 * index, curMp: 0 }));
}

export default system({
  start: () => ({ qiuXian: {} }),
  prizes: [chests],
  cardSources: { [EFormationAssistType.ROBOT]: ({ view }) => view.qiuXian.run?.assistList ?? [] },
  events: {
    road: calendarEvent({
      spanAt: cycle,
      end: { run: (on) => settlePrizes(on, chests) },
    }),
  },

  created(player) {
    if (player.view.rich) advanceRich(player);
  },

  login: (player) => (isRoadOpen(player) ? { fuBen: { qiuXian: recordOf(player) } } : {}),

  /** The cards rest between the two days of a run. */
  newDay(player) {
    if (!isRoadOpen(player)) return undefined;
    const run = runOf(player);
    run.cardHpMpList = cured(player, run.cardHpMpList, REST);
    return { refreshFuBen: { qiuXian: recordOf(player) } };
  },

  battles: {
    [EFightType.QIU_XIAN]: battleOnTerms({
      meet(player, { id }) {
        if (!isRoadOpen(player)) return refuse(EStatusCode.NOT_OPEN);
        const current = currentEvent(player, FIGHT);
        if (current instanceof Refusal) return current;
        const { row, event } = current;
        if (id !== row.id) return refuse(EStatusCode.DATA_CHANGE);
        const { cardHpMpList, buffs, round, difficulty } = runOf(player);
        return {
          enemy: event.monsterTeam!,
          monsters: event.monsterHpMpList,
          own: { carried: Object.fromEntries(cardHpMpList.map(({ uniqueId, ...state }) => [uniqueId, state])) },
          extEffects: [...buffs],
          terms: { round, eventId: event.eventId, difficulty },
        };
      },

      settle(player, battle, { round, eventId, difficulty }) {
        const run = runOf(player);
        const current = currentEvent(player, FIGHT);
        // A new run has begun during the battle. It begins untouched, and a victory is still paid and counted.
        if (run.round !== round || current instanceof Refusal) {
          if (!battle.result.win) return {};
          count(player, EPointKey.RELIC);
          return { reward: eventRewardOf(eventId, difficulty) };
        }
        const { row, event } = current;
        run.cardHpMpList = cardsAfter(battle, run.cardHpMpList, false);
        if (!battle.result.win) {
          event.monsterHpMpList = enemiesAfter(event.monsterTeam!, battle);
          notifyRun(player);
          return {};
        }
        run.starNum += roadEventOf(event.eventId)?.eventStar ?? 0;
        const reward = finishRow(player, row);
        listGains(player, reward);
        notifyRun(player);
        return { reward };
      },
    }),
  },

  routes: {
    [QiuXianProto.QING_QIU_SHU_JU]: (player) =>
      isRoadOpen(player) ? { qiuXian: recordOf(player) } : refuse(EStatusCode.NOT_OPEN),

    [QiuXianProto.CHOOSE_DIFFICULTY](player, { difficulty }) {
      if (!isRoadOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      if (runOf(player).difficulty) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = checkDifficulty(player, difficulty);
      if (refusal) return refusal;
      beginRun(player, difficulty!);
      notifyRun(player);
    },

    [QiuXianProto.XUAN_ZE](player, { idx = -1, eventId, uniqueId }) {
      const run = runOf(player);
      const row = nextRowOf(run);
      const event = row?.events[idx];
      if (!event || event.eventId !== eventId) return refuse(EStatusCode.DATA_CHANGE);
      // The first answer may have been lost on its way.
      if (row.eventIdx === idx && !row.isFinish) return notifyRun(player);
      if (row.eventIdx >= 0) return refuse(EStatusCode.DATA_CHANGE);
      if (!gxls.getter.validRelicRoute(run.rowList, run.curRow, idx)) return refuse(EStatusCode.INVALID_PARAM);
      const goods = select(player, row, idx, uniqueId);
      if (goods instanceof Refusal) return goods;
      const reward = giveOnRoad(player, goods);
      notifyRun(player);
      return { reward };
    },

    [QiuXianProto.GOU_MAI](player, { id = 0, isGiveUp }) {
      const current = currentEvent(player, SHOP);
      if (current instanceof Refusal) return current;
      if (isGiveUp) finishRow(player, current.row);
      else {
        const refusal = buy(player, current.event, id);
        if (refusal) return refusal;
      }
      notifyRun(player);
    },

    [QiuXianProto.QIAN_JIN](player, { buff, curRow, difficulty }) {
      const refusal = difficulty
        ? leaveFloor(player, difficulty)
        : buff
          ? takeRelic(player, buff, curRow)
          : stepOn(player);
      if (refusal) return refusal;
      notifyRun(player);
    },

    [QiuXianProto.BAO_XIANG](player) {
      const due = dueBoxes(runOf(player));
      if (!due.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      runOf(player).starRewardIds.push(...due.map(({ id }) => id));
      const reward = giveOnRoad(player, goodsOf(...due.map((box) => box.reward)));
      notifyRun(player);
      return { reward };
    },

    [QiuXianProto.SHI_YONG_FU_HUO](player) {
      const run = runOf(player);
      if (!run.cardHpMpList.some(hasFallen)) return refuse(EStatusCode.NOBODY_FELL);
      const refusal = pay(player, [gxls.getter.getGlobalParamById('qiuXianFuHuo')!]);
      if (refusal) return refusal;
      run.cardHpMpList = cured(player, run.cardHpMpList, REVIVAL);
      notifyRun(player);
    },
  },
});
