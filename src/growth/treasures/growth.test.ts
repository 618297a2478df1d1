/*
 * Checks that the client and the realm arrive at the same strength. A spell, an artifact and a
 * treasure are each raised through their own layer, after which growth records and total power are
 * compared. A second test follows the buttons of the cultivation tab to their layers.
 */
import { expect, it } from 'vitest';
import { enter, isOpen, me, open, relogin, screen } from '#play';
import { growthOf } from '#realm/cards/formation.system';
import { getRoleOpts } from '@/battle/attributes/playerGrowth';
import { gxls } from '@/config/gxls';
import { getUserFinalAttr } from '@/player/finalAttributes';
import { userMgr } from '@/player/userMgr';

const raises = {
  'a spell': async () => (await open('lyXianShuXiuLian', { id: 2 })).tap('btnUp'),
  'an artifact': async () => (await open('lySQMain', { idx: 0, data: { id: 3 } })).tap('btnUp'),
  'a treasure': async () => (await open('lyLBUpLv', { idx: 0, data: { id: 2 } })).tap('btnUp'),
};

/**
 * Compares the growth records before the power computed from them, so a failure shows whether the
 * data or the calculation differs.
 */
function expectAgreement(): void {
  const { xianShu, shenQi, lingBao } = growthOf(me());
  expect(getRoleOpts()).toMatchObject({ xianShu, shenQi, lingBao });
  expect(gxls.getter.calcCE(getUserFinalAttr())).toBe(me().view.userInfo.roleCe);
}

it.each(Object.entries(raises))('raising %s makes the player stronger on both sides alike', async (_name, raise) => {
  await enter('rich');
  const before = userMgr.ce;
  await raise();
  expect(userMgr.ce).toBeGreaterThan(before);
  expectAgreement();
  // After a new login the client is filled from login data instead of the changes made during
  // play, and both ways must give the same figures.
  await relogin();
  expectAgreement();
});

it.each([
  ['btn0', 'lySQMain'],
  ['btn1', 'lyLBMain'],
  ['btn2', 'lyXianShuMain'],
] as const)('%s of the cultivation tab leads to %s', async (button, name) => {
  await enter('rich');
  await open('lyXLMain');
  await screen.tap(button);
  expect(isOpen(name)).toBe(true);
});
