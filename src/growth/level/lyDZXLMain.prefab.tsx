import {
  Backdrop,
  Bar,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Skeleton,
  Spin,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { Spark } from '../cultivation/spark';
import { ConditionSlots, Trials } from './conditionSlots';
import { GainFlows } from './gainFlows';
import { LyDZXLMain } from './lyDZXLMain';
import { LvPreview } from './pfLvPreview';
import { PillPanel, Pills } from './pillPanel';

const Effect = ({ name, y, scale }: { name: string; y: number; scale: number }) => (
  <node name={name} y={y} scale={scale} opacity={170}>
    <PfShengJi />
    <node>
      <Skeleton path={`spine/fx/${name}.gold`} />
    </node>
  </node>
);

const Progress = () => (
  <Panel name="inner" bottom={244} width={672} height={196}>
    <Enter delay={0.3} />
    {/* Not by its distance from the top, which would count the scale that a new level begins with. */}
    <Title name="level" y={61} size={size.heading} width={600} height={46} />
    <node name="stars" y={16}>
      {Array.from({ length: 10 }, (_, index) => (
        <node name="star" x={54 * index - 243} width={34} height={34}>
          <Sprite />
        </node>
      ))}
    </node>
    <Bar y={-24} look="gold" text="" width={600} />
    <Note name="speed" left={36} y={-62} align="left" size={size.note} width={250} height={30} />
    <SignButton name="btnTip" sign="help" x={-32} y={-62} scale={0.62} />
    <Note name="time" right={36} y={-62} align="right" size={size.note} width={300} height={30} />
    <node name="bonusTip" x={-32} y={-84} anchorY={1} width={380} height={56} scale={0} active={false}>
      <Sprite frame="ui:tip" />
      <Text name="txt" y={-28} size={size.small} width={350} height={36} />
    </node>
  </Panel>
);

const Face = ({ name, tid }: { name: string; tid: string }) => (
  <Title name={name} tid={tid} color={ink.onGold} shadow="" size={size.name} width={124} height={56} />
);

const Buttons = () => (
  <node bottom={0} width={720} height={244}>
    <node name="buttons">
      <IconButton name="btnGo" icon="ui:icon-cauldron" tid="LYDZXLMAIN_14" x={-284} y={8} />
      <IconButton name="btnDY" icon="ui:icon-pill" tid="LYDZXLMAIN_12" x={-168} y={8} />
      <IconButton name="btnJC" icon="ui:icon-upgrade" tid="LYDZXLMAIN_13" x={168} y={8} />
      <IconButton name="btnLvShow" icon="ui:icon-mountain-road" tid="LYDZXLMAIN_15" x={284} y={8} />
      <node name="btnBreak" width={156} height={156}>
        <node name="SK" scale={1.2}>
          <Skeleton path="spine/fx/aura.gold" />
        </node>
        <node width={196} height={196}>
          <Sprite frame="sprite/emblem/ring" />
          <Spin />
        </node>
        <node {...full}>
          <Sprite frame="cultivation:seal" />
        </node>
        <Face name="tuPo" tid="LYDZXLMAIN_17" />
        <Face name="duJie" tid="LYDZXLMAIN_18" />
      </node>
    </node>
  </node>
);

export default (
  <node name="lyDZXLMain" {...full}>
    <LyDZXLMain
      content={ref('content')}
      slots={ref('slots', ConditionSlots)}
      pills={ref('pills', PillPanel)}
      btnBreak={ref('btnBreak')}
      bonusTip={ref('bonusTip')}
    />
    <Backdrop scene="meditation" />
    <node name="topClick" top={TITLE_BAR} bottom={440} left={0} right={0}>
      <node name="content" y={-104}>
        <node y={-226} scale={1.5} opacity={190}>
          <Skeleton path="spine/fx/ground.azure" />
        </node>
        <Motes color="#cfeaf2" y={80} />
        <Trials />
        <Effect name="beam" y={-230} scale={2.4} />
        <Effect name="burst" y={-40} scale={2.6} />
        <node name="heart" y={-70}>
          <GainFlows flowTip={ref('./flowTip')} />
          <Text name="flowTip" y={-60} bold color={ink.gold} outline={2} outlineColor={ink.rim} active={false} />
        </node>
      </node>
    </node>
    <Buttons />
    <Pills />
    <Progress />
    <Spark />
    <LvPreview top={TITLE_BAR + 16} right={20} safe />
    <TitleBar back="btnBack" />
  </node>
);
