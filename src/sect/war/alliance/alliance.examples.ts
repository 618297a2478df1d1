import type { LayerExamples } from '@/ui/frame/base/layers';
import { ownGroupOf } from './map/mapCities';
import { wmzbMgr } from './wmzbMgr';

/** Cities that the player can attack now. */
const rivals = () => {
  const { cityWarStage: stage, myCityInfo: own } = wmzbMgr.wmzbCityWar;
  return wmzbMgr.wmzbCityWar
    .getCityInfosByGroupIDAndStage(stage, ownGroupOf(own, stage))
    .filter((city) => city !== own);
};

export default {
  lyWMZBFight: () => ({ cityID: rivals()[0]?.id ?? 0 }),
  lyWMZBTLZHSelect: () => ({
    infos: rivals().map(({ id = 0, icon = 0, name = '' }) => ({ cityID: id, iconID: icon, jmName: name })),
    isBoss: false,
    cb: () => {},
  }),
  lyWMZBTLZHRewardPreview: [201, 3001, 1101, 3003],
} satisfies LayerExamples;
