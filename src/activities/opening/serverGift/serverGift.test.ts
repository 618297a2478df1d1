import { expect, it } from 'vitest';
import { arrange, enter, isOpen, me, open, refuseNext, skip, startAtLevel, takeTips } from '#play';
import { amountOf } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { ELogId } from '@/core/constants/logIds';
import { EResourceId, EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../../activityProto';

const LANTERN = 1101;

it('gives a welcome at once and another gift for a busy day, and keeps what was left of earlier stages', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 10) });
  const dawn = await open('lyActivityNewServerGift');
  await dawn.tapText('Go');
  expect(isOpen('lyRWMain')).toBe(true);
  gui.closeLayer('lyRWMain');
  await arrange((player) => count(player, 'dailyTaskActivity', 100));

  const [lanterns, jade] = [amountOf(me(), LANTERN), amountOf(me(), EResourceId.XIAN_YU)];
  refuseNext(NormalActivityProto.GET_SERVER_GIFT_REWARD, EStatusCode.NOT_OPEN);
  await dawn.tap('btn_get', 0);
  expect(takeTips()).toHaveLength(1);
  await dawn.tap('btn_get', 0);
  await takeReward();
  expect([amountOf(me(), LANTERN) - lanterns, dawn.has('btn_last')]).toEqual([5, false]);

  await dawn.tap('btn_next');
  expect(dawn.textOf('lb_time')).toMatch(/^Stage 2 begins in 1\d:/);
  await dawn.tap('panel_next');
  await skip({ days: 2 });
  await dawn.tap('btn_last');
  expect(dawn.parts('node_reward')).toHaveLength(2);
  await dawn.tap('btn_get', 0);
  await takeReward();
  expect([amountOf(me(), EResourceId.XIAN_YU) - jade, dawn.has('btn_last')]).toEqual([100, false]);

  await skip({ days: 4 });
  expect(dawn.textOf('lb_stage')).not.toBe('The event is over');
  await skip({ days: 1 });
  const letters = me().view.mails.filter(({ mailId, param }) => mailId === ELogId.MAIL_PRIZES && param[0] === '8604');
  expect([dawn.textOf('lb_stage'), letters.length]).toEqual(['The event is over', 1]);
  expect(ask(me(), NormalActivityProto.GET_SERVER_GIFT_REWARD, { idx: 0 }).rc).toBe(EStatusCode.NOT_OPEN);
});
