import { gui, gutil_char } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { setInfoLittleCard } from '@/cards/cells';
import type { CampTabsView } from '@/cards/kit';
import { type CardLike, cardRowOf } from '@/cards/cardValues';

/** A card that one friend lends another against the heart demons. */
export interface AssistCard {
  name: string;
  /** How often it has fought. */
  num: number;
  /** The friend's name. */
  fName: string;
  type: string;
  cardD: CardLike;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXinMoChallengeMyAssist: { borrowed: readonly AssistCard[]; lent: readonly AssistCard[] } | void;
  }
}

/** Cards for the heart demons: those that friends lend to the player, and his own that they have borrowed. */
export class LyXinMoChallengeMyAssist extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  campC!: CampTabsView;
  SV!: ETileListView<AssistCard>;

  private lists: readonly (readonly AssistCard[])[] = [];
  private tab = 0;

  override init(cards: { borrowed: readonly AssistCard[]; lent: readonly AssistCard[] } | void): void {
    createDialog({ content: this.content, host: this, tid: 'XIN_MO_ASSIST' });
    this.lists = [cards?.borrowed ?? [], cards?.lent ?? []];
    this.campC.show(() => this.showCards());
    this.tabs.setTabs(gutil_char<string[]>('XIN_MO_ASSIST_TABS'), (index) => {
      this.tab = index;
      fill(this, { desL: gutil_char(index ? 'LYLLZYCHALLENGEASSIST_2' : 'LYLLZYCHALLENGEASSIST_1') });
      this.showCards();
    });
  }

  private showCards(): void {
    const { camp } = this.campC;
    const cards = this.lists[this.tab]!.filter(({ cardD }) => !camp || cardRowOf(cardD.id)?.cardCamp === camp);
    this.SV.setRows(cards, this.drawCard);
  }

  private drawCard(cell: TileNode, { name, num, fName, type, cardD }: AssistCard): void {
    setInfoLittleCard(part(cell, 'card'), cardD);
    fill(cell, { name, num, fName, type, btn: () => gui.tidTip('LYSMCARDDETAIL_15') });
  }
}
