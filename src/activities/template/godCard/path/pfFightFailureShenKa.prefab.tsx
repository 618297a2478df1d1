import { ResultSheet } from '@/battle/results/resultSheet';
import { Panel, Rich, size, Sprite, Title } from '@/ui/kit';
import { PfFightFailureShenKa } from './pfFightFailureShenKa';

export default (
  <node name="pfFightFailureShenKa">
    <PfFightFailureShenKa />
    <ResultSheet tid="PFLEVELCHALLENGE_LOST" other={{ name: 'btnContinue', tid: 'LYFIGHTFAILURE_RETRY' }}>
      <Panel name="law" ground="row" width={640} height={124}>
        <node name="lawIcon" x={-262} width={76} height={76}>
          <Sprite />
        </node>
        <Title name="lawName" x={-206} y={30} align="left" size={size.large} width={500} height={40} />
        <Rich name="lawText" x={-206} y={-20} align="left" size={size.small} width={500} height={60} />
      </Panel>
    </ResultSheet>
  </node>
);
