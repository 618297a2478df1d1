import { ShopCell } from '@/items/kit';
import { ETileListView, ink, List, ref, size, Text } from '@/ui/kit';
import { HostedSheet } from './hostedSheet';
import { LyDYZSSpecialMerchant } from './lyDYZSSpecialMerchant';

export default (
  <node name="lyDYZSSpecialMerchant">
    <LyDYZSSpecialMerchant sv={ref('list', ETileListView)} />
    <HostedSheet height={480}>
      <Text
        name="txtContent"
        tid="DYZS_MERCHANT_SAYS"
        y={134}
        width={620}
        height={44}
        size={size.small}
        color={ink.gold}
      />
      <List horizontal bottom={32} width={636} height={300} gap={6}>
        <ShopCell />
      </List>
    </HostedSheet>
  </node>
);
