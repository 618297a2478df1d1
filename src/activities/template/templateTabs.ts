import { EMgr, gmgr } from '@/game';
import type { ETemplateActivity } from '@/core/constants/activities';
import type { TapLayerInfo } from '@/ui/controls/tabs/tapLayerInfo';
import { getTemplateSub } from './templateRules';

/** The tabs for which the running activity has a part, in its order; all of them while none runs. */
export function getTabInfoByActivityId(type: ETemplateActivity, tabs: readonly TapLayerInfo[]): TapLayerInfo[] {
  const names = Object.keys(getTemplateSub(gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityIdByType(type)));
  const found = names.flatMap((name) => tabs.find(({ layerName }) => layerName === name) ?? []);
  return found.length ? found : [...tabs];
}
