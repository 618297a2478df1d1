import { convertSecondToTime4, EXlsName, gd, goodsOf, gutil_char, gxls, sortByStatus } from '@/game';
import { ActivityHeaderView, type ETileListView, fill, part, TapPage } from '@/ui';
import { type Task, TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { RechargeLink } from '../../rechargeTypes';

type Step = Task & { id: number };
type Params = { type?: ETaskType };

const { DAILY_ACC_RECHARGE, ACC_RECHARGE_DAY } = ETaskType;
const SHOP_LINK = 3077;

/** The shop is optional content, and a link without a row would count as open. */
const isShopOpen = () => !!gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, SHOP_LINK) && uiLink.checkLink(SHOP_LINK);

/** Rewards for what is recharged today, or for the number of days with a recharge. Two welfare tabs share this page. */
export class PfDailyCharge extends TapPage<Params> {
  list!: ETileListView<Step>;

  private _type: ETaskType = DAILY_ACC_RECHARGE;
  /** The ids in the order shown. A claimed step keeps its place until the tab is selected again. */
  private _order: number[] = [];

  override init(params: Params): void {
    this.on([RenWuEvent.UPDATE_ALL, RenWuEvent.UPDATE_BAOXIANG, PointEvent.CHANGE], () => this.refresh(true));
    fill(this, { btnShop: () => uiLink.goto(SHOP_LINK) });
    this.onTap(params);
  }

  override onTap(params?: Params): void {
    this._type = params?.type ?? DAILY_ACC_RECHARGE;
    this._order = sortByStatus(this.steps()).map(({ id }) => id);
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const isDaily = this._type === DAILY_ACC_RECHARGE;
    const steps = this.steps().sort((a, b) => this._order.indexOf(a.id) - this._order.indexOf(b.id));
    this.list.setRows(steps, (cell, step) => part(cell, '.', TaskRowView).show(step), { keepPos });
    const endTs = renWuMgr.getTimeVal(DAILY_ACC_RECHARGE);
    part(this, 'header', ActivityHeaderView).show({
      title: gutil_char(isDaily ? 'PFDAILYCHARGE_TODAY' : 'PFDAILYCHARGE_DAYS'),
      text: gutil_char(isDaily ? 'PFDAILYCHARGE_TODAY_TEXT' : 'PFDAILYCHARGE_DAYS_TEXT'),
      endTs: isDaily && endTs > gd.sysTs ? endTs : undefined,
      template: gutil_char('PFDAILYCHARGE_2'),
      format: convertSecondToTime4,
      ended: '',
    });
    fill(this, {
      'header/hero/emblem/figure': { frame: `sprite/emblem/${isDaily ? 'czPack5' : 'czDaily'}` },
      dailyScene: isDaily,
      daysScene: !isDaily,
      btnShop: isDaily && isShopOpen(),
    });
  }

  private steps(): Step[] {
    if (this._type === DAILY_ACC_RECHARGE) {
      return renWuMgr.getRWItems(DAILY_ACC_RECHARGE).map(({ id, status, detail, rwd, cur, total, linkId }) => ({
        id,
        status,
        cur,
        total,
        text: detail,
        rewards: rwd,
        onClaim: () => this.isWaiting || this.waitFor(renWuMgr.claimTasks({ id })),
        onGo: () => uiLink.goto(linkId || RechargeLink.RECHARGE),
      }));
    }
    return renWuMgr.getChests(ACC_RECHARGE_DAY).map((chest) => ({
      id: chest.id,
      status: chest.status,
      cur: renWuMgr.getHuoYueVal(ACC_RECHARGE_DAY),
      total: chest.activity,
      text: renWuMgr.chargeTaskRenWuItem(chest).detail,
      rewards: goodsOf(chest.reward),
      onClaim: () => this.isWaiting || this.waitFor(renWuMgr.claimChests({ id: chest.id })),
      onGo: () => uiLink.goto(RechargeLink.RECHARGE),
    }));
  }
}
