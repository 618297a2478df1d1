import { gnet, goodsOf, gui, gutil_char, showRewardsByLY, sprintf_g } from '@/game';
import { fill, type Node, part, type ProgressBar, ScrollView, showRows, stopTweens, tween, UIBase, UIType } from '@/ui';
import type { RewardItem } from '@/net/proto/messages';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { type DrawPanelView, GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { tempActivityMgr } from '../../template/tempActivityMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { tasksOfPart } from '../../template/templateLists';
import { FestivalActivityPray } from './festivalActivityPray';
import { FestivalActivityPrayTowerEvent, FestivalActivityPrayTowerProto } from '../festivalProto';
import { filledLength } from '../filledLength';
import { festivalId, festivalPart } from '../festivalRecord';
import { FestivalSub } from '../festivalTypes';
import { floorsOf, pathOfLight } from './prayRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityPrayTower: void;
  }
}

/** Where the light stands on each floor, from the top down, and how wide it is. */
const PLACES = [[0, 0.68], [0, 0.9], [6, 1], [0, 1.06], [0, 1.06]] as const; // prettier-ignore
/** Seconds that the light rests on a floor; the last floors are slower. */
const STEP = 0.1;
const SLOWER = [0.4, 0.28, 0.18, 0.13];
/** Seconds between the last step and the gifts. */
const PAUSE = 0.5;
const AFTERGLOW = 0.45;

const [FIRST_STOP, BETWEEN_STOPS] = [65, 85];

