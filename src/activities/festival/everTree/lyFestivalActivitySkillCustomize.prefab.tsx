import { SkillCard } from '@/cards/gear/kit';
import { ETileListView, full, Grid, ink, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyFestivalActivitySkillCustomize } from './lyFestivalActivitySkillCustomize';

export default (
  <node name="lyFestivalActivitySkillCustomize">
    <LyFestivalActivitySkillCustomize content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={836}>
      <Panel ground="dialog" top={0} width={620} height={708}>
        <Grid top={20} bottom={16} left={10} right={10} gap={4}>
          <SkillCard>
            <node name="taken" {...full}>
              <Sprite frame="ui:cell-shade" />
              <Text tid="EVER_TAKEN" y={-104} size={size.small} bold outline={3} width={130} height={60} />
            </node>
            <node name="nBtn" {...full} />
          </SkillCard>
        </Grid>
      </Panel>
      <Text tid="EVER_HOLD" bottom={86} size={size.small} color={ink.dark} width={580} height={34} />
      <TextButton name="btnChoose" bottom={4} width={280} />
    </node>
  </node>
);
