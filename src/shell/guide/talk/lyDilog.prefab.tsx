import { BlockInput, CloseButton, full, ref, TextButton } from '@/ui/kit';
import { GuidePointer } from '../runner/guidePointer';
import { Pointer } from '../runner/pointerPieces';
import { GuideTalk } from './guideTalk';
import { LyDilog } from './lyDilog';
import { TalkPanel } from './talkPanel';

export default (
  <node name="lyDilog" {...full}>
    <LyDilog talk={ref('talk', GuideTalk)} pointer={ref('pointer', GuidePointer)} />
    <node {...full}>
      <BlockInput />
    </node>
    <TalkPanel />
    <Pointer />
    <node name="top" top={14} left={0} right={0} height={48} safe>
      <TextButton name="btnClose" small metal="plain" tid="LYGUIDE_8" right={16} width={148} height={48}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
