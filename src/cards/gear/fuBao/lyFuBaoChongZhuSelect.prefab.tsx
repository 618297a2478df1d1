import { ETileListView, full, Grid, ink, Panel, ref, SignButton, size, Sprite, Text, TextButton } from '@/ui/kit';
import { SkillCell } from '../kit';
import { LyFuBaoChongZhuSelect } from './lyFuBaoChongZhuSelect';

export default (
  <node name="lyFuBaoChongZhuSelect">
    <LyFuBaoChongZhuSelect content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={660}>
      {[0, 1, 2].map((index) => (
        <SkillCell name={`pick${index}`} onPaper x={150 * (index - 1)} y={244}>
          <node name="add" y={26} width={44} height={44}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </SkillCell>
      ))}
      <SignButton name="btnRules" sign="help" x={270} y={290} />
      <Panel ground="dialog" y={10} width={612} height={300}>
        <Grid top={20} bottom={16} left={16} right={16}>
          <SkillCell>
            <node name="nBtn" {...full} />
          </SkillCell>
        </Grid>
      </Panel>
      <Text tid="GEAR_LUCKY_HINT" y={-188} width={580} size={size.small} color={ink.darkFaint} />
      <TextButton name="btnOk" tid="OK" bottom={12} width={268} />
    </node>
  </node>
);
