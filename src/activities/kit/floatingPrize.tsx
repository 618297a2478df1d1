import { convertNum, getItemIconByID, type Goods } from '@/game';
import { fill, type Node } from '@/ui';
import { Float, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { getItemQualityByID } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';

/** A prize that hovers over the scene of a draw, `reach` units up and down. Fill it with `showFloatingPrize`. */
export const FloatingPrize = ({
  width = 88,
  reach,
  seconds,
  ...place
}: Place & { width?: number; reach: number; seconds: number }) => (
  <node {...place}>
    <node name="prize" width={width} height={width}>
      <Sprite />
      <Float reach={reach} seconds={seconds} />
      <node name="icon" width={width * 0.82} height={width * 0.82}>
        <Sprite />
      </node>
      <Text
        name="num"
        size={size.note}
        bold
        outline={3}
        outlineColor={ink.rim}
        right={4}
        bottom={0}
        width={width}
        height={28}
        align="right"
      />
    </node>
  </node>
);

/** Without a good, the prize is hidden. A tap explains it. */
export function showFloatingPrize(prize: Node, good?: Goods): void {
  prize.active = !!good;
  if (!good) return;
  const [id, num] = good;
  fill(prize, {
    prize: { click: () => showItemDetail(id), frame: `items:q_${getItemQualityByID(id) || 1}` },
    icon: { frame: getItemIconByID(id) },
    num: num > 1 ? `×${convertNum(num)}` : '',
  });
}
