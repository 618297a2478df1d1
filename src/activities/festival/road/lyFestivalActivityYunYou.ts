/*
 * Plays one run over a level, on top of the shared walking layer. The base class gets the level
 * through walk, rows, appraisalCost and the send methods, while this class adds the score, the
 * card flip and the end of the run. The run must have been started before the layer opens. Its
 * state is read from the festival's record on each access, so a run that has ended shows as an
 * undefined walk.
 */
import { EBtnShow, type Goods, gnet, gui, gutil_char, isShowActiv, showRewardsByLY, sprintf_g } from '@/game';
import { fill } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { getShowSelfRole } from '@/config/lookups/figure';
import type { BoardRow } from '@/modes/miniGames/board/boardRows';
import { WalkLayer } from '@/modes/miniGames/board/walkLayer';
import { fanPaiMgr } from '@/modes/miniGames/fanPai/fanPaiMgr';
import { EFanPaiType } from '@/modes/miniGames/fanPai/fanPaiTypes';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { FestivalActivityBPProto as Proto } from '../festivalProto';
import { isFestivalRunning } from '../festivalRecord';
import type { FestivalMiniGameLevel } from '../festivalTypes';
import { FestivalMiniGames } from './festivalMiniGames';
import { levelRows, roadParams, stonesOf } from './roadRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityYunYou: { id: number };
  }
}

/** Everybody walks the lantern road in the festival's clothes. */
const CLOTHES = 1004;
const FLIP = EFanPaiType.YUNYOUFESTIVAL;

/** A run over a level of the lantern road. Leaving it ends the run and counts its score. */
export class LyFestivalActivityYunYou extends WalkLayer {
  protected readonly skipKey = 'lyFestivalActivityYunYou_check';
  private id = 0;

  protected get walk(): FestivalMiniGameLevel | undefined {
    return FestivalMiniGames.instance.getMiniGameLevelByTaskId(this.id);
  }
  protected get rows(): BoardRow[] {
    return stonesOf(this.id);
  }
  /**
   * At most the first of the listed costs is used.
   */
  protected get appraisalCost(): Goods[] {
    return roadParams().gfYunYouEvaluateSpend.slice(0, 1);
  }

  override init({ id = 0 }: Partial<{ id: number }> = {}): void {
    // The id has to be set first, because walk and rows depend on it.
    this.id = id;
    // Without a run there is nothing to show. The close is scheduled instead of made from within
    // init.
    if (!this.walk) return this.scheduleOnce(() => gui.closeLayer(this));
    this.board.isRing = true;
    this.board.dress({ ...getShowSelfRole(), clothes: CLOTHES });
    // A change that comes while the layer is busy is passed over, so it does not redraw the board
    // in the middle of a step.
    this.on(TemplateActivityEvent.CHANGE_INFO, () => this.isBusy || this.onChange());
    fill(this, {
      btnClose: () => this.leave(),
      btnFanPai: { show: isShowActiv(EBtnShow.FESTIVALBTNFANPAI), click: () => this.flip() },
    });
    this.begin();
  }

  protected override sendAppraisal(): PendingRequest {
    return gnet.request(Proto.MINIGAME_EVALUATE, { id: this.id });
  }
  protected override sendStep(idx: number, cur: number) {
    return gnet.request(Proto.MINIGAME_USE_STEP, { id: this.id, idx, cur });
  }

  protected override drawRest(): void {
    const { gamingScore = 0, fanPaiNormalGame: { fightNum = 0 } = {} } = this.walk ?? {};
    // The 1 keeps the division below from meeting a zero when the level's row is not found.
    const wanted = levelRows().find(({ id }) => id === this.id)?.para ?? 1;
    const limit = roadParams().gfYunYouNum;
    // A score of 30 out of 120 fills a quarter of the bar, and a score above the goal stays at 1.
    // With a limit of 3 and one flip used, 2 are left.
    fill(this, {
      bar: { progress: Math.min(1, gamingScore / wanted), text: sprintf_g('ROAD_SCORE', gamingScore, wanted) },
      'btnFanPai/txt': sprintf_g('LYYYMAIN_12', Math.max(0, limit - fightNum), limit),
    });
  }

  /** The run may have been ended on another device, or with the festival. */
  private onChange(): void {
    if (this.walk) this.refreshBoard();
    else gui.closeLayer(this);
  }

  private leave(): void {
    if (this.isBusy) return gui.tidTip('LYYYMAIN_10');
    const close = () => gui.closeLayer(this);
    // On success the reward is shown and the layer closes. After a refusal it stays open if the
    // run and the festival are still on, so that the player can try again; otherwise there is
    // nothing left to end and it closes.
    const end = () =>
      this.waitFor(
        gnet.request(Proto.CLEARMINIGAMEDATA, { id: this.id }),
        ({ data }) => {
          showRewardsByLY(data.reward);
          close();
        },
        () => (this.walk && isFestivalRunning()) || close(),
      );
    // Nothing is sent before the player confirms.
    gui.alert({
      content: sprintf_g('LYFESTIVALACTIVITYYUNYOU_1', this.walk?.gamingScore ?? 0),
      ok: { text: gutil_char('OK'), cb: end },
      cancel: { text: gutil_char('CANCLE') },
    });
  }

  private flip(): void {
    if (this.isBusy) return;
    // An unfinished flip is resumed without a request, even when the limit is reached, so this has
    // to come before the test of the limit.
    if (!fanPaiMgr.isFinish(FLIP, this.id)) return void fanPaiMgr.startGame(FLIP, this.id);
    const { fightNum = 0 } = this.walk?.fanPaiNormalGame ?? {};
    if (fightNum >= roadParams().gfYunYouNum) return gui.tidTip('LYFESTIVALACTIVITYYUNYOU_2');
    // The handler in FestivalMiniGames opens the flip on success, so none is passed here.
    this.waitFor(gnet.request(Proto.START_FAN_PAI_NORMALGAME, { id: this.id }));
  }
}
