import { ETileListView, Grid, ink, ItemCell, Note, ref } from '@/ui/kit';
import { LyZMWarJmBag } from './lyZMWarJmBag';

export default (
  <node name="lyZMWarJmBag">
    <LyZMWarJmBag content={ref('content')} svList={ref('grid', ETileListView)} />
    <node name="content" width={600} height={720}>
      <Grid top={8} bottom={56} width={584} gap={10} empty="ZMWAR_EMPTY_TROVE">
        <ItemCell />
      </Grid>
      <Note tid="ZMWAR_TROVE_NOTE" bottom={10} color={ink.darkFaint} width={580} height={32} />
    </node>
  </node>
);
