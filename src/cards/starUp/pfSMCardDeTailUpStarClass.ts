import { gui, gutil_char } from '@/game';
import { fill, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { SMCardEvent } from '../cardEvents';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import type { SMCard } from '../store/smCard';
import { STAR_CLASSES } from './starRules';

/** The four classes of a high star, as a constellation that lights up. */
export class PfSMCardDeTailUpStarClass extends UIBase {
  private _card: SMCard | undefined;

  override onInit(): void {
    const { COMM_CARD_DIRTY, COMM_DELCARD } = SMCardEvent;
    this.on([COMM_CARD_DIRTY, COMM_DELCARD, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], () => {
      if (this._card) this.show(this._card);
    });
  }

  show(card: SMCard): void {
    const { uniqueId } = (this._card = card);
    fill(this, {
      hint: { tid: 'PFSMCARDDETAILUPSTARCLASS_0' },
      btnPre: () => gui.openLayer('lyUpStarYuLan', uniqueId),
      btnClassDetail: () => gui.openLayer('lyUpStarClassDetail', uniqueId),
    });
    for (const starClass of STAR_CLASSES) {
      const isDone = !!card.starClass[starClass];
      const name = `starClass${starClass}`;
      fill(this, {
        [name]: {
          text: gutil_char<string[]>('PFSMCARDDETAILUPSTARCLASS_2')[starClass],
          dot: CardUtilsDetails.checkStarClassRed(card, starClass),
          click: () =>
            isDone
              ? gui.tidTip('PFSMCARDDETAILUPSTARCLASS_3')
              : gui.openLayer('lySMCardUpStarClass', { uniqueId, starClass }),
        },
        [`${name}/lit`]: isDone,
        [`${name}/icon`]: { frame: isDone ? 'ui:icon-round-star.gold' : 'ui:icon-round-star.iron' },
      });
    }
  }
}
