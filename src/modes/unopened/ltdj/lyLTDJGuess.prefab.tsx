/*
 * Lays out the bets dialog: tabs on top, the teams and the final sharing one panel, and a row of
 * buttons below. LyLTDJGuess reaches the tabs and the list by reference and the rest by name, so
 * the names here must match the keys it fills. The final starts hidden and takes the place of the
 * teams on the third tab.
 */
import {
  EmptyNote,
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  ItemCell,
  List,
  Panel,
  ref,
  size,
  Stamp,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyLTDJGuess } from './lyLTDJGuess';
import { ChooseGroup } from './pfChooseGroup';

/**
 * The panel is 900 - 60 - 150 = 690 high. The group chooser takes 14 to 70 from its top and the
 * list begins at 80, so the two overlap only while the chooser is unrolled.
 */
export default (
  <node name="lyLTDJGuess">
    <LyLTDJGuess
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      teamList={ref('teamList', ETileListView)}
    />
    <node name="content" width={600} height={900}>
      <TabRow top={0} left={10} right={10} tabWidth={188} />
      <Panel top={60} bottom={150} left={0} right={0}>
        <node name="teams" {...full}>
          <List name="teamList" top={80} bottom={12} left={12} right={12} empty="LTDJ_NO_TEAMS">
            <Panel name="team" ground="row" width={560} height={110}>
              <node name="txtNode">
                <Text name="lb_name" x={-256} y={24} align="left" bold width={250} height={40} />
                <Text name="power_num" x={-256} y={-22} align="left" size={size.small} width={120} height={32} />
                <Text name="cost_num" x={-126} y={-22} align="left" size={size.small} width={120} height={32} />
              </node>
              <node name="jc" x={60}>
                <Text name="lb" color={ink.gold} width={110} height={40} />
              </node>
              <TextButton small name="btnGuess" tid="PFLTDJSAICHENG_0" x={196} />
            </Panel>
          </List>
          <ChooseGroup top={14} left={16} />
        </node>
        <node name="final" {...full} active={false}>
          <EmptyNote tid="LTDJ_NO_FINAL" icon="ui:icon-laurel-crown" />
        </node>
      </Panel>
      <ItemCell left={12} bottom={16}>
        <Stamp name="finish" tid="sameless_1" />
      </ItemCell>
      <TextButton small metal="plain" name="btnShop" tid="TRIAL_SHOP" x={-94} bottom={44} />
      <TextButton small metal="jade" name="btnResult" tid="LTDJ_GUESS_RESULTS" x={58} bottom={44} width={150} />
      <TextButton small name="btnGuess" tid="PFLTDJSAICHENG_0" x={218} bottom={44} />
    </node>
  </node>
);
