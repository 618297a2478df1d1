/*
 * Lays out the page of key packs, a grid of PackCell that PfDXXBShop finds by its path through
 * HuntStyle.
 */
import { ETileListView, full, Grid, ref } from '@/ui/kit';
import { PackCell } from './packCell';
import { PfDXXBShop } from './pfDXXBShop';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBShop" {...full}>
    <PfDXXBShop list={ref('pfDXXBStyle/sv/grid', ETileListView)} />
    <HuntStyle>
      <Grid top={14} bottom={14} left={14} right={14} gap={10}>
        <PackCell />
      </Grid>
    </HuntStyle>
  </node>
);
