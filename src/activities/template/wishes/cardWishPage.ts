import { type Goods, gui, gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { cardNameOf } from '@/cards/cardValues';
import type { FigureView } from '@/cards/kit';
import { drawsToGuarantee, getXinYuanItemsByType, type Wish } from './wishRules';
import { currentWish, wishStateOf } from './wishDraws';
import { WishPage } from './wishPage';

/** A page whose wishes are cards. */
export abstract class CardWishPage extends WishPage {
  figure!: FigureView;

  override init(): void {
    super.init();
    fill(this, {
      btnReplaceWish: () => this.choose(),
      btnAttr: () => {
        const cardID = currentWish(this.activityId)?.cId;
        if (cardID) gui.openLayer('lySMCardZhuanJi', { idx: 0, data: { cardID, items: [{ id: cardID }] } });
      },
    });
  }

  protected override showWish(wish: Wish | undefined): void {
    this.figure.show(wish?.cId);
    fill(this, { wished: !!wish, tName: wish ? cardNameOf(wish.cId) : '' });
  }

  protected choose(): void {
    const wishes = getXinYuanItemsByType(this.activityId);
    const wishFor = (wish: Wish | undefined) => this.wishFor(wish);
    gui.openLayer('lyCardSelect', {
      tTile: gutil_char('PFXINYUANZHAOHUAN_4'),
      list: wishes.map(({ cId }) => cId),
      cardId: currentWish(this.activityId)?.cId ?? wishes[0]?.cId,
      cb: (cardId) => {
        const wish = wishes.find(({ cId }) => cId === cardId);
        const isNext = wish && drawsToGuarantee(wish, wishStateOf(this.activityId)) <= 1;
        if (!isNext || wish === currentWish(this.activityId)) return wishFor(wish);
        gui.confirm(sprintf_g('WISH_IS_NEXT', cardNameOf(wish.cId)), () => wishFor(wish));
      },
    });
  }

  protected showResults(layer: 'lyXinYuanRecruitAction' | 'lyIPLinkRecruitAction', reward: Goods[]): void {
    gui.openLayer(layer, { reward, activityId: this.activityId });
  }
}
