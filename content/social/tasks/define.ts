import type { Goods } from '@/config/tables';
import type { DescriptionRow } from '@/config/rows/shared';
import { EXlsName } from '@/config/xlsName';
import type { ChestRow, CityTaskRow, ExploreRow, TaskRow, WorldTaskRow } from '@/social/tasks/taskRows';
import { table, type TableSource, type Written } from '../../table';

/** A row with its goods and texts written in place. They become rows of GLOBAL_REWARD and TXT_DESC. */
export type Inline<Row> = Omit<Written<Row>, 'reward' | 'txtDesc'> & {
  goods: Goods[];
  text?: Omit<DescriptionRow, 'id'>;
};

/** What several tasks ask for, by their numbers: `{ 2000: 5, 2001: 10 }`. */
export type Targets = Readonly<Record<number, number>>;

/** The tasks' numbers and targets, from the lowest target on. */
export const inOrder = (targets: Targets): [number: number, target: number][] =>
  Object.entries(targets)
    .map(([number, target]): [number, number] => [Number(number), target])
    .sort((one, other) => one[1] - other[1]);

const TASK_TABLES = ['taskTable', 'taskRank', 'globalTask', 'cityReward', 'worldExplore'] as const;

function withRewardsAndTexts(
  name: (typeof TASK_TABLES)[number],
  list: readonly Inline<{ id: number }>[],
): TableSource[] {
  // The tables' ids may overlap, so each table has its own range for rewards and texts, above all systems' blocks.
  const ownId = (id: number) => 10_000_000 * (TASK_TABLES.indexOf(name) + 1) + id;
  const rows = list.map(({ goods: _goods, text, ...row }) => ({
    ...row,
    reward: ownId(row.id),
    ...(text && { txtDesc: ownId(row.id) }),
  }));
  return [
    { kind: 'table', name, rows, references: { linkId: EXlsName.LINK_TABLE, nextTask: EXlsName.GLOBAL_TASK } },
    table(
      EXlsName.GLOBAL_REWARD,
      list.map(({ id, goods }) => ({ id: ownId(id), reward: goods })),
      { reward: EXlsName.GLOBAL_ITEM },
    ),
    table(
      EXlsName.TXT_DESC,
      list.flatMap(({ id, text }) => (text ? [{ id: ownId(id), ...text }] : [])),
    ),
  ];
}

export const tasks = (list: readonly Inline<TaskRow>[]): TableSource[] =>
  withRewardsAndTexts(EXlsName.TASK_TABLE, list);

export const chests = (list: readonly Inline<ChestRow>[]): TableSource[] =>
  withRewardsAndTexts(EXlsName.TASK_RANK, list);

export const cityTasks = (list: readonly Inline<CityTaskRow>[]): TableSource[] =>
  withRewardsAndTexts(EXlsName.CITY_REWARD, list);

export const explorations = (list: readonly Inline<ExploreRow>[]): TableSource[] =>
  withRewardsAndTexts(EXlsName.WORLD_EXPLORE, list);

/** The main line or one branch. Each task leads to the next one in the list. */
export function taskLine(list: readonly Inline<WorldTaskRow>[]): TableSource[] {
  const chained = list.map((task, index) => ({ ...(list[index + 1] && { nextTask: list[index + 1]!.id }), ...task }));
  return withRewardsAndTexts(EXlsName.GLOBAL_TASK, chained);
}
