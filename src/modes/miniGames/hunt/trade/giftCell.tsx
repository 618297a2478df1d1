import type { Goods } from '@/game';
import { fill, part, showRows, type TileNode } from '@/ui';
import { Glow, ink, ItemCell, Layout, size, Sprite, Stamp, Text, TextButton, Title } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { priceText } from '@/recharge/rechargeUtils';

export interface ChoiceGift {
  name: string;
  /** The number of its picture, from 1. */
  bgIdx: number;
  reward: Goods | undefined;
  money: number;
  left: string;
  isSoldOut: boolean;
  /** What is in each slot; nothing while the player hasn't chosen. */
  slots: readonly (Goods | undefined)[];
  onChoose(slot: number): void;
  onBuy(): void;
}

export function drawChoiceGift(cell: TileNode, gift: ChoiceGift): void {
  const { name, bgIdx, reward: [item, num] = [0, 0], money, left, isSoldOut, slots, onChoose, onBuy } = gift;
  setItemInfo({ item: part(cell, 'reward'), id: item, num });
  // Slots may be empty, and a row of `showRows` needs something to show.
  showRows(part(cell, 'slots'), slots.map((goods) => ({ goods })), (slot, { goods }, index) => {
    const choose = isSoldOut ? undefined : () => onChoose(index);
    fill(slot, { empty: { show: !goods, click: () => choose?.() }, goods: !!goods });
    if (goods) setItemInfo({ item: part(slot, 'goods'), id: goods[0], num: goods[1], cb: choose });
  }); // prettier-ignore
  fill(cell, {
    title: name,
    art: { frame: `hunt:pack-${Math.min(4, bgIdx + 1)}`, grey: isSoldOut },
    left,
    btnBuy: { show: !isSoldOut, text: priceText(money), click: onBuy },
    soldOut: isSoldOut,
  });
}

/** A pack with three slots, for which the player chooses the goods. */
export const ChoiceGiftRow = () => (
  <node name="gift" width={656} height={226}>
    <Sprite frame="ui:plate-gift" />
    <Title name="title" align="left" size={size.large} left={24} top={8} width={400} height={44} />
    <Text name="left" align="right" size={size.note} color={ink.faint} right={24} top={14} width={190} height={30} />
    <Glow x={-262} y={-26} width={190} color="#ffb52e" />
    <node name="art" x={-262} y={-26} width={120} height={120}>
      <Sprite />
    </node>
    <ItemCell name="reward" x={-162} y={-26} scale={0.66} />
    <node name="slots" x={20} y={-26} width={262} height={96}>
      <Layout spacingX={8} />
      <node name="slot" width={82} height={82}>
        <node name="empty" width={80} height={80}>
          <Sprite frame="ui:panel-line" />
          <node width={44} height={44}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </node>
        <ItemCell name="goods" scale={0.66} />
      </node>
    </node>
    <TextButton name="btnBuy" small right={20} bottom={58} width={146} />
    <Stamp name="soldOut" tid="sameless_96" right={24} bottom={58} active={false} />
  </node>
);
