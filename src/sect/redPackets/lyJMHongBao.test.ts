/*
 * Plays through the red packet windows in a realm that the tests arrange, then checks the rules
 * for sorting, splitting and expiry on their own. Most tests enter with a level 30 player in a
 * sect, let another member hand packets out, and then tap through the windows and read their
 * texts, tips and dots. Order matters throughout: the sect must be joined before packets are
 * handed out, and tips are taken at the point where they are checked.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { handOut as handOutIn, newPacket, packetsOf, takeShare, tellOfPacket } from '#realm/sect/redPackets/packets';
import { sectOf } from '#realm/sect/sects';
import { count } from '#realm/server/points';
import { input } from '@/engine/input/input';
import { EStatusCode, gxls } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { ZongMenProto } from '../sectEvents';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { joinSect } from '../testing';
import { HongBaoDot, jmHongBaoSort } from './jmHongBao';
import { expiryOf, splitPacket } from './packetRules';

const start = (home = false) =>
  enter('new', {
    home,
    arrange(player) {
      startAtLevel(player, 30);
      skipGuides(player);
      joinSect(player);
    },
  });

/** A stand-in hands out so many packets. */
const handOut = (packets: number, isNews = true) =>
  arrange((player) => {
    // Relies on the player being in a sect already, so `joinSect` has to run before this.
    const sect = sectOf(player)!;
    const giver = Object.keys(sect.members).find((uid) => uid !== player.uid)!;
    for (let given = 0; given < packets; given++) {
      const { realm } = player;
      // A constant draw in place of a random one keeps the runs alike.
      const packet = handOutIn(realm, sect, newPacket(realm, giver, 1), realm.now(), () => 0.5);
      // Without the news the packet is in the realm all the same, and a page finds it when it asks
      // for its list.
      if (isNews) tellOfPacket(player.realm, sect, packet);
    }
  });

it('earns a packet, hands it out and takes a share', async () => {
  await start();
  await arrange((player) => count(player, EPointKey.JM_ASSIST_NUM, 15));
  await wait(1);
  expect(hasDot(HongBaoDot.OWN)).toBe(true);
  // Tab 1 holds the player's own packets.
  const packets = await open('lyJMHongBao', 1);
  await packets.tap('btn');
  await layer('lyJMHongBaoSendDetail').tap('btnSend');
  expect([takeTips(), isOpen('lyJMHongBaoSendDetail')]).toEqual([['Handed out. The others are on their way'], false]);

  const jade = me().view.userInfo.xianYu!;
  // The same seal now does something else: the packet has been handed out and no longer waits, so
  // the tap takes a share and opens the details.
  await packets.tap('btn');
  const share = me().view.userInfo.xianYu! - jade;
  expect(share).toBeGreaterThan(0);
  expect(layer('lyJMHongBaoDetail').textOf('own')).toBe(String(share));
  expect(hasDot(HongBaoDot.OWN)).toBe(false);
});

it('announces packets while no window is open, and shows who was faster', async () => {
  await start(true);
  await handOut(2);
  await wait(1);
  const notice = screen.part('lyCommonUIHongBaoTip');
  expect(notice.parts('entry')).toHaveLength(2);
  await arrange((player) => {
    // Of the two packets just handed out, the earlier one is emptied by takers with made-up ids.
    // It is entry 1 of the notice, so the player's tap below finds nothing left in it.
    const [packet] = player.realm.record(`packets-${sectOf(player)!.id}`).slice(-2);
    for (let taker = 0; packet!.rest.length; taker++) takeShare(packet!, `nobody${taker}`);
  });
  // The first tap is refused and yields a single tip. The second tap on the same entry gets
  // through, which shows that a refusal doesn't use the entry up.
  refuseNext(ZongMenProto.HONGBAORECEIVE, EStatusCode.INVALID_PARAM);
  await notice.tap('entry', 1);
  expect(takeTips()).toHaveLength(1);
  await notice.tap('entry', 1);
  expect(layer('lyJMHongBaoDetail').text).toContain('You came too late');
  // One packet is still unopened, but the notice holds it back while the details are open. It is
  // back once they are closed.
  expect(notice.has('entry')).toBe(false);
  await wait(9);
  await layer('lyJMHongBaoDetail').tap('btnClose');
  await wait(1);
  expect(notice.parts('entry')).toHaveLength(1);
  await skip({ seconds: 1 });
  await wait(9);
  expect(notice.has('entry')).toBe(false);
});

