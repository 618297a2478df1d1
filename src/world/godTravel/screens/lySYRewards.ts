/*
 * Keeps the claim sheet in step with the realm. It asks for the accrued goods on opening, on new
 * world data and once in each yield period, and the reply event draws them. `items` keeps what was
 * last shown and tells the button whether there is anything to claim. The time runs on a tick each
 * second, while the yields are redrawn only when the VIP level changes, since their bonus depends
 * on it.
 */
import {
  colorStr,
  convertNum,
  convertSecondToTime,
  EBtnShow,
  getItemIconByID,
  gnet,
  gui,
  isShowActiv,
  type Goods,
  linkTextOf,
  sprintf_g,
} from '@/game';
import type { PrefabElement } from '@/engine/prefab/element';
import type { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { createDialog, fill, ink, instantiate, type Node, part, UIBase } from '@/ui';
import { WanJieEvent } from '../../worldEvents';
import { WanJieProto } from '../../worldProto';
import { travelPeriod, withTravelBonus } from '../godTravelRules';
import { TravelLink } from '../godTravelTypes';
import { REWARD_DOT, shenyouMgr } from '../shenyouMgr';
import { claimTravel } from './claimTravel';
import { accruedGoods, accruedTime, periodUnit } from './travelQueries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySYRewards: void;
  }
}

/** Shows god travel's accrued goods and its yields, with the button that claims the goods. */
export class LySYRewards extends UIBase {
  content!: Node;
  sv!: GoodsRowView;
  /** The template of a yield. */
  item!: PrefabElement;

  /**
   * Empty until the first reply, so a tap before it gets the tip instead of a claim.
   */
  private items: Goods[] = [];

  override init(): void {
    createDialog({ content: this.content, host: this });
    this.on(WanJieEvent.GET_SHENYOU_INFO, (reply) => this.showItems(accruedGoods(reply)));
    // If the reply comes while the sheet is open, the goods just paid out must not stay on show or
    // count for another claim.
    this.on(WanJieEvent.RECEIVE_REWARD, () => this.showItems([]));
    this.on(WanJieEvent.WORLD_DATA, this.askForItems);
    this.on(ChongZhiEvent.REFRESH_VIP, this.showYields);
    fill(this, {
      tipDesc: linkTextOf(TravelLink.CLAIM, 'source2'),
      extTip: linkTextOf(TravelLink.CLAIM, 'source3'),
      vip: isShowActiv(EBtnShow.SHENYUANTEQUAN),
      btn_go: () => uiLink.open(RechargeLink.VIP),
      btnOk: () => claimTravel(this.items.length > 0, () => this.claim()),
    });
    redPointMgr.setRedPointNode(REWARD_DOT, part(this, 'btnOk'));
    this.showYields();
    this.showTime();
    this.askForItems();
    this.schedule(this.showTime, 1);
    this.schedule(this.askForItems, travelPeriod());
  }

  private claim(): void {
    // Closing at once takes the button away, so this claim needs no waiting state to hold back a
    // second tap.
    gnet.send(WanJieProto.RECEIVE_REWARD, {});
    gui.closeLayer(this);
  }

  private askForItems(): void {
    gnet.query(WanJieProto.GET_SHENYOU_INFO, {});
  }

  private showItems(items: Goods[]): void {
    this.items = items;
    this.sv.show(items);
    fill(this, { empty: !items.length });
    // A claim also resets the accrued time, which would otherwise lag until the next tick.
    this.showTime();
  }

  private showTime(): void {
    const { accruedSeconds, duration } = shenyouMgr;
    fill(this, {
      spendNum: accruedTime(),
      bar: { progress: duration && accruedSeconds / duration },
      cap: sprintf_g('SY_CAP', convertSecondToTime(duration)),
    });
  }

  private showYields(): void {
    const panel = part(this, 'panelReward');
    // Bonuses are in ten-thousandths and round down: a yield of 15 with a bonus of 1000 shows as
    // 16, from 16.5.
    withTravelBonus(shenyouMgr.getCurXlx().regularReward ?? [], chongZhiMgr.perks).forEach(([id, num], index) => {
      // Cells from an earlier call are reused by index, so a redraw updates them instead of adding
      // a second set.
      if (!panel.children[index]) panel.addChild(instantiate(this.item));
      fill(panel.children[index]!, {
        picture: { frame: getItemIconByID(id) },
        rate: `<b>${colorStr(`+${convertNum(num)}`, ink.darkGood)}/${periodUnit()}</b>`,
      });
    });
    const { xiuWeiIncrease } = chongZhiMgr.getVipPrivilegeByKey(['xiuWeiIncrease']);
    // The increase is in hundredths of a percent, rounded to a whole one: 1250 shows as 13%.
    fill(this, { addTip: sprintf_g('LYSYREWARDS_3', `${Math.round(xiuWeiIncrease / 100)}%`) });
  }
}
