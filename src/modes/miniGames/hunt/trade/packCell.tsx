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
  const isFree = !money && !price?.[1];
  const cost = price ? convertNum(price[1]) : '';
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

/** A pack of keys in a grid. */
export const PackCell = () => (
  <node name="pack" width={208} height={300}>
    <Sprite frame="ui:shop-shelf" />
    <Glow y={66} width={210} height={170} color="#ffb52e" />
    <node name="icon" y={72} width={120} height={120}>
      <Sprite />
    </node>
    <GoodsRow y={-24} width={188} align="center" cell={64} gap={6} />
    <Text name="left" y={-72} size={size.note} color={ink.faint} width={190} height={28} />
    <node name="btn" y={-112} width={176} height={54}>
      <Sprite frame="ui:button-plain-small" />
      <node y={2} height={36}>
        <Layout spacingX={4} />
        <node name="coin" width={36} height={36}>
          <Sprite />
        </node>
        <Text name="price" bold color={ink.onJade} />
      </node>
    </node>
    <Badge name="dot" x={90} y={-88} />
    <Stamp name="soldOut" tid="sameless_96" filled y={66} active={false} />
  </node>
);
