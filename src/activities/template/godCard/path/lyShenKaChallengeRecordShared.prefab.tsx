import { EmptyNote, ink, LittleCard, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyShenKaChallengeRecordShared } from './lyShenKaChallengeRecordShared';

export default (
  <node name="lyShenKaChallengeRecordShared">
    <LyShenKaChallengeRecordShared content={ref('content')} svList={ref('svList')} />
    <node name="content" width={620} height={330}>
      <EmptyNote name="noTip" tid="LYFIGHTDETAIL_NONE" active={false} />
      <Panel name="item" ground="inset" width={604} height={314} active={false}>
        <Text name="level" y={118} size={size.large} bold color={ink.darkTitle} width={560} height={48} />
        <node name="svList" y={14}>
          <LittleCard name="cardP" scale={0.78} />
        </node>
        <TextButton name="btnPlayBack" tid="LYFIGHTSUCCESS_REPLAY" y={-112} width={240} />
      </Panel>
    </node>
  </node>
);
