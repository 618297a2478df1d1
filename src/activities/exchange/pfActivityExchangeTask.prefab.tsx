import { Figure } from '@/cards/kit';
import { TaskRow } from '@/items/kit';
import {
  Countdown,
  CountdownView,
  Enter,
  ETileListView,
  full,
  Glow,
  IconButton,
  ink,
  List,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Stamp,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfActivityExchangeTask } from './pfActivityExchangeTask';

const HEADER = 350;

export default (
  <node name="pfActivityExchangeTask" {...full}>
    <PfActivityExchangeTask list={ref('shelf/list', ETileListView)} countdown={ref('countdown', CountdownView)} />
    <Motes top={200} reach={320} />
    <Glow x={-150} top={10} width={420} height={360} color="#ffe9c0" />
    <node x={-150} top={HEADER - 16}>
      <Enter from="pop" />
      <Figure name="art" scale={0.4} />
    </node>
    <node x={170} top={40} width={360} height={190}>
      <Enter from="right" />
      <node y={34} width={360} height={100} opacity={215}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <Title name="title" size={size.name} y={38} width={310} height={70} />
      <Panel name="clock" ground="soft" y={-46} width={320} height={46}>
        <Countdown color={ink.gold} />
      </Panel>
    </node>
    <IconButton name="lySJRanking" icon="ui:icon-podium" tid="XSDH_RANKING" x={110} top={206} />
    <IconButton name="btnRewardDetail" icon="ui:icon-present" tid="XSDH_REWARDS" x={238} top={206} />
    <Panel name="shelf" top={HEADER} bottom={12} left={16} right={16}>
      <Enter delay={0.1} />
      <List top={14} bottom={92} left={14} right={14} gap={12} empty="sameless_33">
        <node name="row" width={660} height={172}>
          <TaskRow width={660} />
          <Stamp name="finish" tid="XSDH_OVER" right={28} bottom={22} />
        </node>
      </List>
      <TextButton name="btnReward" tid="GETALL" bottom={14} width={320} />
    </Panel>
  </node>
);
