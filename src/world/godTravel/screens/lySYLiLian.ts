/*
 * Shows what an absence has brought and lets the player claim god travel's goods on the spot.
 * Opening registers the listeners, draws what the client already knows and only then asks the
 * realm for the goods, whose reply arrives as an event. That reply fills the row and sets
 * `hasGoods`, which decides what the claim button does. The time and the bar come from shenyouMgr
 * every second and need no request.
 */
import { convertSecondToTime, EXlsName, getTxt, gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { OfflineGains } from '@/growth/additional/additionalTypes';
import { GoodsRowView } from '@/items/kit';
import { PfPlayerModelBig } from '@/player/head';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { buyPrivilege, privilegePriceText } from '@/recharge/privilegePurchase';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { fill, part, UIBase } from '@/ui';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent } from '../../worldEvents';
import { WanJieProto } from '../../worldProto';
import { worldName } from '../../worldRules';
import { travelPeriod } from '../godTravelRules';
import { shenyouMgr } from '../shenyouMgr';
import { claimTravel } from './claimTravel';
import { accruedGoods, accruedTime, isOnSale, travelPrivileges } from './travelQueries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySYLiLian: OfflineGains | void;
  }
}

/** The summary of an absence: the cultivation meanwhile, and what god travel has accrued. */
export class LySYLiLian extends UIBase {
  /**
   * False until a reply lists goods, so an earlier tap gets the tip that there is nothing to
   * claim.
   */
  private hasGoods = false;

  override init(gains?: OfflineGains): void {
    this.on(WanJieEvent.GET_SHENYOU_INFO, (reply) => {
      const goods = accruedGoods(reply);
      this.hasGoods = goods.length > 0;
      part(this, 'sv', GoodsRowView).show(goods);
    });
    this.on(WanJieEvent.RECEIVE_REWARD, () => {
      gui.tidTip('sameless_1');
      gui.closeLayer(this);
    });
    this.on(RenWuEvent.UPDATE_ALL, this.showStory);
    this.on(ChongZhiEvent.REFRESH_PRIVILEGE, this.showPrivilege);
    part(this, 'player', PfPlayerModelBig).init();
    fill(this, { offline: !!gains, btnOk: () => claimTravel(this.hasGoods, () => this.claim()) });
    if (gains) {
      // Times come in milliseconds and the increase in hundredths of a percent: 1250 shows as
      // 12.5%.
      fill(this, {
        lbTime: convertSecondToTime(gains.offlineTs / 1000),
        lbSum: `${gains.increase / 100}%`,
        lbSpeed: gains.speed + gutil_char('LYXLJIACHENG_4'),
      });
    }
    this.showStory();
    this.showPrivilege();
    this.showTime();
    this.schedule(this.showTime, 1);
    // The goods are named here alone, so what is shown has to be what a claim pays, even hours later.
    const askForGoods = () => gnet.query(WanJieProto.GET_SHENYOU_INFO, {});
    this.on(WanJieEvent.WORLD_DATA, askForGoods);
    this.schedule(askForGoods, travelPeriod());
    askForGoods();
  }

  /** The goods are in sight already, so no other dialog follows. */
  private claim(): void {
    // While a claim awaits its reply, another tap sends nothing.
    if (!this.isWaiting) this.waitFor(gnet.request(WanJieProto.RECEIVE_REWARD, {}));
  }

  private showTime(): void {
    const { accruedSeconds, duration } = shenyouMgr;
    // A duration of 0 gives a progress of 0 instead of a division by zero.
    fill(this, {
      time: sprintf_g('LYSYLILIAN_1', accruedTime()),
      bar: { progress: duration && accruedSeconds / duration },
    });
  }

  private showStory(): void {
    const tasks = renWuMgr.getWorldTaskList(EGlobalTaskType.MAIN);
    // The story follows the first main task not yet received. Once all are received, the last one
    // keeps the text from going blank.
    const task = tasks.find(({ status }) => status !== EReceiveStatus.RECEIVED) ?? tasks.at(-1);
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, task?.id);
    const text = (field: string) => getTxt(EXlsName.TXT_DESC, row?.txtDesc, field);
    fill(this, { title: worldName(wanJieMgr.worldId), lb_num: text('source3') || text('source') });
  }

  private showPrivilege(): void {
    // Takes the last privilege, whereas the quick reward's sheet offers the first.
    const privilege = travelPrivileges().at(-1);
    const isOffered = !!privilege && !chongZhiMgr.getPriviledgeStatus(privilege.id) && isOnSale(privilege);
    fill(this, { privilegeTips: isOffered });
    if (!isOffered) return;
    const { speedFree = 0, speedPay = 0 } = gxls.getter.getWorldConfig();
    // Reads the first two numbers of `para` whether it is a plain pair or a list of pairs: both
    // [2, 3] and [[2, 3]] give 2 free and 3 paid. A missing `para` adds 0 to each limit.
    const [free = 0, pay = 0] = [privilege.para].flat(2);
    fill(this, {
      desc: sprintf_g('LYSYLILIAN_4', speedFree + free, speedPay + pay),
      price: `<b>${privilegePriceText(privilege)}</b>`,
      btnBuy: () => buyPrivilege(this, privilege),
    });
  }
}
