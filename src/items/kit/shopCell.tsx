import { colorStr, convertNum, EXlsName, getNumById, gutil_char, gxls, qualityColorHex, sprintf_g } from '@/game';
import { fill, type Node, part, type TileNode } from '@/ui';
import { ink, ItemCell, Layout, type Place, type PrefabChildren, Rich, size, Sprite, Stamp, Text } from '@/ui/kit';
import { getItemNameByID, getItemQualityByID, getItemSpriteFrameById } from '../cells/itemLooks';
import { setItemInfo } from '../cells/setItemInfo';
import { frameOf, isRecipeLearned, vipLevel } from '../playerStanding';
import type { ShopGood } from '../shop/shopTerms';
import { EShopId, EShopItemLimitType } from '../shop/shopTypes';

export const SHOP_CELL = { width: 208, height: 290 };

export const isExchangeShop = (shopId: number): boolean => shopId >= EShopId.XSHD1 && shopId <= EShopId.XSHD4;

/** Whether the player has learned a blueprint, or owns it or a frame. Other items are useful more than once. */
export function ownedState(itemId: number): 'study' | 'have' | undefined {
  const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, itemId);
  const frame = item && frameOf(item);
  if (!item?.tuZhiType && !frame) return undefined;
  if (item.tuZhiType && isRecipeLearned(item.tuZhiType, itemId)) return 'study';
  return frame?.isOwned || getNumById(itemId) > 0 ? 'have' : undefined;
}

function limitTextOf({ row, bought, isSoldOut, isLocked }: ShopGood): string {
  const [kind, level = 0] = row.limit?.[0] ?? [];
  if (isLocked) return colorStr(sprintf_g('LYFDSHOP_1', row.level), ink.bad);
  if (kind === EShopItemLimitType.VIP && vipLevel() < level) return colorStr(sprintf_g('PFVIPMAIN_5', level), ink.bad);
  const period = isExchangeShop(row.shopId)
    ? gutil_char('LYWKWISHCARDTITLE3')
    : gutil_char<string[]>('LYSHANGHUISELECT_20')[row.refreshType ?? 0];
  return period && row.maxNum
    ? `${period}${colorStr(String(bought), isSoldOut ? ink.bad : ink.text)}/${row.maxNum}`
    : '';
}

/** Draws a good on a `ShopCell`. `note` replaces the line about its purchase limit. */
export function drawShopCell(cell: Node | TileNode, good: ShopGood, onBuy: () => void, note = limitTextOf(good)): void {
  const { row, isSoldOut, isLocked } = good;
  const [id, num] = row.items[0] ?? [0, 0];
  const [priceId, price] = row.price?.[0] ?? [0, 0];
  const color = qualityColorHex[getItemQualityByID(id)];
  const owned = isSoldOut ? undefined : ownedState(id);
  const isRecommended = !!row.discount && !!row.mustBuy && !isSoldOut;
  const discount = gutil_char<string[]>('SHOP_DISCOUNTS')[(row.discount ?? 0) - 1] ?? '';
  setItemInfo({ item: part(cell, 'showItem'), id, num });
  fill(cell, {
    showItem: { grey: isSoldOut || isLocked },
    light: { show: !isSoldOut, color },
    name: { text: getItemNameByID(id), color },
    sellTipTxt: note,
    discount: { show: !!discount && !isRecommended, text: discount },
    tab3: { show: isRecommended, text: sprintf_g('SHOP_MUST_BUY', discount) },
    tab: { show: !!owned, tid: owned === 'study' ? 'LYBAG_7' : 'SHOP_OWNED' },
    soldOut: isSoldOut,
    coin: { show: !!price, frame: getItemSpriteFrameById(priceId) },
    spendNum: price ? convertNum(price) : gutil_char('FREE'),
    btn: { grey: isSoldOut || isLocked, click: onBuy },
  });
}

/** A small label on a coloured band; its text is the child "txt". */
export const ShopTag = ({
  name,
  color,
  width,
  ...place
}: {
  name: string;
  color: string;
  width: number;
  x: number;
  y: number;
  tid?: string;
}) => (
  <node name={name} width={width} height={30} x={place.x} y={place.y} active={false}>
    <Sprite frame="ui:shop-tag" color={color} />
    <Text name="txt" tid={place.tid} size={size.note} bold color="#fff6e6" width={width - 10} height={28} y={1} />
  </node>
);

/** A button that shows a good's price. */
export const PriceButton = (place: Place) => (
  <node name="btn" width={176} height={54} {...place}>
    <Sprite frame="ui:button-plain-small" />
    <node name="price" y={2} height={36}>
      <Layout spacingX={4} />
      <node name="coin" width={36} height={36}>
        <Sprite />
      </node>
      <Text name="spendNum" bold color={ink.onJade} />
    </node>
  </node>
);

/** One good of a shop: its item, name, limit, discount and a button with the price. `drawShopCell` fills it. */
export const ShopCell = ({ children }: { children?: PrefabChildren }) => (
  <node name="good" {...SHOP_CELL}>
    <Sprite frame="ui:shop-shelf" />
    <node name="light" y={66} width={200} height={160} opacity={120}>
      <Sprite frame="ui:glow" />
    </node>
    <ItemCell name="showItem" y={66} />
    <Text name="name" y={-16} size={24} bold width={192} height={46} lineHeight={23} />
    <Rich name="sellTipTxt" y={-56} size={size.note} color={ink.faint} width={192} height={28} />
    <PriceButton y={-104} />
    <ShopTag name="discount" color="#c4513f" width={72} x={-64} y={126} />
    <ShopTag name="tab3" color="#d9822b" width={132} x={-34} y={126} />
    <ShopTag name="tab" color="#3f7f66" width={100} x={0} y={66} />
    <Stamp name="soldOut" tid="sameless_96" filled y={66} active={false} />
    {children}
  </node>
);
