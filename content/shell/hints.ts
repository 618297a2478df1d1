import { EXlsName } from '@/config/xlsName';
import type { WeakGuideRow } from '@/shell/guide/script/guideRows';
import { mainTaskId } from '../social/tasks/mainLine';
import { t, table } from '../table';
import { azhao, guide, type Line, tap } from './guides';
import { pointId } from './points';

const FIRST = 20001;
/** The numbered conditions under which a hint shows. */
const [HAS_MAIN_TASK, HAS_FIRST_GIFTS, CAN_ADVANCE, CAN_BREW, HAS_PILLS] = [1, 2, 4, 5, 24];

/** Each shows until its counter reaches `levelMax`, and `num` times at most. Earlier ones are tried first. */
const hints: [id: number, Line, Pick<WeakGuideRow, 'lyName' | 'type' | 'point' | 'levelMax' | 'num' | 'stop'>][] = [
  [
    1,
    tap('alchemy', t('炉火正旺，正好开一炉丹。', 'The fire burns well. A good time for a batch of pills.')),
    { lyName: 'lyDFMain', type: CAN_BREW, point: pointId('lianDan'), levelMax: 3, num: 3, stop: 2 },
  ],
  [
    2,
    tap('meditation', t('修为满了，可以突破了。', 'Your cultivation is full. You can advance.')),
    { lyName: 'lyWJMain', type: CAN_ADVANCE, point: pointId('actorLevel'), levelMax: 6, num: 3, stop: 4 },
  ],
  [
    3,
    tap('mainTask'),
    {
      lyName: 'lyWJMain',
      type: HAS_MAIN_TASK,
      point: pointId('mainTask'),
      levelMax: mainTaskId(2, 5),
      num: 5,
      stop: 6,
    },
  ],
  [
    4,
    tap('pills', t('等不及？服一枚丹药。', 'No time to wait? Take a pill.')),
    { lyName: 'lyDZXLMain', type: HAS_PILLS, point: pointId('xiuWeiDan'), levelMax: 1, num: 2, stop: 2 },
  ],
  [
    5,
    tap('firstSteps', t('我给你留了些礼物，别忘了拿。', 'I have put some gifts aside for you.')),
    { lyName: 'lyDFMain', type: HAS_FIRST_GIFTS, point: pointId('actorLevel'), levelMax: 13, num: 2, stop: 3 },
  ],
];

const startOf = (hint: number) => FIRST + 10 * (hint - 1);

export default [
  ...hints.flatMap(([id, line]) => guide(EXlsName.GLOBAL_GUIDE, startOf(id), azhao, [[line]])),
  table(
    EXlsName.WEAK_GUIDE_TRIGGER,
    hints.map(([id, , row], index) => ({ ...row, id, para: 0, triggerId: startOf(id), priority: index + 1 })),
    { point: EXlsName.GLOBAL_POINT, triggerId: EXlsName.GLOBAL_GUIDE },
  ),
];
