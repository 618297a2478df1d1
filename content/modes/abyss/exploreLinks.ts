/*
 * Ties the explorer's screen to its link and to a bar showing hearts and lamp oil, and names that
 * link as a source of both keys. The layer and the bar's row must share `BAR`.
 */
import { EXlsName } from '@/config/xlsName';
import { LINK } from '@/modes/abyss/shenYuanRules';
import { foundAt } from '../../items/sources';
import { layer, layers } from '../../shell/link';
import { table } from '../../table';
import { GOLD_KEY, HEART, id, LAMP_OIL, SILVER_KEY } from './define';

/** What the explorer pays with. */
export const BAR = id(1);

export default layers([layer('lyShenYuanExplore', LINK, BAR)]);
/** What opens the chests lies beside them. */
export const sources = foundAt(LINK, [SILVER_KEY, GOLD_KEY]);

export const bar = table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [HEART, LAMP_OIL], pos: [[0, 0]] }], {
  items: EXlsName.GLOBAL_ITEM,
});
