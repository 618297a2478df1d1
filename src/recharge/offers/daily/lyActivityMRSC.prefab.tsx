/*
 * Arranges the daily recharge offer on an `OfferSheet`: tabs for the amounts, the chosen amount,
 * its rewards, the progress and a claim button. No `art` is passed, so the sheet contains a
 * `BestGood`, which the view class fills as `best`.
 */
import { ClaimButton, ETapButtonGroup, ink, ref, Rich, size, TabRow, Text } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { OfferSheet } from '../../kit/offerSheet';
import { LyActivityMRSC } from './lyActivityMRSC';

export default (
  <node name="lyActivityMRSC">
    <LyActivityMRSC tabs={ref('sheet/tabs', ETapButtonGroup)} />
    <OfferSheet tid="LYACTIVITYMRSC_TITLE">
      <TabRow left={20} right={20} tabWidth={180} />
      {/* The font of headings draws the currency sign like a letter. */}
      <Text name="numL" top={40} height={52} size={size.title} bold color={ink.gold} />
      <GoodsRow top={136} width={620} cell={112} gap={24} align="center" />
      <Rich name="rechargePro" top={296} width={600} height={40} />
      <ClaimButton bottom={48} width={260} scale={1.2} goTid="LYACTIVITYXRSC_3" />
    </OfferSheet>
  </node>
);
