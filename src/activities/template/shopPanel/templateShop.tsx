import { Enter, full, ink, Panel, type Place, ref, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { ShopGrid, ShopGridView } from '@/items/kit';
import { PfTemplateActivityShangHui } from './pfTemplateActivityShangHui';

/** The height of the counter, above the goods. */
const COUNTER = 316;

const Curtain = ({ x, flip = 1, color }: { x: number; flip?: number; color: string }) => (
  <node name="curtain" top={-6} x={x} width={360} height={170} scaleX={flip}>
    <Enter from="above" />
    <Sprite frame="sprite/ceremony/drape" color={color} />
  </node>
);

interface TemplateShopProps extends Place {
  /** The path of the keeper's figure, and what the keeper says. */
  keeper: string;
  greeting: string;
  /** Tints the silk curtains. */
  color?: string;
}

/**
 * An activity's shop: curtains, a keeper who speaks, and the goods. It stands in any scenery; call `init` of
 * `PfTemplateActivityShangHui` with the activity's type and the name of the part that is the shop.
 */
export const TemplateShop = ({ keeper, greeting, color = '#ffffff', ...place }: TemplateShopProps) => (
  <node name="pfTemplateActivityShangHui" {...full} {...place}>
    <PfTemplateActivityShangHui goods={ref('./panel/shop', ShopGridView)} />
    <node name="keeper" top={COUNTER + 70} x={-200} scale={0.4}>
      <Enter from="left" />
      <Skeleton path={keeper} animation="Relax" />
    </node>
    <Panel ground="rowPaper" name="speech" top={168} x={120} width={400} height={112}>
      <Enter delay={0.2} />
      <Text tid={greeting} size={size.small} color={ink.dark} width={364} height={96} />
    </Panel>
    <Curtain x={-180} color={color} />
    <Curtain x={180} flip={-1} color={color} />
    <Panel name="panel" top={COUNTER} bottom={14} left={16} right={16}>
      <Enter delay={0.1} />
      <ShopGrid top={16} bottom={16} width={660} arrows />
    </Panel>
  </node>
);
