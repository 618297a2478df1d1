/** The structure of template activities, as their tables give it. The realm uses it too. */
import '@/activities/draws/lotteryRows';
import { gxls } from '@/config/gxls';
import type { PointCell } from '@/config/lookups/pointText';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { ETemplateActivity } from '@/core/constants/activities';
import type { ServerPoints } from '@/shell/points/pointData';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { ETemplateSubActivity, type TemplatePointTaskRow, type TemplateSubActivityRow } from '../tables/activityRows';
import type { TemplateActivityInfo } from './templateTypes';

/** The parts of an activity, by the name of the screen that shows each, in their order. */
export function getTemplateSub(activityId: number): Record<string, number> {
  const text = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?._templateSub;
  const entries = text?.split('&').map((entry) => entry.split('_')) ?? [];
  return Object.fromEntries(entries.map(([name, id]) => [name, Number(id)]));
}

export const partRow = (subId: number | undefined): TemplateSubActivityRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.TEMPLATE_SUB_ACTIVITY, subId);

/** The parts of an activity; with a kind, only those of that kind. */
export const partsOf = (activityId: number, kind?: ETemplateSubActivity): TemplateSubActivityRow[] =>
  gxls.getter
    .xlxItem2Array(gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.subActivity)
    .flatMap((id) => partRow(id) ?? [])
    .filter(({ type }) => !kind || type === kind);

/** What a part consists of: the ids of its tasks or packs, or its shop. */
export const contentsOf = (part: Pick<TemplateSubActivityRow, 'items'> | undefined): number[] =>
  gxls.getter.xlxItem2Array(part?.items);

/** The tasks of a part, from the table that its `xls` names. */
export function pointTasksIn(part: TemplateSubActivityRow | undefined): TemplatePointTaskRow[] {
  const table = (part?.xls ?? EXlsName.TEMPLATE_POINT_TASK) as typeof EXlsName.TEMPLATE_POINT_TASK;
  return contentsOf(part).flatMap((id) => gxls.getter.getByIdAndName(table, id) ?? []);
}

export const activityTypeOfRow = (activityId: number): ETemplateActivity | undefined =>
  gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.activityType;

const SHELVES = [ETemplateSubActivity.RECHARGE, ETemplateSubActivity.RECHARGE_OPTION, ETemplateSubActivity.STAR_UP];

/** The part of an activity that sells a pack, or whose paid half it unlocks. */
export const partOfPack = (activityId: number, rechargeId: number): TemplateSubActivityRow | undefined =>
  partsOf(activityId).find(
    (part) =>
      part.preCondition === rechargeId || (SHELVES.includes(part.type) && contentsOf(part).includes(rechargeId)),
  );

/** The activity that sells a pack; 0 if there is none. */
export const activityOfPack = (rechargeId: number): number =>
  rowsOf(EXlsName.TEMPLATE_ACTIVITY).find(({ id }) => partOfPack(id, rechargeId))?.id ?? 0;

/** The member of an activity's counts in which a point stands, and its key there. */
export function placeOfPoint(point: PointCell): { cycle: string; key: string } | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, gxls.getter.xlxItem2Array(point)[0]);
  return row && { cycle: EPointCycleType[row.cycleType]?.toLowerCase() ?? 'forever', key: row.key };
}

/** What the player has done for a point since the activity's turn, its week or its day began. */
export function pointValueIn(info: Pick<TemplateActivityInfo, 'point'> | { point?: ServerPoints }, point: PointCell) {
  const place = placeOfPoint(point);
  return (place && info.point?.[place.cycle]?.keyValue?.[place.key]) ?? 0;
}
