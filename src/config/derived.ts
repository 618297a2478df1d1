import { bubbling } from '@/core/data/bubbling';
import type { RawTables, RowOf, TableName } from './tables';
import { EXlsName } from './xlsName';
import { EXlsSeparator } from './xlsSeparator';

interface Group<S extends TableName> {
  kind: 'group';
  source: S;
  by: string;
  sort?: string;
}
interface TwoLevel<S extends TableName> {
  kind: 'twoLevel';
  source: S;
  by: readonly [string, string];
  sort: string;
}
interface Reverse<S extends TableName> {
  kind: 'reverse';
  source: S;
  by: string;
}

const group = <S extends TableName>(source: S, by: string, sort?: string): Group<S> => ({
  kind: 'group',
  source,
  by,
  sort,
});
const twoLevel = <S extends TableName>(source: S, by: [string, string], sort: string): TwoLevel<S> => ({
  kind: 'twoLevel',
  source,
  by,
  sort,
});
const reverse = <S extends TableName>(source: S, by: string): Reverse<S> => ({ kind: 'reverse', source, by });

/**
 * Indexes for lookups by a column other than the row id. Each either groups rows by the column or maps its values to
 * row ids.
 */
export const derivedTables = {
  [EXlsName.TEMP_TRIGGER_NODE]: group(EXlsName.TRIGGER_NODE, 'type'),
  [EXlsName.TEMP_GLOBAL_POINT]: group(EXlsName.GLOBAL_POINT, 'key'),
  [EXlsName.TEMP_TASK_TABLE]: group(EXlsName.TASK_TABLE, 'point', 'para'),
  [EXlsName.TEMP_TASK_TABLE_TYPE]: group(EXlsName.TASK_TABLE, 'type', 'para'),
  [EXlsName.TEMP_TASK_RANK]: group(EXlsName.TASK_RANK, 'type', 'activity'),
  [EXlsName.TEMP_CAMP_TOWER]: group(EXlsName.CAMP_TOWER, 'type', 'lv'),
  [EXlsName.TEMP_RELIC]: group(EXlsName.RELIC, 'floor', 'id'),
  [EXlsName.TEMP_PLOT_GUIDE]: group(EXlsName.PLOT_GUIDE, 'step', 'id'),
  [EXlsName.TEMP_GLOBAL_GUIDE]: group(EXlsName.GLOBAL_GUIDE, 'step', 'id'),
  [EXlsName.TEMP_MEDICINE_MAKE]: group(EXlsName.MEDICINE_MAKE, 'quality', 'id'),
  [EXlsName.TEMP_SHEN_QI_STAR]: group(EXlsName.SHEN_QI_STAR, 'type', 'star'),
  [EXlsName.TEMP_LING_BAO_STAR]: group(EXlsName.LING_BAO_STAR, 'type', 'star'),
  [EXlsName.TEMP_COMPASS_TALENT]: group(EXlsName.COMPASS_TALENT, 'map', 'id'),
  [EXlsName.TEMP_RANK_ACHIEVEMENT]: group(EXlsName.RANK_ACHIEVEMENT, 'type', 'para'),
  [EXlsName.TEMP_FIRST_CHARGE]: group(EXlsName.FIRST_CHARGE, 'pay', 'para'),
  [EXlsName.TEMP_PASSIVE_SKILL_BASE]: group(EXlsName.PASSIVE_SKILL_BASE, 'type', 'id'),
  [EXlsName.TEMP_EQUIP_MAKE_NEW]: group(EXlsName.EQUIP_MAKE_NEW, 'type', 'id'),
  [EXlsName.TEMP_CARD_ARRAY]: group(EXlsName.CARD_ARRAY, 'type'),
  [EXlsName.TEMP_CITY_REWARD]: group(EXlsName.CITY_REWARD, 'map'),
  [EXlsName.TEMP_TRIGGER_TIMER]: group(EXlsName.TRIGGER_TIMER, 'type'),
  [EXlsName.TEMP_PRAY_ITEMS]: group(EXlsName.PRAY_ITEMS, 'type'),
  [EXlsName.TEMP_WORLD_EXPLORE]: group(EXlsName.WORLD_EXPLORE, 'worldId', 'id'),
  [EXlsName.TEMP_BU_ZHOU_SHAN]: group(EXlsName.BU_ZHOU_SHAN, 'round', 'id'),
  [EXlsName.TEMP_WORLD_QUESTION]: group(EXlsName.WORLD_QUESTION, 'type', 'id'),
  [EXlsName.TEMP_SERVER_NAME]: group(EXlsName.SERVER_NAME, 'area', 'id'),
  [EXlsName.TEMP_SKILL_LV]: group(EXlsName.SKILL_LV, 'uniqueId', 'level'),
  [EXlsName.TEMP_SHEN_QI_SKILL_LV]: group(EXlsName.SHEN_QI_SKILL_LV, 'uniqueId', 'level'),
  [EXlsName.TEMP_GOU_YU_SKILL]: group(EXlsName.GOU_YU_SKILL, 'star', 'star'),
  [EXlsName.TEMP_GOU_YU_STAR]: group(EXlsName.GOU_YU_BASE, 'star', 'star'),
  [EXlsName.TEMP_XIN_YUAN_ITEMS]: group(EXlsName.XIN_YUAN_ITEMS, 'type', 'type'),
  [EXlsName.TEMP_CLOTHES_LV]: group(EXlsName.CLOTHES_LV, 'clothesId', 'level'),
  [EXlsName.TEMP_PLAT_LV]: group(EXlsName.PLAT_LV, 'platId', 'level'),
  [EXlsName.TEMP_YUN_YOU_REWARD_NEW]: group(EXlsName.YUN_YOU_REWARD_NEW, 'rounds', 'hole'),
  [EXlsName.TEMP_GREAT_FESTI_YUNYOU]: group(EXlsName.GREAT_FESTI_YUNYOU, 'rounds', 'hole'),
  [EXlsName.TEMP_SHEN_KA_CHALLENGE_FIGHT]: group(EXlsName.SHEN_KA_CHALLENGE_FIGHT, 'shenKaChallengeId', 'id'),
  [EXlsName.TEMP_FIGHT_ASSISTANCE]: group(EXlsName.FIGHT_ASSISTANCE, 'shenKaChallengeId', 'level'),
  [EXlsName.TEMP_SYMY_EVENT]: group(EXlsName.SYMY_EVENT, 'floor', 'id'),
  [EXlsName.TEMP_SHANG_GU_LING_MAI_RESOURCES]: group(EXlsName.SHANG_GU_LING_MAI_RESOURCES, 'level', 'id'),
  [EXlsName.TEMP_SUBJECT_SUB_ACTIVITY]: group(EXlsName.SUBJECT_SUB_ACTIVITY, 'type', 'id'),
  [EXlsName.TEMP_ROBOT]: group(EXlsName.ROBOT, 'type', 'id'),
  [EXlsName.TEMP_MINI_ACT_POINT_TASK]: group(EXlsName.MINI_ACT_POINT_TASK, 'type', 'id'),
  [EXlsName.TEMP_TXT_WORLD_QUESTION]: group(EXlsName.TXT_WORLD_QUESTION, 'type', 'id'),
  [EXlsName.TEMP_WELFARE_FUND]: group(EXlsName.WELFARE_FUND, 'type', 'id'),
  [EXlsName.TEMP_NEI_DAN_BASIC]: group(EXlsName.NEI_DAN_BASIC, 'type', 'id'),
  [EXlsName.TEMP_NEI_DAN_ATTR]: group(EXlsName.NEI_DAN_ATTR, 'quality', 'level'),
  [EXlsName.TEMP_NEI_DAN_SUIT]: group(EXlsName.NEI_DAN_SUIT, 'type', 'id'),
  [EXlsName.TEMP_SHOP_ITEMS]: group(EXlsName.SHOP_ITEMS, 'shopId'),
  [EXlsName.TEMP_ATTR_TO_ID]: reverse(EXlsName.ID_TO_ATTR, 'attr'),
  [EXlsName.TEMP_EQUIP_MAKE_NEW_TO_ID]: reverse(EXlsName.EQUIP_MAKE_NEW, 'needEquip'),
  [EXlsName.TEMP_FA_QI_BASE_TO_ID]: reverse(EXlsName.FA_QI_BASE, 'skills'),
  [EXlsName.TEMP_HEAD_ICON]: reverse(EXlsName.HEAD_ICON, 'para'),
  [EXlsName.TEMP_NEI_DAN_BASIC_TO_ID]: reverse(EXlsName.NEI_DAN_BASIC, 'itemId'),
  [EXlsName.TEMP_TASK_TABLE_SUB_TYPE]: twoLevel(EXlsName.TASK_TABLE, ['type', 'subType'], 'para'),
  [EXlsName.TEMP_SEVEN_DAY_TASK_SUB_TYPE]: twoLevel(EXlsName.SEVEN_DAY_TASK, ['type', 'subType'], 'para'),
  [EXlsName.TEMP_SHOP_ITEMS_TYPE]: twoLevel(EXlsName.SHOP_ITEMS, ['shopId', 'type'], 'para'),
  [EXlsName.TEMP_XIAN_SHU_LV]: twoLevel(EXlsName.XIAN_SHU_LV, ['quality', 'star'], 'lv'),
  [EXlsName.TEMP_SHEN_KA_CHALLENGE_CHAPTER]: twoLevel(
    EXlsName.SHEN_KA_CHALLENGE_CHAPTER,
    ['shenKaChallengeId', 'chapter'],
    'level',
  ),
  /** Finds the link of a server route. The keys are route fragments. */
  [EXlsName.TEMP_LINK_TABLE_ROUTE]: group(EXlsName.LINK_TABLE, 'route'),
};

