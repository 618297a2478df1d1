import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  until,
} from '#play';
import { inspect } from '../../../play/tour/inspect';
import { giveFrame, giveTitle } from '#realm/growth/looks.system';
import { EStatusCode, EXlsName, gxls } from '@/game';
import { AdditionalProto } from '@/growth/additional/additionalTypes';
import { UserProto } from '../userEvents';

it('wears an owned head icon, stays on the old one after a refusal, and leads to a locked one', async () => {
  await enter('rich', { arrange: ({ data }) => void (data.looks.icons = []) });
  const page = await open('lySettingHeadMsg', { idx: 1 });
  await page.tap('cell', 1);
  refuseNext(UserProto.SET_ICON, EStatusCode.NOT_OPEN);
  await page.tap('btnOK');
  expect([page.part('cell', 0).has('select'), page.has('inUse')]).toEqual([true, true]);

  await page.tap('cell', 1);
  await page.tap('btnOK');
  expect([me().view.userInfo.icon, page.part('cell', 1).has('use')]).toEqual([1002, true]);

  await page.tap('cell', 0);
  loseNextReply(UserProto.SET_ICON);
  await page.tap('btnOK');
  await until(() => page.has('inUse'));

  await page.tap('lock', 0);
  expect([page.textOf('name'), page.has('btnOK')]).toEqual(['Violet dawn', false]);
  await page.tap('btnGo');
  expect(isOpen('lySettingUser')).toBe(true);
});

it.each([
  ['headIconFrame', 2, 1, 'pfMainUIRoot_pfSettingUser_pfSettingHeadIconFrame'],
  ['bubbleFrame', 3, 1, 'pfMainUIRoot_pfSettingUser_pfSettingBubbleFrame'],
] as const)('lists a new %s with the owned ones, clears its dot and wears it', async (kind, idx, place, dot) => {
  await enter('new');
  await arrange((player) => giveFrame(player, kind, 1005));
  const page = await open('lySettingHeadMsg', { idx });
  expect([hasDot(dot), page.part('cell', 0).has('use')]).toEqual([true, true]);
  expect(page.parts('cell').filter((cell) => cell.has('pfRedPoint'))).toHaveLength(1);
  await page.tap('cell', place);
  await page.tap('btnOK');
  expect([hasDot(dot), me().view.userInfo[kind]]).toEqual([false, { id: 1005 }]);
});

it('lists running titles before permanent and missing ones, and wears one', async () => {
  await enter('new', { arrange: (player) => [1003, 1005].forEach((id) => giveTitle(player, id)) });
  await until(() => isOpen('lyReceiveChengHao'));
  await closeAll();
  const page = await open('lySettingHeadMsg', {});
  expect(page.part('grid').texts.slice(0, 3)).toEqual(['Talk of the Town', 'Void Walker', 'First Steps']);
  expect(hasDot('pfMainUIRoot_pfSettingUser_pfChengHao')).toBe(true);

  await page.tap('cell', 1);
  await page.tap('btnOK');
  await page.tap('btnOK');
  expect(takeTips()).toEqual(['You now wear this title', 'You wear this title already']);
  expect(requestsTo(AdditionalProto.SET_TITLE)).toEqual([{ id: 1003 }]);
  expect(hasDot('pfMainUIRoot_pfSettingUser_pfChengHao')).toBe(false);
});

it('has room for the description of every title', async () => {
  await enter('new');
  const page = await open('lySettingHeadMsg', {});
  for (const cell of page.parts('cell')) {
    await cell.tap();
    expect(inspect(page.node)).toEqual([]);
  }
});

it('takes off a title that runs out while the profile is open', async () => {
  await enter('new', { arrange: (player) => giveTitle(player, 1005) });
  await until(() => isOpen('lyReceiveChengHao'));
  await closeAll();
  await (await open('lySettingHeadMsg', {})).tap('btnOK');
  await closeAll();
  const badge = (await open('lySettingUser')).part('pfChengHaoItem');
  expect(badge.texts).toEqual(['Talk of the Town']);
  await skip({ days: 7 });
  expect(badge.texts).toEqual([]);
});

it('names a source for every look that must be unlocked', async () => {
  await enter('new');
  for (const name of [EXlsName.HEAD_ICON, EXlsName.HEAD_ICON_FRAME, EXlsName.BUBBLE_FRAME])
    expect(Object.values(gxls.getter.getConfigByName(name)!).filter(({ para, link }) => para && !link)).toEqual([]);
});
