import { ShopHost } from '@/items/shop/guild/shopHost';
import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen
    name="lyZCBaoKu"
    layer={ShopHost}
    scene="cityVault"
    hasRow={false}
    pages={[{ layerName: 'pfShangHuiMain' }]}
  />
);
