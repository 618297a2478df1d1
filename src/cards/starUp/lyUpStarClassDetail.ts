import { gutil_char, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, UIBase } from '@/ui';
import { cardMgr } from '../cardMgr';
import { showClassAttrs } from './classStar';
import { STAR_CLASSES } from './starRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The card's unique id. */
    lyUpStarClassDetail: string;
  }
}

/** Lists the attributes of each class of a card's star, and marks the completed classes. */
export class LyUpStarClassDetail extends UIBase {
  content!: Node;
  list!: ETileListView<number>;

  override init(uniqueId: string): void {
    createDialog({ content: this.content, host: this, tid: 'CARD_STAR_CLASSES' });
    const card = cardMgr.getCardByUuid(uniqueId);
    if (!card) return;
    this.list.setRows(STAR_CLASSES, (cell, starClass) => {
      const isUpStar = !!card.starClass[starClass];
      const { attrs } = gxls.getter.getStarInfoByStarAndClass(card.star, starClass);
      const known = attrs.filter(([attr]) => gxls.getter.getAttrNameById(attr));
      showClassAttrs(part(cell, 'attrs'), known, isUpStar);
      fill(cell, {
        className: gutil_char<string[]>('PFSMCARDDETAILUPSTARCLASS_2')[starClass],
        idx: { frame: isUpStar ? 'ui:icon-round-star.gold' : 'ui:icon-round-star.iron' },
        glow: isUpStar,
        ring: isUpStar,
      });
    });
  }
}
