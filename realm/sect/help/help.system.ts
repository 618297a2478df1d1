import { gxls } from '@/config/gxls';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { ZongMenProto } from '@/sect/sectEvents';
import '@/sect/jmAccessor';
import type { Hour } from '../../server/life';
import { give, pay } from '../../server/goods';
import { addCount, countsOf, type Tally } from '../../server/limits';
import { groupLogOf } from '../../server/logs';
import type { Player } from '../../server/player';
import { count, pointValue } from '../../server/points';
import type { Realm } from '../../server/realm';
import { Refusal, refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import type { Sect } from '../sectRecords';
import { nameOf, sectOf, standInsIn, writeSectLog } from '../sects';
import { addRequest, help, neededHelps, openRequests, ownRequests, SLOTS, tasksOf, withdrawRequests } from './requests';

const helpsToday: Tally = { key: 'sect.helps', per: 'day' };
const chestToday: Tally = { key: 'sect.helpChest', per: 'day' };
/** The chest for helping so many members in a day. */
const chest: Prizes = {
  layer: 'lyZMAssist',
  until: 'day',
  tally: () => chestToday,
  all(player) {
    const { assistReward, assistRewardNum } = gxls.getter.getJmConfig();
    return [{ id: CHEST, isEarned: pointValue(player, chestPoint()) >= assistRewardNum, goods: assistReward }];
  },
  unclaimed: 'mailed',
};
const FREE = 0;
const BOUGHT = 1;
const CHEST = 1;

function countsToday(player: Player) {
  const { [FREE]: free = 0, [BOUGHT]: buy = 0 } = countsOf(player, helpsToday);
  return { free, buy, isReceivedBox: !!countsOf(player, chestToday)[CHEST] };
}

const wantedItems = (): number[] => gxls.getter.getJmConfig().assistSelectId[0];

// --- The stand-ins

const [FIRST_HOUR, LAST_HOUR] = [7, 23];
/** The largest number of their requests that are open at a time. */
const MOST_OPEN = 8;
const ASKING_CHANCE = 0.3;
/** How likely each one helps a player within an hour, and another stand-in. */
const [HELPING_PLAYERS, HELPING_OTHERS] = [0.35, 0.05];

function askForHelp(realm: Realm, sect: Sect, { ts, hour, draw }: Hour): void {
  if (hour < FIRST_HOUR || hour > LAST_HOUR) return;
  for (const { uid } of standInsIn(realm, sect)) {
    const open = openRequests(realm, sect, ts);
    const item = wantedItems()[Math.floor(draw() * wantedItems().length)]!;
    const own = open.filter((each) => each.uid === uid);
    if (draw() > ASKING_CHANCE || own.length >= SLOTS || own.some(({ id }) => id === item)) continue;
    if (open.filter((each) => realm.character(each.uid)?.standIn).length < MOST_OPEN)
      addRequest(realm, sect, uid, item, ts);
  }
}

function giveHelp(realm: Realm, sect: Sect, { ts, hour, draw }: Hour): void {
  if (hour < FIRST_HOUR || hour > LAST_HOUR) return;
  for (const helper of standInsIn(realm, sect)) {
    for (const request of openRequests(realm, sect, ts)) {
      const chance = realm.character(request.uid)?.standIn ? HELPING_OTHERS : HELPING_PLAYERS;
      if (request.uid !== helper.uid && request.ts < ts + HOUR_MS && draw() < chance)
        help(realm, sect, helper, request.ts, ts);
    }
  }
}

const chestPoint = () => gxls.getter.getPointType(EPointKey.JM_ASSIST_NUM, EPointCycleType.DAILY);

/** The member's sect, or a refusal. */
const own = (player: Player): Readonly<Sect> | Refusal => sectOf(player) ?? refuse(EStatusCode.NO_SECT);

export default system({
  prizes: [chest],

  selfReaders: {
    assist: (player, sect) => sect && { ...countsToday(player), tasks: tasksOf(player, sect) },
  },

  // --- Requests
  onSectLeft(player, sect) {
    const brought = withdrawRequests(player, sect);
    if (brought.length) sendMail(player, ELogId.MAIL_SECT_HELP, [], brought);
  },
  sectDeeds: [askForHelp, giveHelp],

  routes: {
    [ZongMenProto.PUBLISH_ASSIST_TASK](player, { id = 0, isNotify }) {
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      if (!wantedItems().includes(id)) return refuse(EStatusCode.INVALID_PARAM);
      const mine = ownRequests(player, sect);
      if (mine.length >= SLOTS || mine.some((each) => each.id === id)) return refuse(EStatusCode.NO_TIMES_LEFT);
      addRequest(player.realm, sect, player.uid, id);
      if (isNotify) writeSectLog(player.realm, sect, ELogId.SECT_ASKS, [player.view.name, id]);
      player.notify({ jm: { selfDetail: { assist: { tasks: tasksOf(player, sect) } } } });
    },

    [ZongMenProto.GET_ASSIST_LIST](player) {
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      const tasks = openRequests(player.realm, sect).flatMap(({ uid, id, num, ts }) => {
        const owner = player.realm.character(uid);
        return owner ? [{ uid, name: nameOf(owner), id, num, ts }] : [];
      });
      return { tasks };
    },

    [ZongMenProto.ASSIS](player, { ts = 0, isBuy = false }) {
      const { realm, uid } = player;
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      const request = openRequests(realm, sect).find((each) => each.ts === ts);
      if (!request) return refuse(EStatusCode.SECT_HELP_GONE);
      if (request.uid === uid) return refuse(EStatusCode.INVALID_PARAM);
      const { assistFree, assistBuy, assistSpend, assistGain } = gxls.getter.getJmConfig();
      const { free, buy } = countsToday(player);
      if (isBuy ? buy >= assistBuy || free < assistFree : free >= assistFree) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = isBuy && pay(player, assistSpend.slice(0, 1));
      if (refusal) return refusal;
      addCount(player, helpsToday, isBuy ? BOUGHT : FREE, 1);
      help(realm, sect, player, ts);
      give(player, assistGain);
      count(player, EPointKey.JM_ASSIST_NUM);
      player.notify({ jm: { selfDetail: { assist: countsToday(player) } } });
    },

    [ZongMenProto.GET_ASSIST_REWARD](player, { id = 0 }) {
      const { realm, uid } = player;
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      const request = ownRequests(player, sect).find((each) => each.id === id);
      if (!request) return refuse(EStatusCode.INVALID_PARAM);
      if (request.claimedTs) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (request.num < neededHelps()) return refuse(EStatusCode.CONDITION_NOT_MET);
      realm.record(`helps-${sect.id}`, []).find((each) => each.uid === uid && each.ts === request.ts)!.claimedTs =
        realm.now();
      const { items } = give(player, [[id, request.num]]);
      player.notify({ jm: { selfDetail: { assist: { tasks: tasksOf(player, sect) } } } });
      return { reward: items };
    },

    [ZongMenProto.GET_ASSIST_BOX_REWARD](player) {
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      const result = claimPrizes(player, chest, [CHEST]);
      if (result instanceof Refusal) return result;
      player.notify({ jm: { selfDetail: { assist: { isReceivedBox: true } } } });
    },

    [ZongMenProto.GET_ASSIST_LOGS](player) {
      const sect = own(player);
      if (sect instanceof Refusal) return sect;
      const entries = groupLogOf(player.realm, `helps-${sect.id}`);
      return { list: entries.map(({ id, params, ts }) => ({ id, params: params.map(String), ts })) };
    },
  },
});
