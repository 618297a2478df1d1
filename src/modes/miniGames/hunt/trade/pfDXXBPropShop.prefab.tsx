/*
 * Lays out the trader's page as a grid of ShopCell. The nodes highlight and dot are added to the
 * cell here, because drawGood fills them by name after drawShopCell has drawn the good itself.
 */
import { ShopCell } from '@/items/kit';
import { Badge, ETileListView, full, Grid, ref, Sprite } from '@/ui/kit';
import { PfDXXBPropShop } from './pfDXXBPropShop';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBPropShop" {...full}>
    <PfDXXBPropShop list={ref('pfDXXBStyle/sv/grid', ETileListView)} />
    <HuntStyle>
      <Grid top={14} bottom={14} left={14} right={14} gap={10} empty="SHOP_EMPTY">
        <ShopCell>
          <node name="highlight" width={212} height={294}>
            <Sprite frame="ui:select-frame" />
          </node>
          <Badge name="dot" x={88} y={-82} />
        </ShopCell>
      </Grid>
    </HuntStyle>
  </node>
);
