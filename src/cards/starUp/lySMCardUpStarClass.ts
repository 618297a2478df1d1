import { gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getPointStr } from '@/config/lookups/pointText';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { cardNameOf } from '../cardValues';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import { showClassAttrs } from './classStar';
import type { StarSpendsView } from './starSpends';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardUpStarClass: { uniqueId: string; starClass: number };
  }
}

/** One class of a card's star: what it gives, its conditions and its materials. */
export class LySMCardUpStarClass extends UIBase {
  content!: Node;
  spends!: StarSpendsView;

  override init({ uniqueId, starClass }: Layers['lySMCardUpStarClass']): void {
    createDialog({ content: this.content, host: this, tid: 'PFSMCARDDETAILUPSTAR_7' });
    const card = cardMgr.getCardByUuid(uniqueId);
    if (!card) return;
    const { attrs, conditions } = gxls.getter.getStarInfoByStarAndClass(card.star, starClass);
    const isMet = CardUtilsDetails.isStarClassUpStar(card);
    const subject = sprintf_g('LYSMCARDUPSTARCLASS_1', cardNameOf(card.id), card.star);
    const lines = conditions.map(([point, value], index) => `${index + 1}.${getPointStr(point, value)}`);
    fill(this, {
      eTitle: sprintf_g('LYSMCARDUPSTARCLASS_2', subject, gutil_char<string[]>('CARD_CLASS_NUMERALS')[starClass]),
      className: gutil_char<string[]>('PFSMCARDDETAILUPSTARCLASS_2')[starClass],
      descNode: !isMet,
      des: gutil_char(lines.length > 1 ? 'LYSMCARDUPSTARCLASS_3' : 'LYSMCARDUPSTARCLASS_4') + lines.join('\n'),
      btnUpStar: { show: isMet, click: () => this.starUp() },
    });
    showClassAttrs(part(this, 'attrs'), attrs, true);
    this.spends.show(card, starClass);

    // The dialog closes once the class is complete.
    const { star } = card;
    this.on(SMCardEvent.COMM_CARD_DIRTY, () => {
      if (card.star !== star || card.starClass[starClass]) gui.closeLayer(this);
    });
  }

  /** After a refusal the dialog stays, with its pick. */
  private starUp(): void {
    if (this.isWaiting) return;
    this.spends.pick?.confirm((body) => this.waitFor(cardMgr.starUp(body)));
  }
}
