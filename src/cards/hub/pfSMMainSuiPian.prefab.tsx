/*
 * Lays out the fragment page: a grid of item cells, each with a bar, a count and a name, above the
 * compose button. The bar's own text is empty because the count is drawn by "prgNum", and the grid
 * ends 84 above the bottom to leave space for the button.
 */
import { Badge, Bar, ETileListView, full, Grid, ink, ItemCell, ref, size, Text, TextButton } from '@/ui/kit';
import { PfSMMainSuiPian } from './pfSMMainSuiPian';

export default (
  <node name="pfSMMainSuiPian" {...full}>
    <PfSMMainSuiPian grid={ref('grid', ETileListView)} />
    <Grid {...full} bottom={84} gap={8} empty="LYSMMAIN_6" layout={{ padding_begin: 10 }}>
      <node name="fragment" width={150} height={204}>
        <ItemCell top={0} />
        <Badge name="redNode" top={-6} right={12} />
        <Bar name="prgContent" text="" top={120} width={112} height={24} />
        <Text name="prgNum" y={-28} size={size.note} bold outline={2} outlineColor={ink.rim} />
        <Text name="name" top={148} width={146} height={48} size={size.note} lineHeight={22} verticalAlign="top" />
      </node>
    </Grid>
    <TextButton name="btnCompose" tid="sameless_140" bottom={4} width={260} />
  </node>
);
