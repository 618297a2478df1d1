/*
 * Shows a card before and after a step and leaves the step itself to the caller, as the button
 * just runs `cb`. The levels come from the parameters, so they may be predicted ones that the
 * server has not confirmed.
 */
import { type Goods, gutil_char } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { CostLineView } from '@/items/kit';
import { setInfoLittleCard } from '../cells';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import { type CardGrade, improvedSkill } from '../skills/cardSkills';
import { setCardSkill } from '../skills/skillRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `cb` levels the card up and closes the layer. `isUpgrade` titles it as a plain level-up. */
    lySMCardTuPo: { oldCard: CardGrade; newCard: CardGrade; cb: () => void; spend?: Goods[]; isUpgrade?: boolean };
  }
}

/** Confirms a breakthrough: the levels, the cost and the skill that improves. */
export class LySMCardTuPo extends UIBase {
  content!: Node;

  override init({ oldCard, newCard, cb, spend, isUpgrade }: Layers['lySMCardTuPo']): void {
    createDialog({ content: this.content, host: this, tid: isUpgrade ? 'sameless_53' : 'LYSMCARDTUPO_3' });
    setInfoLittleCard(part(this, 'oldCard'), oldCard);
    setInfoLittleCard(part(this, 'newCard'), newCard);
    // An empty `spend` counts as given; `upLvSpend` steps in only when it is missing.
    part(this, 'spendNodes', CostLineView).show(spend ?? CardUtilsDetails.upLvSpend(oldCard));
    const skill = improvedSkill(oldCard, newCard);
    // The cell is drawn with the new card's grade. When no skill improves, it is left undrawn and
    // hidden below, and `desc` falls back to a general text.
    if (skill) setCardSkill(part(this, 'pfSMSkillItem'), newCard, skill.index);
    fill(this, {
      pfSMSkillItem: !!skill,
      tNumber1: gutil_char('LYSMCARDUPSTARRESULT_1') + oldCard.lv,
      tNumber2: newCard.lv,
      desc: skill?.desc ?? gutil_char('LYSMCARDTUPO_4'),
      btnReceive: cb,
    });
  }
}
