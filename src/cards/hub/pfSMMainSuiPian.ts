/*
 * Shows the fragments in the bag with their progress towards a card, and composes complete ones in
 * one request. The list that the page draws is also what composePlan works through, so the chosen
 * camp and the sort order decide what is composed and what comes first when room is short.
 */
import { EXlsName, gui, gxls } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { EBagType } from '@/core/constants/bagTypes';
import type { BagItem } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { sorCardSuiPian } from '@/items/cells/sortFragments';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { cardMgr } from '../cardMgr';
import { CardPage } from './cardPage';
import { composePlan } from './composePlan';

/** The least width of a bar's filling. */
const LEAST_BAR = 15;

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);

/** The fragments of cards in the bag, and the button that composes all that are complete. */
export class PfSMMainSuiPian extends CardPage<BagItem> {
  override onInit(): void {
    fill(this, { btnCompose: () => this.composeAll() });
  }

  protected override listItems(camp: number): BagItem[] {
    const fragments = bagMgr.getBagList(EBagType.FRAGMENT, false);
    // Camp 0 keeps all fragments; otherwise the camp is read from the item's config row.
    return sorCardSuiPian(fragments.filter(({ id }) => !camp || rowOf(id)?.campType === camp));
  }

  protected override drawItem(cell: TileNode, { id, num }: BagItem): void {
    const needed = rowOf(id)?.effectSpend ?? 0;
    // Turns the least width into a share of the bar: 15 of 112 is about 0.13, so 1 fragment of 30
    // still shows a visible filling. More fragments than needed are capped at a full bar.
    const least = LEAST_BAR / part(cell, 'prgContent').width;
    const cb = () => gui.openLayer('lyItemDetail2', { id, num, detailType: ITEM_DETAIL_TYPE.BAG });
    setItemInfo({ item: part(cell, 'pfItem'), id, cb });
    fill(cell, {
      name: getItemNameByID(id),
      prgContent: { progress: Math.min(1, Math.max(least, num / needed)) },
      prgNum: `${num}/${needed}`,
      redNode: num >= needed,
    });
  }

  private composeAll(): void {
    // Stops a second tap from sending the same fragments again while a request is under way.
    if (this.isWaiting) return;
    const room = cardMgr.getCardMaxNum() - cardMgr.getCardCount();
    const plan = composePlan(this.items, room);
    // The room is tested first because a full capacity also makes the plan empty, and the tip
    // about missing fragments would then mislead.
    if (room <= 0) gui.openLayer('lyBagSource');
    else if (!plan.length) gui.tidTip('PFSMMAINSUIPIAN_0');
    else this.waitFor(bagMgr.sendUse(plan));
  }
}
