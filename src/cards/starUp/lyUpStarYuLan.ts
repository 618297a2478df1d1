import { createDialog, ETileListView, fill, type Node, part, UIBase } from '@/ui';
import type { CardSpend } from '@/config/rows/cards';
import { cardMgr } from '../cardMgr';
import { cardNameOf, cardRowOf } from '../cardValues';
import { setInfoLittleCard, zsdCardSpendUpdate } from '../cells';
import { type StarAhead, starsAhead } from './starsAhead';
import { spendName } from './starSpends';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The card's unique id. */
    lyUpStarYuLan: string;
  }
}

/** The stars that a card can reach, and the cards that each asks for. */
export class LyUpStarYuLan extends UIBase {
  content!: Node;
  list!: ETileListView<StarAhead>;

  override init(uniqueId: string): void {
    const card = cardMgr.getCardByUuid(uniqueId);
    const row = cardRowOf(card?.id);
    const stars = card && row ? starsAhead(row, card.star) : [];
    createDialog({ content: this.content, host: this, tid: 'CARD_STAR_PREVIEW', rows: this.list });
    if (!card) return;
    const { id, lv } = card;
    this.list.setRows(stars, (cell, { star, spend }) => {
      setInfoLittleCard(part(cell, 'selfNode'), { id, lv, star });
      setInfoLittleCard(part(cell, 'compoundNode'), { id, lv, star: star + 1 });
      fill(cell, { tName: cardNameOf(id) });
      part(cell, 'spends', ETileListView<CardSpend>).setRows(spend, (slot, each) => {
        zsdCardSpendUpdate(part(slot, 'spend'), { id, spend: each }, [uniqueId]);
        fill(slot, { tSpend: `*${each[1]}`, count: spendName(id, each) });
      });
    });
  }
}
