import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { Figure, FigureView } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Bar,
  Enter,
  ETileListView,
  full,
  Glow,
  IconButton,
  ink,
  List,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { Banner } from './banners';
import { PfZMDC } from './pfZMDC';

const LIGHT = '#ffd8a0';
const PANEL = 392;

/** A beast of the strip: its head on a chain of medals. */
const StripCell = () => (
  <node name="boss" width={96} height={124}>
    <node name="right" x={-58} y={14} width={40} height={4}>
      <Sprite frame="ui:white" color="#8a6a44" />
    </node>
    <node name="active" y={14} width={108} height={108}>
      <Sprite frame="ui:ring-gold" />
    </node>
    <node name="numBg" y={14} width={130} height={130}>
      <Sprite frame="ui:glow" color={LIGHT} blend="add" alpha={140} />
    </node>
    <node y={14} width={84} height={84}>
      <Sprite frame="ui:round" />
    </node>
    <node name="head" y={14} width={68} height={68}>
      <Sprite />
    </node>
    <node name="lock" y={14} width={40} height={40}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <node name="die" y={14} width={62} height={62}>
      <Sprite frame="ui:icon-broken-skull.cinnabar" />
    </node>
    <Text name="num" y={-46} size={size.note} width={110} height={28} {...outlined} />
  </node>
);

const RankLine = ({ index }: { index: number }) => (
  <node name={`rank${index}`} top={8 + 44 * index} left={14} width={322} height={40}>
    {index === 3 && <Sprite frame="ui:row-on" />}
    <node name="medal" x={-138} width={36} height={36}>
      <Sprite frame={index < 3 ? `ui:rank-${index + 1}` : 'ui:icon-person'} />
    </node>
    <Text name="name" x={-114} align="left" size={size.small} width={150} height={34} wrap={false} />
    <Text name="score" x={154} align="right" size={size.small} color={ink.gold} width={112} height={34} wrap={false} />
  </node>
);

const Spoils = ({ name, tid, top }: { name: string; tid: string; top: number }) => (
  <node name={name} top={top} right={14} width={316} height={84}>
    <Note tid={tid} x={-154} align="left" size={size.note} width={74} height={70} />
    <GoodsRow x={40} width={236} scale={0.72} align="center" />
  </node>
);

/** The muster ground: a beast between the sect's banners, which flap at every blow. */
export default (
  <node name="pfZMDC" {...full}>
    <PfZMDC strip={ref('list', ETileListView)} figure={ref('scene/figure', FigureView)} />
    <node name="scene" top={150} bottom={PANEL + 128} left={0} right={0}>
      <Glow color={LIGHT} y={40} width={760} />
      <Banner x={-204} bottom={-6} />
      <Banner flip x={204} bottom={-6} />
      <node bottom={-34} width={420} height={70} opacity={200}>
        <Sprite frame="ui:shadow" />
      </node>
      <Figure bottom={0} scale={0.86} />
      <Motes color={LIGHT} reach={320} />
      <node name="defeat" bottom={120} width={210} height={84} angle={-8} active={false}>
        <Sprite frame="ui:ink-stroke-red" />
        <Title tid="ZMDC_FELLED" width={180} height={60} size={size.heading} />
      </node>
    </node>
    <List horizontal gap={20} top={4} left={40} right={40} height={132} layout={{ padding_begin: 29, padding_end: 29 }}>
      <StripCell />
    </List>
    <node name="left" top={46} left={2} width={36} height={36}>
      <Sprite frame="ui:sign-left" />
    </node>
    <node name="right" top={46} right={2} width={36} height={36}>
      <Sprite frame="ui:sign-right" />
    </node>
    <IconButton name="btn_muster" icon="ui:icon-drum" tid="ZMDC_MUSTER" left={16} top={156} />
    <node name="inspire" left={4} top={282} width={104} height={170}>
      <IconButton name="btn_inspire" icon="ui:icon-muscle-up" top={0} />
      <Rich name="inspireNum" left={6} align="left" y={-14} size={size.note} width={170} height={28} {...outlined} />
      <Text name="inspireTime" left={6} align="left" y={-42} size={size.note} width={170} height={28} {...outlined} />
    </node>
    <IconButton name="btn_rank" icon="ui:icon-podium" tid="ZMDC_RANKING" right={16} top={156} />
    <IconButton name="btn_rankReward" icon="ui:icon-trophy-cup" tid="BOSS_PRIZES" right={16} top={282} />
    <node name="bottom" bottom={12} width={696} height={PANEL + 108}>
      <Enter delay={0.1} />
      <node name="pro" top={0} width={696} height={96}>
        <Title name="name" top={0} width={420} height={48} wrap={false} />
        <Bar name="hp" look="red" text="" top={54} width={560} />
      </node>
      <Panel bottom={0} width={696} height={PANEL}>
        {[0, 1, 2, 3].map((index) => (
          <RankLine index={index} />
        ))}
        <Text
          name="nobody"
          tid="ZMDC_NOBODY"
          top={72}
          left={14}
          size={size.small}
          color={ink.faint}
          width={322}
          height={48}
          active={false}
        />
        <Spoils name="battleReward" tid="LYZMDC_28" top={8} />
        <Spoils name="killReward" tid="ZMDC_LAST_BLOW" top={96} />
        <Rich name="buyNum" x={-160} top={200} size={size.small} width={300} height={36} />
        <Rich name="leftNum" x={130} top={200} size={size.small} width={260} height={36} />
        <SignButton name="btn_addNum" sign="plus" right={14} top={182} />
        <BtnFormation left={30} bottom={56} />
        <TextButton name="btn_get" tid="XSRQ_SWEEP" metal="jade" x={-86} bottom={44} width={210} height={84} />
        <TextButton name="btn_fight" tid="sameless_20" x={170} bottom={44} width={270} height={84} />
      </Panel>
    </node>
  </node>
);
