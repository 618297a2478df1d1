import { CrossServerTipsType } from './arenaTypes';

export default {
  lyAltarOfChallenge: { pos: 2 },
  lyChallengeRecord: { idx: 4 },
  lyCrossServerTip: { tipsType: CrossServerTipsType.Arena },
};
