import { getYfykBuyNum } from '@/battle/attributes/perks';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { type Growth, nextUnitTs, regenerated } from '@/core/time/regeneration';
import { YiYuZhanChangProto as Proto } from '@/modes/mines/mineProto';
import type { MineKindRow } from '@/modes/mines/mineRows';
import {
  COLLECT_AFTER,
  energyPrice,
  energyPurchases,
  eventsOfKind,
  isRelaxTime,
  mineKind,
  mineKinds,
} from '@/modes/mines/mineRules';
import { EYfykEventId, type SlotAddress } from '@/modes/mines/mineTypes';
import { endFight } from '../../battle/fought';
import { briefOf } from '../../player/brief';
import { perksOf } from '../../recharge/rechargeData';
import { savedSect, sectIdOf } from '../../sect/sectRecords';
import { sectTeams } from '../../sect/sectTeams';
import type { Occasion } from '../../server/calendar';
import { give } from '../../server/goods';
import { groupLogOf, writeGroupLog } from '../../server/logs';
import { buyTries, triesOf, type Tries } from '../../server/limits';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { Refusal, refuse, system } from '../../server/system';
import { payByRank } from '../../social/rankings';
import { isScreenOpen } from '../trials/trials';
import { fightForSlot, minersTeams } from './guards';
import { changingMines, livingMines, minersDeeds, minesWeek, savedMines } from './miners';
import {
  type AttackNote,
  countGathered,
  favouredSect,
  gainOf,
  holdingOf,
  leaveSlot,
  type Mines,
  NONE,
  PLAY,
  publishScores,
  reportsOf,
  settleAttack,
  type Slot,
  slotAt,
  takeSlot,
} from './mines';

const params = () => gxls.getter.getYyzcBaseConfig();

// --- The week

const BOARDS = [
  { type: ERankingType.YFYK, mail: ELogId.MAIL_YFYK_RANKING, prizes: 1 },
  { type: ERankingType.YFYK_JM, mail: ELogId.MAIL_YFYK_JM_RANKING, prizes: 2 },
];

const canEnter = (player: Player) => !!player.standIn || isScreenOpen(player, 'lyYFYKMain');

/** Updates the rankings before they are read, because somebody may have joined another sect since the last hour. */
function onRead(player: Player): void {
  const { realm } = player;
  if (isOpen(player)) realm.transact(() => publishScores(realm, livingMines(player)));
}

/** On Sunday night all holdings end, and players and sects are paid by rank. */
function endWeek(on: Occasion, mines: Mines): void {
  const { realm } = on;
  publishScores(realm, mines);
  for (const uid of realm.players.keys()) leaveSlot(realm, mines, uid);
  mines.slots = {};
  for (const { type, mail, prizes } of BOARDS) {
    const rows = rowsOf(EXlsName.YFYK_RANK_REWARD).filter((row) => row.type === prizes);
    const bands = rows.map(({ reward, rankMax }): [number, number] => [reward, rankMax]);
    payByRank(on, type, mail, bands);
  }
}

const isOpen = (player: Player) => minesWeek.spanOf(player).phase === 'open';

const refuseIfClosed = (player: Player): Refusal | undefined =>
  isOpen(player) && canEnter(player) ? undefined : refuse(EStatusCode.NOT_OPEN);

// --- Energy

const limit = () => params().energyLimit ?? 0;

/** Bought energy only replaces what was spent, so purchases have a limit and no tries of their own. */
const purchases = (player: Player): Tries => ({
  key: 'mines.energy',
  per: 'day',
  free: 0,
  purchase: {
    limit: energyPurchases(getYfykBuyNum(gxls.getter, perksOf(player))),
    prices: (bought) => [energyPrice(bought)!],
  },
});

const growth = (): Growth => ({ everyMs: (params().energyReturn ?? 0) * 1000, limit: limit() });
const energyOf = ({ view, realm }: Player) => regenerated(view.mines.energy, growth(), realm.now());

function energyRecord(player: Player) {
  const energy = energyOf(player);
  return {
    free: limit() - energy.count,
    nextTs: nextUnitTs(energy, growth()),
    buy: triesOf(player, purchases(player)).bought,
    occupyNum: holdingOf(savedMines(player), player.uid) ? 1 : 0,
  };
}

