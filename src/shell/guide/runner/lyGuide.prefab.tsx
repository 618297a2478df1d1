import { BlockInput, EditBox, full, Layout, ref, Sprite, TextButton } from '@/ui/kit';
import { TalkPanel } from '../talk/talkPanel';
import { GuideTalk } from '../talk/guideTalk';
import { GuideDebug } from './guideDebug';
import { GuidePointer } from './guidePointer';
import { LyGuide } from './lyGuide';
import { Pointer } from './pointerPieces';
import { SelectPanel } from './selectPanel';

export default (
  <node name="lyGuide" {...full}>
    <LyGuide
      talk={ref('talk', GuideTalk)}
      pointer={ref('pointer', GuidePointer)}
      selects={ref('selectNode', SelectPanel)}
      btnClose={ref('btnClose')}
      blockInputMask={ref('blockInputMask')}
      debug={ref('debugNode', GuideDebug)}
    />
    {/* While the guide leads, nothing else is tapped by accident. */}
    <node name="blockInputMask" {...full}>
      <BlockInput />
    </node>
    <TalkPanel />
    <Pointer />
    {/* Above the speaker, whose face stays free. */}
    <node name="selectNode" bottom={630} width={520} height={260} safe>
      <SelectPanel />
      <Layout type="column" spacingY={16} align="end" resize={false} />
      {[1, 2, 3].map((number) => (
        <TextButton name={`option${number}`} metal="jade" width={520} />
      ))}
    </node>
    <node name="debugNode" width={560} height={420}>
      <GuideDebug
        editTable={ref('./editTable', EditBox)}
        editStart={ref('./editStart', EditBox)}
        recoderBtnPath={ref('./recoderBtnPath')}
        btnPlaying={ref('./playing')}
        btnCheckAll={ref('./checkAllBtn')}
      />
      <Sprite frame="ui:dialog" />
      {['editTable', 'editStart'].map((name, index) => (
        <node name={name} y={140 - index * 72} width={440} height={56}>
          <Sprite frame="ui:edit" />
          <EditBox placeholder={index ? 'id' : ''} />
        </node>
      ))}
      <TextButton name="recoderBtnPath" metal="plain" text="recordPath" y={-20} width={260} />
      <TextButton name="playing" tid="LYGUIDE_4" x={-112} y={-120} />
      <TextButton name="checkAllBtn" metal="jade" tid="LYGUIDE_5" x={112} y={-120} />
    </node>
    <node name="top" top={14} left={0} right={0} height={48} safe>
      {/* Its caption tells it from the skip buttons of battles and draws, which show at the same time. */}
      <TextButton name="btnClose" small metal="plain" tid="LYGUIDE_SKIP_STEP" right={16} width={148} height={48} />
    </node>
  </node>
);
