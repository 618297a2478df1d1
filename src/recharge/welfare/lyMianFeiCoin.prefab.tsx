/*
 * Lays out the free-coins pop-up: a sheet with a text, a row of goods and one button.
 * LyMianFeiCoin fills the goods and btnGet by name.
 */
import { Glow, Text, TextButton } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { OfferSheet } from '../kit/offerSheet';
import { LyMianFeiCoin } from './lyMianFeiCoin';

export default (
  <node name="lyMianFeiCoin">
    <LyMianFeiCoin />
    <OfferSheet tid="LYMIANFEICOIN_TITLE" art="flCoins">
      <Text tid="LYMIANFEICOIN_TEXT" top={48} width={600} height={44} />
      <Glow y={20} width={320} />
      <GoodsRow y={20} width={620} cell={140} align="center" />
      <TextButton name="btnGet" tid="sameless_2" bottom={48} width={300} />
    </OfferSheet>
  </node>
);
