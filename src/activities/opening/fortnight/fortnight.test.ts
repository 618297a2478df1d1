import { expect, it } from 'vitest';
import { arrange, enter, me, open, screen, skip, startAtLevel, takeTips, until } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { linkOfLayer } from '#realm/social/prizes';
import { EResourceId } from '@/game';
import { takeReward } from '@/recharge/testing';

const LANTERN = 1101;

it('pays for the tasks of a day, then for the points that they bring', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  const steps = await open('lyNewSeverGift');
  await arrange((player) => {
    count(player, 'cardUpgrade', 30);
    count(player, 'campTowerNum', 8);
    count(player, 'anyCard', 10);
  });
  for (const tab of [...Array(3).fill('Practice'), ...Array(3).fill('Journey'), 'Luck', 'Luck']) {
    await steps.tapText(tab);
    await steps.tapText('Claim');
    await takeReward();
  }
  expect(steps.textOf('points')).toBe('80');
  const lanterns = amountOf(me(), LANTERN);
  await steps.parts('prize')[0]!.tap('pfItem');
  await takeReward();
  expect(amountOf(me(), LANTERN) - lanterns).toBe(5);
});

it('sells the goods of each day from that day on, until the fortnight ends', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  const steps = await open('lyNewSeverGift');
  await steps.tapText('The summit');
  await steps.tap('day', 1);
  expect(takeTips()).toHaveLength(2);

  await steps.tapText('Shop');
  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  await steps.tap('btnBuy', 0);
  await takeReward();
  expect([amountOf(me(), EResourceId.XIAN_SHI) - stones, steps.parts('soldOut').length]).toEqual([6000, 1]);

  await skip({ days: 7 });
  await until(() => steps.has('week1 pfRedPoint'));
  await steps.tapText('The summit');
  expect(steps.textOf('motto')).toMatch(/how far/);
  await skip({ days: 6 });
  await steps.tap('btnBuy', 0);
  await takeReward();
  await arrange((player) => give(player, [[EResourceId.XIAN_SHI, 1e6]]));
  await skip({ days: 1 });
  await steps.tap('btnBuy', 1);
  expect(takeTips().at(-1)).toBe('It is over');
  // Nothing was earned, so nothing comes by letter.
  const link = String(linkOfLayer('lyNewSeverGift'));
  expect(me().view.mails.filter(({ param }) => param[0] === link)).toEqual([]);
});

it('lists what the recharges of a week give', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  const steps = await open('lyNewSeverGift');
  await steps.tapText('Luck');
  await steps.tap('btnReward');
  expect(screen.part('lyNewSeverGiftReward').textOf('text', 0)).toBe('Recharge ¥6 (Day 1)');
});
