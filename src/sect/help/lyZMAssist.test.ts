import { expect, it } from 'vitest';
import { enter, hasDot, layer, me, open, refuseNext, skip, startAtLevel, takeTips, wait } from '#play';
import { amountOf } from '#realm/server/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { ZongMenProto } from '../sectEvents';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';

const CORES = 3001;

async function start() {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
    },
  });
  // The others need a day to run short of things.
  await skip({ hours: 24 });
  return open('lyZMAssist');
}

it('asks for an item, which the others bring within hours', async () => {
  const assist = await start();
  await assist.tap('item1');
  const choice = layer('lyZMAssistSelect');
  await choice.tap('btnAsk');
  expect(takeTips()).toEqual(['Choose something first']);
  await choice.tap('itemCell');
  await choice.tap('btnAsk');
  expect(assist.textOf('item1 itemName')).toBe('Spirit core');
  await assist.tap('btnClaim');
  expect(takeTips()).toEqual(['It still needs more helping hands']);

  await skip({ hours: 24 });
  expect(hasDot(SectDot.OWN_ASSIST)).toBe(true);
  const before = amountOf(me(), CORES);
  const again = await open('lyZMAssist');
  await again.tap('btnClaim');
  expect(amountOf(me(), CORES)).toBe(before + 5);
});

it('helps others for free, then for stones, and opens the chest', async () => {
  const assist = await start();
  await assist.tapText('The others');
  expect(hasDot(SectDot.OTHERS_ASSIST)).toBe(false);
  refuseNext(ZongMenProto.ASSIS, EStatusCode.SECT_HELP_GONE);
  await assist.tap('btnAssist');
  expect(takeTips()).toEqual(['Somebody else was faster']);
  for (let given = 0; given < 4; given++) {
    expect(assist.textOf('left')).toBe(`Free help left: ${5 - given}/5`);
    await assist.tap('btnAssist');
    await wait(0.5);
  }
  // A double click on the last free help pays for nothing.
  await assist.doubleClick('btnAssist', 1);
  expect(takeTips()).toEqual([]);
  await wait(0.5);
  expect(assist.textOf('left')).toBe('Paid help left: 5/5');
  await assist.tap('btnAssist');
  await assist.tapText('Log');
  expect(assist.text).toContain('you helped');
  await assist.tapText('My requests');
  await assist.tap('chest');
  expect(layer('lyShowReward').texts).toContain('80');
  // The next day brings new free helps.
  await skip({ days: 1 });
  expect(hasDot(SectDot.OTHERS_ASSIST)).toBe(true);
});
