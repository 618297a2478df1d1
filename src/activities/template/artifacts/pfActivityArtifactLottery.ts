/*
 * Fits the common wish page to the forge: it says how the wished artifact looks, how prizes are
 * shown and what happens around a draw. Choosing opens the picker, whose answer goes to wishFor.
 * The start and end of a draw are emitted as events, on which the surrounding layer hides and
 * shows its tabs.
 */
import { type Goods, gui, gutil_char, showRewardsByLY } from '@/game';
import { fill, type Node, part, type Sprite } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { colorOf, pictureOf } from '@/growth/treasures/treasureLooks';
import { artifactRow } from '@/growth/shenQi/shenQiRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ShenQiActivityEvent } from '../templateEvents';
import { currentWish, wishName, wishStateOf } from '../wishes/wishDraws';
import { WishPage } from '../wishes/wishPage';
import { showBubbles } from '../wishes/wishPieces';
import { getXinYuanItemsByType, prizesOf, type Wish } from '../wishes/wishRules';

/** The furnace, in which a chosen artifact is made. It burns the hotter, the nearer the artifact is. */
export class PfActivityArtifactLottery extends WishPage {
  protected override readonly type = ETemplateActivity.SHEN_QI;
  /** The artifact under the hammer. */
  flying!: Sprite;

  /**
   * The base class sets itself up first; the task button then gets its red point, and the forge's
   * own buttons their handlers.
   */
  override init(): void {
    super.init();
    redPointMgr.setRedPointNode('lyActivityArtifact_pfActivityArtifactLottery_task', part(this, 'btnTask'));
    fill(this, {
      btnTask: () => gui.openLayer('lyActivityArtifactTask'),
      btnReward: () => this.showOdds(),
      btnChoose: () => this.choose(),
      btnChange: () => this.choose(),
    });
  }

  protected override get layer(): Node | null {
    return gui.getLayer('lyActivityArtifact');
  }

  /**
   * Without an artifact row the page offers only the choice; with one it shows the artifact and
   * the buttons to change it and see the odds. The fire grows with the count towards the
   * guarantee: scale 0.7 at none, 1.05 at 6 of 12, and at most 1.4.
   */
  protected override showWish(wish: Wish | undefined): void {
    const row = artifactRow(wish?.cId);
    fill(this, { wished: !!row, btnChoose: !row, btnChange: !!row, btnReward: !!row });
    const heat = wish ? (wishStateOf(this.activityId).curNum ?? 0) / wish.guarantees : 0;
    part(this, 'fire').scale = 0.7 + 0.7 * Math.min(1, heat);
    if (!wish || !row) return;
    fill(this, {
      picture: { frame: pictureOf(row) },
      tName: { text: wishName(wish), color: colorOf(row) },
    });
    // The hammer scene shows the same picture, so it is set here, before a blow can be struck.
    this.flying.frame = pictureOf(row);
    showBubbles(part(this, 'bubbles'), wish.preview);
  }

  /**
   * An empty list of prizes opens nothing.
   */
  protected override showPrizes(rewards: Goods[]): void {
    if (rewards.length) showRewardsByLY(rewards);
  }

  protected override setDrawing(isDrawing: boolean): void {
    this.emit(isDrawing ? ShenQiActivityEvent.START_LOTTERY : ShenQiActivityEvent.END_LOTTERY);
  }

  /**
   * Without a current wish the picker starts on the first one, so OK has something to return.
   */
  private choose(): void {
    const wishes = getXinYuanItemsByType(this.activityId);
    gui.openLayer('lyArtifactSelect', {
      title: gutil_char('PFXINYUANZHAOHUAN_4'),
      list: wishes.map(({ cId }) => cId),
      curId: currentWish(this.activityId)?.cId ?? wishes[0]?.cId,
      // The picker answers with an artifact id, which is turned back into its wish. An id that
      // belongs to none gives undefined.
      cb: (artifact) => this.wishFor(wishes.find(({ cId }) => cId === artifact)),
    });
  }

  private showOdds(): void {
    const wish = currentWish(this.activityId);
    if (!wish) return;
    gui.openLayer('lyRewardsPreview', {
      title: gutil_char('sameless_39'),
      dec: gutil_char('PFXINYUANZHAOHUAN_2'),
      rewards: prizesOf(wish),
    });
  }
}
