import { ShopGrid, ShopGridView } from '@/items/kit';
import { Backdrop, Emblem, full, Panel, ref, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyWMZBShop } from './lyWMZBShop';

export default (
  <node name="lyWMZBShop" {...full}>
    <LyWMZBShop shop={ref('shop', ShopGridView)} />
    <Backdrop scene="warYard" />
    <Emblem art="wmzbMerit" color="#ffc890" ring="petals" top={TITLE_BAR + 30} width={250} />
    <Panel top={TITLE_BAR + 302} bottom={-12} width={744} />
    <ShopGrid top={TITLE_BAR + 320} bottom={28} width={672} />
    <TitleBar />
  </node>
);