it('shows also the packet that a second finger opens', async () => {
  await start();
  await handOut(2, false);
  const packets = await open('lyJMHongBao');
  // Both seals are pressed before either is released, so two taps are under way at once. By the
  // second release the details of the first packet are open, and the window has to take in another
  // one.
  packets.parts('btn').forEach(({ node }, finger) => input.press(node.worldPosition, finger));
  for (const finger of [0, 1]) {
    input.release(undefined, finger);
    await wait(1);
  }
  expect(Number(layer('lyJMHongBaoDetail').textOf('own'))).toBeGreaterThan(0);
});

it('stops at the number of shares that a player can take in a day', async () => {
  await start();
  const limit = gxls.getter.getJmConfig().redPacketLimit;
  // One packet more than the limit, so that a claimable one is left when the day's shares are used
  // up.
  await handOut(limit + 1, false);
  const packets = await open('lyJMHongBao');
  for (let taken = 0; taken < limit; taken++) {
    // Claimable packets sort to the front, so the first seal belongs to the next one to take.
    await packets.tap('btn');
    await layer('lyJMHongBaoDetail').tap('btnClose');
  }
  // Drops the tips of the shares taken so far, so that the next check sees only the refusal.
  takeTips();
  await packets.tap('btn');
  expect(takeTips()).toEqual(['You have taken all you can today']);
  expect(hasDot(HongBaoDot.OTHERS)).toBe(false);
  // Counts the packets with a taker: the tap beyond the limit must not have taken anything.
  expect(packetsOf(me().realm, sectOf(me())!).filter(({ taken }) => taken.length)).toHaveLength(limit);
});

it('counts the shares of a player who has joined since the login', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  // Joins only after the login, so the counts can't come from what was loaded on entering.
  await arrange((player) => void joinSect(player));
  await handOut(1, false);
  const packets = await open('lyJMHongBao');
  await packets.tap('btn');
  // One share has been taken, so the 9 implies a daily limit of 10.
  expect(packets.textOf('left')).toBe('You can take 9 more today');
});

it('sorts, splits and dates packets', async () => {
  await start();
  const { WAIT, RECEIVED, FINISH } = EHongBaoStatus;
  const [PLAIN, GRAND] = [1, 5];
  const list: HongBao[] = [
    { id: GRAND, status: FINISH },
    { id: PLAIN, status: RECEIVED },
    { id: PLAIN, status: WAIT },
    { id: GRAND, status: RECEIVED },
  ];
  // Claimable packets come first, then waiting ones, then finished ones; among the claimable ones
  // id 5 goes before id 1. The copy keeps the indices into `list` valid even if the sort works in
  // place.
  expect(jmHongBaoSort([...list])).toEqual([list[3], list[1], list[2], list[0]]);
  // The lowest draw wants 0 each time and is raised to 1, giving 1, 1, 1, 1, 1, 55. A draw of 0.5
  // gives six times 10. With 0.999 the shares are 20, 16, 12, 8, 3, 1: the fifth wants all 4 that
  // remain and is held to 3, so that the last taker still gets 1.
  for (const draw of [0, 0.5, 0.999]) {
    const shares = splitPacket(60, 6, () => draw);
    expect([shares.length, shares.reduce((sum, share) => sum + share, 0), Math.min(...shares) > 0]).toEqual([
      6,
      60,
      true,
    ]);
  }
  // Months count from 0, so this is 1 March. Even a packet sent a minute before midnight has used
  // up its first day, and it expires as 8 March begins.
  expect(new Date(expiryOf(new Date(2027, 2, 1, 23, 59).getTime()))).toEqual(new Date(2027, 2, 8));
});
