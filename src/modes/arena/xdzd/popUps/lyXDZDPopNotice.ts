/*
 * Fills the announcement with the herald's figure, the contest's start and a preview of the
 * rewards from the config table.
 */
import { EXlsName, type Goods, gxls } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import type { XdzdParams } from '../../arenaRows';
import { XdzdUtils } from '../xdzdUtils';
import { contestDate } from '../contestDate';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The start of the next contest. */
    lyXDZDPopNotice: { time?: number };
  }
}

/** The card that calls to the arena. */
const HERALD = 7201;

/** Announces a contest on its day. */
export class LyXDZDPopNotice extends UIBase {
  /**
   * The default is worked out at each opening, and just when no time was handed in.
   */
  override init({ time = XdzdUtils.getXDZDTimes().fightStartTs }: Layers['lyXDZDPopNotice']): void {
    part(this, 'figure', FigureView).show(HERALD);
    fill(this, { lb_time: contestDate(time) });
    const preview = gxls.getter.getByIdAndName(EXlsName.XDZD_PARA, 'xdzdRewardPreview')?.content;
    // The first entry of the content is the list of item ids: [[11, 12]] becomes the goods [11, 0]
    // and [12, 0]. A missing config row gives an empty list.
    const [items = []] = (preview as XdzdParams['xdzdRewardPreview'] | undefined) ?? [];
    part(this, 'goods', GoodsRowView).show(items.map((id): Goods => [id, 0]));
  }
}
