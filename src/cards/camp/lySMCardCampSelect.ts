/*
 * Fills one cell for each selectable camp and keeps the current pick in `_curCamp`. A tap only
 * moves the highlight and changes the hint; the choice is handed to the card manager when OK is
 * pressed. Opened without a card's unique id, the layer can still be browsed but has no OK button.
 */
import { EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import { cardMgr } from '../cardMgr';
import { CAMPTYPE, SUB_CAMPS } from '../cardTypes';
import { cardRowOf } from '../cardValues';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Without `cardUid` it is a preview. */
    lySMCardCampSelect: { cardID: number; camp?: CAMPTYPE; cardUid?: string };
  }
}

/**
 * The names are listed from 0 and camps count from 1, so camp 1 reads entry 0.
 */
const campName = (camp: CAMPTYPE) => gutil_char<string[]>('LYSMCARDDETAIL_5')[camp - 1];

/**
 * Looks up the camp's skill in the card's pairs of camp and skill, then that skill's text. A gap
 * at any step gives an empty string.
 */
function bonusText(cardID: number, camp: CAMPTYPE): string {
  const skill = cardRowOf(cardID)?.campBuff?.find(([each]) => each === camp)?.[1];
  const text = gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, skill)?.txtSkill;
  return text ? getTxt(EXlsName.TXT_SKILL, text, '_desc') : '';
}

/** Lets a saint choose the camp that it fights for. */
export class LySMCardCampSelect extends UIBase {
  content!: Node;

  private _cardID = 0;
  private _curCamp = CAMPTYPE.NONE;

  override init({ cardID, camp = CAMPTYPE.NONE, cardUid = '' }: Layers['lySMCardCampSelect']): void {
    createDialog({ content: this.content, host: this, tid: 'CARD_CAMP_TITLE' });
    this._cardID = cardID;
    for (const each of SUB_CAMPS) {
      const cell = CAMPTYPE[each];
      fill(this, {
        [cell]: () => this.select(each),
        [`${cell}/name`]: campName(each),
        [`${cell}/eRichtxt`]: bonusText(cardID, each),
      });
    }
    fill(this, { btnOK: { show: !!cardUid, click: () => this.confirm(cardUid) } });
    // Comes last and goes through the same path as a tap. With NONE no cell is highlighted and the
    // general hint appears.
    this.select(camp);
  }

  private select(camp: CAMPTYPE): void {
    this._curCamp = camp;
    for (const each of SUB_CAMPS) fill(this, { [`${CAMPTYPE[each]}/selectNode`]: each === camp });
    // A function, so that the name and bonus are looked up only for a camp that can be chosen.
    const bonus = () => sprintf_g('LYSMCARDCAMPSELECT_0', campName(camp)) + bonusText(this._cardID, camp);
    fill(this, { eTip: SUB_CAMPS.includes(camp) ? bonus() : gutil_char('CARD_CAMP_HINT') });
  }

  private confirm(uniqueId: string): void {
    cardMgr.selectCamp({ uniqueId, camp: this._curCamp });
    gui.closeLayer(this);
  }
}
