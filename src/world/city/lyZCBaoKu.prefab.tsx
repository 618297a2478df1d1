import { ShopHost } from '@/items/shop/guild/shopHost';
import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen
    name="lyZCBaoKu"
    layer={ShopHost}
    scene="market"
    hasRow={false}
    pages={[{ layerName: 'pfShangHuiMain' }]}
  />
);
