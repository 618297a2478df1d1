import { convertNum, goodsOf, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import { type DamageTier, damageTiers } from './bossEventRules';
import { tierBadge, tierName } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSRewardsYuLan: void;
  }
}

const NO_TIER: DamageTier = { lv: 0, attack: 0, reward: 0 };

/** All damage tiers with their rewards, and the player's own below them. */
export class LyActivitySYXSRewardsYuLan extends UIBase {
  content!: Node;
  sv!: ETileListView<DamageTier>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.CHANGE], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const tiers = damageTiers();
    this.sv.setRows(tiers, drawTier, { keepPos: true });
    const { lv } = gxls.getter.getSyxsLvDataByHarm(activityNormal.getSYXSData().maxHarm);
    if (tiers.length) drawTier(part(this, 'myItem'), tiers.find((tier) => tier.lv === lv) ?? NO_TIER);
  }
}

function drawTier(row: Node | TileNode, { lv, attack, reward }: DamageTier): void {
  fill(row, {
    lvBg: { frame: tierBadge(lv), grey: !lv },
    lv: tierName(lv),
    attack: attack ? convertNum(attack) : '',
    noTips: !lv,
  });
  part(row as Node, 'rewardPanel', GoodsRowView).show(goodsOf(reward));
}
