import {
  Bar,
  CloseButton,
  Countdown,
  Float,
  full,
  ink,
  Mask,
  ref,
  ScrollView,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { Shortcuts } from '../../layer/hud/shortcuts';
import { NormalInfo } from '../views/npcInfo';
import { LyWJMiniMap, PICTURE_SIZE } from './lyWJMiniMap';

/** The whole world as one picture that can be dragged, with a marker for the place to go. */
export default (
  <node name="lyWJMiniMap" {...full}>
    <LyWJMiniMap content={ref('content')} actor={ref('actor')} btnGo={ref('btnGo')} />
    <node name="scroll" {...full}>
      <ScrollView content={ref('content')} horizontal bounce={false} />
      <Mask />
      <node name="content" width={PICTURE_SIZE} height={PICTURE_SIZE}>
        <node name="picture" />
        <node name="actor" priority={100}>
          <Sprite frame="worldMarks:destination" />
          <node y={42} scale={1.5}>
            <Sprite frame="worldMarks:pin" />
            <Float />
          </node>
          <TextButton name="btnGo" tid="WJ_MAP_WALK" metal="jade" other="gold" small x={88} y={36} width={120} />
        </node>
      </node>
    </node>
    <node name="models" active={false}>
      <NormalInfo />
      <node name="boss" width={70} height={90}>
        <node y={30}>
          <Sprite frame="worldMarks:boss" />
        </node>
        <node y={-22} width={144} height={34}>
          <Sprite frame="ui:tip" />
        </node>
        <Countdown name="txt" y={-22} />
      </node>
    </node>
    <node top={0} left={0} right={0} height={220}>
      <Sprite frame="worldHud:shade-top" />
    </node>
    <node name="head" top={0} left={0} right={0} height={150} safe>
      <node name="spTitle" width={420} height={116}>
        <Sprite frame="ui:dialog" />
        <Title name="title" y={20} width={380} height={56} />
        <Bar name="ProgressBar" look="gold" x={-44} y={-30} width={270} />
        <Text name="ProgressNum" x={146} y={-30} size={size.note} color={ink.faint} />
      </node>
      <SignButton name="btnBack" sign="back" left={24} width={84} height={84}>
        <Sprite frame="ui:round" />
        <CloseButton />
      </SignButton>
    </node>
    {/* This position lies below the screen; the button clamps it to the lower right corner. */}
    <Shortcuts x={300} y={-PICTURE_SIZE} />
  </node>
);
