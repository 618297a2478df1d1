import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  takeTips,
  wait,
  whileDelayed,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EStatusCode, gui } from '@/game';
import { powerRow, ShenTongProto } from './shenTongRules';

const POWER_POINTS = 214;

async function closeLayer(name: 'lyShowReward' | 'lyItemSource') {
  expect(isOpen(name)).toBe(true);
  gui.closeLayer(name);
  await wait(0.5);
}

it('comprehends a power with its fragments, and deepens it with power points', async () => {
  await enter('new');
  const { fragmentId } = powerRow(1)!;
  await arrange((player) => give(player, [[fragmentId, 19]]));
  const powers = await open('lySTMain');
  await powers.tapText('Comprehend');
  await closeLayer('lyItemSource');
  expect([requestsTo(ShenTongProto.LV_UP), powers.has('mark')]).toEqual([[], false]);

  await arrange((player) => give(player, [[fragmentId, 1], [POWER_POINTS, 130]])); // prettier-ignore
  expect(powers.has('mark')).toBe(true);
  const { xiuWei = 0 } = me().view.userInfo;
  await powers.tapText('Comprehend');
  await closeLayer('lyShowReward');
  await powers.tapText('Deepen');
  await closeLayer('lyShowReward');
  expect(powers.text).toContain('Cloud riding+2');
  expect([amountOf(me(), fragmentId), amountOf(me(), POWER_POINTS)]).toEqual([0, 30]);
  expect(me().view.userInfo.xiuWei).toBe(xiuWei + 30_000);
});

it('survives a refusal and a lost reply, and ends at the top level', async () => {
  await enter('rich', { arrange: ({ data }) => (data.powerLevels = { 1: 4 }) });
  await arrange((player) => give(player, [[POWER_POINTS, 800]]));
  const held = amountOf(me(), POWER_POINTS);
  const powers = await open('lySTMain');
  refuseNext(ShenTongProto.LV_UP, EStatusCode.NOT_OPEN);
  await powers.tapText('Deepen');
  expect(takeTips()).toHaveLength(1);

  loseNextReply(ShenTongProto.LV_UP);
  await powers.tapText('Deepen');
  expect([powers.textOf('gain'), powers.has('costButton')]).toEqual(['This power is mastered', false]);
  expect(amountOf(me(), POWER_POINTS)).toBe(held - 800);
});

it('offers no step, and marks no power, before it knows the levels', async () => {
  await enter('rich', { arrange: ({ data }) => (data.powerLevels = { 1: 4 }) });
  await whileDelayed(ShenTongProto.GET_INFO, async () => {
    await open('lySTMain');
    expect(['costButton', 'gain', 'mark'].filter((name) => layer('lySTMain').has(name))).toEqual([]);
  });
  expect(layer('lySTMain').texts).toContain('Deepen');
});
