import { assign } from '@/core/data/objects';
import { convertNum, gd, gui, gutil_char, UIEvent } from '@/game';
import { fill, type Node, type ProgressBar, stopTweens, tween, UIBase, UIType } from '@/ui';
import { labelled } from '@/core/text/punctuation';
import type { EventData } from '@/core/events/gameEvents';
import { userMgr } from '@/player/userMgr';
import { DailyTipEvent } from '@/shell/common/commonEvents';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { isTribulation } from '../cultivation/breakthrough';
import { needOf, shareOf } from '../cultivation/cultivationRules';

type Message = EventData<typeof UIEvent.CENTER_TIP_XIUWEI>;

const GAINED = 1;
const COUNT_STEPS = 20;

/** A card above all screens that shows a gain of cultivation and the progress to the next level. */
export class LyCommonUIXiuWeiTip extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  content!: Node;
  pro!: ProgressBar;
  /** Messages wait while one of these layers is open. */
  holdOnlayers = ['lyBuildingEventOver'];
  listData: Message[] = [];
  /** Whether the list of today's tasks is open, which lies at the same height. */
  private isListOpen = false;

  override onInit(): void {
    this.on(UIEvent.CENTER_TIP_XIUWEI, (message) => {
      if (!gd.val('isGuiding')) this.pushMsg(message);
    });
    this.on(DailyTipEvent.DAILY_TIP_OPEN, () => this.onList(true));
    this.on(DailyTipEvent.DAILY_TIP_CLOSE, () => this.onList(false));
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => {
      if (!this.content.active && (name === 'all' || this.holdOnlayers.includes(name))) this.showNext();
    });
  }

  private onList(isOpen: boolean): void {
    this.isListOpen = isOpen;
    if (!isOpen) return this.showNext();
    stopTweens(this.content);
    this.content.active = false;
  }

  pushMsg(message: Message): void {
    if (message.type !== GAINED) return;
    this.listData.push(message);
    this.showNext();
  }

  private showNext(): void {
    if (this.isListOpen || this.holdOnlayers.some((layer) => gui.checkLayer(layer))) return;
    const message = this.listData.shift();
    if (message) this.show(message);
  }

  private show({ upNum, curNum = userMgr.xiuWei, maxNum = needOf(userMgr.lv) }: Message): void {
    const { content, pro } = this;
    const isFull = curNum >= maxNum;
    fill(this, {
      maxTip: { show: isFull, text: `(${gutil_char(isTribulation(userMgr.lv) ? 'sameless_129' : 'sameless_116')})` },
      upTip: !isFull,
      upNum: { show: !isFull, text: convertNum(upNum) },
      fill: { frame: isFull ? 'ui:bar-gold' : 'ui:bar-jade' },
    });
    this.countUp(curNum, maxNum);
    stopTweens(pro);
    stopTweens(content);
    pro.progress = 0;
    tween(pro)
      .to(0.5, { progress: shareOf(curNum, maxNum) })
      .start();
    if (!content.active) assign(content, { active: true, opacity: 0 });
    tween(content)
      .to(0.5, { opacity: 255 })
      .delay(2)
      .call(() => this.leave())
      .start();
  }

  private countUp(cur: number, max: number): void {
    // The top level has no next one to measure against.
    const goal = max > 0 ? `/${convertNum(max)}` : '';
    let step = 0;
    const count = () => {
      const shown = convertNum(Math.floor((cur * ++step) / COUNT_STEPS));
      fill(this, { proNum: labelled(gutil_char('sameless_128'), `${shown}${goal}`) });
    };
    stopTweens(this.node);
    tween(this.node).call(count).delay(0.04).repeat(COUNT_STEPS).start();
  }

  private leave(): void {
    const hide = () => {
      this.content.active = false;
      this.showNext();
    };
    if (this.listData.length) hide();
    else tween(this.content).to(0.5, { opacity: 1 }).call(hide).start();
  }
}
