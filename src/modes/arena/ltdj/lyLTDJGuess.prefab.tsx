import { EmptyNote, ETapButtonGroup, full, ItemCell, Panel, ref, TabRow, TextButton } from '@/ui/kit';
import { LyLTDJGuess } from './lyLTDJGuess';
import { ChooseGroup } from './pfChooseGroup';

export default (
  <node name="lyLTDJGuess">
    <LyLTDJGuess content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} />
    <node name="content" width={600} height={900}>
      <TabRow top={0} left={10} right={10} tabWidth={188} />
      <Panel top={60} bottom={150} left={0} right={0}>
        <node name="teams" {...full}>
          <EmptyNote tid="LTDJ_NO_TEAMS" />
          <ChooseGroup top={14} left={16} />
        </node>
        <node name="final" {...full} active={false}>
          <EmptyNote tid="LTDJ_NO_FINAL" icon="ui:icon-laurel-crown" />
        </node>
      </Panel>
      <ItemCell left={12} bottom={16} />
      <TextButton small metal="plain" name="btnShop" tid="TRIAL_SHOP" x={-94} bottom={44} />
      <TextButton small metal="jade" name="btnResult" tid="LTDJ_GUESS_RESULTS" x={58} bottom={44} width={150} />
      <TextButton small name="btnGuess" tid="PFLTDJSAICHENG_0" x={218} bottom={44} />
    </node>
  </node>
);
