import { assign } from '@/core/data/objects';
import { gxls } from '@/config/gxls';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import type { DrawFunction } from '@/core/math/random';
import { getDayStartTime } from '@/core/time/days';
import '@/sect/jmAccessor';
import { cutOf, priceAfter } from '@/sect/market/bargainRules';
import { ZongMenProto } from '@/sect/sectEvents';
import type { SectBargain } from '@/sect/sectTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { give, pay } from '../../server/goods';
import { dayNumber } from '../../server/days';
import { addTo, type Tally, totalOf } from '../../server/limits';
import { count } from '../../server/points';
import type { Realm } from '../../server/realm';
import { refuse, system } from '../../server/system';
import type { Sect } from '../sectRecords';
import { nameOf, sectOf, standInsIn, tellMembers } from '../sects';

interface Bargain {
  price: number;
  isBuy: boolean;
}

interface Market {
  /** The midnight at which these bargains began. */
  day: number;
  /** By the member's uid, in order. */
  bargains: Record<string, Bargain>;
}

declare module '../../server/system' {
  interface SharedRecords {
    [name: `market-${number}`]: Market;
  }
}

/** A member who changes sects brings along what he has bought today. */
const TREASURE: Tally = { key: 'sect.treasure', per: 'day' };

const fullPrice = (): number => gxls.getter.getJmConfig().jieMengZhenBaoSale;

/** The bargains of the day that holds `at`. */
function marketOf(realm: Realm, { id }: Pick<Sect, 'id'>, at = realm.now()): Readonly<Market> {
  const day = getDayStartTime(at);
  const market = realm.view(`market-${id}`, { day, bargains: {} });
  return dayNumber(market.day) === dayNumber(day) ? market : { day, bargains: {} };
}

function bargainsOf(realm: Realm, sect: Pick<Sect, 'id'>, at?: number): SectBargain[] {
  return Object.entries(marketOf(realm, sect, at).bargains).map(([uid, bargain]) => {
    const member = realm.character(uid);
    return { uid, name: member && nameOf(member), ...bargain };
  });
}

function note(realm: Realm, { id }: Pick<Sect, 'id'>, uid: string, entry: Bargain, at?: number): void {
  const { day, bargains } = marketOf(realm, { id }, at);
  assign(realm.record(`market-${id}`, { day, bargains: {} }), { day, bargains: { ...bargains, [uid]: entry } });
}

function bargain(realm: Realm, sect: Pick<Sect, 'id'>, uid: string, draw: DrawFunction, at?: number): number {
  const price = cutOf(fullPrice(), priceAfter(fullPrice(), bargainsOf(realm, sect, at)), draw);
  note(realm, sect, uid, { price, isBuy: false }, at);
  return price;
}

/** Shows a member's bargain to those who are online. */
function tellOf(realm: Realm, sect: Readonly<Sect>, member: string): void {
  tellMembers(realm, sect, { bargain: bargainsOf(realm, sect).find(({ uid }) => uid === member) });
}

/** The stand-ins bargain during the day, the last ones in the evening, and then some of them buy. */
const [FIRST_HOUR, LAST_HOUR, CHANCE, BUYING_CHANCE] = [8, 19, 0.12, 0.3];

export default system({
  sectDeeds(realm, sect, { ts, hour, isNow, draw }) {
    if (hour < FIRST_HOUR) return;
    for (const { uid } of standInsIn(realm, sect)) {
      const own = marketOf(realm, sect, ts).bargains[uid];
      if (!own && (hour >= LAST_HOUR || draw() < CHANCE)) bargain(realm, sect, uid, draw, ts);
      else if (own && !own.isBuy && hour > LAST_HOUR && draw() < BUYING_CHANCE)
        note(realm, sect, uid, { ...own, isBuy: true }, ts);
      else continue;
      if (isNow) tellOf(realm, sect, uid);
    }
  },

  routes: {
    [ZongMenProto.GET_BATGAINLIST](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const reward = gxls.getter.getJmConfig().jieMengZhenBao.map(([id, num]) => ({ id, num }));
      return { list: bargainsOf(player.realm, sect), reward };
    },

    [ZongMenProto.BARGAIN](player) {
      const { realm, uid } = player;
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      if (marketOf(realm, sect).bargains[uid]) return refuse(EStatusCode.SECT_BARGAINED);
      const price = bargain(realm, sect, uid, Math.random);
      // Whoever has bought the treasure in his former sect only helps the others here.
      if (totalOf(player, TREASURE)) note(realm, sect, uid, { price, isBuy: true });
      tellOf(realm, sect, uid);
      count(player, EPointKey.JM_BARGAIN);
      return { price };
    },

    [ZongMenProto.BUYBARGAIN](player) {
      const { realm, uid } = player;
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const own = marketOf(realm, sect).bargains[uid];
      if (!own) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (own.isBuy || totalOf(player, TREASURE)) return refuse(EStatusCode.ALREADY_RECEIVED);
      const refusal = pay(player, [[EResourceId.XIAN_YU, priceAfter(fullPrice(), bargainsOf(realm, sect))]]);
      if (refusal) return refusal;
      note(realm, sect, uid, { ...own, isBuy: true });
      addTo(player, TREASURE, 1);
      tellOf(realm, sect, uid);
      return { reward: give(player, gxls.getter.getJmConfig().jieMengZhenBao).items };
    },
  },
});
