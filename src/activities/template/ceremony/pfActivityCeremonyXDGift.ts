import { EMgr, gmgr, type Goods, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { ClaimButtonView, type ETileListView, fill, part, type TileNode } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { getItemQualityByID } from '@/items/cells/itemLooks';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import type { PointTask } from '../../kit/pointTasks';
import { tasksOfPart } from '../templateLists';
import { CeremonyPage } from './ceremonyPage';

/** How far the steps wind to each side. */
const WINDING = 84;
/** A lantern stands at the inner end of each step. */
const LANTERN = 288;

/** The terrace: the festivity of daily deeds leads up its steps, and the invitation doubles what lies on each. */
export class PfActivityCeremonyXDGift extends CeremonyPage {
  list!: ETileListView<PointTask>;

  /** The place of the next unclaimed step in the list. */
  private _next = NaN;

  override init(): void {
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => this.refresh());
    fill(this, {
      btnDeeds: () => gui.openLayer('lyKFQDTaskDetail', { isBuy: this.hasPass }),
      btnSteps: () => gui.openLayer('lyKFQDRewardPreview'),
      btnPass: () => this.offerPass(),
    });
    super.init();
  }

  private get pass(): number {
    return this.row?.preCondition ?? 0;
  }

  private get hasPass(): boolean {
    return gmgr.get(EMgr.TEMPLATEACTIVITY).getRecordInfoByPayId(this.ids.activityId, this.pass).num > 0;
  }

  private get steps(): PointTask[] {
    const { activityId, subId } = this.ids;
    return tasksOfPart(activityId, subId);
  }

  protected override refresh(): void {
    const { steps, hasPass } = this;
    fill(this, {
      heat: steps[0]?.cur ?? 0,
      btnPass: !hasPass,
      invitation: gutil_char(hasPass ? 'CEREMONY_PASS_ON' : 'CEREMONY_PASS'),
    });
    // One climbs from the bottom of the list to its top.
    const upwards = steps.toReversed();
    const next = upwards.findLastIndex(({ status }) => status !== EReceiveStatus.RECEIVED);
    const draw = (cell: TileNode, step: PointTask) => this.drawStep(cell, step, steps.indexOf(step));
    this.list.setRows(upwards, draw, { keepPos: next === this._next || Math.max(0, next - 2) });
    this._next = next;
  }

  private drawStep(cell: TileNode, { id, total, rewards, status, cur }: PointTask, index: number): void {
    const isLit = cur >= total;
    const times = this.hasPass ? 2 : 1;
    const goods = (rewards as Goods[]).map(([item, num]): Goods => [item, num * times]);
    const side = index % 2 ? 1 : -1;
    part(cell, 'step').x = side * WINDING;
    part(cell, 'lantern').x = -side * LANTERN;
    fill(part(cell, 'step'), {
      stone: { frame: `sprite/ceremony/step-${isLit ? 'on' : 'off'}` },
      lantern: { frame: `sprite/ceremony/lantern-${isLit ? 'on' : 'off'}` },
      text: sprintf_g('CEREMONY_STEP', total),
    });
    part(cell, 'goods', GoodsRowView).show(goods, { received: status === EReceiveStatus.RECEIVED });
    part(cell, 'claim', ClaimButtonView).show({ status, onClaim: () => this.claim(id) });
  }

  /** The dialog has room for a few rewards, so the finest come first. */
  private offerPass(): void {
    const rewards = gxls.getter
      .addXlsGoods(goodsOf(rechargeRow(this.pass)?.reward), ...this.steps.map((step) => step.rewards as Goods[]))
      .sort(([one], [other]) => getItemQualityByID(other) - getItemQualityByID(one));
    gui.openLayer('lyCeremonyBattlePass', {
      title: gutil_char('CEREMONY_PASS_TITLE'),
      rewards,
      cb: () => {
        gui.closeLayer('lyCeremonyBattlePass');
        chongZhiMgr.chong(this.pass, this.ids.activityId);
      },
    });
  }
}
