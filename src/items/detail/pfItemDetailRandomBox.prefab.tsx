import { ItemCell, Layout, Note, ref, size } from '@/ui/kit';
import { PfItemDetailRandomBox } from './pfItemDetailRandomBox';

export default (
  <node name="pfItemDetailRandomBox" width={560} height={180}>
    <PfItemDetailRandomBox cells={ref('./cells', Layout)} />
    <Note tid="PFITEMDETAILBOX_0" top={0} left={12} align="left" />
    <node name="cells" top={44} width={560}>
      <Layout type="grid" spacingX={32} spacingY={44} paddingBottom={34} align="center" />
      <ItemCell>
        <Note name="chance" y={-74} size={size.small} />
      </ItemCell>
    </node>
  </node>
);
