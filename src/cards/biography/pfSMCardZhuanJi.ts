/*
 * Draws the portrait page by handing the model card to three views, each found by its node name.
 */
import { gxls } from '@/game';
import { part } from '@/ui';
import { CARDEQUIPTYPE } from '../cardTypes';
import { WeaponSlotView } from '../detail/weaponSlot';
import { PfSMDetailInfo } from '../levelUp/pfSMDetailInfo';
import { SkillRowView } from '../skills/skillRow';
import type { SMCard } from '../store/smCard';
import { BiographyPage } from './biographyPage';

/** The portrait page: a card's first attributes, its skills and its weapon. */
export class PfSMCardZhuanJi extends BiographyPage {
  protected override draw(card: SMCard): void {
    // If the setting is absent, one star is enough for the weapon slot.
    const slotStar = Number(gxls.getter.getGlobalParamById('cardMagicSlot') ?? 1);
    // Equipment counts from 0 and its types from 1, hence the minus one.
    const hasWeapon = card.star >= slotStar && !!card.equipment[CARDEQUIPTYPE.SHENQI - 1];
    part(this, 'pfSMDetailInfo', PfSMDetailInfo).show(card);
    part(this, 'skillParent', SkillRowView).show(card);
    part(this, 'weaponSlot', WeaponSlotView).show(hasWeapon ? { card, isEditable: false } : undefined);
  }
}
