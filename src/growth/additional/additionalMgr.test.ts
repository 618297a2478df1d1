import { expect, it } from 'vitest';
import {
  arrange,
  cutConnection,
  enter,
  isOpen,
  layer,
  me,
  open,
  realm,
  relogin,
  skip,
  startBattle,
  takeTips,
  until,
  wait,
} from '#play';
import { giveTitle, takeTitle } from '#realm/growth/looks.system';
import { amountOf } from '#realm/server/goods';
import { attributePill } from '#content/growth/cultivation/pills';
import { headFrameItem, titleItem } from '#content/growth/looks';
import { EMgr, gmgr, gnet, gui, gxls } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { bagMgr } from '@/items/bag/bagMgr';
import { ceMgr } from '@/player/ceMgr';
import { getUserFinalAttr } from '@/player/finalAttributes';
import { userMgr } from '@/player/userMgr';
import { additionalMgr } from './additionalMgr';
import { AdditionalProto } from './additionalTypes';
import { storedIds } from './newMarks';
import { UNSHOWN_TITLES } from './titleStore';

const [PERMANENT, WEEKLY] = [1001, 1005];

async function use(id: number, num = 1) {
  bagMgr.sendUse([{ id, num }]);
  await wait(0.5);
}

it.each([
  ['a pill', () => use(attributePill(1), 3)],
  ['new clothes', () => additionalMgr.sendUnlockClothes({ id: 1003 })],
  ['better clothes', () => additionalMgr.sendLvUpClothes(1002)],
  ['a new plat', () => additionalMgr.sendUnlockPlat({ id: 1003 })],
  ['a better plat', () => additionalMgr.sendLvUpPlat(1002)],
  ['a title', () => use(titleItem(0))],
])('%s raises the power alike on both sides', async (_name, raise) => {
  await enter('rich');
  const tab = await open('lyXLMain');
  const before = ceMgr.fightNum;
  await raise();
  await wait(0.5);
  const { ce, roleCe } = me().view.userInfo;
  expect(ce).toBeGreaterThan(before);
  expect([ceMgr.fightNum, gxls.getter.calcCE(getUserFinalAttr())]).toEqual([ce, roleCe]);
  expect(tab.textOf('power')).toBe(String(roleCe));
  expect(gmgr.get(EMgr.ADDITIONAL).titlesIDs).toEqual(me().view.looks.title.map(({ id }) => id));
});

it('refuses what would be wasted or is not owned, and keeps the items', async () => {
  await enter('rich');
  await use(attributePill(1), 20);
  expect(takeTips().join()).toContain('you have taken all 20');
  await use(headFrameItem(1));
  expect([takeTips(), additionalMgr.headIconFramesRed()]).toEqual([['Unlocked'], true]);
  const held = () => [attributePill(1), headFrameItem(1), titleItem(0)].map((id) => amountOf(me(), id));
  const before = held();
  await use(attributePill(1));
  await use(headFrameItem(1));
  await use(titleItem(0), 2);
  userMgr.setClothes(1004);
  userMgr.setHeadIconFrame(1002);
  await wait(0.5);
  expect([held(), takeTips().length]).toEqual([before, 4]);
  expect(me().view.userInfo).toMatchObject({ clothes: 1001, headIconFrame: { id: 1002 } });
});

it('shows a title that came while the connection was down', async () => {
  await enter('rich', { home: true });
  await open('lyBag');
  await cutConnection(() => realm().transact(() => giveTitle(me(), PERMANENT)));
  await until(() => isOpen('lyReceiveChengHao'), 30);
});

it('passes over a title that is lost before the battle ends', async () => {
  await enter('rich', { home: true });
  await startBattle(EFightType.BU_ZHOU_SHAN);
  await arrange((player) => [PERMANENT, WEEKLY].forEach((id) => giveTitle(player, id)));
  await cutConnection(() => realm().transact(() => takeTitle(me(), PERMANENT)));
  fightMgr.close();
  await until(() => isOpen('lyReceiveChengHao'));
  await wait(0.5);
  await layer('lyReceiveChengHao').tap('btnNode');
  expect(isOpen('lyReceiveChengHao')).toBe(false);
});

it('shows every new title once, and takes off one that runs out', async () => {
  await enter('rich', { home: true });
  await open('lyBag');
  await arrange((player) => [PERMANENT, WEEKLY].forEach((id) => giveTitle(player, id)));
  await until(() => isOpen('lyReceiveChengHao'));
  await wait(0.5);
  const popUp = layer('lyReceiveChengHao');
  expect(popUp.textOf('lTitle')).toBe('First Steps');
  await popUp.tap('btnNode');
  expect([popUp.textOf('lTitle'), popUp.has('btnNode')]).toEqual(['Talk of the Town', false]);

  gnet.send(AdditionalProto.SET_TITLE, { id: WEEKLY });
  await wait(0.5);
  expect(additionalMgr.title.id).toBe(WEEKLY);
  gui.closeLayer('all');
  await skip({ days: 8 });
  await wait(2);
  expect([additionalMgr.titlesIDs, additionalMgr.newTitles]).toEqual([[PERMANENT], [PERMANENT]]);
  await relogin();
  await wait(2);
  expect([additionalMgr.title.id, storedIds(UNSHOWN_TITLES)]).toEqual([0, []]);
});
