/*
 * Registers a rule for each red point of the artifact activity, then gives joinTemplate the
 * activity's type, its layers and a table that pairs data keys with those points. The rules all go
 * through whileOpen, so they answer false unless the activity runs and its layer's link is open.
 * Inside that gate they ask the activity's records about tasks, a wish, a free pack or today's
 * sign.
 */
import { EMgr, gmgr } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { joinTemplate } from '../templateJoins';
import { hasFreePack, hasTaskToClaim } from '../templateLists';
import { canWish } from '../wishes/wishDots';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    /** A free pack waits. */
    lyActivityArtifact_pfActivityArtifactShop: true;
  }
}

/**
 * Looks the manager up at each call, so nothing is fetched while the module loads.
 */
const records = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/**
 * The checks run from left to right, so a rule reads the activity's records only after isRunning
 * has answered true.
 */
const whileOpen = (rule: () => boolean) => () =>
  records().isRunning(ETemplateActivity.SHEN_QI) && uiLink.check('lyActivityArtifact') && rule();

/**
 * The ids are looked up inside the returned function, so each evaluation uses those of that
 * moment.
 */
const hasTask = (page: string) => () => {
  const { activityId, subId } = records().getActivityIdsByName(ETemplateActivity.SHEN_QI, page);
  return hasTaskToClaim(activityId, subId);
};

addRedPointRules({
  lyActivityArtifact_pfActivityArtifactLottery_task: whileOpen(hasTask('lyActivityArtifactTask')),
  lyActivityArtifact_pfActivityArtifactLottery_lottery: whileOpen(() => canWish(ETemplateActivity.SHEN_QI)),
  lyActivityArtifact_pfActivityArtifactGift: whileOpen(hasTask('pfActivityArtifactGift')),
  lyActivityArtifact_pfActivityArtifactShop: whileOpen(() => {
    const { activityId, subId } = records().getActivityIdsByName(ETemplateActivity.SHEN_QI, 'pfActivityArtifactShop');
    return hasFreePack(activityId, subId);
  }),
  lyActivityArtifact_pfActivityArtifactSign: whileOpen(
    () => !records().getInfoByType(ETemplateActivity.SHEN_QI).sign?.isSign,
  ),
});

// The first entry names two points because the gift page and the task layer both show point tasks.
joinTemplate({
  type: ETemplateActivity.SHEN_QI,
  dots: [
    [
      ['pointTask', 'point'],
      'lyActivityArtifact_pfActivityArtifactGift',
      'lyActivityArtifact_pfActivityArtifactLottery_task',
    ],
    [['xinYuan'], 'lyActivityArtifact_pfActivityArtifactLottery_lottery'],
    [['sign'], 'lyActivityArtifact_pfActivityArtifactSign'],
    [['recharge'], 'lyActivityArtifact_pfActivityArtifactShop'],
  ],
  layers: ['lyActivityArtifactTask', 'lyArtifactSelect', 'lyActivityArtifact'],
});
