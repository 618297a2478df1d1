import { EXlsName, getTxt, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import type { WmzbRewardRow } from '../warRows';
import { prizeOf } from './treeRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBYPTRewardYuLan: void;
  }
}

const textOf = (prize: WmzbRewardRow | undefined) => getTxt(EXlsName.TXT_DESC, prize?.txtDesc, 'desc');

/** What the hearts of the tree's floors hold. */
export class LyWMZBYPTRewardYuLan extends UIBase {
  content!: Node;
  list!: ETileListView<WmzbRewardRow>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZBJMASSIST_0' });
    const { wmzbJackpotExtraReward = [], wmzbJackpotLastReward = [] } = gxls.getter.getYyzcBaseConfig();
    const [, heart, fruit] = (wmzbJackpotLastReward[0] ?? []).map(prizeOf);
    fill(this, { desc1: textOf(heart), desc2: textOf(fruit) });
    part(this, 'rewardPanel', GoodsRowView).show(heart?.reward ?? []);
    part(this, 'sv', GoodsRowView).show(gxls.getter.accIdNumByXlsGoods(fruit?.reward ?? []));
    this.list.setRows(
      wmzbJackpotExtraReward.flatMap(([, id]) => prizeOf(id) ?? []),
      (cell, prize) => {
        fill(cell, { desc: textOf(prize) });
        part(cell, 'rewards', GoodsRowView).show(prize.reward);
      },
    );
  }
}
