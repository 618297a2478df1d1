import { type Goods, goodsOf } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { Badge, FrameAnimation, full, ink, ItemCell, type Place, Rich, size, Sprite, Stamp, Text } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { rechargeRow } from '@/recharge/rechargeRules';
import { goodsPriceText, priceText } from '@/recharge/rechargeUtils';
import type { StarGiftRow } from '../tables/activityRows';
import { ANY_CARD } from './starGiftRules';

/** The item that explains the card in a gift while none is chosen. */
const PLACEHOLDER = 10005;
const HEIGHT = 164;

interface StarGift {
  row: Pick<StarGiftRow, 'star' | 'pay' | 'commonReward'>;
  /** The goods for sale. */
  goods: readonly Goods[];
  hasCard: boolean;
  /** The star that the chosen card has reached. */
  star: number;
  isFirst: boolean;
  isLast: boolean;
  isBought: boolean;
  isClaimed: boolean;
  onBuy(): void;
  onClaim(): void;
}

function priceOf(pay: number): string {
  const { money, xianYu } = rechargeRow(pay) ?? {};
  const [price] = xianYu ?? [];
  if (price && !money) return goodsPriceText(price);
  return `<outline color=#FF682C  width=2>${priceText(Number(money))}</outline>`;
}

export function drawStarGift(cell: TileNode, gift: StarGift): void {
  const { row, hasCard, star, isBought, isClaimed } = gift;
  const isReached = hasCard && star >= row.star;
  const canClaim = isReached && !isClaimed;
  const [[item, num] = [0, 0]] = goodsOf(row.commonReward);
  setItemInfo({ item: part(cell, 'freeReward'), id: item, num, cb: gift.onClaim });
  fill(cell, {
    '.': { frame: canClaim ? 'ui:row-on' : 'ui:row' },
    up: { show: !gift.isFirst, frame: isReached ? 'ui:bar-gold' : 'ui:track' },
    dowm: { show: !gift.isLast, frame: star > row.star ? 'ui:bar-gold' : 'ui:track' },
    lock: isReached,
    unLock: !isReached,
    lbStar: row.star,
    'freeReward/locked': !isReached,
    'freeReward/mask': isReached && isClaimed,
    'freeReward/receive': isClaimed,
    'freeReward/dot': canClaim,
    btnBuy: { show: !isBought, grey: !hasCard, click: gift.onBuy },
    'btnBuy/num': priceOf(row.pay),
    empty: isBought,
  });
  const shine = part(cell, 'freeReward/anim', FrameAnimation);
  shine.node.active = canClaim;
  if (canClaim) shine.play('qianDao');
  else shine.stop();
  const goods = gift.goods.map(([id, count]) => ({
    id: id === ANY_CARD ? PLACEHOLDER : id,
    num: count,
  }));
  const rewards = part(cell, 'rewards', GoodsRowView);
  rewards.show(goods, { received: isBought });
  for (const each of rewards.cells) fill(each, { locked: !isReached && !isBought });
}

const Star = ({ name, frame }: { name: string; frame: string }) => (
  <node name={name} width={64} height={64}>
    <Sprite frame={frame} />
  </node>
);

const Lock = () => (
  <node name="locked" width={36} height={36} left={4} top={4}>
    <Sprite frame="ui:sign-lock" />
  </node>
);

/** A star of the chosen card with its free reward and its gift. Links tie the stars into a constellation. */
export const StarGiftRowCell = (place: Place) => (
  <node name="starGift" width={656} height={HEIGHT} {...place}>
    <Sprite frame="ui:row" />
    <node name="starNode" x={-280}>
      <node name="up" y={HEIGHT / 4 + 8} width={10} height={HEIGHT / 2}>
        <Sprite />
      </node>
      <node name="dowm" y={-HEIGHT / 4 - 8} width={10} height={HEIGHT / 2}>
        <Sprite />
      </node>
      <Star name="unLock" frame="ui:star-0" />
      <Star name="lock" frame="ui:star-1" />
      <Text name="lbStar" size={size.large} bold y={-2} width={60} height={44} outline={3} outlineColor={ink.rim} />
    </node>
    <ItemCell name="freeReward" x={-176}>
      <node name="mask" {...full}>
        <Sprite frame="ui:cell-shade" />
      </node>
      <node name="receive" width={52} height={52}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <Lock />
      <node name="anim" width={128} height={128}>
        <Sprite />
        <FrameAnimation />
      </node>
      <Badge name="dot" right={-4} top={-4} />
    </ItemCell>
    <GoodsRow name="rewards" x={20} width={270} cell={84} gap={8}>
      <Lock />
    </GoodsRow>
    <node name="btnBuy" right={18} width={146} height={60}>
      <Sprite frame="ui:button-plain-small" />
      <Rich name="num" size={size.large} color={ink.text} width={130} height={44} />
    </node>
    <Stamp name="empty" tid="sameless_96" right={24} />
  </node>
);
