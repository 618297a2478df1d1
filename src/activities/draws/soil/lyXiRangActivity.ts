import {
  convertSecondToTime,
  EMgr,
  gd,
  getItemIconByID,
  getNumById,
  gmgr,
  gui,
  gutil_char,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import {
  type CountdownView,
  type ETileListView,
  fill,
  part,
  showRows,
  type Skeleton,
  type Sprite,
  UIBase,
  UIType,
} from '@/ui';
import { input } from '@/engine/input/input';
import { priceQuestion } from '@/cards/recruit/askToDraw';
import type { Goods } from '@/config/tables';
import { EDrawSpendType } from '@/core/constants/goods';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { ResponseOf } from '@/core/events/reply';
import { addDays, getDayStartTime } from '@/core/time/days';
import { FigureView } from '@/cards/kit';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import type { DrawCount, DrawPanelView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import type { NormalActivityProto } from '../../activityProto';
import { activityNormal } from '../../normal/activityNormal';
import { mixedPrice, soilParams, soilPrice } from './soilDrawRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXiRangActivity: void;
  }
}

type Prizes = NonNullable<ResponseOf<typeof NormalActivityProto.DRAW_XI_RANG>['reward']>;

const SOIL_SHOP = 3049;
/** The mother of the suns waits for the tree on which they rest. */
const XIHE = 2401;
const COIN_KEY = 'lyXiRangActivityCoin';
const TREE_STAGES = 5;
/** How long the opened chest stays before the next draw. */
const REST_SECONDS = 2;
const DOTS = ['lyXiRangActivity_one', 'lyXiRangActivity_ten'] as const;

