import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';
import { targets } from './guidePaths';
import { azhao, guide } from './guides';
import { pointId } from './points';

const ALCHEMY = 20001;

const lines = guide(EXlsName.GLOBAL_GUIDE, ALCHEMY, azhao, [
  [
    {
      does: 'finger',
      button: targets.alchemy.id,
      text: t('炉火正旺，正好开一炉丹。', 'The fire burns well. A good time for a batch of pills.'),
    },
  ],
]);

/** Shown while the player seems to need them, and a few times at most. */
export default [
  ...lines,
  table(
    EXlsName.WEAK_GUIDE_TRIGGER,
    [
      {
        id: 1,
        lyName: 'lyDFMain',
        type: 5,
        point: pointId('lianDan'),
        para: 0,
        levelMax: 3,
        num: 3,
        stop: 2,
        triggerId: ALCHEMY,
        priority: 1,
      },
    ],
    { point: EXlsName.GLOBAL_POINT, triggerId: EXlsName.GLOBAL_GUIDE },
  ),
];
