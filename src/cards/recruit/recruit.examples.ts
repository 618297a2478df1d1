import type { LayerExamples } from '@/ui/frame/base/layers';

const RARE = { id: 4201, star: 5 };
const newCards = [1101, 2301, RARE, 3201, 1401, 5201, 7201, 1201, 6301, 2101];

export default {
  lyDFRecruitContinu: { selectIdx: 2, cardList: newCards },
  lyDFRecruitLiHui: { cardList: [RARE, 7201], firstCards: [7201] },
  lyDFRecruitAction: { newCards, firstCards: [7201, 3201], id: 3, num: 10, curIdx: 2 },
  lyDFGuanShenTaiYuLan: 6,
  lyDFWcRecruitAction: [[1102, 1], [201, 30000], [3003, 2], [57201, 1], [1101, 3], [3001, 400], [1303, 1], [3002, 20], [1101, 3], [201, 30000]],
  lyWCshop: 1,
} satisfies LayerExamples; // prettier-ignore
