import { type Goods, gui } from '@/game';
import { fill, type Node } from '@/ui';
import { templatePools } from '@/activities/prayer/odds';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ShenKaActivityEvent } from '../templateEvents';
import { CardWishPage } from './cardWishPage';
import { currentWish } from './wishDraws';
import { getXinYuanItemsByType, prizesOf, type Wish } from './wishRules';

templatePools[ETemplateActivityId.SHEN_KA] = () => {
  const wish = currentWish(ETemplateActivityId.SHEN_KA);
  return wish ? prizesOf(wish).map(([id, num, weight = 0]) => ({ id, num, weight })) : [];
};

/** Calls a god in the godcard's event. */
export class PfXinYuanZhaoHuan extends CardWishPage {
  protected override readonly type = ETemplateActivity.SHEN_KA;

  override init(): void {
    super.init();
    fill(this, {
      btnRewardYuLan: () => gui.openLayer('lyBlessingTips', { type: -1, subActivityId: ETemplateActivityId.SHEN_KA }),
      btnCardYuLan: () => {
        const wish = currentWish(this.activityId);
        if (wish) showItemDetail(wish.itemId);
      },
      btnReplace: () => gui.openLayer('lyShenKaWSZH'),
    });
  }

  protected override get layer(): Node | null {
    return gui.getLayer('lyShenKaChallenge');
  }

  /** There is always a wish: at first the god of the turn. */
  protected override showWish(wish: Wish | undefined): void {
    super.showWish(wish);
    if (!wish) this.wishFor(getXinYuanItemsByType(this.activityId)[0]);
  }

  protected override showPrizes(rewards: Goods[]): void {
    this.showResults('lyXinYuanRecruitAction', rewards);
  }

  protected override setDrawing(isShow: boolean): void {
    this.emit(ShenKaActivityEvent.LOADINGZHAOHUAN, { isShow });
  }
}
