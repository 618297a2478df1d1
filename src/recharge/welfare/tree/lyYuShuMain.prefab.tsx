import {
  Backdrop,
  Chest,
  Divider,
  Enter,
  full,
  Glow,
  ink,
  MilestoneBar,
  MilestoneBarView,
  Motes,
  Note,
  Panel,
  type Place,
  ref,
  Rich,
  size,
  Text,
  TextButton,
  TitleBar,
} from '@/ui/kit';
import { Ribbon } from '../../screens/ribbon';
import { FruitTree, Fruits } from './fruits';
import { GainTips } from './gainTips';
import { LyYuShuMain } from './lyYuShuMain';

const Shake = ({ metal, ...place }: Place & { metal: 'gold' | 'jade' }) => (
  <node width={290} height={160} bottom={28} {...place}>
    <Note name="gain" top={0} width={290} height={36} />
    <Rich name="cost" imageAtlas="items" top={40} width={290} height={44} />
    <TextButton name="btnShake" metal={metal} bottom={0} width={270} />
  </node>
);

export default (
  <node name="lyYuShuMain" {...full}>
    <LyYuShuMain
      chests={ref('sheet/milestones', MilestoneBarView)}
      tips={ref('grove/tips', GainTips)}
      fruits={ref('grove/tree/fruits', Fruits)}
    />
    <Backdrop scene="flGrove" />
    <TitleBar />
    <node name="grove" bottom={548} safe>
      <Glow color="#d8ffc0" y={300} width={760} />
      <FruitTree />
      <Motes color="#e8ffc8" y={280} />
      <node name="tips" y={330}>
        <GainTips />
        <Text name="tip" y={-100} size={size.name} bold outline={4} outlineColor={ink.rim} active={false} />
      </node>
    </node>
    <Panel name="sheet" bottom={24} width={672} height={500} safe>
      <Enter />
      <Ribbon name="vip" left={12} top={-50} width={210} />
      <Ribbon name="patron" right={12} top={-50} width={210} />
      <Note tid="LYYUSHUMAIN_TOTAL" align="left" left={28} top={24} width={170} height={40} />
      <Rich name="total" imageAtlas="items" align="left" color={ink.gold} left={200} top={24} width={190} height={40} />
      <Note name="left" align="right" right={28} top={24} width={250} height={40} />
      <MilestoneBar x={-20} top={150} width={560}>
        <Chest y={82} />
      </MilestoneBar>
      <Divider bottom={212} />
      <Shake name="single" metal="jade" x={-160} />
      <Shake name="multi" metal="gold" x={160} />
    </Panel>
  </node>
);
