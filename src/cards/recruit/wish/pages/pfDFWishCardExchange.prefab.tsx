import { ShopGrid, ShopGridView } from '@/items/kit';
import { ActivityHeader, ActivityHeaderView, full, IconButton, ref } from '@/ui/kit';
import { PfDFWishCardExchange } from './pfDFWishCardExchange';

export default (
  <node name="pfDFWishCardExchange" {...full}>
    <PfDFWishCardExchange header={ref('header', ActivityHeaderView)} shop={ref('shop', ShopGridView)} />
    <ActivityHeader tid="WISH_EXCHANGE_TITLE" art="wishWell" color="#e0b8ff" top={0} />
    <IconButton name="btn_jf_store" icon="ui:icon-present" tid="WISH_PACKS" right={24} top={196} />
    <ShopGrid top={324} bottom={12} left={24} right={24} />
  </node>
);
