import { CloseButton, Heading, ink, Panel, Rich, SignButton, size, TextButton } from '@/ui/kit';
import { Effect, Picture } from '../reveal/revealPieces';
import { LyDFRecruitEneger } from './lyDFRecruitEneger';

export default (
  <node name="lyDFRecruitEneger">
    <LyDFRecruitEneger />
    <Panel ground="dialog" width={620} height={860}>
      <Heading tid="RECRUIT_ENERGY" top={28} />
      <SignButton sign="close" top={14} right={14}>
        <CloseButton />
      </SignButton>
      <Effect name="spineCircle" path="spine/fx/ground.gold" y={-30} />
      <Effect name="spineQiu" path="spine/dfRecruit/energy" y={140} />
      <Picture frame="sprite/emblem/energyFlask" width={280} y={140} />
      <Rich name="tNumber" y={-146} size={size.heading} />
      <Panel ground="paper" y={-242} width={560} height={108}>
        <Rich name="tTip" width={510} size={24} color={ink.dark} />
      </Panel>
      <TextButton name="btnGo" tid="LYDFRECRUITENEGER_0" width={260} bottom={36} />
    </Panel>
  </node>
);
