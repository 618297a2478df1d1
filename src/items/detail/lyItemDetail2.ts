/*
 * Chooses the sections of the item dialog from registries keyed by the item's type, its effect and
 * the place that opened it. The inherited init fills the fields and then calls build, which queues
 * header, body, description, footer and actions. The order of these calls is the order on screen,
 * whichever prefab loads first. Sections are filled later, when they are placed, so their
 * callbacks read the dialog's fields at that time.
 */
import { gui } from '@/game';
import { part, RichText } from '@/ui';
import type { EBagType } from '@/core/constants/bagTypes';
import type { BagItem } from '../bag/bagData';
import { bagMgr } from '../bag/bagMgr';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import { addBagActions } from './bagButtons';
import { ItemDetailFrame } from './detailFrame';
import { detailContexts, detailKinds, detailTexts, WORN_CONTEXTS } from './detailTables';
import { itemDescription } from './itemDescription';
import { pillTexts } from './pillTexts';

/** Describes an item and offers what can be done with it where it was opened. `detailTables.ts` decides the sections. */
export class LyItemDetail2 extends ItemDetailFrame {
  get plainText(): string {
    return itemDescription(this.id);
  }

  protected override build(): void {
    const { detailType, xlsItem } = this;
    const effect = xlsItem.effect as EBagUseType;
    const kind = detailKinds[xlsItem.type as EBagType] ?? {};
    // The bag's actions are set here, so an entry for BAG in detailContexts would not be read.
    const context =
      detailType === ITEM_DETAIL_TYPE.BAG ? { actions: addBagActions } : (detailContexts[detailType] ?? {});
    // This comes before the sections are added, because custom pieces run at once and may read
    // bagInfo.
    this.bagInfo = this.getBagInfo(this.bagInfo);

    const header = context.header ?? kind.header;
    if (header) header(this);
    else this.addHeader({ num: this.shownNum(), showsQuench: detailType === ITEM_DETAIL_TYPE.SMFUBAO });
    kind.body?.(this);
    const text = detailTexts[effect] ?? pillTexts[effect];
    const description = context.description ?? kind.description;
    // A text for the effect wins, then the context's description, then the kind's. A kind's false
    // drops only the plain text, so the first two still show.
    if (text) this.addText(text(this));
    else if (description) description(this);
    else if (description !== false) this.addText(this.plainText);
    kind.footer?.(this);
    context.actions?.(this);
  }

  /** The bag's present record of an individual item, or else the given one. */
  private getBagInfo(given: BagItem): BagItem {
    // Without an _id, or if the bag finds no such item, the given record stays in use.
    return (given._id && bagMgr.getItemBy_id(this.xlsItem.type ?? 0, given._id)) || given;
  }

  /** The header's count: null for none, and undefined for what the player holds. */
  private shownNum(): number | null | undefined {
    if (WORN_CONTEXTS.includes(this.detailType) || this.xlsItem.effect === EBagUseType.ONLYSHOW) return null;
    // A number stays fixed in the header, while undefined makes it look up the held count again at
    // each bag change.
    return this.detailType === ITEM_DETAIL_TYPE.SELFNUM ? this.num : undefined;
  }

  addText(text: string): void {
    this.addSection('pfItemDetailDes2', (node) => {
      const label = part(node, 'des', RichText);
      label.text = text;
      // The section takes the height of its text, so that the layout puts the next one below it.
      node.height = label.node.height;
    });
  }

  close(): void {
    gui.closeLayer(this);
  }
}
