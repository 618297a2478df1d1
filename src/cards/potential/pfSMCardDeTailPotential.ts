import { gui, gutil_char, sprintf_g } from '@/game';
import { copyNode, fill, type Node } from '@/ui';
import { cardMgr } from '../cardMgr';
import { extSkillText } from '../cardValues';
import { CardDetailPage } from '../detail/cardDetailPage';
import { nextPotentialStar, potentialChoices, potentialStars } from './potentialRules';

/** The potential page: one extra skill for each high star, unlocked in order. */
export class PfSMCardDeTailPotential extends CardDetailPage {
  container!: Node;

  protected override draw(): void {
    const { card, container } = this;
    const stars = potentialStars();
    const isAwake = !!card.qianNeng?.stars?.length;
    fill(this, {
      container: isAwake,
      bottomLock: !isAwake,
      btnUnLock: { show: !isAwake, dot: true, click: () => this.unlock(stars[0]) },
      btnChange: { show: isAwake, click: () => gui.openLayer('lyPotentialChange', { cardUid: card.uniqueId }) },
    });
    while (container.children.length < stars.length) container.addChild(copyNode(container.children[0]));
    stars.forEach((star, slot) => {
      const skill = card.qianNeng?.ids?.[slot];
      const text = extSkillText(skill || potentialChoices(star)[0]);
      const isReady = !skill && card.star >= star;
      const closed = isReady ? gutil_char('CARD_POTENTIAL_AWAKEN') : sprintf_g('PFSMCARDDETAILPOTENTIAL_1', star);
      fill(container.children[slot], {
        '.': () => (skill ? gui.openLayer('lySkillDetail', { id: text?.id }) : this.unlock(star)),
        holder: { dot: isReady },
        icon: { frame: text ? `skill:${text.icon}` : null },
        mask: !skill,
        glow: !!skill,
        tName: skill ? (text?.name ?? '') : closed,
      });
    });
  }

  private unlock(star: number): void {
    const { card } = this;
    if (star > card.star) gui.tidTip('PFSMCARDDETAILPOTENTIAL_1', star);
    else if (star !== nextPotentialStar(card.qianNeng)) gui.tidTip('PFSMCARDDETAILPOTENTIAL_2');
    else if (!this.isWaiting) this.waitFor(cardMgr.unLockQn({ uniqueId: card.uniqueId, star }));
  }
}
