import {
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyPotentialChange } from './lyPotentialChange';

export default (
  <node name="lyPotentialChange">
    <LyPotentialChange content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={640}>
      <Panel ground="dialog" top={64} width={612} height={468}>
        <TabRow />
        <List top={20} bottom={16} left={12} right={12}>
          <Panel name="pfPotentialItem" ground="row" width={580} height={132}>
            <node name="icon" x={-224} width={96} height={96}>
              <Sprite />
            </node>
            <Title name="tName" x={-160} y={28} align="left" width={290} height={44} size={size.heading} />
            <Text
              name="inUse"
              tid="CARD_POTENTIAL_IN_USE"
              x={216}
              y={28}
              align="right"
              size={size.small}
              color={ink.good}
            />
            <Rich name="desc" x={-160} y={-26} align="left" width={380} height={60} size={size.small} />
            <node x={252} width={40} height={40}>
              <Sprite frame="ui:radio" />
              <node name="picked" width={40} height={40}>
                <Sprite frame="ui:radio-on" />
              </node>
            </node>
          </Panel>
        </List>
      </Panel>
      <TextButton name="btnSure" tid="OK" bottom={16} width={260} />
    </node>
  </node>
);
