import { ink, metals, type Place, Rich, Sprite } from '@/ui/kit';

/** A gold button whose child "price" takes rich text, so that a price can have an item's icon. */
export const PriceButton = ({ width = 164, ...place }: Place) => (
  <node name="btnBuy" width={width} height={56} {...place}>
    <Sprite frame={`${metals.gold.frame}-small`} />
    <Rich name="price" y={2} bold color={ink.onGold} imageAtlas="items" />
  </node>
);