function useEnergy(player: Player): Refusal | undefined {
  const energy = energyOf(player);
  if (energy.count < 1) return refuse(EStatusCode.NO_TIMES_LEFT);
  player.data.mines.energy = { ...energy, count: energy.count - 1 };
  return undefined;
}

// --- What the map shows

function kindRecord({ realm }: Player, mines: Readonly<Mines>, kind: MineKindRow) {
  const sect = favouredSect(realm, mines, kind, realm.now());
  const extOf = (event: EYfykEventId) =>
    event === EYfykEventId.JM && sect ? JSON.stringify({ id: sect.id, icon: sect.icon, name: sect.name }) : '';
  return {
    id: kind.id,
    num: mines.slots[kind.id]!.filter(({ status }) => status === PLAY).length,
    events: eventsOfKind(kind, realm.now()).map((id) => ({ id, ext: extOf(id) })),
  };
}

function holderOf(realm: Realm, { uid = '' }: Slot) {
  const holder = realm.character(uid);
  if (!holder) return undefined;
  const { name, icon, headIconFrame, lv } = briefOf(holder);
  const jmId = sectIdOf(holder);
  return { uid, sid: holder.sid, name, icon, headIconFrame, lv, jmId, jmName: savedSect(realm, jmId)?.name ?? '' };
}

function mineOf(player: Player) {
  const { realm, uid } = player;
  if (!holdingOf(savedMines(player), uid)) return { gain: { receivedTs: 0 } };
  const mines = changingMines(player);
  const held = holdingOf(mines, uid);
  if (!held) return { gain: { receivedTs: 0 } };
  countGathered(realm, mines, held.ksId);
  const { ksId, kcId, slot } = held;
  const reward = gxls.getter.accIdNumByXlsGoods(gainOf(held));
  return { ksId, kcId, defence: slot.defence, gain: { receivedTs: slot.sinceTs, reward } };
}

/** The slot that a player wants to take, if he can try to. */
function targetOf(player: Player, { ksId = 0, kcId = 0 }: Partial<SlotAddress>) {
  const closed = refuseIfClosed(player);
  if (closed) return closed;
  const kind = mineKind(ksId);
  const mines = changingMines(player);
  const slot = slotAt(mines, { ksId, kcId });
  if (!kind || !slot || slot.uid === player.uid) return refuse(EStatusCode.INVALID_PARAM);
  if (ksId > player.view.mines.highest + 1) return refuse(EStatusCode.CONDITION_NOT_MET);
  return { mines, kind, slot, address: { ksId, kcId } };
}

