import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { PlayerPodium } from '@/ranks/kit';
import {
  Countdown,
  CountdownView,
  EmptyNote,
  Enter,
  full,
  Heading,
  IconButton,
  Panel,
  ref,
  Text,
  TextButton,
  Title,
  size,
} from '@/ui/kit';
import { PfXDZDDaTing } from './pfXDZDDaTing';

/** The last three to stand, in the middle of the arena, and the way to the next contest. */
export default (
  <node name="pfXDZDDaTing" {...full}>
    <PfXDZDDaTing countdown={ref('countdown', CountdownView)} />
    <node top={0} bottom={384} width={720}>
      <Heading name="lastThree" tid="PFXDZDDATING_1" y={278} />
      <PlayerPodium likes y={-20} />
      <EmptyNote name="nobody" tid="PFXDZDDATING_2" active={false} />
    </node>
    <Panel bottom={12} width={704} height={372}>
      <Enter delay={0.15} />
      <Title name="state" y={136} size={size.heading} width={660} height={52} />
      <Countdown y={88} />
      <Text name="round" y={88} width={640} height={38} />
      <TextButton name="btnStands" tid="PFXDZDDATING_5" y={16} width={300} height={84} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="PFXDZDDATING_7" x={-210} y={-108} />
      <IconButton name="btnRecord" icon="ui:icon-scroll-quill" tid="PFXDZDDATING_6" y={-108} />
      <BtnFormation x={210} y={-108} />
    </Panel>
  </node>
);
