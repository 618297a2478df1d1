import type { Goods } from '@/config/tables';
import { gutil_char } from '@/core/text/gutil';
import { convertNum } from '@/core/text/shortNumber';
import { sprintf_g } from '@/core/text/sprintf';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { gui } from '@/ui/frame/gui';
import { hasEnoughSpends } from '@/ui/frame/helpers/holdings';
import { fill } from '@/ui/frame/helpers/parts';
import { Badge, ink, metals, Rich, size, Stamp, Text, Title, type Place } from '@/ui/kit';
import { getItemSpriteFrameById } from '../cells/itemLooks';
import { GoodsRow, GoodsRowView, type GoodsList } from './goodsRow';

export interface Gift {
  title: string;
  goods: GoodsList;
  /** A money price as finished text, or a price in an item. Without one the pack is free. */
  price?: string | Goods;
  /** How many may be bought; 0 or absent for no limit. */
  limit?: number;
  bought?: number;
  /** Rich text that replaces "2 left". */
  limitText?: string;
  /** A short label in the corner, such as a discount. */
  tag?: string;
  /** The sale has ended: the pack is dimmed and its button is grey, but a tap still calls `onBuy`. */
  isClosed?: boolean;
  /** Called on a tap. An item price is checked first, and a tip names what is missing. */
  onBuy: () => void;
  /** Called in place of that tip. */
  onShort?: () => void;
}

export const isSoldOut = ({ limit = 0, bought = 0 }: Pick<Gift, 'limit' | 'bought'>): boolean =>
  limit > 0 && bought >= limit;

/** A copy with the sold-out packs last; otherwise the order stays. */
export const soldOutLast = <Pack extends Pick<Gift, 'limit' | 'bought'>>(packs: readonly Pack[]): Pack[] =>
  [...packs].sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)));

export class GiftRowView extends Component {
  title!: Label;
  tag!: Label;
  goods!: GoodsRowView;
  limit!: Label;
  btnBuy!: Node;
  priceIcon!: Sprite;
  price!: Label;
  dot!: Node;
  soldOut!: Node;
  /** Whether a pack that the player can pay for with items has a red dot, as a free one does. */
  marksAffordable = false;

  show(gift: Gift): void {
    const { title, goods, price, limit = 0, bought = 0, limitText, tag = '', isClosed = false, onBuy, onShort } = gift;
    const soldOut = isSoldOut(gift);
    const isOffered = !soldOut && !isClosed;
    const cost = typeof price === 'object' ? price : undefined;
    this.title.text = title;
    this.tag.text = tag;
    this.tag.node.parent!.active = !!tag && isOffered;
    this.goods.show(goods);
    this.goods.node.opacity = this.title.node.opacity = isOffered ? 255 : 140;
    this.limit.text = limit && isOffered ? (limitText ?? sprintf_g('sameless_191', limit - bought)) : '';
    this.soldOut.active = soldOut;
    fill(this.btnBuy, { '.': { show: !soldOut, grey: isClosed } });

    this.priceIcon.node.parent!.active = !!cost;
    this.priceIcon.frame = cost ? getItemSpriteFrameById(cost[0]) : null;
    this.price.text = typeof price === 'object' ? convertNum(price[1]) : price || gutil_char('FREE');
    this.dot.active = isOffered && (cost ? this.marksAffordable && hasEnoughSpends([cost], false) : !price);
    const onTap = () => {
      if (!cost || hasEnoughSpends([cost], !onShort)) onBuy();
      else onShort?.();
    };
    gui.onclick(this.btnBuy, onTap, true);
  }
}

/** A pack for sale with its goods, limit and price: the cell of a gift list, filled by `GiftRowView.show`. */
export const GiftRow = ({ marksAffordable, width = 672, ...place }: Place & { marksAffordable?: boolean }) => (
  <node name="gift" width={width} height={172} {...place}>
    <Sprite frame="ui:plate-gift" />
    <GiftRowView
      title={ref('./title', Label)}
      tag={ref('./tag/txt', Label)}
      goods={ref('./goods', GoodsRowView)}
      limit={ref('./limit', Label)}
      btnBuy={ref('./btnBuy')}
      priceIcon={ref('./btnBuy/price/coin/icon', Sprite)}
      price={ref('./btnBuy/price/txt', Label)}
      dot={ref('./btnBuy/dot')}
      soldOut={ref('./soldOut')}
      marksAffordable={marksAffordable}
    />
    <Title name="title" align="left" size={size.large} left={24} top={8} width={width - 210} height={44} />
    <node name="tag" right={12} top={8} width={164} height={42} active={false}>
      <Sprite frame="ui:ribbon" />
      <Text name="txt" size={size.small} bold color={ink.onRed} y={3} width={112} height={30} />
    </node>
    <GoodsRow left={22} right={190} bottom={12} />
    <Rich name="limit" size={size.note} color={ink.faint} right={12} bottom={78} width={164} height={30} />
    <node name="btnBuy" right={19} bottom={17} width={150} height={56}>
      <Sprite frame={`${metals.gold.frame}-small`} />
      <node name="price" y={2}>
        <Layout spacingX={4} />
        <node name="coin" width={40} height={40}>
          <Sprite frame="ui:round" />
          <node name="icon" width={32} height={32}>
            <Sprite />
          </node>
        </node>
        <Text name="txt" bold color={metals.gold.color} />
      </node>
      <Badge name="dot" right={-2} top={-6} />
    </node>
    <Stamp name="soldOut" tid="sameless_96" right={28} bottom={34} active={false} />
  </node>
);
