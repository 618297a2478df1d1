/*
 * Plays through the rite's screens as a player would, by opening a layer, tapping names or texts
 * and reading back what stands on it. Where no data reaches a screen by itself, the test puts some
 * into the component's public field and makes it draw again.
 */
import { expect, it } from 'vitest';
import { enter, layer, open, takeTips, wait } from '#play';
import { LyLTDJPassWin } from './lyLTDJPassWin';
import { PfLTDJXianBang } from './pfLTDJXianBang';

it('leads through the stages of the rite, and stays where one is not ready', async () => {
  await enter('rich');
  const rite = await open('lyLTDJMain');
  await rite.tapText('Schedule');
  await rite.tapText('Thanks');
  expect(takeTips()).toEqual(['Coming soon']);
  // The board is still a child of the content, only inactive, and `has` counts that as absent. The
  // tap on a stage without a panel must leave the schedule up.
  expect([rite.has('pfLTDJXianBang'), rite.has('pfLTDJSaiCheng')]).toEqual([false, true]);
  await rite.tapText('Immortals');
  expect([rite.has('pfLTDJXianBang'), rite.has('pfLTDJSaiCheng')]).toEqual([true, false]);
});

it('unrolls the realm groups with the first tap, and takes one', async () => {
  await enter('rich');
  const bets = await open('lyLTDJGuess');
  await bets.tap('btnSelecte');
  // The list takes 0.3 seconds to unroll, so its rows can be tapped only after a wait.
  await wait(1);
  await bets.tapText('Spirit group');
  expect(bets.textOf('lb_name')).toBe('Spirit group');
});

it('shows the leaders and the past winners once there are some', async () => {
  await enter('rich');
  const rite = await open('lyLTDJMain');
  const board = rite.part('pfLTDJXianBang');
  board.node.getComponent(PfLTDJXianBang)!.infos = [{ name: 'Han', jiFen: 1200, sid: 1, title: 1 }];
  // Leaving the board and coming back makes the main screen call `init` on the kept panel, which
  // then draws the new infos.
  await rite.tapText('Schedule');
  await rite.tapText('Immortals');
  expect([board.textOf('userName'), board.textOf('jiFen'), board.has('empty')]).toEqual(['Han', '1.2K', false]);

  await rite.tap('btnBattlePass');
  const past = layer('lyLTDJPassWin');
  const screen = past.node.getComponent(LyLTDJPassWin)!;
  expect([past.has('btnl'), past.has('btnr'), past.has('winner')]).toEqual([false, false, false]);
  screen.winners = [{ name: 'Han', lv: 21 }, { name: 'Mo' }];
  // The winners are read only while showing, so a new list needs another `init`.
  screen.init();
  await past.tap('btnr');
  expect([past.textOf('userName'), past.textOf('lv'), past.has('btnr')]).toEqual(['Mo', 'Level: Nothing yet', false]);
  await past.tap('btnl');
  expect([past.textOf('userName'), past.textOf('lv'), past.has('btnl')]).toEqual(['Han', 'Level: 21', false]);
});
