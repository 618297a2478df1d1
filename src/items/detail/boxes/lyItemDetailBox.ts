/*
 * Builds the details of a box from sections: a header, then the contents as a list with odds or as
 * a choice, and the controls for opening it. A choice box and its camp tabs talk through events:
 * the tabs announce a camp, the choice section filters by it, and each change of the choice
 * updates the open button. Opening checks the level, the allowed count and the choice before it
 * sends the request and closes the layer.
 */
import { gui, gutil_char } from '@/game';
import { grayNodeState, type Node, part } from '@/ui';
import { CampTabsView } from '@/cards/kit';
import { userMgr } from '@/player/userMgr';
import { BagEvent } from '../../bag/bagData';
import { bagMgr } from '../../bag/bagMgr';
import type { ItemDetail } from '../../cells/showItemDetail';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../../itemTypes';
import { ItemDetailFrame } from '../detailFrame';
import { PfItemDetailBox } from './pfItemDetailBox';
import { PfItemDetailRandomBox } from './pfItemDetailRandomBox';

/** Shows what a box holds, and opens it. */
export class LyItemDetailBox extends ItemDetailFrame {
  /**
   * Stays null for boxes without a choice, and `open` and `showReadiness` use that to tell the two
   * kinds apart.
   */
  private _choice: PfItemDetailBox | null = null;
  private _buttons: Node | null = null;

  /**
   * A box that is shown without a count is treated as one box.
   */
  override init({ num = 1, ...detail }: ItemDetail): void {
    super.init({ num, ...detail });
  }

  protected override build(): void {
    const { xlsItem, detailType } = this;
    const isChoice = xlsItem.effect === EBagUseType.SPECIAL_GIFT;
    this.addHeader({ onSource: xlsItem.effect === EBagUseType.ITEM_MIX ? () => gui.closeLayer(this) : undefined });
    if (xlsItem.effect === EBagUseType.RANDOM_GIFT)
      this.addSection('pfItemDetailRandomBox', (node) => node.getComponent(PfItemDetailRandomBox)!.init(this));
    if (isChoice) {
      this.addSection('pfItemDetailSelectBox', (node) => {
        this._choice = node.getComponent(PfItemDetailBox)!;
        this._choice.init({ id: this.id, boxes: this.allowed });
      });
    }
    // Outside the bag the contents are only shown, so the camp tabs, the slider and the open
    // button are left out.
    if (detailType !== ITEM_DETAIL_TYPE.BAG || !xlsItem.type || xlsItem.effect === EBagUseType.ITEM_MIX) return;
    if (xlsItem.selectType) this.addSection('pfSMCamps', (node) => this.showCamps(node));
    // In a choice box the picked counts decide how many are opened, so it gets no slider and
    // listens for changes of the choice instead.
    if (isChoice) this.on(BagEvent.ITEM_DETAIL_SELECT_BOX, this.showReadiness);
    else this.addSlider();
    this.addButtons([{ btnName: 'useBtn', txt: gutil_char('LYITEMDETAIL_10'), cb: () => this.open() }], (node) => {
      this._buttons = node;
      this.showReadiness();
    });
  }

  private showCamps(node: Node): void {
    // The tabs don't know the choice section. It listens for this event and shows the choices of
    // that camp.
    part(node, 'btnCampParent', CampTabsView).show((camp) => this.emit(BagEvent.ITEM_DETAIL_SELECT_CAMP, camp));
  }

  private open(): void {
    const { id, xlsItem, _choice: choice } = this;
    if (userMgr.lv < (xlsItem.levelUse ?? 0)) return gui.tidTip('LYITEMDETAIL_9');
    if (!this.allowed) return gui.tidTip('LYITEMDETAIL_7');
    if (choice && !choice.getSelectTotalNum()) return gui.tidTip('LYITEMDETAIL_31');
    // Each picked choice becomes its own entry: index 0 twice and index 3 once give two entries
    // with the counts 2 and 1, so three boxes are used. Other boxes send one entry with the
    // slider's count.
    bagMgr.sendUse(choice ? choice.selectList.map((chosen) => ({ id, ...chosen })) : [{ id, num: this.chosen }]);
    gui.closeLayer(this);
  }

  /** Grey until something is chosen; a tap then says what is missing. */
  private showReadiness(): void {
    grayNodeState(this._buttons, !!this._choice && !this._choice.getSelectTotalNum(), true, false);
  }
}
