/*
 * Builds the refining page from top to bottom: a stage with the input, the anvil and the output, a
 * panel with the count, the cost and the two buttons, and a panel with the tabs and the grid of
 * results. The component at the top receives its controls through ref and finds the other nodes by
 * name, so a renamed node has to be renamed in PfMakeLianQi too.
 */
import {
  CountSliderView,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  Grid,
  ItemCell,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  TabRow,
  TextButton,
  Title,
} from '@/ui/kit';
import { CostLine, CostLineView } from '../../kit/costLine';
import { CountPicker } from '../pieces';
import { Anvil, Smithy } from './anvil';
import { PfMakeLianQi } from './pfMakeLianQi';

/**
 * The stage ends 680 above the bottom, just over the middle panel, which reaches 446 + 232 = 678.
 * The anvil is looked up under "smithy", because Smithy puts the Anvil component on its own root
 * node.
 */
export default (
  <node name="pfMakeLianQi" {...full}>
    <PfMakeLianQi
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView)}
      picker={ref('picker', CountSliderView)}
      cost={ref('cost', CostLineView)}
      anvil={ref('smithy', Anvil)}
    />
    <node name="stage" top={0} bottom={680} left={0} right={0}>
      <Smithy y={-10} />
      <node name="input" x={-266}>
        <ItemCell y={24} />
        <node y={-60} width={150} height={40}>
          <Sprite frame="ui:money" />
        </node>
        <Rich name="amount" y={-60} width={140} height={34} />
      </node>
      <node name="output" x={266}>
        <Glow y={24} width={240} />
        <ItemCell y={24} />
        <Title name="name" y={-76} width={176} height={72} size={size.large} />
      </node>
      {[-178, 178].map((x) => (
        <node x={x} y={24} width={40} height={40}>
          <Sprite frame="ui:sign-right" />
        </node>
      ))}
    </node>
    <Panel bottom={446} width={672} height={232}>
      <Enter />
      <CountPicker y={66} />
      <CostLine y={4} />
      <TextButton name="btnAllCompound" tid="LYLDLQMain_19" metal="jade" x={-140} y={-62} width={240} />
      <TextButton name="btnCompound" tid="LYLDLQMain_18" x={140} y={-62} width={240} />
    </Panel>
    <Panel bottom={12} width={672} height={360}>
      <Enter delay={0.1} />
      <TabRow tabWidth={165} />
      <Grid top={14} bottom={14} left={12} right={12} gap={16}>
        <ItemCell>
          <node name="selected" width={124} height={124}>
            <Sprite frame="ui:select-frame" />
          </node>
        </ItemCell>
      </Grid>
    </Panel>
  </node>
);
