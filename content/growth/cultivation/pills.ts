import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { t } from '../../table';

const id = idsOf('growth');

export const BREAK_PILL = id(1);
export const HOUR_PILL = id(2);
/** The permanent pills for the attributes 1 to 4. */
export const attributePill = (attribute: number) => id(10 + attribute);

const permanent: [attribute: number, icon: string, value: number, name: string, desc: string][] = [
  [1, 'pill.cinnabar', 40, t('烈阳丹', 'Pill of strength'), t('永久提升攻击40点。', 'Raises attack by 40 for good.')],
  [2, 'pill.ember', 400, t('长生丹', 'Pill of life'), t('永久提升生命400点。', 'Raises health by 400 for good.')],
  [3, 'pill.iron', 20, t('金刚丹', 'Pill of iron'), t('永久提升物防20点。', 'Raises defence by 20 for good.')],
  [4, 'pill', 20, t('清心丹', 'Pill of calm'), t('永久提升法防20点。', 'Raises magic defence by 20 for good.')],
];

export default items([
  {
    id: BREAK_PILL,
    type: EBagType.MATERIAL,
    quality: 5,
    icon: 'lightning-tear.azure',
    name: t('渡厄丹', 'Storm pearl'),
    desc: t('护住心脉，方可硬撼天雷。', 'It shields the heart when the lightning of a tribulation strikes.'),
  },
  {
    id: HOUR_PILL,
    type: EBagType.PROP,
    quality: 5,
    icon: 'sands-of-time.gold',
    effect: EBagUseType.PAY_XIU_WEI_DAN,
    effectPara: 3600,
    name: t('悟道丹', 'Pill of insight'),
    desc: t('立得%s修为，不计入每日次数。', 'Gives %s cultivation at once, outside the daily limit.'),
  },
  ...permanent.map(([attribute, icon, value, name, desc]) => ({
    id: attributePill(attribute),
    type: EBagType.PROP,
    quality: 4,
    icon,
    effect: EBagUseType.DAN_YAO,
    effectPara: [[attribute, value]],
    limit: 20,
    name,
    desc,
  })),
]);
