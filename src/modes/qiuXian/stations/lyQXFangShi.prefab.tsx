import { ShopCell } from '@/items/kit';
import { ETileListView, Grid, ink, ref, size, Text, TextButton } from '@/ui/kit';
import { HostedSheet } from '../../dyzs/events/hostedSheet';
import { LyQXFangShi } from './lyQXFangShi';

export default (
  <node name="lyQXFangShi">
    <LyQXFangShi grid={ref('grid', ETileListView)} />
    <HostedSheet height={820} light="#ffc870">
      <Grid top={86} width={440} height={600} gap={8} layout={{ column: 2 }}>
        <ShopCell />
      </Grid>
      <Text name="tip" tid="QX_MARKET_TIP" bottom={92} width={600} height={34} size={size.small} color={ink.faint} />
      <TextButton name="btnEnter" tid="QX_ENTER" bottom={18} width={260} />
      <TextButton name="btnLeave" tid="QX_LEAVE" metal="jade" bottom={18} width={260} />
    </HostedSheet>
  </node>
);
