import { colorStr, gui, gutil_char, qualityColorHex, sprintf_g } from '@/game';
import { fill, part } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import type { CARDEQUIPTYPE } from '../../cardTypes';
import { CardDetailPage } from '../../detail/cardDetailPage';
import { WeaponSlotView } from '../../detail/weaponSlot';
import { quenchMark } from '../fuBao/jadeLooks';
import { GearSlotView, qualityOf } from '../kit';
import { CARDEQUIPUP } from './levelRules';
import { openSlot } from './openSlot';
import { EQUIPMENT_SLOTS, JADE_SLOTS, slotStar, wornIn } from './slotRules';
import { equipCanWearOne } from './wearable';

/** The gear page of the card details: four pieces of equipment, two jades and the weapon. */
export class PfSMCardDeTailEquipment extends CardDetailPage {
  override onInit(): void {
    this.on(BagEvent.BAG_CHANGE, () => this.card && this.draw());
  }

  protected override draw(): void {
    for (const slot of [...EQUIPMENT_SLOTS, ...JADE_SLOTS]) this.drawSlot(slot);
    for (const slot of EQUIPMENT_SLOTS) {
      const grey = this.card.isResonance || !wornIn(this.card.equipment, slot);
      fill(this, {
        [`btnStrong${slot}`]: { grey, click: () => this.raise(slot, CARDEQUIPUP.QIANGHUA) },
        [`btnRefine${slot}`]: { grey, click: () => this.raise(slot, CARDEQUIPUP.JINGLIAN) },
      });
    }
    part(this, 'weaponSlot', WeaponSlotView).show({ card: this.card, isEditable: true });
  }

  private drawSlot(slot: CARDEQUIPTYPE): void {
    const { card } = this;
    const piece = wornIn(card.equipment, slot);
    const isLocked = card.star < slotStar(slot);
    // The pieces' own names are too long to stand under a slot.
    const name = gutil_char<string[]>('GEAR_SLOT_NAMES')[slot - 1];
    const emptyCaption = isLocked ? sprintf_g('PFSMCARDDETAILFAQI_0', slotStar(slot)) : name;
    part(this, `slot${slot}`, GearSlotView).show({
      piece,
      isLocked,
      caption: piece ? colorStr(name, qualityColorHex[qualityOf(piece.id)]) : emptyCaption,
      corner: piece?.strongLv ? `+${piece.strongLv}` : piece && quenchMark(piece),
      dot: equipCanWearOne(card, slot),
      onTap: () => openSlot(card, slot),
    });
  }

  private raise(slot: CARDEQUIPTYPE, type: CARDEQUIPUP): void {
    const { card } = this;
    const piece = wornIn(card.equipment, slot);
    if (card.isResonance) gui.tidTip('GEAR_SHARED');
    else if (!piece) gui.tidTip('GEAR_WEAR_FIRST');
    else gui.openLayer('lySMCardFuBaoUp', { type, fbId: piece.id, cUid: card.uniqueId });
  }
}
