import type { LayerExamples } from '@/ui/frame/base/layers';
import { ownGroupOf } from './map/mapCities';
import { wmzbMgr } from './wmzbMgr';
import { EIsWindowStatus } from './wmzbTypes';

export default {
  lyWMZBSettlement: { type: EIsWindowStatus.LOW, myRank: 2, score: 100 },
  lyWMZBSelectGroup() {
    const { cityWarStage: stage, myCityInfo: own } = wmzbMgr.wmzbCityWar;
    return { stage, curGroupID: 1, myGroupID: ownGroupOf(own, stage), cb: () => {} };
  },
} satisfies LayerExamples;
