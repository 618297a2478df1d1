import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  skip,
  takeTips,
  wait,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { uiLink } from '@/shell/links/uiLink';
import { EPointKey } from '@/shell/points/pointKeys';
import { RenWuProto } from '../taskEvents';
import { ETaskType } from '../taskTypes';

const jade = () => amountOf(me(), EResourceId.XIAN_YU);
const closeRewards = () => layer('lyShowReward').tap('ribbon');

it('pays finished daily tasks and their chest, and offers them again the next day', async () => {
  await enter('new');
  const tasks = await open('lyRWMain');
  const before = jade();
  await arrange((player) => count(player, EPointKey.CARD_UPGRADE, 2));
  expect(tasks.part('row', 'Raise cards by 3 levels').textOf('bar')).toBe('2/3');
  await arrange((player) => count(player, EPointKey.CARD_UPGRADE, 2));
  expect(tasks.part('row', 'Raise cards by 3 levels').textOf('bar')).toBe('4/3');

  for (let claims = 0; claims < 2; claims++) {
    await tasks.tap('btnClaim');
    await closeRewards();
  }
  expect([jade() - before, tasks.textOf('activeValue'), tasks.has('btnClaimAll')]).toEqual([10, '20', false]);
  expect(hasDot('lyRWMain_riChang')).toBe(true);

  await tasks.tap('pfBaoXiangItemNew');
  expect(layer('lyShowReward').texts).toContain('Soul lantern');
  await closeRewards();
  expect(hasDot('lyRWMain_riChang')).toBe(false);
  await tasks.tap('pfBaoXiangItemNew');
  expect(layer('lyRenWuReward').textOf('tip')).toBe('Daily activity of 20 opens this chest');
  await layer('lyRenWuReward').tap('btnOK');

  await skip({ days: 1 });
  expect(tasks.textOf('activeValue')).toBe('0');
  expect(tasks.part('row', 'Log in').has('btnClaim')).toBe(true);
  await arrange((player) => count(player, EPointKey.CARD_UPGRADE, 3));
  await tasks.tap('btnClaimAll');
  expect(layer('lyShowReward').texts).toContain('Soul lantern');
  await closeRewards();
  expect([tasks.textOf('activeValue'), hasDot('lyRWMain_riChang')]).toEqual(['20', false]);
  await tasks.tapText('Weekly');
  expect(tasks.part('row', 'Log in on 5 days').textOf('bar')).toBe('2/5');
});

it('shows the next step of an achievement once the current one is claimed', async () => {
  await enter('new', { arrange: (player) => count(player, EPointKey.ANY_CARD, 60) });
  const tasks = await open('lyRWMain', { idx: 2 });
  expect([tasks.has('strip'), tasks.has('btnClaimAll')]).toEqual([false, false]);
  expect(tasks.texts).not.toContain('Summon 50 times');

  await tasks.part('row', 'Summon 10 times').tap('btnClaim');
  await closeRewards();
  expect(tasks.part('row', 'Summon 50 times').has('btnClaim')).toBe(true);
  expect(tasks.textOf('earned')).toMatch(/^1 of/);
});

it('leads to where a task is done, and says what opens it', async () => {
  await enter('new');
  const tasks = await open('lyRWMain');
  expect(tasks.part('row', 'Challenge the Tower to heaven').textOf('activity')).toMatch(/^Reach/);
  await tasks.tapText('Weekly');
  await tasks.part('row', 'Earn 300 daily activity').tap('btnGo');
  await tasks.part('row', 'Take a cultivation pill').tap('btnGo');
  expect([isOpen('lyBag'), isOpen('lyRWMain')]).toEqual([true, false]);
});

it('reaches the screen behind the "Go" of every task', async () => {
  await enter('rich', { home: true });
  // The tasks of the hunt lead into it, and it isn't always open.
  const rows = getConfigByFilter(EXlsName.TASK_TABLE, ({ type }) => type !== ETaskType.DXXB);
  const links = new Set(rows.flatMap(({ linkId }) => linkId ?? []));
  const unreached = new Set(links);
  for (const link of links) {
    uiLink.goto(link, () => unreached.delete(link));
    await wait(0.5);
  }
  expect([...unreached]).toEqual([]);
});

it('shows no reward for a refused claim, and pays once when the reply is lost', async () => {
  await enter('new');
  const tasks = await open('lyRWMain');
  const before = jade();
  refuseNext(RenWuProto.RECEIVE_REWARD, EStatusCode.CONDITION_NOT_MET);
  await tasks.tap('btnClaim');
  expect([takeTips().length, isOpen('lyShowReward'), jade()]).toEqual([1, false, before]);

  loseNextReply(RenWuProto.RECEIVE_REWARD);
  await tasks.tap('btnClaim');
  expect([jade() - before, tasks.textOf('activeValue'), tasks.has('btnClaim')]).toEqual([10, '10', false]);
});
