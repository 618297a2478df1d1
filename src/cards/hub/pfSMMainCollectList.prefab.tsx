/*
 * Lays out the collection page: a line with the collected count above a grid of big cards. The
 * "mask", a dark sheet with a lock, covers the whole card, and PfSMMainCollectList turns it off
 * for cards that have a biography.
 */
import { Badge, BigCard, ETileListView, full, Grid, ref, Rich, size, Sprite } from '@/ui/kit';
import { PfSMMainCollectList } from './pfSMMainCollectList';

export default (
  <node name="pfSMMainCollectList" {...full}>
    <PfSMMainCollectList grid={ref('grid', ETileListView)} />
    <Rich name="collected" top={0} size={size.small} />
    <Grid {...full} top={36} gap={16} empty="LYSMMAIN_7" layout={{ padding_begin: 10 }}>
      <BigCard>
        <node name="mask" {...full}>
          <Sprite frame="halfCards:bg_1" color="#000000" alpha={135} />
          <node width={56} height={56} y={20}>
            <Sprite frame="ui:sign-lock" />
          </node>
        </node>
        <Badge name="nRedNode" top={-6} right={-6} />
      </BigCard>
    </Grid>
  </node>
);