/** The prayer tower. Its light climbs and stops on the floor whose gift the player gets. */
export class LyFestivalActivityPrayTower extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  panel!: DrawPanelView;
  tower!: Node;
  light!: Node;
  bar!: ProgressBar;
  /** Holds what the number of prayers earns, from the bottom up. */
  stops!: Node;

  /** The gifts of a prayer whose light still runs. */
  private _gifts: readonly RewardItem[] | undefined;
  private _rollsRight = false;

  override init(): void {
    this.on(FestivalActivityPrayTowerEvent.BUY_PRAY_TOWER, ({ randomLayer = 0, reward = [] }) =>
      this.answer(randomLayer, reward),
    );
    this.on(TemplateActivityEvent.CHANGE, this.draw);
    this.on(TemplateActivityEvent.CHANGE_INFO, this.drawStops);
    fill(this, {
      btnGift: () => gui.openLayer('lyFestivalActivityPrayGift'),
      btnPreview: () => gui.openLayer('lyFestivalActivityPrayPreview', { list: this.floors }),
    });
    redPointMgr.setRedPointNode(
      'lyFestivalActivityMain_lyFestivalActivityPrayTower_lottery_1',
      part(this, 'one/button'),
    );
    redPointMgr.setRedPointNode(
      'lyFestivalActivityMain_lyFestivalActivityPrayTower_lottery_10',
      part(this, 'ten/button'),
    );
    redPointMgr.setRedPointNode('lyFestivalActivityMain_lyFestivalActivityPrayTower_gift', part(this, 'btnGift'));
    this.draw();
    this.schedule(() => this.roll(), 1);
  }

  /** The gifts are also shown if the player leaves before the light has stopped. */
  override onRemove(): void {
    this.finish();
  }

  private get floors() {
    return floorsOf(festivalPart(FestivalSub.PRAY_TOWER));
  }

  private floor = (number: number): Node => part(this.tower, `floor${number}`);

  private draw(): void {
    this.panel.skipKey = `prayTowerJumpAni${festivalId()}`;
    this.drawFloors();
    this.drawPrices();
    this.drawStops();
  }

  private drawFloors(): void {
    this.floors.forEach(({ rewards }, index) =>
      part(this.floor(index + 1), 'goods', GoodsRowView).show(rewards.map(([id, num]) => ({ id, num }))),
    );
  }

  /** Rows that are too long scroll to their end and back, unless somebody holds them. */
  private roll(): void {
    this._rollsRight = !this._rollsRight;
    for (const [index] of this.floors.entries()) {
      const scroll = part(this.floor(index + 1), 'goods', ScrollView);
      if (!scroll.enabled || scroll.isDragging) continue;
      if (this._rollsRight) scroll.scrollToRight(1);
      else scroll.scrollToLeft(1);
    }
  }

  private drawPrices(): void {
    const cost = FestivalActivityPray.instance.getPrayLotteryConsume(this.floors[0]?.id ?? 0);
    if (!cost) return;
    const { singleItem, multiItem } = cost;
    this.panel.show({
      single: [[singleItem.id, singleItem.num]],
      ten: [[multiItem.id, multiItem.num]],
      note: gutil_char('PRAYTOWER_HINT'),
      onDraw: (num) => (this._gifts ? undefined : gnet.request(FestivalActivityPrayTowerProto.BUY_PRAY_TOWER, { num })),
    });
  }

  // --- What the number of prayers earns

  private drawStops(): void {
    const { id: subActivityId = 0 } = festivalPart(FestivalSub.PRAY_TASKS) ?? {};
    const activityId = festivalId();
    const tasks = tasksOfPart(activityId, subActivityId);
    const rows = tempActivityMgr.getPointTaskList(activityId, subActivityId);
    const { height } = this.stops;
    const heightOf = (index: number) => FIRST_STOP + BETWEEN_STOPS * index;
    const prayers = tasks[0]?.cur ?? 0;
    showRows(this.stops, tasks, (stop, { total, status }, index) => {
      stop.setPosition(0, heightOf(index) - height / 2);
      const isDue = status === EReceiveStatus.FINISHED;
      fill(stop, {
        num: total,
        pfRedPoint: isDue,
        received: status === EReceiveStatus.RECEIVED,
        gift: {
          frame: isDue ? 'ui:round-on' : 'ui:round',
          click: () => {
            if (!isDue) gui.openLayer('lyCommonRewardPreview', { rewards: goodsOf(rows[index]?.itemReward) });
            else if (!this.isWaiting) this.waitFor(tempActivityMgr.receivedPointTask({ activityId, subActivityId }));
          },
        },
      });
    });
    const heights = tasks.map(({ total }, index) => ({ para: total, place: heightOf(index) }));
    this.bar.progress = filledLength(prayers, heights) / height;
    const most = tasks.at(-1)?.total ?? 0;
    fill(this, { total: sprintf_g('sameless_185', Math.min(prayers, most), most) });
  }

  // --- The light

  private answer(floor: number, gifts: readonly RewardItem[]): void {
    this._gifts = gifts;
    if (this.panel.skipsAnimation || !floor) {
      this.panel.keepWaiting(PAUSE);
      return this.scheduleOnce(() => this.finish(), PAUSE);
    }
    const path = pathOfLight(floor);
    let at = 0;
    path.forEach((each, index) => {
      if (index) at += SLOWER[path.length - 1 - index] ?? STEP;
      this.scheduleOnce(() => this.shine(each, index === path.length - 1), at);
    });
    this.panel.keepWaiting(at + PAUSE);
    this.scheduleOnce(() => this.finish(), at + PAUSE);
  }

  private shine(number: number, isLast: boolean): void {
    const floor = this.floor(number);
    const [x, scaleX] = PLACES[number - 1]!;
    const { light } = this;
    light.active = true;
    light.setPosition(x, floor.y - 20);
    light.scaleX = scaleX;
    const lit = part(floor, 'lit');
    stopTweens(lit);
    lit.opacity = 255;
    if (!isLast) tween(lit).to(AFTERGLOW, { opacity: 0 }).start();
  }

  private finish(): void {
    const gifts = this._gifts;
    this._gifts = undefined;
    if (this.isValid) {
      this.light.active = false;
      for (const [index] of this.floors.entries()) part(this.floor(index + 1), 'lit').opacity = 0;
    }
    if (gifts?.length) showRewardsByLY(gifts);
  }
}
