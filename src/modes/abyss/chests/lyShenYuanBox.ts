import { gd, gui, gxls } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { CostLineView, GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot, AbyssKey } from '../shenYuanRedPoints';
import { ShenYuanEvent } from '../shenYuanProto';
import { ESymyEventType } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanBox: void;
  }
}

const { SILVER_BOX, GOLD_BOX } = ESymyEventType;
/** The kinds of chests, in the order of the slots. */
const KINDS = [SILVER_BOX, GOLD_BOX];

/** The chests that the player has brought up. Each kind opens with keys of its own. */
export class LyShenYuanBox extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'ABYSS_CHESTS' });
    this.on(ShenYuanEvent.OPEN_BOX, ({ body }) => this.drawSlot(body.type === SILVER_BOX ? 0 : 1));
    this.on(BagEvent.BAG_CHANGE, ({ keys }) => {
      if (keys.includes(bagKeyOf(EBagType.PROP))) this.drawSlots();
    });
    gd.user.set(AbyssKey.NEW_BOX, false);
    gd.user.set(AbyssKey.NEW_KEY, false);
    redPointMgr.refresh(AbyssDot.BOX);
    this.drawSlots();
  }

  private drawSlots(): void {
    KINDS.forEach((_, index) => this.drawSlot(index));
  }

  private drawSlot(index: number): void {
    const { silverBox = 0, goldBox = 0 } = shenyuanMgr.getSYMYData();
    const { symyBoxOpen = [], symyBoxRewards } = gxls.getter.getYyzcBaseConfig();
    const slot = part(this, `slot${index}`);
    const held = [silverBox, goldBox][index]!;
    const key = symyBoxOpen[index];
    const cost = part(slot, 'cost', CostLineView);
    cost.show(key ? [key] : []);
    const goods = gxls.getter.getRewardById(symyBoxRewards?.[0][index] ?? 0) ?? [];
    part(slot, 'goods', GoodsRowView).show(goods.map(([id, num]) => ({ id, num })));
    fill(slot, {
      count: `×${held}`,
      btnOpen: { grey: !held, click: () => this.open(KINDS[index]!, held, cost) },
    });
  }

  private open(type: ESymyEventType, held: number, cost: CostLineView): void {
    if (!held) return gui.tidTip('LYSHENYUANBOX_3');
    const canPay = cost.check(({ id }) => {
      gui.closeLayer(this);
      gotoItemSource({ id });
    });
    if (canPay && !this.isWaiting) this.waitFor(shenyuanMgr.openBox({ type }));
  }
}
