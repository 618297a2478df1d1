/*
 * Draws one pack that is for sale: its goods, its picture, how many are left, its price and its
 * button. PackCell lays out named nodes and drawPack fills them by those names, so a name has to
 * change in both places. All that is drawn comes from the Pack handed in; the manager is asked for
 * the keys held when a key is tapped.
 */
import { convertNum, type Goods, gutil_char } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { Badge, Glow, ink, Layout, size, Sprite, Stamp, Text } from '@/ui/kit';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { priceText } from '@/recharge/rechargeUtils';
import { DanXueXunBaoMgr } from '../danXueXunBaoMgr';
import { BOX_KEY } from '../huntRules';

export interface Pack {
  /** The number of its picture, from 1. */
  iconIdx: number;
  reward: readonly Goods[];
  /** How many the player may still buy, as text. */
  left: string;
  isSoldOut: boolean;
  /** Without a price in items or money it is free. */
  price?: Goods;
  money?: number;
  onBuy(): void;
}

export function drawPack(cell: TileNode, { iconIdx, reward, left, isSoldOut, price, money = 0, onBuy }: Pack): void {
  part(cell, 'goods', GoodsRowView).show(reward, {
    onTap(index) {
      const [item] = reward[index]!;
      if (item === BOX_KEY) showItemDetail(item, ITEM_DETAIL_TYPE.SELFNUM, DanXueXunBaoMgr.keyNum);
      else showItemDetail(item);
    },
  });
  // Money goes before price: with money 6 the label is priceText(6) and the coin stays hidden,
  // even if price is set. With neither, or with a price of 0, the pack is free, which also hides
  // the coin and shows the dot until it is sold out.
  const isFree = !money && !price?.[1];
  const cost = price ? convertNum(price[1]) : '';
  // A sold-out button is drawn grey but still gets onBuy, so the handler has to check for itself
  // what is left.
  fill(cell, {
    icon: { frame: `hunt:pack-${iconIdx}`, grey: isSoldOut },
    left,
    coin: { show: !money && !isFree, frame: price ? getItemSpriteFrameById(price[0]) : null },
    price: money ? priceText(money) : isFree ? gutil_char('sameless_120') : cost,
    soldOut: isSoldOut,
    btn: { grey: isSoldOut, click: onBuy },
    dot: !isSoldOut && isFree,
  });
}

/** A pack of keys in a grid with two columns. */
export const PackCell = () => (
  <node name="pack" width={322} height={286}>
    <Sprite frame="ui:shop-shelf" />
    <Glow x={-80} y={46} width={250} color="#ffb52e" />
    <node name="icon" x={-80} y={46} width={142} height={142}>
      <Sprite />
    </node>
    <GoodsRow x={76} y={58} width={150} align="center" cell={70} gap={8} />
    <Text name="left" x={76} y={-8} size={size.small} color={ink.faint} width={150} height={30} />
    <node name="btn" y={-90} width={286} height={64}>
      <Sprite frame="ui:button-plain-small" />
      <node y={2} height={40}>
        <Layout spacingX={6} />
        <node name="coin" width={40} height={40}>
          <Sprite />
        </node>
        <Text name="price" bold color={ink.onJade} />
      </node>
    </node>
    <Badge name="dot" x={142} y={-62} />
    <Stamp name="soldOut" tid="sameless_96" filled x={-80} y={46} active={false} />
  </node>
);
