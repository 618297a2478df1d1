import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  layer,
  loseNextReply,
  me,
  open,
  requestsTo,
  takeTips,
  tapOutside,
  whileDelayed,
} from '#play';
import { BROCADE } from '#content/player/brocade';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId } from '@/core/constants/goods';
import { AdditionalProto } from '@/growth/additional/additionalTypes';

const { XIAN_SHI } = EResourceId;
const UNCUT_JADE = 3106;

it.each([
  ['clothes', 1, 'pfMainUIRoot_pfSettingSkin', AdditionalProto.LVUPCLOTHOTHES, '+120'],
  ['plat', 2, 'pfMainUIRoot_pfSettingTaiZi', AdditionalProto.LVUPPLAT, '+80'],
] as const)('unlocks, raises and wears %s', async (key, idx, dot, levelUp, secondGain) => {
  await enter('new', { arrange: ({ data }) => void (data.userInfo.xianYu = 400) });
  expect(hasDot(dot)).toBe(false);
  const page = await open('lySettingUser', { idx });
  expect([page.has('noTips'), page.has('btnWear'), page.has('btnUnlock')]).toEqual([true, false, false]);
  await page.tap('cell', 1);
  await page.tap('btnUnlock');
  expect(takeTips()).toEqual([expect.stringContaining('Not enough')]);

  await arrange((player) =>
    give(player, [
      [BROCADE, 1],
      [UNCUT_JADE, 50],
      [XIAN_SHI, 100_000],
    ]),
  );
  expect(hasDot(dot)).toBe(true);
  // What came with a new login is as new as what was pushed.
  loseNextReply(key === 'clothes' ? AdditionalProto.UNLOCK_CLOTHES : AdditionalProto.UNLOCK_PLAT);
  await page.tap('btnUnlock');
  expect(layer('lySettingResult').texts).toContain('Unlocked');
  await tapOutside();
  expect([amountOf(me(), BROCADE), hasDot(dot)]).toEqual([0, true]);
  await page.tapText('Lv 1/5');
  expect(hasDot(dot)).toBe(false);

  await whileDelayed(levelUp, async () => {
    await page.tap('btnUp');
    await page.tap('btnUp');
  });
  expect(requestsTo(levelUp)).toHaveLength(1);
  expect(page.texts).toEqual(expect.arrayContaining(['Lv 2/5', secondGain]));

  await page.tap('btnWear');
  expect([me().view.userInfo[key], page.has('worn'), page.has('btnWear')]).toEqual([1002, true, false]);
  expect(me().view.looks.icons.includes(1009)).toBe(key === 'clothes');
});

it('offers no level-up at the top level, and steps through the plats', async () => {
  await enter('rich', { arrange: ({ data }) => void (data.looks.plat = [{ id: 1002, lv: 5 }]) });
  const page = await open('lySettingUser', { idx: 2 });
  expect(page.has('btnLeft')).toBe(false);
  await page.tap('btnRight');
  expect([page.textOf('nameL'), page.has('btnUp'), page.part('spend').texts]).toEqual(['Lotus terrace', false, []]);
  for (let step = 0; step < 4; step++) await page.tap('btnRight');
  expect([page.textOf('nameL'), page.has('btnRight'), page.has('cell select')]).toEqual([
    'Terrace of flames',
    false,
    true,
  ]);
});
