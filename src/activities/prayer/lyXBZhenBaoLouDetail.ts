import { EXlsName, getItemIconByID, getTxt, goodsOf, gui, sprintf, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import { getItemQualityByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { exchangesAtOnce } from './treasureRules';
import { varietyMgr } from './varietyMgr';
import { type TreasureItem, xunBaoMgr } from './xunBaoMgr';
import { XunBaoEvent } from './xunBaoTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXBZhenBaoLouDetail: TreasureItem;
  }
}

/** From this number on, the pictures are drawn small. */
const LAST_LARGE_ICON = 1001;
const SMALL_SCALE = 1.5;

const large = (text: string) => `<size=32>${text}</size>`;

/** Trades tallies for a treasure, once or several times. */
export class LyXBZhenBaoLouDetail extends UIBase {
  content!: Node;
  private item!: TreasureItem;

  override init(item?: Layers['lyXBZhenBaoLouDetail']): void {
    if (!item) return;
    this.item = item;
    createDialog({ content: this.content, host: this, tid: 'XB_PAVILION' }).setTitle(
      getTxt(EXlsName.TXT_DESC, item.txtDesc),
    );
    this.on([XunBaoEvent.KAI_QI_XUN_BAO, UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE], this.updateSpend);
    const pool = [...goodsOf(item.reward)].sort(([a], [b]) => getItemQualityByID(b) - getItemQualityByID(a));
    part(this, 'picture').scale = item.icon > LAST_LARGE_ICON ? SMALL_SCALE : 1;
    part(this, 'pool', GoodsRowView).show(pool);
    const names = [item.spendId, ...pool.slice(0, 3).map(([id]) => id)].map((id) =>
      large(getTxt(EXlsName.TXT_ITEM, id)),
    );
    fill(this, {
      picture: { frame: `treasures:${item.icon}` },
      desc: sprintf(item.title, ...names),
      'once/btn': { text: sprintf_g('LYXBMAIN_0', '1'), click: () => this.exchange(1) },
    });
    this.updateSpend();
  }

  private updateSpend(): void {
    this.item = xunBaoMgr.getZblItem(this.item.id) ?? this.item;
    const { currNum, spendId, spendNum, max } = this.item;
    const many = exchangesAtOnce(currNum, spendNum, max);
    const held = formatColor(spendNum, currNum, 1);
    const icon = { frame: getItemIconByID(spendId), click: () => gui.openLayer('lyItemDetail2', { id: spendId }) };
    fill(this, {
      'once/num': `${held}/${spendNum}`,
      'once/icon': icon,
      'once/btn': { dot: currNum >= spendNum },
      multi: many >= 2,
      'multi/num': `${held}/${spendNum * many}`,
      'multi/icon': icon,
      'multi/btn': { text: sprintf_g('LYXBMAIN_0', many), click: () => this.exchange(many) },
    });
  }

  private exchange(num: number): void {
    const { id, spendId, spendNum, currNum } = this.item;
    if (currNum < spendNum * num) return gotoItemSource({ id: spendId });
    if (!this.isWaiting) this.waitFor(varietyMgr.exchangeTreasure({ id, num }));
  }
}
