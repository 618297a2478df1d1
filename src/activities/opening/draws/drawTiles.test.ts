import { expect, it } from 'vitest';
import { enter, layer, loseNextReply, me, open, screen, skip, startAtLevel, takeTips, wait } from '#play';
import { count } from '#realm/server/points';
import { gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { ELogId } from '@/core/constants/logIds';
import { NormalActivityProto } from '../../activityProto';
import { DrawType } from '../../normal/normalData';

const ownCards = () => me().view.cards.length;

it('turns over four tiles of ten cards, of which the player keeps one', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  const hub = await open('lyNewServerActivities');
  const isLit = () => hub.part('banner', 'Limited draw').has('pfRedPoint');
  expect(isLit()).toBe(true);
  await hub.tapText('Limited draw');
  const draw = layer('lyXSCrazyDraw');
  expect(draw.textOf('lbRound')).toBe('1/3 rounds');
  await draw.tap('btnJumpAnim');
  const before = ownCards();
  for (let tile = 0; tile < 4; tile++) {
    if (tile === 3) {
      await draw.tap('btn', 0);
      expect(takeTips()).toEqual(['Turn all four cards over before you choose']);
    }
    await draw.tap('btn', tile);
    gui.closeLayer('lyDFRecruitAction');
    await wait(0.3);
  }
  expect(ownCards()).toBe(before);
  await draw.tap('btn', 2);
  await screen.tapText('OK');
  await wait(0.3);
  expect([ownCards() - before, draw.textOf('lbRound')]).toEqual([10, '2/3 rounds']);
  gui.closeLayer('lyShowReward');
  gui.closeLayer('lyXSCrazyDraw');
  await wait(0.3);
  expect(isLit()).toBe(false);
});

it('is over after the last choice, even if its reply is lost', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 20);
      count(player, 'campTowerNum', 40);
      player.data.drawTiles.limitDraw.round = 3;
    },
  });
  const draw = await open('lyXSCrazyDraw', { type: DrawType.limit });
  await draw.tap('btnJumpAnim');
  for (let tile = 0; tile < 4; tile++) {
    await draw.tap('btn', tile);
    gui.closeLayer('lyDFRecruitAction');
    await wait(0.3);
  }
  await draw.tap('btn', 2);
  loseNextReply(NormalActivityProto.LIMIT_DRAW_CHOOSE);
  await screen.tapText('OK');
  await takeReward();
  expect(draw.textOf('btn')).toBe('Done');
});

it('opens the crazy draw when the limited draw is over, and leads to the task of its round', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  const draw = await open('lyXSCrazyDraw');
  await skip({ days: 6 });
  expect(draw.has('btnGo')).toBe(false);
  await skip({ days: 1 });
  expect([draw.has('btnGo'), draw.textOf('lbTask')]).toEqual([true, expect.stringContaining('500 levels')]);
  await draw.tap('btn', 0);
  expect(takeTips()).toEqual(['Raise cards by 500 levels']);
});

it('sends the cards that were turned over when the limited draw ends before the choice', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 20) });
  await (await open('lyXSCrazyDraw', { type: DrawType.limit })).tap('btn', 1);
  const turned = me().view.drawTiles.limitDraw.water;
  await skip({ days: 8 });
  const letters = me().view.mails.filter(({ mailId }) => mailId === ELogId.MAIL_LIMIT_DRAW);
  const sent = letters.map(({ items }) => items.flatMap(({ id, num }) => Array<number>(num).fill(id)).toSorted());
  expect([turned.length, sent]).toEqual([10, [turned.toSorted()]]);
});
