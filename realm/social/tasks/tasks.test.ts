import { expect, it } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { chestRowsOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { ask, newPlayer, openTestRealm } from '../../server/testing';

const { ALREADY_RECEIVED, CONDITION_NOT_MET, INVALID_PARAM, SUCCESS } = EStatusCode;
const { DAILY, WEEKLY } = ETaskType;

it('pays a task or a chest only when it is earned, and only once', async () => {
  const { realm, stop } = await openTestRealm();
  const player = newPlayer(realm);
  const [login, other] = taskRowsOf(DAILY).toSorted((a, b) => a.id - b.id);
  const task = (request: object) => ask(player, 'world.taskHandler.receiveReward', request).rc;

  expect([
    task({ id: other!.id }),
    task({ id: login!.id, type: WEEKLY }),
    task({ id: login!.id }),
    task({ id: login!.id }),
    task({ type: DAILY }),
    ask(player, 'world.taskHandler.receiveActive', { id: chestRowsOf(DAILY)[0]!.id }).rc,
  ]).toEqual([CONDITION_NOT_MET, INVALID_PARAM, SUCCESS, ALREADY_RECEIVED, CONDITION_NOT_MET, CONDITION_NOT_MET]);
  await stop();
});
