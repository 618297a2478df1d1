import { expect, it } from 'vitest';
import { enter, open, takeTips, wait } from '#play';

it('leads through the stages of the rite, and stays where one is not ready', async () => {
  await enter('rich');
  const rite = await open('lyLTDJMain');
  await rite.tapText('Schedule');
  await rite.tapText('Thanks');
  expect(takeTips()).toEqual(['Coming soon']);
  expect([rite.has('pfLTDJXianBang'), rite.has('pfLTDJSaiCheng')]).toEqual([false, true]);
  await rite.tapText('Immortals');
  expect([rite.has('pfLTDJXianBang'), rite.has('pfLTDJSaiCheng')]).toEqual([true, false]);
});

it('unrolls the realm groups with the first tap, and takes one', async () => {
  await enter('rich');
  const bets = await open('lyLTDJGuess');
  await bets.tap('btnSelecte');
  await wait(1);
  await bets.tapText('Spirit group');
  expect(bets.textOf('lb_name')).toBe('Spirit group');
});
