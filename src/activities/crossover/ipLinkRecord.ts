// Reads the crossover's record. It is kept after the end, when nothing can be done with it any more.
import { EMgr, gmgr } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { gd } from '@/core/data/gd';
import { uiLink } from '@/shell/links/uiLink';
import { activityDay } from '../kit/dayPassRules';
import type { TemplateActivityInfo } from '../template/templateTypes';

const { LDHD } = ETemplateActivity;
const activities = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/** 0 before the first crossover. */
export const ipLinkId = (): number => activities().getActivityIdByType(LDHD);

/** The record; one without parts before the first crossover. */
export const ipLinkInfo = (): TemplateActivityInfo => activities().getInfoByType(LDHD);

/** The day of the crossover, counted from 1. */
export const ipLinkDay = (): number => activityDay(ipLinkInfo().startTs ?? 0, gd.sysTs);

/** Whether the crossover runs and the player may open the page of a link. */
export const isPageOpen = (link: number): boolean => activities().isRunning(LDHD) && uiLink.checkLink(link);