export default system({
  start: ({ standIn }) =>
    standIn ? {} : { mines: { highest: 0, attackTs: 0, energy: { count: limit(), lastTs: 0 } } },
  records: () => ({ mines: {} }),
  events: { mines: minesWeek.event({ deeds: minersDeeds, end: { open: endWeek } }) },
  /** Brings the mines up to date for a player who holds a slot, so that he hears at once if he has lost it. */
  hourlyVisit(player) {
    if (holdingOf(savedMines(player), player.uid)) livingMines(player);
  },
  onDeleted(player) {
    if (holdingOf(savedMines(player), player.uid)) leaveSlot(player.realm, changingMines(player), player.uid);
  },

  rankings: {
    [ERankingType.YFYK]: { crossServer: true, onRead },
    [ERankingType.YFYK_JM]: {
      crossServer: true,
      onRead,
      // Members who are too young for the mines would get mail about something that they don't know.
      teams: { ...sectTeams, membersOf: (realm, id) => sectTeams.membersOf(realm, id).filter(canEnter) },
    },
  },

  routes: {
    [Proto.YUN_FU_YU_KUANG_GET_BRIEF](player) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const mines = livingMines(player);
      const kinds = mineKinds().map((kind) => kindRecord(player, mines, kind));
      return { kinds, maxKsId: player.view.mines.highest };
    },

    [Proto.YUN_FU_YU_KUANG_GET_DETAIL](player, { ksId }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const kind = mineKind(ksId);
      if (!kind) return refuse(EStatusCode.INVALID_PARAM);
      const mines = livingMines(player);
      const slots = mines.slots[kind.id]!.map((slot, index) => ({
        id: index + 1,
        status: slot.status,
        defence: slot.defence,
        userInfo: holderOf(player.realm, slot),
      }));
      return { ksId, slots, kind: kindRecord(player, mines, kind) };
    },

    [Proto.YUN_FU_YU_KUANG_MINEDETAIL](player, { ksId = 0, kcId = 0 }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const [kind, slot] = [mineKind(ksId), slotAt(livingMines(player), { ksId, kcId })];
      if (!kind || !slot) return refuse(EStatusCode.INVALID_PARAM);
      const holder = player.realm.character(slot.uid ?? '');
      const teams = holder
        ? minersTeams(holder, kind).map(({ role, cards }) => ({
            ce: role.ce,
            formations: cards.map(({ id, lv, star }) => ({ id, lv, star })),
          }))
        : [];
      return { status: slot.status, defence: slot.defence, teams, userInfo: holderOf(player.realm, slot) };
    },

    [Proto.YUN_FU_YU_KUANG_GET_ENERGY]: energyRecord,

    [Proto.YUN_FU_YU_KUANG_BUY_ENERGY](player) {
      const energy = energyOf(player);
      if (energy.count >= limit()) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = buyTries(player, purchases(player));
      if (refusal) return refusal;
      player.data.mines.energy = { ...energy, count: energy.count + 1 };
      return energyRecord(player);
    },

    [Proto.YUN_FU_YU_KUANG_GET_MY_MINE]: (player) => ({ mine: mineOf(player), attackTs: player.view.mines.attackTs }),

    [Proto.YUN_FU_YU_KUANG_RECEIVE_GAIN](player) {
      const { realm, uid } = player;
      const mines = changingMines(player);
      const held = holdingOf(mines, uid);
      if (!held) return refuse(EStatusCode.DATA_CHANGE);
      const now = realm.now();
      if (now - held.slot.sinceTs <= COLLECT_AFTER) return refuse(EStatusCode.CONDITION_NOT_MET);
      countGathered(realm, mines, held.ksId);
      const goods = gainOf(held);
      assign(held.slot, { sinceTs: now, countedTs: now, gathered: 0 });
      const list = goods.map((each) => each.join('_')).join('&');
      const params = [mineKind(held.ksId)!.level, list];
      writeGroupLog(realm, reportsOf(player), { id: ELogId.LOG_YFYK_GAIN, params });
      return { reward: give(player, goods).items, mine: mineOf(player) };
    },

    [Proto.YUN_FU_YU_KUANG_OCCUPY_NONE](player, request) {
      const target = targetOf(player, request);
      if (target instanceof Refusal) return target;
      const { mines, kind, slot, address } = target;
      if (slot.status !== NONE) return refuse(EStatusCode.DATA_CHANGE);
      if (!minersTeams(player, kind).length) return refuse(EStatusCode.FORMATION_EMPTY);
      const refusal = useEnergy(player);
      if (refusal) return refusal;
      takeSlot(mines, player, address);
    },

    [Proto.YUN_FU_YU_KUANG_GET_LOGS](player) {
      const { realm } = player;
      if (player.view.mines.attackTs) player.data.mines.attackTs = 0;
      const logs = groupLogOf(realm, reportsOf(player)).map(({ id, params, ts, ext }) => {
        const { uid, isLost } = (ext ?? {}) as Partial<AttackNote>;
        const held = uid ? holdingOf(savedMines(player), uid) : undefined;
        return { id, params, ts, isLost, uid, ksId: held?.ksId, kcId: held?.kcId };
      });
      return { logs };
    },

    [FightProto.YFYK_FIGHT](player, { type, status, uid, ...request }) {
      if (type !== EFightType.YFYK) return refuse(EStatusCode.INVALID_PARAM);
      const target = targetOf(player, request);
      if (target instanceof Refusal) return target;
      const { mines, kind, slot, address } = target;
      if (slot.status === NONE || slot.status !== status || (uid && slot.uid !== uid))
        return refuse(EStatusCode.DATA_CHANGE);
      const { realm } = player;
      if (slot.status === PLAY && isRelaxTime(realm.now())) return refuse(EStatusCode.NOT_OPEN);
      const own = minersTeams(player, kind);
      if (!own.length) return refuse(EStatusCode.FORMATION_EMPTY);
      const refusal = useEnergy(player);
      if (refusal) return refusal;
      const { answer, isWon } = fightForSlot(own, kind, slot, realm.character(slot.uid ?? ''));
      settleAttack(mines, player, address, isWon);
      return { ...answer, reward: endFight(player, type, isWon, isWon ? params().occupyReward : []) };
    },
  },
});
