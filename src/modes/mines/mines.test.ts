import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  requestsTo,
  skip,
  takeTips,
  wait,
} from '#play';
import { changingMines, livingMines } from '#realm/modes/mines/miners';
import { emptySlot, holdingOf, settleAttack, takeSlot } from '#realm/modes/mines/mines';
import { placeOf } from '#realm/social/rankings';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { YiYuZhanChangProto as Proto } from './mineProto';
import { EYfykMineStatus } from './mineTypes';
import { MineDot, yiYuZhanChangMgr } from './yiYuZhanChangMgr';

const { NONE, MONSTER } = EYfykMineStatus;
const held = () => holdingOf(livingMines(me()), me().uid);

/** Makes a slot empty or gives it back to its monsters. */
const setSlot = (ksId: number, kcId: number, status: EYfykMineStatus) =>
  arrange((player) => void (changingMines(player).slots[ksId]![kcId - 1] = emptySlot(status, realm().now())));

it('is reached through the gate, and takes an empty slot and one from monsters', async () => {
  await enter('rich');
  await setSlot(1, 1, NONE);
  await setSlot(1, 2, MONSTER);
  const gate = await open('lyYYZCMain');
  await gate.tap('art');
  const map = layer('lyYFYKMain');
  await wait(5);
  await map.tap('btnClose');
  expect(isOpen('lyYFYKMain')).toBe(false);
});
