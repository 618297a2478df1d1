import { getDispatchCountQuality } from '@/battle/attributes/perks';
import { cardRowOf } from '@/cards/cardValues';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { BASE_VALUE } from '@/core/constants/numbers';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { checkChance, getRandomWeight, shuffled } from '@/core/math/random';
import { getDayStartTime } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import { flawOfParty, type Member, refreshPrice } from '@/social/dispatch/dispatchRules';
import type { DispatchEntry } from '@/social/tasks/taskData';
import { RenWuProto } from '@/social/tasks/taskEvents';
import type { DispatchRow } from '@/social/tasks/taskRows';
import { dayNumber } from '../server/days';
import { isLinkOpen } from '../server/links';
import { perksOf } from '../recharge/rechargeData';
import { amountOf, give, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { type PlayerRecord, refuse, system } from '../server/system';
import { announce } from './announcements.system';
import { taskGroups } from './tasks/tasks.system';

declare module '../server/system' {
  interface PlayerRecord {
    dispatch: {
      /** The start of the day whose missions these are. */
      day: number;
      /** `isExtra` marks what a privilege has brought. */
      tasks: (Required<DispatchEntry> & { isExtra?: boolean })[];
      lastId: number;
      /** The free refreshes used, and the qualities of the privileges' missions given, on that day. */
      free: number;
      extras: number[];
    };
  }
}

const [VIOLET, ORANGE, RED] = [4, 5, 6];
const MINUTE_MS = 60_000;

const rowOf = ({ id }: DispatchEntry) => gxls.getter.getByIdAndName(EXlsName.DISPATCH_TASK, id)!;
const asGoods = (items: readonly { id: number; num: number }[]) => items.map(({ id, num }): Goods => [id, num]);

const membersOf = ({ view }: Player): Member[] =>
  view.cards.map(({ uniqueId, id, star = 0 }) => ({
    uniqueId: String(uniqueId),
    star,
    camp: cardRowOf(id)?.cardCamp ?? 0,
  }));

/** Adds missions, or with `quality` a privilege's. They ask only for camps of which the player has a card. */
function offer(player: Player, num: number, quality?: number): void {
  const { dispatch } = player.data;
  const para = gxls.getter.getDispatchPara();
  const owned = new Set(membersOf(player).map(({ camp }) => camp));
  const rows = rowsOf(EXlsName.DISPATCH_TASK);
  const rewardFrom = (pool: [number, number][], row: DispatchRow) =>
    goodsOf(shuffled(pool).find(([each]) => each === row.quality)?.[1]);
  for (const row of getRandomWeight(
    rows.filter((each) => !quality || each.quality === quality),
    num,
  )) {
    const lucky = checkChance(para.luckyRate / BASE_VALUE) ? rewardFrom(para.dispatchLuckyRewards, row) : [];
    dispatch.tasks.push({
      _id: `mission-${++dispatch.lastId}`,
      id: row.id,
      ts: 0,
      camps: shuffled(para.camp.filter((camp) => owned.has(camp))).slice(0, row.camp),
      cards: [],
      reward: gxls.getter.accIdNumByXlsGoods([...rewardFrom(para.dispatchRewards, row), ...lucky]),
      ...(quality && { isExtra: true }),
    });
  }
}

/** Replaces the missions that have not been started. */
function redraw(player: Player): void {
  const { dispatch } = player.data;
  dispatch.tasks = dispatch.tasks.filter(({ ts }) => ts);
  offer(player, gxls.getter.getDispatchPara().taskNum);
}

/** The player's missions, after adding what the day and the privileges have yet to bring. */
function boardOf(player: Player): PlayerRecord['dispatch'] {
  const { dispatch } = player.data;
  const day = getDayStartTime(player.realm.now());
  if (dayNumber(dispatch.day) !== dayNumber(day)) {
    assign(dispatch, { day, free: 0, extras: [] });
    redraw(player);
  }
  for (const { count: num, quality } of getDispatchCountQuality(gxls.getter, perksOf(player))) {
    if (dispatch.extras.includes(quality)) continue;
    dispatch.extras.push(quality);
    offer(player, num, quality);
  }
  return dispatch;
}

const missionOf = (player: Player, id: string | undefined) => boardOf(player).tasks.find(({ _id }) => _id === id);

function groupOf(player: Player) {
  const { tasks, free } = boardOf(player);
  return { tasks, free };
}

taskGroups.dispatch = groupOf;

export default system({
  start: () => ({ dispatch: { day: 0, tasks: [], lastId: 0, free: 0, extras: [] } }),

  onPrivilegeGranted(player) {
    const { lastId } = player.view.dispatch;
    if (boardOf(player).lastId > lastId) player.notify({ task: { dispatch: groupOf(player) } });
  },

  routes: {
    [RenWuProto.DISPATCH](player, { _id, uniqueIds = [] }) {
      if (!isLinkOpen(player, 'lyMissionsMain')) return refuse(EStatusCode.NOT_OPEN);
      const mission = missionOf(player, _id);
      if (!mission || mission.ts) return refuse(EStatusCode.DATA_CHANGE);
      const row = rowOf(mission);
      const cards = uniqueIds.filter(Boolean);
      const busy = boardOf(player).tasks.flatMap((each) => each.cards);
      const party = membersOf(player).filter(({ uniqueId }) => cards.includes(uniqueId) && !busy.includes(uniqueId));
      if (party.length < cards.length || party.length > row.cardLimit) return refuse(EStatusCode.INVALID_PARAM);
      if (flawOfParty({ ...row, camps: mission.camps }, party)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, row.taskSpend);
      if (refusal) return refusal;
      assign(mission, { cards, ts: player.realm.now() + row.time * MINUTE_MS });
      player.notify({ task: { dispatch: { tasks: [mission] } } });
      if (row.quality >= RED)
        announce(player.realm, [player.sid], ELogId.MARQUEE_RARE_MISSION, [player.view.userInfo.name]);
    },

    [RenWuProto.SPEEDUP_DISPATCH](player, { _id }) {
      const mission = missionOf(player, _id);
      if (!mission || mission.ts <= player.realm.now()) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = pay(player, asGoods(gxls.getter.getDispatchSpeedUpSpend(mission.ts, perksOf(player))));
      if (refusal) return refusal;
      mission.ts = player.realm.now();
      player.notify({ task: { dispatch: { tasks: [mission] } } });
    },

    /** Without `_id` it collects every finished mission. */
    [RenWuProto.RECEIVE_DISPATCH_REWARD](player, { _id }) {
      const board = boardOf(player);
      const done = board.tasks.filter((each) => each.ts && each.ts <= player.realm.now() && (!_id || each._id === _id));
      if (!done.length) return refuse(EStatusCode.DATA_CHANGE);
      board.tasks = board.tasks.filter((each) => !done.includes(each));
      for (const { quality } of done.map(rowOf)) {
        count(player, EPointKey.DISPATCH_TASK_NUM);
        if (quality >= VIOLET) count(player, EPointKey.DISPATCH_TASK_PURPLE_ABOVE);
        if (quality >= ORANGE)
          count(player, quality === ORANGE ? EPointKey.DISPATCH_TASK_ORANGE : EPointKey.DISPATCH_TASK_RED);
      }
      const goods = gxls.getter.addXlsGoods(done.flatMap(({ reward }) => asGoods(reward)));
      return { reward: give(player, goods).items, _ids: done.map((each) => each._id) };
    },

    [RenWuProto.REFRESHDISPATCH](player) {
      const board = boardOf(player);
      const price = refreshPrice(gxls.getter.getDispatchPara(), board.free, (id) => amountOf(player, id));
      const refusal = price && pay(player, [price]);
      if (refusal) return refusal;
      if (!price) board.free++;
      const extras = board.tasks.filter(({ ts, isExtra }) => !ts && isExtra).map((task) => rowOf(task).quality);
      redraw(player);
      for (const quality of extras) offer(player, 1, quality);
      count(player, EPointKey.DISPATCH_TASK_REFRESH);
      player.notify({ task: { dispatch: groupOf(player) } });
    },
  },
});