/** Wishes for living soil. The tree grows with each of them until it bears one of the featured soils. */
export class LyXiRangActivity extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  panel!: DrawPanelView;
  spine_box!: Skeleton;
  tree!: Sprite;
  sv!: ETileListView<Goods>;
  lb_leftTime!: CountdownView;
  lb_free_time!: CountdownView;

  /** The prizes that the chest shows once it is open. */
  private _rewards: Prizes | undefined;
  private _isPlaying = false;

  override init(): void {
    this.on(NormalActivityEvent.DRAW_XI_RANG, this.showPrizes);
    this.on([TimeTriggerEvent.H_24, NormalActivityEvent.DATA, ActivityEvent.CHANGE_ROTATEINFO], this.refresh);
    this.on(BagEvent.BAG_CHANGE, this.refreshDots);
    this.on(PointEvent.CHANGE, this.showShopButton);
    part(this, 'figure', FigureView).show(XIHE);
    fill(this, {
      btn_gift: () => gui.openLayer('lyActivityXiRangGift'),
      btn_shop: () => uiLink.open(SOIL_SHOP),
      btn_detail: () => gui.openLayer('lyXiRangActivityDetail'),
      btn_box: () => gui.openLayer('lyActivityXiRangYuLan'),
      btn_click: () => this._isPlaying || gui.openLayer('lyActivityXiRangYuLan'),
      toggle_coin: () => {
        input.cover();
        gd.user.set(COIN_KEY, !this.paysJade);
        this.refresh();
      },
    });
    // The button's own dot also tells of the free wish.
    part(this.panel, 'free/pfRedPoint').active = false;
    redPointMgr.setRedPointNode(DOTS[0], this.panel.one.button);
    redPointMgr.setRedPointNode(DOTS[1], this.panel.ten.button);
    // Beside it stands the switch for jade.
    this.panel.btnSkip.x = -150;
    this.spine_box.hold('animation');
    this.showShopButton();
    this.refresh();
  }

  /** Whoever leaves while the chest opens still sees what was in it. */
  override onClose(): void {
    if (this._rewards) showRewardsByLY(this._rewards);
  }

  private get paysJade(): boolean {
    return gd.user.get<boolean>(COIN_KEY, false);
  }

  private get record() {
    return { free: 0, currency: 0, curNum: 0, upList: [], ...activityNormal.getDrawXiRang() };
  }

  private get jadeDrawsLeft(): number {
    return Math.max(0, soilParams().currencyMax - this.record.currency);
  }

  private refresh(): void {
    const { free, curNum, upList } = this.record;
    const { guarantees, redRewards, orangeRewards, purpleRewards } = soilParams();
    const type = this.paysJade ? EDrawSpendType.CURRENCY : EDrawSpendType.ITEM;
    const { endTs } = gmgr.get(EMgr.ACTIVITY).getXiRangRotateInfo();
    const isFree = !free && gd.sysTs < endTs;
    this.panel.show({
      single: soilPrice(type, 1),
      ten: soilPrice(type, 10),
      free: isFree ? gutil_char('XiRangFree') : '',
      onDraw: (count) => this.draw(count),
      onShort: (count) => this.makeUp(count),
    });
    this.lb_leftTime.until(endTs, {
      template: gutil_char('XiRangLeftTime'),
    });
    const nextFreeTs = addDays(getDayStartTime(gd.sysTs), 1);
    this.lb_free_time.until(nextFreeTs, {
      template: gutil_char('XiRangFreeTimeTip'),
      format: convertSecondToTime,
      ended: '',
    });
    fill(this, {
      lb_free_time: free > 0 && nextFreeTs < endTs,
      'toggle_coin/box/tick': this.paysJade,
      lb_left_count: sprintf_g('XiRangLeftCountTip', this.jadeDrawsLeft),
      lbTimeCount: sprintf_g('SOIL_UNTIL', guarantees - curNum),
    });
    this.tree.frame = `sprite/draws/tree-${Math.min(TREE_STAGES - 1, Math.floor((TREE_STAGES * curNum) / guarantees))}`;
    showRows(part(this, 'fruits'), upList, (fruit, id) =>
      fill(fruit, { '.': () => showItemDetail(id), icon: { frame: getItemIconByID(id) } }),
    );
    this.sv.setRows(
      [...redRewards, ...orangeRewards, ...purpleRewards],
      (cell, [id, num]) => {
        setItemInfo({ item: part(cell, 'pfItem'), id, num });
        fill(cell, { up: upList.includes(id) });
      },
      { keepPos: true },
    );
    this.refreshDots();
  }

  private refreshDots(): void {
    redPointMgr.refresh(DOTS);
  }

  private showShopButton(): void {
    fill(this, { btn_shop: uiLink.checkLink(SOIL_SHOP) });
  }

  private draw(count: DrawCount): PendingRequest | void {
    if (this._isPlaying) return;
    if (count === 1 && !this.record.free) return activityNormal.drawXiRang(count, EDrawSpendType.FREE);
    if (!this.paysJade) return activityNormal.drawXiRang(count, EDrawSpendType.ITEM);
    if (count > this.jadeDrawsLeft) return gui.tidTip('XiRangLeftCountFull');
    return activityNormal.drawXiRang(count, EDrawSpendType.CURRENCY);
  }

  /** Offers to pay with jade for the draws that the player has no seeds for. */
  private makeUp(count: DrawCount): void {
    if (this._isPlaying) return;
    const [seed] = soilParams().singleItem[0]!;
    const { jade, madeUp } = mixedPrice(count, getNumById(seed));
    if (this.paysJade) return gotoItemSource({ id: jade[0] });
    if (getNumById(jade[0]) < jade[1] || madeUp > this.jadeDrawsLeft) return gotoItemSource({ id: seed });
    const name = getItemNameByID(seed);
    gui.confirm(priceQuestion('LYDFRECRUIT_12', jade, madeUp, name), () =>
      this.panel.run(() => activityNormal.drawXiRang(count, EDrawSpendType.ITEM)),
    );
  }

  private showPrizes(rewards: Prizes): void {
    this.refresh();
    if (!rewards.length) return;
    if (this.panel.skipsAnimation) return showRewardsByLY(rewards);
    this._rewards = rewards;
    this._isPlaying = true;
    this.spine_box.play('animation', false, () => {
      showRewardsByLY(rewards);
      this._rewards = undefined;
      this.scheduleOnce(() => {
        this.spine_box.hold('animation');
        this._isPlaying = false;
      }, REST_SECONDS);
    });
  }
}
