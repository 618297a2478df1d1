import type { LayerExamples } from '@/ui/frame/base/layers';
import { cardMgr } from '../cardMgr';
import { LYDETAIL_TYPE } from '../levelUp/attrSections';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import { EUpGradeType } from '../results/upGradeType';
import { ESkillDetailType } from '../skills/skillTypes';
import { SMCard } from '../store/smCard';

/** A saint of thirteen stars, and a card that has room to grow. */
const SAINT = 'first-7201';
const GROWING = 'first-3201';

const at = (star: number) => new SMCard({ id: 4201, lv: 60, star });

export default {
  lySMCardDetail: () => ({ card: cardMgr.getCardByUuid(GROWING), items: ['first-5201', GROWING, SAINT] }),
  lyDetailAttr: { type: LYDETAIL_TYPE.SMCARD, data: { id: SAINT } },
  lySMCardTuPo: { oldCard: { id: 4201, lv: 40, star: 6 }, newCard: { id: 4201, lv: 41, star: 6 }, cb() {} },
  lySkillDetail: { type: ESkillDetailType.CARD, ext: { typeStr: '$lv', opation: { id: 4201, lv: 60, star: 5 } } },
  lySMCardUpStarClass: { uniqueId: SAINT, starClass: 2 },
  lyUpStarClassDetail: SAINT,
  lyUpStarYuLan: SAINT,
  lyPotentialChange: { cardUid: SAINT },
  lySMCardUpStarResult: () => ({
    type: EUpGradeType.SMSTAR,
    oldCard: at(6),
    newCard: at(7),
    returned: [3001, 3002, 201].map((id) => ({ id, num: 120 })),
  }),
  lySMCardUpStarResultNew: () => ({ info: CardUtilsDetails.checkCardType(at(7), at(8)) }),
  lySMCardZhuanJi: { idx: 0, data: { cardID: 4201, items: [5201, 4201, 7201].map((id) => ({ id, type: 2 })) } },
  lySMCardZJ: { cID: 1101 },
  lyShenMoInfo: { data: { id: 7201 }, uuid: SAINT },
} satisfies LayerExamples;
