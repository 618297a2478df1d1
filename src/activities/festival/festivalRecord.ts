// Reads the festival's record, and the parts that its row of TEMPLATE_ACTIVITY names.
import { EMgr, gmgr, gxls } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { gd } from '@/core/data/gd';
import type { TemplateActivityInfo } from '../template/templateTypes';
import { contentsOf, getTemplateSub, partRow } from '../template/templateRules';

const activities = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/** 0 while there is no festival. */
export const festivalId = (): number => activities().getActivityIdByType(ETemplateActivity.DXJRHD);

/** The festival's record; one without parts while there is none. */
export const festivalInfo = (): TemplateActivityInfo => activities().getInfoByType(ETemplateActivity.DXJRHD);

export function isFestivalRunning(): boolean {
  const { startTs = 0, endTs = 0 } = festivalInfo();
  return startTs <= gd.sysTs && gd.sysTs <= endTs;
}

/** The part that a screen shows. */
export const festivalPart = (name: string) => partRow(getTemplateSub(festivalId())[name]);

/** The letter and the wall are one row each of the table that their part names. */
export const alertIdOf = (name: string): number => contentsOf(festivalPart(name))[0] ?? 0;
export const alertRowOf = (name: string) => gxls.getter.getByIdAndName('greatFestiAlert', alertIdOf(name));