type Definitions = typeof derivedTables;
export type DerivedName = keyof Definitions;

type Derived<D> =
  D extends Group<infer S>
    ? RowOf<S>[]
    : D extends TwoLevel<infer S>
      ? Record<RowKey, RowOf<S>[]>
      : D extends Reverse<infer _>
        ? number
        : never;
type RowKey = string | number;

/** The type of one entry of a derived table. */
export type DerivedEntry<N extends DerivedName> = Derived<Definitions[N]>;
export type DerivedTable<N extends DerivedName> = Record<RowKey, DerivedEntry<N>>;
export type DerivedMap = { [N in DerivedName]?: DerivedTable<N> };

type Row = Record<string, unknown>;
type Rows = Record<string, Row>;

/** Joins a nested list into a key such as "3001_2&3002_5". */
function keyOf(cell: unknown): string {
  if (!Array.isArray(cell)) return String(cell);
  return cell.map((part) => (Array.isArray(part) ? part.join(EXlsSeparator.COUNT) : part)).join(EXlsSeparator.AND);
}

function groupRows(rows: Iterable<Row>, by: string, sort?: string): Record<string, Row[]> {
  const groups: Record<string, Row[]> = Object.create(null);
  for (const row of rows) {
    if (row[by] === undefined || row[by] === null) continue;
    (groups[keyOf(row[by])] ??= []).push(row);
  }
  // A row without a number in the cell stays where it is, and no other row moves past it.
  if (sort) for (const list of Object.values(groups)) bubbling(list, { [sort]: 1 });
  return groups;
}

