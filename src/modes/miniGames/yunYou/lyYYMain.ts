/*
 * Joins the general walking screen to the roaming board: it supplies the record, the stones, the
 * costs and the requests, while WalkLayer does the walking. The state lives in yunYouMgr, whose
 * events make this layer redraw. A card flip left unfinished takes precedence over the next step
 * and over a new challenge, so most taps pass through resumeFlip first.
 */
import { EBtnShow, type Goods, gnet, gui, gutil_char, isShowActiv, sprintf_g } from '@/game';
import { CountdownView, fill, part } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { getShowSelfRole } from '@/config/lookups/figure';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { uiLink } from '@/shell/links/uiLink';
import type { BoardRow } from '../board/boardRows';
import { WalkLayer } from '../board/walkLayer';
import { fanPaiMgr } from '../fanPai/fanPaiMgr';
import { EFanPaiType } from '../fanPai/fanPaiTypes';
import { YunYouDot, yunYouMgr } from './yunYouMgr';
import { YunYouEvent, YunYouProto } from './yunYouProto';
import { challengeLimit } from './yunYouRules';
import type { YunYouRecord } from './yunYouTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYYMain: void;
  }
}

const SHOP_LINK = 3024;
const { YUNYOU, YUNYOUCHANGZHU } = EFanPaiType;

/** The roaming board. Whoever crosses it opens the chest at its top. */
export class LyYYMain extends WalkLayer {
  protected readonly skipKey = 'lyYYMain_check';

  protected get walk(): YunYouRecord {
    return yunYouMgr.getYunYouInfo();
  }
  protected get rows(): BoardRow[] {
    return yunYouMgr.yunYouCeills;
  }
  protected get appraisalCost(): Goods[] {
    return yunYouMgr.appraisalCost;
  }

  override init(): void {
    this.board.isNarrowed = true;
    this.board.dress(getShowSelfRole());
    this.on(YunYouEvent.SHUA_XIN_QUAN_BU, () => this.refreshBoard());
    // While the layer is busy a small change is not drawn from here; a renewed board is passed to
    // refreshBoard even then.
    this.on(YunYouEvent.CHANGE, () => this.isBusy || this.redraw());
    fill(this, {
      btnChest: () => this.openChest(),
      btnShop: () => uiLink.open(SHOP_LINK),
      btnFanPai: { show: isShowActiv(EBtnShow.YYBTNFANPAI), click: () => this.challenge() },
    });
    redPointMgr.setRedPointNode(YunYouDot.CHALLENGE, part(this, 'btnFanPai'));
    redPointMgr.setRedPointNode(YunYouDot.USE, part(this, 'appraise/button'));
    this.begin();
    // A card flip that was left goes on.
    this.scheduleOnce(() => this.resumeFlip([YUNYOU, YUNYOUCHANGZHU]));
  }

  protected override sendAppraisal(): PendingRequest {
    return gnet.request(YunYouProto.JIAN_DING, {});
  }
  protected override sendStep(idx: number, cur: number) {
    return gnet.request(YunYouProto.SHI_YONG_BU_SHU, { idx, cur });
  }

  /**
   * The place counts from 0 and the bar from 1: cur 0 of 40 stones gives 1/40, and cur 39 fills
   * the bar. The chest is drawn open while a reward waits in the record.
   */
  protected override drawRest(): void {
    const { cur = 0, reward = [], refreshTs = 0 } = this.walk;
    const total = this.rows.length;
    fill(this, {
      bar: { progress: (cur + 1) / total, text: `${cur + 1}/${total}` },
      btnChest: { dot: reward.length > 0 },
      chest: { frame: reward.length ? 'ui:icon-open-treasure-chest' : 'ui:icon-locked-chest' },
      'btnFanPai/txt': sprintf_g('LYYYMAIN_12', yunYouMgr.challengesLeft, challengeLimit()),
    });
    part(this, 'countdown', CountdownView).until(refreshTs, { template: gutil_char('YUNYOU_REFRESH') });
  }

  protected override onLanded(): void {
    this.resumeFlip([YUNYOU]);
  }

  /**
   * The step is kept if a flip opens instead, and the player has to tap again after the game.
   */
  protected override useStep(idx: number): void {
    if (!this.resumeFlip([YUNYOU])) super.useStep(idx);
  }

  /**
   * Takes the first of the types that is not finished and answers whether startGame opened it. The
   * order of the types therefore decides which game goes first.
   */
  private resumeFlip(types: EFanPaiType[]): boolean {
    const type = types.find((each) => !fanPaiMgr.isFinish(each));
    return !!type && fanPaiMgr.startGame(type);
  }

  /**
   * With nothing to claim, the chest only shows what the present board will pay. With a reward
   * waiting it is claimed, unless the layer is busy.
   */
  private openChest(): void {
    if (!this.walk.reward?.length) gui.openLayer('lyYYJiangLi', { mapId: this.walk.mapId });
    else if (!this.isBusy) this.waitFor(gnet.request(YunYouProto.TONG_GUAN, {}));
  }

  /**
   * An unfinished challenge is resumed before the count is checked, so the last one can still be
   * played to its end with none left. A new one opens when yunYouMgr hears that the request has
   * succeeded.
   */
  private challenge(): void {
    if (this.isBusy || this.resumeFlip([YUNYOUCHANGZHU])) return;
    if (!yunYouMgr.challengesLeft) return gui.tidTip('LYYYMAIN_11');
    this.waitFor(gnet.request(YunYouProto.STARTYUNYOUNORMALGAME, {}));
  }
}
