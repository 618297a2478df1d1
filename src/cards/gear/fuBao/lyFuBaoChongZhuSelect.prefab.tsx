import { ETileListView, full, Grid, ink, Panel, ref, SignButton, size, Sprite, Text, TextButton } from '@/ui/kit';
import { SkillCard, SkillCell } from '../kit';
import { LyFuBaoChongZhuSelect } from './lyFuBaoChongZhuSelect';

export default (
  <node name="lyFuBaoChongZhuSelect">
    <LyFuBaoChongZhuSelect content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={720}>
      {[0, 1, 2].map((index) => (
        <SkillCell name={`pick${index}`} onPaper x={150 * (index - 1)} y={274}>
          <node name="add" y={26} width={44} height={44}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </SkillCell>
      ))}
      <SignButton name="btnRules" sign="help" x={270} y={320} />
      <Panel ground="dialog" y={14} width={620} height={372}>
        <Grid top={20} bottom={16} left={10} right={10} gap={4}>
          <SkillCard>
            <node name="nBtn" {...full} />
          </SkillCard>
        </Grid>
      </Panel>
      <Text tid="GEAR_LUCKY_HINT" y={-220} width={580} height={60} size={size.small} color={ink.dark} />
      <TextButton name="btnOk" tid="OK" bottom={12} width={268} />
    </node>
  </node>
);
