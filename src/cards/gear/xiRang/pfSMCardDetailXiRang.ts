import {
  colorStr,
  convertNum,
  gnet,
  gui,
  gutil_char,
  hasEnoughSpends,
  iconNameOf,
  qualityColorHex,
  sprintf_g,
} from '@/game';
import { fill, ink, type Node, part } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { SMCARD_PROTO } from '../../cardProto';
import { smCardXiRangPageNum } from '../../cardTypes';
import { CardDetailPage } from '../../detail/cardDetailPage';
import { WeaponSlotView } from '../../detail/weaponSlot';
import { SkillRowView } from '../../skills/skillRow';
import { asBagItem, GearSlotView, qualityOf } from '../kit';
import { xiRangCanWear, xiRangCanWearPage2, xiRangHasOne } from './ownSoils';
import { checkXiRangUnlock, FEW_SLOTS, openSlots, slotPrice, slotStar, xiRangMaxSlots } from './xiRangRules';

const priceIcon = () => iconNameOf(slotPrice()[0]);

/** A card's soils, eight slots to a page. */
export class PfSMCardDetailXiRang extends CardDetailPage {
  slots!: Node;

  private _page = 0;

  override onInit(): void {
    this.on(BagEvent.BAG_CHANGE, () => this.card && this.draw());
  }

  protected override onCardChange(): void {
    this._page = 0;
  }

  protected override draw(): void {
    const { card, _page: page } = this;
    const most = xiRangMaxSlots(card.star);
    const shown = Math.min(most, smCardXiRangPageNum);
    const open = openSlots(card);
    this.slots.children.forEach((node, index) => {
      node.active = index < shown;
      node.x = (index - (shown - 1) / 2) * (shown === FEW_SLOTS ? 124 : 72);
      if (node.active) this.drawSlot(node, page * smCardXiRangPageNum + index, open.length);
    });
    part(this, 'skillParent', SkillRowView).show(card);
    part(this, 'weaponSlot', WeaponSlotView).show({ card, isEditable: true });
    part(this, 'btnPage/icon').scaleX = page ? -1 : 1;
    fill(this, {
      btnPage: { show: most > shown, dot: !page && xiRangCanWearPage2(card), click: () => this.flip() },
      btnTuJian: () => gui.openLayer('lySMCardXiRangTuJian'),
      btnUnWear: { disabled: !open.some(({ id }) => id), click: () => this.takeOff() },
      btnWear: { disabled: !open.length, click: () => this.wearAll() },
    });
  }

  private drawSlot(node: Node, slot: number, nextToBuy: number): void {
    const piece = this.card.xiRang[slot];
    const isLocked = !checkXiRangUnlock(this.card, slot);
    const price = () => `${convertNum(slotPrice()[1])}<img src='${priceIcon()}' width=26 height=26 align=center/>`;
    const condition = () =>
      slotStar(slot)
        ? sprintf_g('PFSMCARDDETAILFAQI_0', slotStar(slot))
        : colorStr(price() + gutil_char('sameless_123'), slot === nextToBuy ? ink.good : ink.text);
    const name = piece?.id ? colorStr(`[${getItemNameByID(piece.id)}]`, qualityColorHex[qualityOf(piece.id)]) : '';
    part(node, '.', GearSlotView).show({
      piece,
      isLocked,
      caption: isLocked ? condition() : name,
      dot: xiRangCanWear(this.card, slot),
      onTap: () => this.tapSlot(slot),
    });
    fill(node, { idle: !!piece?.id, btnOff: { show: !!piece?.id, click: () => this.takeOff(slot) } });
  }

  private flip(): void {
    this._page = 1 - this._page;
    this.draw();
  }

  private tapSlot(idx: number): void {
    const { card } = this;
    const soil = card.xiRang[idx];
    const ext = { idx, cUid: card.uniqueId };
    if (soil?.id)
      gui.openLayer('lyItemDetail2', {
        id: soil.id,
        bagInfo: asBagItem(soil),
        ext,
        detailType: ITEM_DETAIL_TYPE.XIRANG,
      });
    else if (idx > openSlots(card).length) gui.tidTip('PFSMCARDDETAILXIRANG_2');
    else if (checkXiRangUnlock(card, idx)) gui.openLayer('lySMCardXiRangList', ext);
    else if (slotStar(idx)) gui.tidTip('PFSMCARDDETAILFAQI_0', slotStar(idx));
    else if (hasEnoughSpends([slotPrice()])) this.askToBuy(idx);
  }

  private askToBuy(idx: number): void {
    const { uniqueId } = this.card;
    gui.confirm(
      sprintf_g('PFSMCARDDETAILXIRANG_0', priceIcon(), slotPrice()[1]),
      () => void gnet.send(SMCARD_PROTO.XIRANG_UNLOCKSLOT, { uniqueId, idx }),
      'pfSMCardDetailXiRang',
    );
  }

  /** Without a slot, all soils come off. */
  private takeOff(idx?: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.XIRANG_UNWEAR, { uniqueId: this.card.uniqueId, idx }));
  }

  private wearAll(): void {
    if (!xiRangHasOne(this.card.id, [])) gui.tidTip('PFSMCARDDETAILEQUIPMENT_1');
    else if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.XIRANG_WEAR, { uniqueId: this.card.uniqueId }));
  }
}
