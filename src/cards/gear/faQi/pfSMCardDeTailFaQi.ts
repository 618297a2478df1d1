/*
 * Draws one slot for each star requirement of the card's quality and decides what a tap on it
 * does: a held tool opens its details, a locked slot tells the star it needs, and an empty one
 * opens the picker. The whole row is redrawn on each draw, also when the bag changes, since the
 * dots depend on the player's goods.
 */
import { colorStr, gui, gutil_char, sprintf_g } from '@/game';
import { fill, ink, part, showRows } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { faQiGetSkillXls } from '../../cardValues';
import { CardDetailPage } from '../../detail/cardDetailPage';
import { ESkillDetailType } from '../../skills/skillTypes';
import { GearSlotView } from '../kit';
import { clashFaQiInYuFu } from './clashes';
import { faQiSlotsOf } from './faQiRules';
import { canUnlockFaQi, toolLook } from './tools';

/** The row of slots, which share its width. */
const [ROW, GAP, WIDEST] = [656, 6, 250];

/** The page of the card details that shows the card's magic tools. */
export class PfSMCardDeTailFaQi extends CardDetailPage {
  override onInit(): void {
    this.on(BagEvent.BAG_CHANGE, () => this.card && this.draw());
  }

  protected override draw(): void {
    const { card } = this;
    // One answer serves the whole row, because the candidates and their prices don't depend on the
    // slot.
    const canUnlock = canUnlockFaQi(card);
    const stars = faQiSlotsOf(card);
    // Four slots get 656 / 4 - 6 = 158 each; two would get 322 and are held to 250.
    const width = Math.min(WIDEST, ROW / stars.length - GAP);
    showRows(part(this, 'slots'), stars, (slot, star, idx) => {
      slot.width = part(slot, 'bed').width = width;
      part(slot, 'desc').width = width - 14;
      // A slot may hold nothing or an entry without an id; both count as empty.
      const tool = card.faQi[idx]?.id ? card.faQi[idx] : undefined;
      const look = tool && toolLook(tool);
      // A slot that already holds a tool is never treated as locked, whatever the card's stars.
      const isLocked = !tool && card.star < star;
      const place = { cardUid: card.uniqueId, idx };
      part(slot, 'slot', GearSlotView).show({
        icon: look?.icon,
        isLocked,
        caption: look && colorStr(look.name, ink.gold),
        corner: tool && String(tool.lv ?? 1),
        dot: !tool && !isLocked && canUnlock,
        onTap() {
          if (tool) gui.openLayer('lySkillDetail', { type: ESkillDetailType.FA_QI, ext: { ...place, ...tool } });
          else if (isLocked) gui.tidTip('PFSMCARDDETAILFAQI_0', star);
          else gui.openLayer('lyFaQiActivate', place);
        },
      });
      // Only a held tool can clash; the warning compares its skill at the present level with those
      // of the worn gear.
      const clashes = !!tool && clashFaQiInYuFu(faQiGetSkillXls(tool)?.id ?? 0, card);
      fill(slot, {
        glow: !!tool,
        desc: {
          text: look?.desc ?? (isLocked ? sprintf_g('PFSMCARDDETAILFAQI_0', star) : gutil_char('GEAR_TOOL_CHOOSE')),
          color: look ? ink.text : ink.faint,
        },
        nWarn: { show: clashes, click: () => gui.tidTip('PFSMCARDDETAILFAQI_1') },
      });
    });
  }
}
