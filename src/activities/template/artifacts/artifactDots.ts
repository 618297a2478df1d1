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

const LINK = 3122;
const DOT = 'lyActivityArtifact';
const records = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

const whileOpen = (rule: () => boolean) => () =>
  records().isRunning(ETemplateActivity.SHEN_QI) && uiLink.checkLink(LINK) && rule();

const hasTask = (page: string) => () => {
  const { activityId, subId } = records().getActivityIdsByName(ETemplateActivity.SHEN_QI, page);
  return hasTaskToClaim(activityId, subId);
};

addRedPointRules({
  [`${DOT}_pfActivityArtifactLottery_task`]: whileOpen(hasTask('lyActivityArtifactTask')),
  [`${DOT}_pfActivityArtifactLottery_lottery`]: whileOpen(() => canWish(ETemplateActivity.SHEN_QI)),
  [`${DOT}_pfActivityArtifactGift`]: whileOpen(hasTask('pfActivityArtifactGift')),
  [`${DOT}_pfActivityArtifactShop`]: whileOpen(() => {
    const { activityId, subId } = records().getActivityIdsByName(ETemplateActivity.SHEN_QI, 'pfActivityArtifactShop');
    return hasFreePack(activityId, subId);
  }),
  [`${DOT}_pfActivityArtifactSign`]: whileOpen(() => !records().getInfoByType(ETemplateActivity.SHEN_QI).sign?.isSign),
});

joinTemplate({
  type: ETemplateActivity.SHEN_QI,
  dots: [
    [['pointTask', 'point'], `${DOT}_pfActivityArtifactGift`, `${DOT}_pfActivityArtifactLottery_task`],
    [['xinYuan'], `${DOT}_pfActivityArtifactLottery_lottery`],
    [['sign'], `${DOT}_pfActivityArtifactSign`],
    [['recharge'], `${DOT}_pfActivityArtifactShop`],
  ],
  layers: ['lyActivityArtifactTask', 'lyArtifactSelect', 'lyActivityArtifact'],
});
