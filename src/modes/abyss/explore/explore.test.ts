import { expect, it } from 'vitest';
import {
  arrange,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  realm,
  skip,
  takeTips,
  wait,
} from '#play';
import { enemyOfEvent } from '#realm/modes/abyss/events';
import { helpEachOther } from '#realm/modes/abyss/helpDeeds';
import { abyssOf, changeAbyss, staminaOf } from '#realm/modes/abyss/season';
import { changingAbyss, changingTeam, earn } from '#realm/modes/abyss/teams';
import { amountOf, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { placeOf } from '#realm/social/rankings';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { gd, gxls } from '@/game';
import type { SymyAssist, SymyEvent } from '../shenYuanTypes';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot, AbyssKey } from '../shenYuanRedPoints';
import { isMonster } from './exploreRules';
import { eventRowOf } from './eventLooks';

const [WEAK, STRONG] = [101, 609];
const [RIVAL, SILVER, OFFER] = [310, 314, 313];

const parameters = () => gxls.getter.getYyzcBaseConfig();
const ownRequests = () => changingTeam(me())!.assists.filter(({ uid }) => uid === me().uid);

/** Puts something in the player's way. */
async function meet(id: number, more: Partial<SymyEvent> = {}) {
  await arrange((player) => {
    const data = isMonster(eventRowOf(id)!.eventType) ? enemyOfEvent(eventRowOf(id)!) : undefined;
    changeAbyss(player).event = { id, data, ...more };
  });
  shenyuanMgr.refreshEvent();
  await wait(0.5);
}

/** The test account stands on the third floor, with a team. It isn't asked whether to go deeper. */
async function explore(change?: (player: Player) => void) {
  await enter('rich', {
    arrange(player) {
      changeAbyss(player).event = null;
      change?.(player);
    },
  });
  gd.user.set(AbyssKey.ALERT, true);
  const screen = await open('lyShenYuanExplore');
  await wait(1);
  return screen;
}

async function fight() {
  await layer('lyShenYuanExplore').tap('btnAct');
  const result = await finishBattle();
  const { text } = result;
  await result.tap('btnClose');
  await wait(2);
  return text;
}

it('goes deeper, beats an enemy and carries the wounds on', async () => {
  const screen = await explore();
  await screen.tap('btnExplore');
  await wait(3);
  expect([staminaOf(me()).count, eventRowOf(abyssOf(me()).event?.id)?.floor]).toEqual([37, 3]);
  expect(screen.has('btnExplore')).toBe(false);
  await screen.tap('btnAdd');
  await layer('lyOperatorResource').tapText('OK');
  expect(screen.part('own').text).toContain('Oil 47/40');

  await arrange((player) => void Object.assign(changeAbyss(player), { hp: 500, maxHp: 1000 }));
  await meet(WEAK);
  expect(screen.part('own').text).toContain('Team 500/1K');
  const { wins } = abyssOf(me());
  expect(await fight()).toContain('Victory');
  const { event, eventCounts, hp, maxHp, ...state } = abyssOf(me());
  expect([event, eventCounts[WEAK], state.wins]).toEqual([null, 1, wins + 1]);
  expect(hp).toBeGreaterThan(1000);
  expect(hp).toBeLessThanOrEqual(maxHp);
  expect(screen.part('own').text).toContain(`${wins + 1} wins`);
  expect(screen.has('btnExplore')).toBe(true);
});

it('skips animations and battles for those with a good score', async () => {
  const screen = await explore();
  await screen.tap('btnSkip');
  await screen.tap('btnExplore');
  expect(screen.has('btnAct')).toBe(true);
  await meet(WEAK);
  await screen.tap('btnAct');
  await wait(1);
  expect([abyssOf(me()).event, screen.has('btnExplore')]).toEqual([null, true]);
  expect(takeTips().length).toBeGreaterThan(0);
});

it('leaves wounds on a stronger enemy, calls the team and goes around it', async () => {
  // Even badly wounded, the whole team wins now and then.
  const screen = await explore((player) => void player.data.formations[EFormationType.DEFAULT]!.splice(1));
  await arrange((player) => void Object.assign(changeAbyss(player), { hp: 1, maxHp: 1000 }));
  await meet(STRONG);
  expect(await fight()).toContain('Defeat');
  expect(screen.part('own').text).toMatch(/Team ([\d.]+K)\/\1/);
  const { data, coldEndTs } = abyssOf(me()).event!;
  expect(data!.hp).toBeLessThanOrEqual(data!.maxHp!);
  expect(coldEndTs).toBeGreaterThan(realm().now());
  await screen.tap('btnAct');
  expect(takeTips()).toEqual([expect.stringContaining('Come back later')]);

  await screen.tap('btnSign');
  expect(ownRequests()).toMatchObject([{ id: STRONG, data: { hp: data!.hp } }]);
  // The team sees what the finder's own next fight has left of it.
  await arrange((player) => void (changeAbyss(player).event!.coldEndTs = 0));
  shenyuanMgr.refreshEvent();
  await wait(0.5);
  await fight();
  expect(ownRequests()[0]!.data).toEqual(abyssOf(me()).event!.data);
  expect(abyssOf(me()).event!.data!.hp).toBeLessThan(data!.hp!);
  await screen.tap('btnBypass');
  expect(screen.has('btnExplore')).toBe(true);

  // Another one of its kind has wounds of its own.
  await arrange((player) => void (changingTeam(player)!.assists.at(-1)!.data!.hp = 5));
  await meet(STRONG);
  await fight();
  expect(ownRequests()).toMatchObject([{ data: { hp: 5 } }]);

  // The team keeps one request of each member.
  await meet(WEAK, { coldEndTs: 1 });
  await screen.tap('btnSign');
  await layer('lyShenYuanReplace').tap('btnReplace');
  expect(ownRequests()).toMatchObject([{ id: WEAK }]);
});

