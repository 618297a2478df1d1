import { Glow, Note, ref, size, Text, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LyDailyDeal } from './lyDailyDeal';
import { OfferPanel } from './offerPanel';

export default (
  <node name="lyDailyDeal">
    <LyDailyDeal goods={ref('goods', GoodsRowView)} />
    <OfferPanel tid="LYDAILYDEAL_0" art="dailyDeal" color="#ffd98a" height={500}>
      <Text tid="LYDAILYDEAL_2" y={140} width={560} height={72} />
      <Glow y={14} width={340} />
      <GoodsRow y={14} cell={140} align="center" />
      <Note name="before" y={-106} size={size.body} />
      <TextButton name="btnBuy" y={-176} width={280} />
    </OfferPanel>
  </node>
);
