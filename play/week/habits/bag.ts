import { EBagType } from '@/core/constants/bagTypes';
import { EXlsName, gxls } from '@/game';
import { bagMgr } from '@/items/bag/bagMgr';
import { EBagUseType } from '@/items/itemTypes';
import { hasDot } from '../../dots';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { tap, viewOf } from '../hands';
import { backTo, topLayer } from '../overlays';
import { visit } from '../ways';

const { RANDOM_GIFT, SPECIAL_GIFT, DAN_YAO, TITLE, BUBBLE_FRAME, HEAD_ICON_FRAME } = EBagUseType;
const USED_AT_ONCE = [RANDOM_GIFT, SPECIAL_GIFT, DAN_YAO, TITLE, BUBBLE_FRAME, HEAD_ICON_FRAME];

const items = () => bagMgr.getBagList(EBagType.PROP).map(({ id }) => id);
const effectOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)!.effect!;
const usable = () => items().filter((id) => USED_AT_ONCE.includes(effectOf(id)));

/** Opens caskets, takes permanent pills, and looks at whatever is new. */
export const bag: Habit = {
  isDue: () => hasDot('lyBag') || usable().length,
  async play() {
    const view = await visit('lyDFMain', 'lyBag');
    for (const id of usable()) {
      const item = view.part('pfItem', items().indexOf(id));
      // What is far down the list waits until the bag is emptier.
      if (!item.isShown) continue;
      await tap(item);
      const detail = viewOf(topLayer()!);
      if (effectOf(id) === SPECIAL_GIFT) await tap(detail, 'pfItem', 1);
      await tap(detail, 'useBtn');
      await backTo('lyBag');
    }
    await followDots(view);
  },
};
