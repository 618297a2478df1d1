import { CostButton, ShopCell } from '@/items/kit';
import { ETileListView, Grid, Panel, ref } from '@/ui/kit';
import { LyDYZSSpecialShop } from './lyDYZSSpecialShop';

export default (
  <node name="lyDYZSSpecialShop">
    <LyDYZSSpecialShop content={ref('content')} sv={ref('grid', ETileListView)} />
    <node name="content" width={648} height={770}>
      <Panel ground="inset" top={4} width={648} height={610}>
        <Grid width={640} height={598} gap={4} empty="DYZS_SHOP_EMPTY">
          <ShopCell />
        </Grid>
      </Panel>
      <CostButton tid="DYZS_RESTOCK" bottom={8} onPaper />
    </node>
  </node>
);