it('meets a rival, whose team shows before the fight', async () => {
  const screen = await explore();
  const [rival] = realm().standInsOf(me().sid);
  const player = { uid: rival!.uid, name: 'Bo', clothes: 1001, ce: 5000 };
  await meet(RIVAL, { data: { player, hp: 900, maxHp: 1000 } });
  expect(screen.part('event').text).toContain('Bo Power 5K');
  await screen.tap('btnInfo');
  await layer('lyMonsterInfo').tap('btnClose');
  expect(await fight()).toContain('Victory');

  await meet(RIVAL, { data: { player: { ...player, uid: 'gone' }, hp: 900, maxHp: 1000 } });
  expect(screen.has('btnExplore')).toBe(true);
});

it('helps a team-mate, unless somebody was faster', async () => {
  await explore();
  const log = await open('lyShenYuanLog');
  await arrange((player) => {
    const [weakened, won] = changingTeam(player)!.assists as [SymyAssist, SymyAssist];
    weakened.data!.hp = 1;
    Object.assign(won, { winName: 'Bo', reward: [] });
  });
  await log.part('request', 1).tap('btnFight');
  takeTips();
  expect(log.part('request', 1).text).toContain('Beaten by Bo');

  await log.part('request').tap('btnFight');
  const result = await finishBattle();
  expect(result.text).toContain('The abyss');
  await result.tap('btnClose');
  await wait(1);
  expect(log.part('request').text).toContain(`Beaten by ${me().view.name}`);
  expect(log.textOf('left')).toContain(`${parameters().symyHelpTime! - 1} more`);
});

it('has mates who help', async () => {
  const screen = await explore();
  await meet(WEAK, { coldEndTs: 1 });
  await screen.tap('btnSign');
  const { score } = placeOf(me(), ERankingType.SYMY_SELF);
  expect(screen.textOf('rank')).toContain(`score ${score}`);
  // Left to their luck, a mate comes within half a day, as a rule.
  await arrange((player) => {
    const hour = { ts: realm().now(), hour: 10, isNow: true, draw: () => 0 };
    helpEachOther(realm(), changingAbyss(player), hour);
  });
  expect(screen.textOf('rank')).toContain(`score ${score + eventRowOf(WEAK)!.score!}`);
  shenyuanMgr.getAssistList();
  await wait(0.5);
  expect([ownRequests()[0]!.winName, abyssOf(me()).event]).toEqual([expect.any(String), null]);
  const log = await open('lyShenYuanLog');
  await log.tapText('Team log');
  await wait(1);
  expect(log.text).toContain('came to help');
});

it('pays for what others have beaten, in the end by mail', async () => {
  await explore();
  const crystal = parameters().symySyzxId!;
  const win = () =>
    arrange((player) => {
      const won = { uid: player.uid, id: WEAK, winName: 'Bo', reward: [{ id: crystal, num: 5 }] };
      changingTeam(player)!.assists = [won];
    });
  await win();
  // What waits for the player is still there on the next floor.
  await (await open('lyShenYuanNextFloor')).tap('btnPay');
  await wait(0.5);
  const before = amountOf(me(), crystal);
  expect(hasDot(AbyssDot.LOG)).toBe(true);
  await (await open('lyShenYuanLog')).tap('btnClaim');
  expect([amountOf(me(), crystal), hasDot(AbyssDot.LOG)]).toEqual([before + 5, false]);

  await win();
  await skip({ days: 5 });
  expect(me().view.mails.some(({ param }) => param?.[0] === 'Bo')).toBe(true);
});

it('shows what the player has met once a lost connection is back', async () => {
  const screen = await explore();
  await cutConnection(() =>
    realm().transact(() => {
      changeAbyss(me()).event = { id: SILVER };
      earn(me(), { score: 50_000, hearts: 0 });
    }),
  );
  await wait(0.5);
  expect([screen.has('btnExplore'), screen.has('btnAct')]).toEqual([false, true]);
  expect(screen.textOf('rank')).toContain('Rank 1 ');
});

it('finds a chest, which opens with its key', async () => {
  const screen = await explore();
  await meet(SILVER);
  // Nobody can go down and leave it behind.
  const way = await open('lyShenYuanNextFloor');
  await way.tap('btnPay');
  expect(takeTips()).toEqual(['Deal with what stands before you first']);
  await way.tap('btnClose');
  await screen.tap('btnAct');
  expect(me().view.abyss.silverBox).toBe(4);
  const [key] = parameters().symyBoxOpen![0]!;
  const keys = amountOf(me(), key);
  const box = await open('lyShenYuanBox');
  await box.part('slot0').tap('btnOpen');
  expect([me().view.abyss.silverBox, amountOf(me(), key)]).toEqual([3, keys - 1]);
  await layer('lyShowReward').tap('clickMask');
  await arrange((player) => void pay(player, [[key, keys - 1]]));
  await box.part('slot0').tap('btnOpen');
  expect([isOpen('lyShenYuanBox'), me().view.abyss.silverBox]).toEqual([false, 3]);
});

it('meets a trader who stays for two hours', async () => {
  const screen = await explore();
  await meet(OFFER);
  await screen.tap('btnAct');
  expect(layer('lyShenYuanShop').text).toContain('Left: 2');
  expect(screen.has('btnGift')).toBe(true);
  await skip({ hours: 2 });
  await wait(1);
  expect([isOpen('lyShenYuanShop'), screen.has('btnGift')]).toEqual([false, false]);
});
