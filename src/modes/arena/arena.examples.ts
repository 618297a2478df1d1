import { CrossServerTipsType } from './arenaTypes';

export default {
  lyCrossServerTip: { tipsType: CrossServerTipsType.Arena },
};
