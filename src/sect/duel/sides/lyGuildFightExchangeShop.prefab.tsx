import { ShopGrid, ShopGridView } from '@/items/kit';
import { Backdrop, Emblem, full, Panel, ref, TitleBar, TITLE_BAR } from '@/ui/kit';
import { LyGuildFightExchangeShop } from './lyGuildFightExchangeShop';

export default (
  <node name="lyGuildFightExchangeShop" {...full}>
    <LyGuildFightExchangeShop shop={ref('shop', ShopGridView)} />
    <Backdrop scene="duelGate" />
    <Emblem art="duelHonour" color="#f3cf7f" ring="petals" top={TITLE_BAR + 30} width={250} />
    <Panel top={TITLE_BAR + 302} bottom={-12} width={744} />
    <ShopGrid top={TITLE_BAR + 320} bottom={28} width={672} />
    <TitleBar />
  </node>
);
