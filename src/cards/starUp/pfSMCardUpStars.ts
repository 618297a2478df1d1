import { gui, showRewardsByTips, type Success } from '@/game';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import type { SMCARD_PROTO } from '../cardProto';
import { CardDetailPage } from '../detail/cardDetailPage';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import { EUpGradeType } from '../results/upGradeType';
import { SMCard } from '../store/smCard';
import type { PfSMCardDeTailUpStar } from './pfSMCardDeTailUpStar';
import type { PfSMCardDeTailUpStarClass } from './pfSMCardDeTailUpStarClass';
import { classesOfStar, STAR_CLASSES_FROM } from './starRules';

/** The effect on the card's figure plays first. */
const RESULT_AFTER = 0.4;

/** The star-up tab. It shows the panel that fits the card's star, and the result of a star-up. */
export class PfSMCardUpStars extends CardDetailPage {
  single!: PfSMCardDeTailUpStar;
  classes!: PfSMCardDeTailUpStarClass;

  override onInit(): void {
    this.on(SMCardEvent.DFRECRUIT_STARUP, this.onStarUp);
  }

  protected override draw(): void {
    const { card } = this;
    const hasClasses = card.star >= STAR_CLASSES_FROM && card.star < card.maxStar;
    this.single.node.active = !hasClasses;
    this.classes.node.active = hasClasses;
    (hasClasses ? this.classes : this.single).show(card);
  }

  private onStarUp({ body, data }: Success<typeof SMCARD_PROTO.DFRECRUIT_STARUP>): void {
    const newCard = cardMgr.getCardByUuid(body.uniqueId ?? '');
    if (!newCard) return;
    const returned = (data.reward?.items ?? []).map(({ id = 0, num = 1 }) => ({ id, num }));
    if (newCard.starClass.some(Boolean)) {
      showRewardsByTips(returned);
      return gui.tidTip('PFSMCARDDETAILUPSTARCLASS_3');
    }
    const star = newCard.star - 1;
    const starClass = [0, ...classesOfStar(star).map((each) => each !== body.starClass)];
    const oldCard = new SMCard({ ...newCard.cardItem, star, starClass });
    oldCard.inFormation = newCard.inFormation;
    const info = CardUtilsDetails.checkCardType(oldCard, newCard);
    const result = { type: EUpGradeType.SMSTAR, oldCard, newCard, info, returned };
    this.scheduleOnce(() => {
      if (info.type) gui.openLayer('lySMCardUpStarResultNew', result);
      else gui.openLayer('lySMCardUpStarResult', result);
    }, RESULT_AFTER);
  }
}
