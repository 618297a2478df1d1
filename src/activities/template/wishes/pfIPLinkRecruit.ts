import { type Goods, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part } from '@/ui';
import { wcDataMgr } from '@/cards/recruit/wish/wcDataMgr';
import { wishRewardsOf } from '@/cards/recruit/wish/wishRules';
import { ETemplateActivity } from '@/core/constants/activities';
import { ERankingType } from '@/core/constants/rankings';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { CardWishPage } from './cardWishPage';
import { currentWish, wishStateOf } from './wishDraws';
import { showBubbles } from './wishPieces';
import { prizesOf, type Wish } from './wishRules';

/** How far the two doors stand open at first, and how much further at the last draw before the wish is granted. */
const [AJAR, WIDER] = [14, 110];

/** Invites a guest from elsewhere. The gate opens a little with every letter. */
export class PfIPLinkRecruit extends CardWishPage {
  protected override readonly type = ETemplateActivity.LDHD;

  override init(): void {
    super.init();
    // The button's own dot also tells of the free draw.
    part(this.panel, 'free/pfRedPoint').active = false;
    redPointMgr.setRedPointNode('lyIPLinkMain_lyIPLinkRecruit_free', this.panel.one.button);
    redPointMgr.setRedPointNode('lyIPLinkMain_lyIPLinkRecruit_gift', part(this, 'btn_shop'));
    fill(this, {
      btn_choose: () => this.choose(),
      btn_shop: { show: uiLink.isOffered('lyIPLinkShop'), click: () => gui.openLayer('lyIPLinkShop') },
      btn_reward: () => this.showOdds(),
      btnRank: () => uiLink.isOffered('lyIPLinkRank') && gui.openLayer('lyIPLinkRank', { rankType: ERankingType.CLZM }),
    });
    this.showRank();
  }

  protected override get layer(): Node | null {
    return gui.getLayer('lyIPLinkRecruit');
  }

  protected override showWish(wish: Wish | undefined): void {
    super.showWish(wish);
    fill(this, { btn_choose: !wish, btnReplaceWish: !!wish, btn_reward: !!wish, btnAttr: !!wish });
    const nearness = wish ? Math.min(1, (wishStateOf(this.activityId).curNum ?? 0) / wish.guarantees) : 0;
    const gap = AJAR + WIDER * nearness;
    part(this, 'left').x = -gap;
    part(this, 'right').x = gap;
    showBubbles(part(this, 'bubbles'), wishRewardsOf(this.activityId));
  }

  /** The cards among the prizes step through the gate before all of them are listed. */
  protected override showPrizes(rewards: Goods[]): void {
    wcDataMgr.checkBigSpine(rewards, () => this.showResults('lyIPLinkRecruitAction', rewards));
    if (!this.destroyRequested) this.showRank();
  }

  private showRank(): void {
    this.waitFor(sjRankingMgr.getRankingData([ERankingType.CLZM], 0, 2), ({ data }) => {
      const { rank = 0, score = 0 } = data.data?.[0]?.myRankData ?? {};
      fill(this, { rankItem: rank > 0 ? sprintf_g('GUEST_RANK', rank, score) : gutil_char('LYZMDC_15') });
    });
  }

  private showOdds(): void {
    const wish = currentWish(this.activityId);
    if (!wish) return;
    const [title, dec] = [gutil_char('sameless_39'), gutil_char('PFXINYUANZHAOHUAN_2')];
    gui.openLayer('lyRewardsPreview', { title, dec, rewards: prizesOf(wish) });
  }
}
