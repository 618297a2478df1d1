/** The slots and costs of magic tools. Client and realm share these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { cardRowOf, faQiGetSkillXls } from '../../cardValues';
import type { FaQiReturnRow } from '../gearRows';
import type { FaQiEntry, Slots } from '../gearTypes';

/** The star at which each tool slot opens for a card quality. */
export const faQiSlots = (quality: number | undefined): number[] =>
  gxls.getter.getGlobalParamById('faQiSlots')?.[(quality ?? 0) - 1] ?? [];

export const faQiSlotsOf = (card: { id: number }): number[] => faQiSlots(cardRowOf(card.id)?.quality);

/** The tool that has this first skill. Any other id is taken for a tool's own. */
export const getFaQiIDById = (id: number): number =>
  Number(gxls.getter.getTempByIdAndName(EXlsName.TEMP_FA_QI_BASE_TO_ID, id) ?? id);

export const cardSelfFaQiTypes = ({ faQi = [] }: { faQi?: Slots<FaQiEntry> }): number[] =>
  faQi.flatMap((tool) => (tool?.id && faQiGetSkillXls(tool)?.type) || []);

/** The tools of the skill types that a card doesn't hold yet, by their first skill. */
export function faQiCandidates(card: { faQi?: Slots<FaQiEntry> }): number[] {
  const held = cardSelfFaQiTypes(card);
  return Object.keys(gxls.getter.getTempConfigByName(EXlsName.TEMP_FA_QI_BASE_TO_ID) ?? {})
    .map((skill) => getFaQiIDById(Number(skill)))
    .filter((id) => !held.includes(faQiGetSkillXls({ id })?.type ?? 0));
}

export const faQiUnlockCost = (id: number | undefined): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.FA_QI_BASE, id)?.unlockSpends ?? [];

/** A column of the tool's level as goods; undefined if the level doesn't have it. */
export function faQiGoods(
  { id = 0, lv = 1 }: FaQiEntry,
  column: Exclude<keyof FaQiReturnRow, 'id'>,
): Goods[] | undefined {
  const rows = gxls.getter.getByIdAndName(EXlsName.FA_QI_RETURN, lv)?.[column];
  return rows?.length ? gxls.getter.getGoodsItemWithSelf(id, rows) : undefined;
}

/** Everything that a tool has cost; it comes back when its card is given up. */
export const faQiRefundOf = (tool: FaQiEntry): Goods[] => [
  ...faQiUnlockCost(tool.id),
  ...(faQiGoods(tool, 'resetReturn') ?? []),
];
