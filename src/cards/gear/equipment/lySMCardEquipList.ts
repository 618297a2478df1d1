import { EXlsName, getTxt, gui, gutil_char, gxls, linkTextOf, qualityLightColorHex, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import type { AttributeCell } from '@/config/rows/cards';
import { EBagType } from '@/core/constants/bagTypes';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { CARDEQUIPTYPE } from '../../cardTypes';
import type { SMCard } from '../../store/smCard';
import { isSkill } from '../fuBao/fuBaoRules';
import { jadeSkillLook, quenchMark } from '../fuBao/jadeLooks';
import { getHunQiIDByCardID } from '../hunQi/hunQiRules';
import { levelMark, weaponAttrs } from '../hunQi/weaponLooks';
import { attrText, drawWearRow, EWearAction } from '../kit';
import { slotTitle } from './openSlot';
import { isEquipmentSlot, slotKinds, type Worn, wornIn } from './slotRules';
import { type Offer, offersFor, scoreIn } from './wearable';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardEquipList: { type: CARDEQUIPTYPE; cUid: string };
  }
}

const param = (name: 'equipmentLink' | 'jadeLink' | 'weaponLink') => gxls.getter.getGlobalParamById(name) ?? 0;

interface KindLook {
  attrs(piece: Worn): AttributeCell;
  corner(piece: Worn): string;
  /** The note of an empty list, and where it leads. */
  emptyTip(): string;
  getMore(): void;
}

const looks: Record<(typeof slotKinds)[CARDEQUIPTYPE]['bag'], KindLook> = {
  [EBagType.EQUIPMENT]: {
    attrs: ({ id }) => gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, id)?.attr ?? [],
    corner: ({ strongLv }) => (strongLv ? `+${strongLv}` : ''),
    emptyTip: () => gutil_char('LYSMCARDEQUIPLIST_3'),
    getMore: () => gotoItemSource({ id: param('equipmentLink') }),
  },
  [EBagType.JADE]: {
    attrs: ({ attrSkills = [] }) => attrSkills.map(({ id, num = 0 }) => [id, num]),
    corner: quenchMark,
    emptyTip: () => gutil_char('LYSMCARDEQUIPLIST_4'),
    getMore: () => gotoItemSource({ id: param('jadeLink') }),
  },
  [EBagType.WEAPON]: {
    attrs: weaponAttrs,
    corner: levelMark,
    emptyTip: () => sprintf_g('LYSMCARDEQUIPLIST_5', linkTextOf(param('weaponLink'))),
    getMore: () => uiLink.goto(param('weaponLink')),
  },
};

/** Fills, refills or empties one slot of a card, from the bag or from another card. */
export class LySMCardEquipList extends UIBase {
  content!: Node;
  list!: ETileListView<Offer>;

  private _slot = CARDEQUIPTYPE.EQUIP1;

  override init({ type, cUid }: Layers['lySMCardEquipList']): void {
    this._slot = type;
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDEQUIPLIST_2' }).layerInfo.titleL!.text =
      slotTitle(type);
    const card = cardMgr.getCardByUuid(cUid);
    if (!card) return;
    this.on(SMCardEvent.DFRECRUIT_WEARCARDEQUIP, () => gui.closeLayer(this));
    this.on([SMCardEvent.COMM_UPDATECARD, BagEvent.BAG_CHANGE], () => this.draw(card));
    this.draw(card);
  }

  private draw(card: SMCard): void {
    const offers = offersFor(card, this._slot);
    const { emptyTip, getMore } = looks[slotKinds[this._slot].bag];
    const weapon = getHunQiIDByCardID(card.id);
    this.list.setRows(offers, (cell, offer) => this.drawRow(cell, card, offer), { keepPos: true });
    fill(this, { nothing: !offers.length, ownWeapon: !!weapon, btnMore: { text: emptyTip(), click: getMore } });
    if (!weapon) return;
    setItemInfo({ item: part(this, 'weaponCell'), id: weapon, num: 1 });
    fill(this, { weaponName: getItemNameByID(weapon), weaponDesc: getTxt(EXlsName.TXT_ITEM, weapon, 'desc') });
  }

  private drawRow(cell: TileNode, card: SMCard, { piece, num, wearer }: Offer): void {
    const slot = this._slot;
    const look = looks[slotKinds[slot].bag];
    const worn = wornIn(card.equipment, slot);
    const lines = look
      .attrs(piece)
      .filter(([, value]) => value)
      .slice(0, 2)
      .map((pair) => attrText(...pair));
    if (isEquipmentSlot(slot)) lines.push(sprintf_g('GEAR_SCORE', scoreIn(slot, piece)));
    const takeOver = worn ? EWearAction.REPLACE : EWearAction.WEAR;
    drawWearRow(cell, {
      piece,
      num: piece._id ? 0 : num,
      lines,
      wearer: wearer === card ? undefined : wearer,
      corner: look.corner(piece),
      action: wearer === card ? EWearAction.TAKE_OFF : wearer ? takeOver : EWearAction.WEAR,
      isPrimary: !wearer,
      dot: !wearer && !!worn && isEquipmentSlot(slot) && scoreIn(slot, piece) > scoreIn(slot, worn),
      onTap: () => this.send(card, piece, wearer),
    });
    const skills = (piece.attrSkills ?? []).filter(isSkill);
    for (const index of [0, 1]) {
      fill(cell, { [`tag${index}`]: index < skills.length });
      if (index >= skills.length) continue;
      const { name, priority, explain } = jadeSkillLook(skills[index].id);
      fill(cell, {
        [`tag${index}`]: explain,
        [`tag${index}/txt`]: { text: name, color: qualityLightColorHex[priority + 2] },
      });
    }
  }

  private send(card: SMCard, piece: Worn, wearer: SMCard | undefined): void {
    if (this.isWaiting) return;
    const place = { uniqueId: card.uniqueId, type: this._slot };
    // The reply puts another button under the finger.
    this.keepWaiting();
    if (wearer === card) this.waitFor(cardMgr.unWearCardEquip(place));
    else
      this.waitFor(
        cardMgr.wearCardEquip({ ...place, id: piece._id ?? String(piece.id), srcCardUniqueId: wearer?.uniqueId }),
      );
  }
}
