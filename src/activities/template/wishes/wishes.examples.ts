import { ETemplateActivityId } from '@/core/constants/activities';

const reward = [
  [1414201, 1],
  [3001, 400],
  [3002, 20],
  [201, 30_000],
  [1101, 3],
  [1303, 1],
  [3003, 3],
  [1102, 1],
  [3002, 20],
  [201, 30_000],
] satisfies [number, number][];

export default {
  lyXinYuanRecruitAction: { reward, activityId: ETemplateActivityId.SHEN_KA },
  lyIPLinkRecruitAction: { reward, activityId: ETemplateActivityId.LDHD },
};
