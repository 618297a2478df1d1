import { ETileListView, List, Note, Panel, ref, size, Sprite, TextButton, Title } from '@/ui/kit';
import { ResultButtons, ResultHead } from '../resultSheet';
import { PfFightFailure } from './pfFightFailure';

export default (
  <node name="pfFightFailure">
    <PfFightFailure sv={ref('sv', ETileListView)} />
    <ResultHead tid="LYFIGHTFAILURE_ADVICE" y={440} />
    <List name="sv" width={660} height={490} y={128} gap={10}>
      <Panel name="advice" ground="row" width={652} height={114}>
        <node name="iconBg" x={-264} width={84} height={84}>
          <Sprite frame="ui:round" />
        </node>
        <node name="icon" x={-264} width={56} height={56}>
          <Sprite />
        </node>
        <Title name="name" x={-206} y={26} align="left" size={size.large} width={370} height={40} />
        <Note name="txt" x={-206} y={-22} align="left" size={size.note} width={370} height={54} />
        <TextButton name="btn" tid="LYFIGHTFAILURE_GO" metal="jade" small x={242} />
      </Panel>
    </List>
    <ResultButtons other={{ name: 'btnContinue', tid: 'LYFIGHTFAILURE_RETRY' }} y={-190} />
  </node>
);
