import { Divider, Note, Panel, size, Text } from '@/ui/kit';
import { LySkillDetailGouYu } from './lySkillDetailGouYu';
import { PairSkill } from './pairSkill';

export default (
  <node name="lySkillDetailGouYu">
    <LySkillDetailGouYu />
    <Panel name="contentBg" ground="dialog" width={630} height={330}>
      <PairSkill y={66} explains={false} />
      <Divider y={-20} />
      <Text name="condition" y={-62} width={560} height={40} size={size.large} />
      <Note tid="PFSKILLDETAILGOUYU_2" y={-110} width={560} />
    </Panel>
  </node>
);
