/*
 * Lays out the card page: a grid of big cards, each with a badge that PfSMMainCardList switches by
 * name.
 */
import { Badge, BigCard, ETileListView, full, Grid, ref } from '@/ui/kit';
import { PfSMMainCardList } from './pfSMMainCardList';

export default (
  <node name="pfSMMainCardList" {...full}>
    <PfSMMainCardList grid={ref('grid', ETileListView)} />
    <Grid {...full} gap={16} empty="LYSMMAIN_7" layout={{ padding_begin: 10 }}>
      <BigCard>
        <Badge name="nRedNode" top={-6} right={-6} />
      </BigCard>
    </Grid>
  </node>
);
