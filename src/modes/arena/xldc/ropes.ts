import { gui, gxls } from '@/game';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { lLArenaMgr } from '../lLArenaMgr';
import { xldcMgr } from './xldcMgr';

/** The item that pays for a match once the free ones are used up. */
export const ropeId = (): number => gxls.getter.getArenaConfig('xldcChallItem')?.[0]?.[0] ?? 0;

/** Sells ropes, or says that today's are sold out. */
export function offerRopes(): void {
  const left = (gxls.getter.getArenaConfig('xldcChallBuy') ?? 0) - (lLArenaMgr.getXldcData().buy ?? 0);
  if (left <= 0) return gui.tidTip('LYXLDC_19');
  gui.openLayer('lyShangHuiSelect', { type: ELySHOpenParmType.XLDC, cb: (num) => void xldcMgr.buyXldcItem(num) });
}