function groupTwice(
  rows: Iterable<Row>,
  [first, second]: readonly [string, string],
  sort: string,
): Record<string, Record<string, Row[]>> {
  const groups: Record<string, Record<string, Row[]>> = Object.create(null);
  const complete = [...rows].filter((row) => row[second]);
  for (const [key, list] of Object.entries(groupRows(complete, first))) groups[key] = groupRows(list, second, sort);
  return groups;
}

function idByCell(rows: Iterable<Row>, by: string): Record<string, number> {
  const ids: Record<string, number> = Object.create(null);
  for (const row of rows) {
    const cell = row[by];
    if (cell === undefined || cell === null) continue;
    const value = Array.isArray(cell) ? (Array.isArray(cell[0]) ? cell[0][0] : cell[0]) : cell;
    ids[String(value)] = Number(row.id);
  }
  return ids;
}

/** Fills the map with every derived table; one whose source is missing is empty. */
export function generateTempConfig(xlsConfig: RawTables, tempConfig: DerivedMap): void {
  for (const [name, definition] of Object.entries(derivedTables)) {
    const rows = Object.values((xlsConfig[definition.source] ?? {}) as Rows);
    const derived =
      definition.kind === 'group'
        ? groupRows(rows, definition.by, definition.sort)
        : definition.kind === 'twoLevel'
          ? groupTwice(rows, definition.by, definition.sort)
          : idByCell(rows, definition.by);
    (tempConfig as Record<string, unknown>)[name] = derived;
  }
}
