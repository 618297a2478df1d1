import { expect, it } from 'vitest';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { chestRowsOf, taskRowsOf } from '@/social/tasks/taskRules';
import { EGlobalTaskFinishMode, ETaskType } from '@/social/tasks/taskTypes';
import { count } from '../../server/points';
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

it('a main task that asks for deeds counts them from the moment it is open', async () => {
  const { realm, stop } = await openTestRealm();
  const player = newPlayer(realm);
  const favour = findXlsItemByParams(EXlsName.GLOBAL_TASK, { mode: EGlobalTaskFinishMode.PROGRESS })!;
  const claim = () => ask(player, 'world.taskHandler.receiveGlobalTaskReward', { id: favour.id, type: favour.type }).rc;

  count(player, EPointKey.DISPATCH_TASK_NUM, 100);
  count(player, EPointKey.MAIN_TASK, favour.id - 1);
  const before = claim();
  count(player, EPointKey.DISPATCH_TASK_NUM, favour.para as number);
  expect([before, claim(), claim()]).toEqual([CONDITION_NOT_MET, SUCCESS, INVALID_PARAM]);
  await stop();
});
