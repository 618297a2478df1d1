import { colorStr, gui, gutil_char, qualityColorHex, sprintf_g } from '@/game';
import { fill, ink, part } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { CARDEQUIPTYPE } from '../../cardTypes';
import { CardDetailPage } from '../../detail/cardDetailPage';
import { WeaponSlotView } from '../../detail/weaponSlot';
import { quenchMark } from '../fuBao/jadeLooks';
import { hasWeaponSlot } from '../hunQi/weaponLooks';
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
    for (const slot of EQUIPMENT_SLOTS) this.drawButtons(slot);
    part(this, 'weaponSlot', WeaponSlotView).show({ card: this.card, isEditable: true });
    const weapon = wornIn(this.card.equipment, CARDEQUIPTYPE.SHENQI);
    fill(this, {
      weaponTile: hasWeaponSlot(this.card),
      weaponName: { color: weapon ? qualityColorHex[qualityOf(weapon.id)] : ink.faint },
    });
  }

  private drawButtons(slot: CARDEQUIPTYPE): void {
    const { card } = this;
    const piece = wornIn(card.equipment, slot);
    const grey = card.isResonance;
    const raise = (type: CARDEQUIPUP) => () => {
      if (grey) gui.tidTip('GEAR_SHARED');
      else if (piece) gui.openLayer('lySMCardFuBaoUp', { type, fbId: piece.id, cUid: card.uniqueId });
    };
    fill(part(this, `tile${slot}`), {
      worn: !!piece,
      empty: !piece,
      [`btnStrong${slot}`]: { grey, click: raise(CARDEQUIPUP.QIANGHUA) },
      [`btnRefine${slot}`]: { grey, click: raise(CARDEQUIPUP.JINGLIAN) },
      btnFill: { show: !grey && card.star >= slotStar(slot), click: () => openSlot(card, slot) },
    });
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
}
