import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { TextButton } from '@/ui/kit/button';
import { full } from '@/ui/kit/place';
import { TalkPanel } from '../talk/talkPanel';
import { GuideTalk } from '../talk/guideTalk';
import { GuidePointer } from './guidePointer';
import { LyGuide } from './lyGuide';
import { Pointer } from './pointerPieces';
import { SelectPanel } from './selectPanel';

export default (
  <node name="lyGuide" {...full}>
    <LyGuide talk={ref('talk', GuideTalk)} pointer={ref('pointer', GuidePointer)} selects={ref('selectNode', SelectPanel)} btnClose={ref('btnClose')} />
    {/* While the guide leads, nothing else is tapped by accident. */}
    <node name="blockInputMask" {...full}>
      <BlockInput />
    </node>
    <TalkPanel />
    <Pointer />
    <node name="selectNode" bottom={320} width={520} height={260} safe>
      <SelectPanel />
      <Layout type="column" spacingY={16} align="end" resize={false} />
      {[1, 2, 3].map((number) => (
        <TextButton name={`option${number}`} metal="jade" width={520} />
      ))}
    </node>
    <node name="top" top={14} left={0} right={0} height={48} safe>
      <TextButton name="btnClose" small metal="plain" tid="LYGUIDE_8" right={16} width={104} height={48} />
    </node>
  </node>
);
