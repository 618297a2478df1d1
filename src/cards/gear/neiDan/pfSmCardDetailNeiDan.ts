/*
 * Draws the four pill slots of the current card and the combined bonuses of the pills it wears.
 * Everything is derived anew from `this.card` in `draw`, which also runs after each bag change, so
 * no pill state is kept here. Taps open other layers, and the page itself changes no pill.
 */
import { colorStr, gui, qualityColorHex } from '@/game';
import { fill, part } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { CardDetailPage } from '../../detail/cardDetailPage';
import type { ENeiDanType } from '../gearTypes';
import { asBagItem, attrText, GearSlotView, qualityOf } from '../kit';
import { POSITIONS } from './neiDanRules';
import { hasPositionDot, neiDanCanCompose } from './ownPills';
import { positionName } from './pillTexts';
import { activeBonuses, mainAttrs } from './setBonuses';

/** A card's four inner pills, and what they give. */
export class PfSmCardDetailNeiDan extends CardDetailPage {
  override onInit(): void {
    // The bag can change before the page has a card, and `draw` reads the card without a check.
    this.on(BagEvent.BAG_CHANGE, () => this.card && this.draw());
  }

  protected override draw(): void {
    const { neiDan: nds } = this.card;
    // Computed once because it feeds both the text and the note that replaces it when no bonus is
    // active.
    const bonuses = activeBonuses(nds);
    for (const position of POSITIONS) this.drawPosition(position);
    fill(this, {
      attrs: mainAttrs(nds)
        .map((pair) => attrText(...pair))
        .join('\n'),
      noPills: !nds.length,
      suits: bonuses.join('\n'),
      none: !bonuses.length,
      btnTuJian: () => gui.openLayer('lyNeiDanTuJian'),
      btnSet: () => gui.openLayer('lyNeiDanAttrDetail', { nds }),
      btnCompose: { dot: neiDanCanCompose(), click: () => gui.openLayer('lyNeiDanCompose') },
    });
  }

  private drawPosition(pos: ENeiDanType): void {
    const { uniqueId: cardUid, neiDan } = this.card;
    const piece = neiDan.find(({ type }) => type === pos);
    // This detail type selects the actions registered for worn pills in `detailContexts`, and
    // `cUid` tells them which card wears the pill.
    const detail = { ext: { cUid: cardUid }, detailType: ITEM_DETAIL_TYPE.EQUIPEDNEIDAN };
    part(this, `position${pos}`, GearSlotView).show({
      piece,
      caption: piece
        ? colorStr(getItemNameByID(piece.id), qualityColorHex[qualityOf(piece.id)])
        : positionName({ type: pos }),
      corner: piece?.lv ? `+${piece.lv}` : '',
      dot: hasPositionDot(this.card, pos),
      // A filled slot opens the details of its pill, and an empty one opens the choice of a pill
      // for that position.
      onTap: () =>
        piece
          ? gui.openLayer('lyItemDetail2', { ...detail, id: piece.id, bagInfo: asBagItem(piece) })
          : gui.openLayer('lyNeiDanSelect', { cardUid, pos }),
    });
  }
}
