import type { LayerExamples } from '@/ui/frame/base/layers';
import { ESqLbUpLvType, ESqLbUpType } from './upgradeResult';

const artifact = { id: 3, lv: 10, star: 4 };
const treasure = { id: 6, lv: 18, star: 3, pointParaValue: { value: 132 } };
const page = { idx: 0, data: { id: treasure.id } };

export default {
  lySQUpstar: { ext: { sqInfo: artifact } },
  lyBQSuiPianDetail: { id: 7010 },
  lySQLBUpLvResult: { type: ESqLbUpLvType.SQ, ext: { oldSQInfo: artifact, curSQInfo: { ...artifact, lv: 11 } } },
  lySQLBUpStarResult: { type: ESqLbUpType.LBUPSTAR, ext: { oldLBInfo: treasure, curLBInfo: { ...treasure, star: 4 } } },
  lyLBNew: { ext: { lbInfo: { id: 5, lv: 0, star: 1 } } },
  lyLBUpLv: page,
  lyLBUpStar: page,
  lyLBSpend: {
    position: 1,
    need: 30,
    free: [7103, 7104, 7108, 7111].map((id, index) => ({ id, num: 12 + 9 * index })),
    picked: [{ id: 7103, num: 12 }],
  },
} satisfies LayerExamples;
