/*
 * Runs the forge's main layer: its tabs, the background behind them, the countdown and a slide
 * show of artifacts. A tab change picks between the furnace and the armoury background. Events
 * from the lottery page hide the tab bar while a draw runs and bring it back afterwards. A timer
 * calls showNext, which fades between two picture nodes.
 */
import { EXlsName, gutil_char, gxls } from '@/game';
import { type CountdownView, fill, type Node, part, Sprite, stopTweens, TapLayer, tween } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { artifactRow } from '@/growth/shenQi/shenQiRules';
import { pictureOf } from '@/growth/treasures/treasureLooks';
import { tempActivityMgr } from '../tempActivityMgr';
import { ShenQiActivityEvent, TemplateActivityEvent } from '../templateEvents';
import { getTabInfoByActivityId } from '../templateTabs';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityArtifact: TapParams | void;
  }
}

/** Seconds for which a picture stays, and in which the next one replaces it. */
const [STAY, FADE] = [2, 1];
/** The pages that stand at the furnace. The others lie below the pictures of the artifacts. */
const AT_THE_FURNACE = ['pfActivityArtifactLottery', 'pfActivityArtifactSign'];

/** The forge: artifacts are made at its furnace, and sold beside it. */
export class LyActivityArtifact extends TapLayer {
  timeL!: CountdownView;
  /** Two pictures that take turns. */
  pictures!: Node;

  /**
   * Counts the pictures shown so far. Its parity picks the node, its remainder by the number of
   * artifacts picks the image.
   */
  private _next = 0;

  /**
   * The tabs are replaced before super.init, so the base class already works with the activity's
   * own list. The direct call to onTapChange at the end sets the background for the first tab.
   */
  override init(params?: TapParams): void {
    this.tapInfos = getTabInfoByActivityId(ETemplateActivity.SHEN_QI, this.tapInfos);
    super.init(params);
    this.on(ShenQiActivityEvent.START_LOTTERY, () => this.tapGroup.activePanelBtm(false));
    this.on(ShenQiActivityEvent.END_LOTTERY, () => this.tapGroup.activePanelBtm(true));
    this.on(TemplateActivityEvent.CHANGE, this.showTime);
    this.showTime();
    this.showNext();
    this.schedule(this.showNext, STAY);
    this.onTapChange(params?.idx ?? 0);
  }

  /**
   * An index without a tab counts as a page away from the furnace.
   */
  override onTapChange(index: number): void {
    const isFurnace = AT_THE_FURNACE.includes(this.tapInfos[index]?.layerName ?? '');
    fill(this, { bgType1: isFurnace, bgType2: !isFurnace, imgFigure: !isFurnace });
  }

  private showTime(): void {
    const { endTs = 0 } = tempActivityMgr.getInfoByType(ETemplateActivity.SHEN_QI);
    this.timeL.until(endTs, { template: gutil_char('ACTIVITYARTIFATC_0'), ended: gutil_char('LYJZFYMAIN_23') });
  }

  /**
   * An id without an artifact row is dropped, and a missing config gives an empty list.
   */
  private get artifacts(): string[] {
    const id = tempActivityMgr.getActivityIdByType(ETemplateActivity.SHEN_QI);
    const [ids = []] = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, id)?.subject ?? [];
    return ids.flatMap((artifact) => artifactRow(artifact) ?? []).map(pictureOf);
  }

  /**
   * With three artifacts the calls put image 0 in node 0, image 1 in node 1, image 2 in node 0,
   * then image 0 in node 1. The node that fades out keeps its old image. An empty list returns
   * before the counter moves.
   */
  private showNext(): void {
    const { artifacts } = this;
    if (!artifacts.length) return;
    const [shown, hidden] = [this._next % 2, (this._next + 1) % 2].map((index) => this.pictures.children[index]!);
    part(shown!, '.', Sprite).frame = artifacts[this._next % artifacts.length]!;
    for (const [picture, opacity] of [
      [shown!, 255],
      [hidden!, 0],
    ] as const) {
      // Ends a fade that still runs on this node, so that two tweens don't pull at its opacity.
      stopTweens(picture);
      tween(picture).to(FADE, { opacity }, { easing: 'smooth' }).start();
    }
    this._next++;
  }
}
