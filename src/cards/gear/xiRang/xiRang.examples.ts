import type { LayerExamples } from '@/ui/frame/base/layers';
import { asBagItem } from '../kit';
import { teamFirst } from '../kit/teamFirst';
import { ESoilMode } from './soilModes';

const wearer = () => teamFirst()[0].card;
const place = () => ({ cUid: wearer().uniqueId, idx: 0 });
const worn = (type: ESoilMode) => ({ type, data: asBagItem(wearer().xiRang[0] ?? {}), ext: place() });

export default {
  lySMCardXiRangList: place,
  lySMCardXiRangXiLian: () => ({ idx: 0, data: worn(ESoilMode.REFINE) }),
  lySMCardXiRangTunShiList: () => ({ id: wearer().xiRang[0]?.id }),
} satisfies LayerExamples;
