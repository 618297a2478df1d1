import { ShopGrid, ShopGridView } from '@/items/kit';
import { Backdrop, Emblem, full, ref, TitleBar, TITLE_BAR } from '@/ui/kit';
import { LyGuildFightExchangeShop } from './lyGuildFightExchangeShop';

export default (
  <node name="lyGuildFightExchangeShop" {...full}>
    <LyGuildFightExchangeShop shop={ref('shop', ShopGridView)} />
    <Backdrop scene="duelGate" />
    <Emblem art="duelHonour" color="#f3cf7f" ring="petals" top={TITLE_BAR + 30} width={250} />
    <ShopGrid top={TITLE_BAR + 320} bottom={20} width={672} />
    <TitleBar />
  </node>
);
