import type { Goods } from '@/game';
import { Component, part } from '@/ui';
import { Emblem, ITEM_CELL, ItemCell, type Place } from '@/ui/kit';
import { getItemQualityByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';

export class BestGoodView extends Component {
  /** Shows the good of the highest quality; of equal ones the first. */
  show(goods: readonly Goods[]): void {
    const [best] = [...goods].sort(([one], [other]) => getItemQualityByID(other) - getItemQualityByID(one));
    const item = part(this, 'pfItem');
    item.active = !!best;
    if (best) setItemInfo({ item, id: best[0] });
  }
}

/** The finest thing in a pack, large and in the light of a gift. */
export const BestGood = ({ color, width = 360, ...place }: Place & { color?: string }) => (
  <node name="best" {...place}>
    <BestGoodView />
    <Emblem color={color} width={width} ring="petals">
      <ItemCell scale={(width * 0.5) / ITEM_CELL} active={false} />
    </Emblem>
  </node>
);
