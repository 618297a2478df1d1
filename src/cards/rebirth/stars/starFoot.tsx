import { IconButton, Sprite, TextButton } from '@/ui/kit';
import { CostLine } from '@/items/kit';

/** The cost, the main button and the way to the shop, at the foot of a `StarPage`'s stage. */
export const StarFoot = ({ tid }: { tid: string }) => (
  <node name="foot" bottom={18} height={68}>
    <node name="costBg" x={-238} width={200} height={56}>
      <Sprite frame="ui:money" />
      <CostLine />
    </node>
    <TextButton name="btnBack" tid={tid} width={240} />
    <IconButton name="btnShop" icon="ui:icon-shop" tid="REBIRTH_SHOP" x={286} y={26} />
  </node>
);
