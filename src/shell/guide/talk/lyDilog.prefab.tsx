import { BlockInput, CloseButton, full, ref, TextButton } from '@/ui/kit';
import { BATTLE_HEADER } from '../guideTypes';
import { GuidePointer } from '../runner/guidePointer';
import { Pointer } from '../runner/pointerPieces';
import { GuideTalk } from './guideTalk';
import { LyDilog } from './lyDilog';
import { TalkPanel } from './talkPanel';

/** It plays in battles, whose names and bars stay free. */
const TOP = 14 + BATTLE_HEADER;

export default (
  <node name="lyDilog" {...full}>
    <LyDilog talk={ref('talk', GuideTalk)} pointer={ref('pointer', GuidePointer)} />
    <node {...full}>
      <BlockInput />
    </node>
    <TalkPanel top={TOP} />
    <Pointer />
    <node name="top" top={TOP} left={0} right={0} height={48} safe>
      <TextButton name="btnClose" small metal="plain" tid="LYGUIDE_8" right={16} width={148} height={48}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
