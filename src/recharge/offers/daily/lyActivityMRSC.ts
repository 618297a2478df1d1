/*
 * Shows the rewards for the day's recharges, one amount to a tab, and claims them. `init` reads
 * the targets once from the task table, and `refresh` draws the selected one. Progress comes from
 * the points and the claimed mark from the recharge data; a change of either redraws the layer, so
 * no status is stored here.
 */
import { EXlsName, gnet, goodsOf, gxls, receiveStatus, sprintf_g } from '@/game';
import { ClaimButtonView, type ETapButtonGroup, fill, part, UIBase } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { TaskRow as Target } from '@/social/tasks/taskRows';
import { chongZhiMgr } from '../../chongZhiMgr';
import { BestGoodView } from '../../kit/bestGood';
import { ChongZhiEvent, ChongZhiProto } from '../../rechargeProto';
import { RechargeLink } from '../../rechargeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityMRSC: void;
  }
}

/**
 * Combines the points so far, the amount asked for and the list of claimed ids. `Number` is
 * applied because the table's values may be text, and a target without a point looks up point 0.
 */
function statusOf({ id, point = 0, para }: Target): EReceiveStatus {
  const isClaimed = chongZhiMgr.getMeiRiShouChongData().receivedIds.includes(id);
  return receiveStatus(pointMgr.get(Number(point)), Number(para), isClaimed);
}
/**
 * Reached but not yet claimed. This sets the tabs' dots and picks the tab that opens first.
 */
const isDue = (target: Target) => statusOf(target) === EReceiveStatus.FINISHED;

/** One reward a day for each amount that the day's recharges reach. */
export class LyActivityMRSC extends UIBase {
  tabs!: ETapButtonGroup;

  private _items: readonly Target[] = [];

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.DAILY_RECHARGE);
    this.on([ChongZhiEvent.CHANGE, PointEvent.CHANGE], this.refresh);
    this._items = gxls.getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_TYPE, ETaskType.DAILY_RECHARGE) ?? [];
    const names = this._items.map(({ para }) => sprintf_g('LYACTIVITYMRSC_0', para));
    // `_items` has to be filled before this, because the callback draws from it, and the first
    // draw comes from here too. With the states received, finished, unfinished the tab at index 1
    // opens; with nothing due the index is -1.
    this.tabs.setTabs(names, () => this.refresh(), this._items.findIndex(isDue));
  }

  private refresh(): void {
    const target = this._items[this.tabs.selectIdx];
    // With an empty table or no valid selection there is nothing to draw.
    if (!target) return;
    const status = statusOf(target);
    const total = Number(target.para);
    // Capped at the amount: 45 recharged against a target of 30 shows 30 of 30, in the colour of a
    // reached target.
    const cur = Math.min(pointMgr.get(Number(target.point)), total);
    // All dots are set again, not just the selected tab's, since one recharge can reach several
    // amounts at once.
    this._items.forEach((item, index) => this.tabs.setDot(index, isDue(item)));
    part(this, 'best', BestGoodView).show(goodsOf(target.reward));
    part(this, 'goods', GoodsRowView).show(goodsOf(target.reward), { received: status === EReceiveStatus.RECEIVED });
    part(this, 'claim', ClaimButtonView).show({
      status,
      // A tap while the last request is still awaited does nothing.
      onClaim: () =>
        this.isWaiting || this.waitFor(gnet.request(ChongZhiProto.GET_RECEIVEDAILY_REWARD, { id: target.id })),
      // A target without a link of its own leads to the recharge page.
      onGo: () => uiLink.goto(target.linkId ?? RechargeLink.RECHARGE),
    });
    fill(this, {
      numL: sprintf_g('LYACTIVITYMRSC_0', total),
      rechargePro: sprintf_g('LYACTIVITYXRSC_1', `<color=${cur < total ? '#f4bc51' : '#63e172'}>${cur}</color>`, total),
    });
  }
}
