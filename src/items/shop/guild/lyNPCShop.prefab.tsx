import { TapScreen } from '@/ui/kit';
import { ShopHost } from './shopHost';

export default (
  <TapScreen
    name="lyNPCShop"
    layer={ShopHost}
    scene="market"
    hasRow={false}
    pages={[{ layerName: 'pfShangHuiMain' }]}
  />
);
