import { expect, it } from 'vitest';
import { give } from '#realm/server/goods';
import { gxls } from '@/config/gxls';
import { gd } from '@/core/data/gd';
import { gnet } from '@/net/gnet';
import { BagProto } from '@/items/bag/bagData';
import { gui } from '@/ui/frame/gui';
import { alert, arrange, enter, join, me, open, realm, relogin, requestsTo, screen, skip } from '.';
import { closeAll, isOpen, takeProblems, tapOutside, wait, whileDelayed } from '.';

const ELIXIR = 1004;

it('refuses to tap what a finger cannot reach', async () => {
  await enter();
  const bag = await open('lyBag');
  expect(() => bag.textOf('nothing')).toThrow(/lyBag > nothing is not shown. Names: .*grid/);
  let answer = '';
  gui.alert({ content: 'Sure?', ok: { cb: () => (answer = 'yes') }, cancel: { cb: () => (answer = 'no') } });
  await expect(bag.tap('pfItem')).rejects.toThrow(/covered by .*lyAlert/);
  expect(alert.text).toBe('Sure?');
  await alert.cancel();
  expect([answer, alert.text]).toEqual(['no', undefined]);
});

it('drags a list until a part is in sight', async () => {
  await enter();
  const bag = await open('lyBag');
  const last = bag.parts('tab').at(-1)!;
  await expect(last.tap()).rejects.toThrow(/out of sight/);
  await (await bag.part('tabs').scrollTo('tab', last.text, 'right')).tap();
});

it('keeps one clock for realm and client, across a new day and a new login', async () => {
  await enter('new', { at: '2027-03-06T23:00' });
  const { day } = me().data;
  await skip({ hours: 2 });
  expect(me().data.day).not.toEqual(day);
  await arrange(() => realm().moveClock(realm().now() + 3_600_000));
  await relogin();
  await wait(60);
  expect(new Date(gd.sysTs).toString()).toContain('Mar 07 2027 02:01');
  expect(gd.sysTs).toBe(realm().now());
});

it.each(['rich', 'new'] as const)('lets a second player act beside a %s one', async (kind) => {
  await enter(kind, { home: true });
  // A new player's story opens with a battle, which covers the main screen.
  expect(screen.texts).toContain(kind === 'new' ? 'Skip step' : me().data.name);
  const bo = await join('Bo', 'rich');
  expect(bo.player.data.sid).toBe(me().data.sid);
  await arrange(() => give(bo.player, [[ELIXIR, 1]]));
  expect((await bo.send(BagProto.ITEM_USE, { items: [{ id: ELIXIR, num: 1 }] })).rc).toBe(0);
  expect(bo.pushes).not.toEqual([]);
  await bo.leave();
  expect(realm().isOnline(bo.uid)).toBe(false);
});

it('begins with the original tables, whatever was done to them before', async () => {
  await enter();
  const original = JSON.stringify(gxls.tables);
  const changes = [
    () => gxls.reset(),
    () => (gxls.tables.globalItem = {}),
    () => (gxls.tables.globalItem![ELIXIR]!.quality = 99),
    () => delete gxls.tables.globalItem![ELIXIR],
  ];
  for (const change of changes) {
    change();
    await enter();
    expect(JSON.stringify(gxls.tables) === original, String(change)).toBe(true);
  }
});

it('delays a request, and collects what the game logs', async () => {
  await enter();
  await whileDelayed(BagProto.ITEM_USE, async () => {
    gnet.send(BagProto.ITEM_USE, { items: [{ id: ELIXIR, num: 1 }] });
    await wait(2);
    expect(requestsTo(BagProto.ITEM_USE)).toEqual([]);
  });
  expect(requestsTo(BagProto.ITEM_USE)).toHaveLength(1);
  console.warn('odd');
  expect(takeProblems()).toEqual(['odd']);
});

it.fails('fails a test in which the game logs an error', async () => {
  await enter();
  console.error('broken');
});

it('types into an edit box, and closes a dialog by a tap beside it', async () => {
  await enter();
  const login = await open('lyLogin');
  await login.type('somebody');
  expect(login.texts).toContain('somebody');
  closeAll();
  await open('lyItemDetail2');
  await tapOutside();
  expect(isOpen('lyItemDetail2')).toBe(false);
});
