import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  cutConnection,
  enter,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  skip,
  startAtLevel,
  swallowNextReply,
  takeTips,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { addScore, bestOf } from '#realm/sect/duel/duelGroup';
import { buildFor, expel, sectOf, withdraw } from '#realm/sect/sects';
import { ask } from '#realm/server/testing';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import type { LayerName } from '@/ui/frame/base/layers';
import { uiLink } from '@/shell/links/uiLink';
import { chatMgr } from '@/social/chat/chatMgr';
import { ZongMenProto } from '../sectEvents';
import { joinSect } from '../testing';
import { zongMenMgr } from '../zongMenMgr';

const JADE = 202;

/** The screen that a player of level 30 without a sect reaches from home. */
async function lookAround() {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  await arrange((player) => give(player, [[JADE, 400]]));
  const home = await open('lyDFMain' as LayerName);
  await home.tap('lyZMMain');
  return layer('lyZMSearch');
}

it('leads a player without a sect to one that takes him in', async () => {
  const search = await lookAround();
  const row = search.part('sect', 'Join');
  const name = row.textOf('name');
  await row.tap('logo');
  const card = layer('lyZMMingTie');
  expect(card.textOf('sectName')).toBe(name);
  refuseNext(ZongMenProto.APPLY, EStatusCode.SECT_FULL);
  await card.tap('btnJoin');
  expect(takeTips()).toEqual(['The sect is full']);
  await card.tap('btnJoin');

  expect([isOpen('lyZMSearch'), isOpen('lyZMMingTie')]).toEqual([false, false]);
  expect(layer('lyZMMain').textOf('sectName')).toBe(name);
  expect(sectOf(me())!.name).toBe(name);
});

it('shows what has happened in the sect before', async () => {
  await enter('new', { day: 30, arrange: (player) => startAtLevel(player, 30) });
  chatMgr.initChatData();
  const search = await open('lyZMSearch');
  await search.part('sect', 'Join').tap('btnJoin');
  await layer('lyZMMain').tap('btnLog');
  const days = layer('lyZMRiZhi').texts.filter((text) => /^\d+\/\d+$/.test(text));
  expect(days.slice(0, 2)).toEqual(['4/1', '3/31']);
});

it('is shown by every link to the sect', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  const chat = await open('lyChatMain');
  await chat.tapText('Sect');
  await chat.tap('btnGo');
  expect(layer('lyZMSearch').parts('sect').length).toBeGreaterThan(4);
  closeAll();
  uiLink.goto(2017);
  await wait();
  expect([isOpen('lyZMMain'), isOpen('lyZMSearch')]).toEqual([false, true]);
  closeAll();
  uiLink.goto('lyZMJisi');
  await wait();
  expect([isOpen('lyZMJisi'), isOpen('lyZMSearch')]).toEqual([false, true]);
});

it('finds a sect by a part of its name, and waits for its answer', async () => {
  const search = await lookAround();
  const name = search.part('sect', 'Apply').textOf('name');
  await search.part('editName').type(name.slice(1, 6).toUpperCase());
  await search.tapText('Search');
  expect(search.parts('sect').map((row) => row.textOf('name'))).toEqual([name]);
  await search.part('sect').tap('btnJoin');
  const answer = () => search.part('sect').textOf('btnJoin');
  expect(answer()).toBe('Applied');
  // An officer rejects him, and he tries once more.
  await arrange((player) => withdraw(player));
  await wait(1);
  expect(answer()).toBe('Apply');
  await search.part('sect').tap('btnJoin');
  expect([answer(), takeTips().length]).toEqual(['Applied', 2]);
  await skip({ hours: 1 });
  expect(takeTips()).toContainEqual(expect.stringContaining(`Welcome to ${name}`));
  expect(layer('lyZMMain').textOf('sectName')).toBe(name);
  // Had he been away, a letter would tell him.
  expect(me().view.mails).toMatchObject([{ mailId: ELogId.MAIL_SECT_ACCEPTED, param: [name] }]);
});

it('enters the new sect also when the answer was lost', async () => {
  const search = await lookAround();
  await search.tap('btnCreate');
  await layer('lyZMCreate').part('editName').type('Owl Tower');
  await layer('lyZMCreate').tap('btnOk');
  swallowNextReply(ZongMenProto.CREATE);
  await alert.confirm();
  // The answer holds the sect as it was when it was founded.
  await cutConnection(() => arrange((player) => buildFor(player, 70)));
  await wait(12);
  expect(layer('lyZMMain').textOf('sectName')).toBe('Owl Tower');
  expect(zongMenMgr.getData().buildValue).toBe(70);
});

it('names the wait after a sect before the player chooses another', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      player.data.sectLeaveTs = player.realm.now() - 3 * HOUR_MS;
    },
  });
  const search = await open('lyZMSearch');
  await search.tap('btnCreate');
  await search.part('sect', 'Join').tap('btnJoin');
  const wait = expect.stringMatching(/in (5h|4h 59m)/);
  expect([isOpen('lyZMCreate'), takeTips()]).toEqual([false, [wait, wait]]);
});

it('founds a sect for its price', async () => {
  const search = await lookAround();
  await search.tap('btnCreate');
  const page = layer('lyZMCreate');
  await page.tap('btnOk');
  expect(takeTips()).toEqual(['Give the sect a name']);
  await page.part('editName').type('Owl Tower');
  await page.tap('logoCell', 6);
  await page.tap('btnOk');
  await alert.confirm();
  expect(layer('lyZMMain').textOf('sectName')).toBe('Owl Tower');
  expect([sectOf(me())!.icon, amountOf(me(), JADE)]).toEqual([7, 100]);
});

it('founds a sect whose duels count, whatever the former sect had reached', async () => {
  await enter('rich');
  await arrange((player) => {
    addScore(player, 500);
    expel(player);
    joinSect(player);
    expel(player);
  });
  ask(me(), ZongMenProto.CREATE, { name: 'Owl Tower', icon: 1 });
  await arrange((player) => addScore(player, 5));
  expect(bestOf(me())).toBe(5);
});
