import { EXlsName, gui, gxls, isItemsEnough } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { cardMgr } from '../cardMgr';
import { smUpdateUIForStar } from '../cells';
import { cardShowCurStarTelent } from '../skills/cardSkills';
import { setCardSkill } from '../skills/skillRow';
import { ESMSkillType } from '../skills/skillTypes';
import type { SMCard } from '../store/smCard';
import { starGoods } from './starRules';
import type { StarSpendsView } from './starSpends';

const attrRate = (star: number) => gxls.getter.getByIdAndName(EXlsName.CARD_STAR_NEW, star)?.attrRate;

/** Raises a star that takes a single step. */
export class PfSMCardDeTailUpStar extends UIBase {
  spends!: StarSpendsView;

  show(card: SMCard): void {
    const { id, lv, star, uniqueId } = card;
    const isMaxStar = star >= card.maxStar;
    const [rate = 0, nextRate = rate] = [attrRate(star), attrRate(star + 1)];
    const gainsLateTalent = cardShowCurStarTelent({ id, lv, star: star + 1 }).length > 0;
    fill(this, {
      maxTip: isMaxStar,
      content: !isMaxStar,
      tRate: `+${(nextRate - rate) / 100}%`,
      btnPre: () => gui.openLayer('lyUpStarYuLan', uniqueId),
      btnUpStar: { tid: isMaxStar ? 'sameless_11' : 'sameless_54', grey: isMaxStar, click: () => this.starUp() },
    });
    smUpdateUIForStar({ star, starParent: part(this, 'lLayout'), scale: 1.7 });
    smUpdateUIForStar({ star: star + 1, starParent: part(this, 'rLayout'), scale: 1.7 });
    setCardSkill(part(this, 'pfSMSkillItem'), card, gainsLateTalent ? ESMSkillType.STAR : ESMSkillType.LV);
    this.spends.onChange = ({ hasEnoughCandidates, starInfo }) =>
      fill(this, { btnUpStar: { dot: !isMaxStar && hasEnoughCandidates && isItemsEnough(starGoods(starInfo)) } });
    this.spends.show(card, 1);
  }

  private starUp(): void {
    if (!this.isWaiting) this.spends.pick?.confirm((body) => this.waitFor(cardMgr.starUp(body)));
  }
}
