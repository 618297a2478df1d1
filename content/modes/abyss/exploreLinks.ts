import { EXlsName } from '@/config/xlsName';
import { LINK } from '@/modes/abyss/shenYuanRules';
import { layer, layers } from '../../shell/link';
import { table } from '../../table';
import { HEART, id, LAMP_OIL } from './define';

/** What the explorer pays with. */
const BAR = id(1);

export default layers([layer('lyShenYuanExplore', LINK, BAR)]);
export const bar = table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [HEART, LAMP_OIL], pos: [[0, 0]] }], {
  items: EXlsName.GLOBAL_ITEM,
});
