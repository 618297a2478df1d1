import { gui } from '@/game';
import { part, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { CARDEQUIPTYPE } from '../../../cardTypes';
import type { WeaponCellValue } from '../../../detail/weaponSlot';
import { openSlot } from '../../equipment/openSlot';
import { slotStar, wornIn } from '../../equipment/slotRules';
import { equipCanWearOne } from '../../equipment/wearable';
import { asBagItem, GearSlotView } from '../../kit';
import { hasWeaponSlot, levelMark } from '../weaponLooks';

const { SHENQI } = CARDEQUIPTYPE;

/** The weapon slot of the card details and of the biography. */
export class PfSMCardHunQiItem extends UIBase {
  override setValue({ card, isEditable }: WeaponCellValue): void {
    this.node.active = hasWeaponSlot(card);
    const piece = wornIn(card.equipment, SHENQI);
    const isOwn = isEditable && !card.resonateCard;
    const isOpen = uiLink.check('lySMSBUp', false);
    part(this, 'slot', GearSlotView).show({
      piece,
      isLocked: card.star < slotStar(SHENQI) || !isOpen,
      corner: piece && levelMark(piece),
      dot: isOwn && isOpen && equipCanWearOne(card, SHENQI),
      onTap() {
        if (!isOwn && piece) gui.openLayer('lyItemDetail2', { id: piece.id, bagInfo: asBagItem(piece) });
        else if (isOwn && uiLink.check('lySMSBUp', true)) openSlot(card, SHENQI);
      },
    });
  }
}
