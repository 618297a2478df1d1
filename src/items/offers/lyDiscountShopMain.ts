import { gnet, gui, gutil_char, sprintf, sprintf_g } from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, part, type TileNode, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { ActivityProto } from '@/activities/activityProto';
import { activityNormal } from '@/activities/normal/activityNormal';
import { getDiscountShopTaskConfig, onShowRedHandle, onTaskDataHandle } from '@/activities/normal/discountShop';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import type { CZItem } from '@/recharge/rechargeStore';
import { EShopItemType } from '@/recharge/rechargeTypes';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import { setItemInfo } from '../cells/setItemInfo';
import { isDiscountUnlocked } from './offerRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** 0 opens the goods and 1 the tasks. */
    lyDiscountShopMain: { idx?: number } | void;
  }
}

type Task = ReturnType<typeof getDiscountShopTaskConfig>[number];

const requestInfo = () => gnet.query(ActivityProto.GET_DISCOUNTSHOP_INFO, {});

function isUnlocked({ pay }: CZItem): boolean {
  const tasks = renWuMgr.getWorldTaskList();
  const current = tasks.find(({ status }) => status !== EReceiveStatus.RECEIVED) ?? tasks.at(-1);
  return isDiscountUnlocked(pay, { mainTaskId: current?.id ?? 0, level: userMgr.lv });
}

function buy(item: CZItem, isAllowed: boolean): void {
  if (isAllowed) chongZhiMgr.chong(item.pay, item.id);
  else gui.tidTip('PFLLARENANORMALMAIN_10');
}

/** Sells packs at a hundredth of their price. Daily tasks earn further purchases, and purchases earn a big gift. */
export class LyDiscountShopMain extends UIBase {
  tabs!: ETapButtonGroup;
  grid!: ETileListView<CZItem>;
  list!: ETileListView<Task>;

  override init({ idx }: { idx?: number } = {}): void {
    this.on(ActivityEvent.GET_DISCOUNTSHOP_INFO, this.showInfo);
    this.on([ActivityEvent.GET_DISCOUNTSHOP_TASK_REWARD, ChongZhiEvent.RECHARGE_SUCCEED], requestInfo);
    this.on([AccountEvent.LOGIN, TimeTriggerEvent.H_24], requestInfo);
    const showTab = (tab: number) => fill(this, { grid: tab === 0, list: tab === 1 });
    this.tabs.setTabs(gutil_char<string[]>('LYDISCOUNTSHOP_1'), showTab, idx);
    requestInfo();
  }

  private showInfo(): void {
    const { num = 0, process = 0, maxProcess } = activityNormal.offers.discountShopInfo;
    if (!maxProcess) return;
    const goods = chongZhiMgr.getCZItemOnType(EShopItemType.DISCOUNT_SHOP);
    const bigGift = goods.pop();
    const earned = Math.floor(process / maxProcess);
    const rest = process % maxProcess;
    this.grid.setRows(goods, this.drawGood, { keepPos: true });
    this.list.setRows(getDiscountShopTaskConfig(), this.drawTask, { keepPos: true });
    fill(this, {
      left: sprintf_g('LYDISCOUNTSHOP_2', num),
      earned: sprintf_g('LYDISCOUNTSHOP_3', earned),
      bar: { progress: rest / maxProcess, text: `${rest}/${maxProcess}` },
      btnBigGift: { grey: !earned, click: () => bigGift && buy(bigGift, earned > 0) },
    });
    this.tabs.setDot(1, onShowRedHandle());
  }

  private drawGood(cell: TileNode, item: CZItem): void {
    const { num = 0, historyBuyIds = [] } = activityNormal.offers.discountShopInfo;
    const isLocked = !isUnlocked(item);
    const [id, count] = item.reward[0] ?? [];
    const click = () =>
      isLocked ? gui.tidTip('PFSMCARDZJ_6') : buy(item, num > 0 || !historyBuyIds.includes(item.pay));
    setItemInfo({ item: part(cell, 'pfItem'), id, num: count });
    fill(cell, {
      pfItem: { grey: isLocked },
      name: item.name,
      before: { show: !isLocked, text: sprintf_g('LYDISCOUNTSHOP_4', item.price) },
      lock: isLocked ? gutil_char(`LYDISCOUNTSHOP_LOCK_${item.pay}`) : '',
      btnBuy: { text: sprintf_g('LYDISCOUNTSHOP_5', chongZhiMgr.getPrice(item.pay)), grey: isLocked, click },
    });
  }

  private drawTask(row: TileNode, task: Task): void {
    const { curVal, maxProgress, received } = onTaskDataHandle(task);
    const isDone = curVal >= maxProgress;
    const click = () => {
      if (received || !isDone) gui.tidTip(received ? 'LYKFQDREWARDPREIEW_1' : 'PFACTIVITYJJGJ_5');
      else gnet.send(ActivityProto.GET_DISCOUNTSHOP_TASK_REWARD, { taskId: task.id });
    };
    fill(row, {
      text: sprintf(gutil_char<string[]>('LYDISCOUNTSHOP_6')[task.id - 1] ?? task.text, curVal, maxProgress),
      btnClaim: {
        tid: received ? 'sameless_1' : 'LYDISCOUNTSHOP_7',
        grey: received || !isDone,
        dot: isDone && !received,
        click,
      },
    });
  }
}
