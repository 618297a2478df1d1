import { expect, it } from 'vitest';
import { arrange, enter, layer, open } from '#play';
import { EUpGradeType } from './upGradeType';

it.each([
  [19, false],
  [20, true],
])('lists what a realm brings only on entering it: from level %i', async (lv, isNewRealm) => {
  await enter('rich', { arrange: ({ data }) => void (data.userInfo.lv = lv) });
  await arrange((player) => player.notify({ userInfo: { lv: ++player.data.userInfo.lv } }));
  await open('lySMCardUpStarResult', { type: EUpGradeType.USERLV });
  const result = layer('lySMCardUpStarResult');
  expect(result.has('pfUpgradeUnlock')).toBe(isNewRealm);
  expect(result.part('attr', 'Attack').text).toMatch(/\(\+\d/);
});
