import {
  AttrRow,
  Backdrop,
  Divider,
  Emblem,
  Enter,
  ETileListView,
  full,
  Glow,
  Heading,
  IconButton,
  ink,
  ItemCell,
  List,
  LittleCard,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Stars,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { ENTRY_HEIGHT, EntryList } from '../../kit';
import { Flash } from '../../kit/flash';
import { LyNeiDanAwaken } from './lyNeiDanAwaken';

const Selection = () => (
  <node name="select" width={126} height={126}>
    <Sprite frame="ui:select-frame" />
  </node>
);

export default (
  <node name="lyNeiDanAwaken" {...full}>
    <LyNeiDanAwaken cards={ref('cards', ETileListView)} pills={ref('pills', ETileListView)} />
    <Backdrop scene="innerPill" />
    <TitleBar />
    <node name="stage" top={TITLE_BAR} bottom={852} width={720} safe>
      <Emblem color="#ffb0c8" width={230} y={14}>
        <node name="noPill" width={150} height={150} opacity={110}>
          <Sprite frame="sprite/emblem/innerPill" />
        </node>
      </Emblem>
      <ItemCell name="before" y={14} scale={1.2} />
      <node name="outcome" y={14}>
        <node width={56} height={56}>
          <Sprite frame="ui:sign-next" />
        </node>
        <Glow x={190} width={300} color="#ff9a7a" />
        <ItemCell name="after" x={190} scale={1.2} />
      </node>
      <Flash />
      <Heading name="pillName" y={-118} width={460} />
    </node>
    <Panel bottom={294} width={688} height={552} safe>
      <Enter />
      <node name="lockTip">
        <Stars count={5} star={64} y={90} />
        <Text tid="NEI_DAN_TOO_LOW" size={size.large} width={620} color={ink.gold} />
        <Note tid="NEI_DAN_HOW_TO_RISE" y={-80} width={560} />
      </node>
      <node name="panelInfo">
        <Heading y={234} width={360} />
        <IconButton name="btnAttrRule" icon="ui:sign-search" x={-296} y={234} scale={0.7} />
        <IconButton name="btnSkillRule" icon="ui:icon-open-book" x={296} y={234} scale={0.7} />
        <node name="jx">
          <AttrRow y={160} width={640} showsGain />
          <Panel ground="row" y={48} width={640} height={140}>
            <node name="suitIcon" x={-250} width={96} height={96}>
              <Sprite />
            </node>
            <Text tid="NEI_DAN_SUIT_SKILL" x={-184} y={40} align="left" color={ink.gold} />
            <Rich name="lbSkillDesc" x={-184} y={-20} align="left" width={480} height={84} size={size.small} />
          </Panel>
          <Panel ground="row" y={-102} width={640} height={140}>
            <node x={-250} width={96} height={96}>
              <Sprite frame="items:q_6" />
              <node width={52} height={52}>
                <Sprite frame="ui:sign-help" />
              </node>
            </node>
            <Text tid="NEI_DAN_PEERLESS" x={-184} y={28} align="left" color={ink.gold} />
            <Text
              tid="NEI_DAN_GAINS_SKILL"
              x={-184}
              y={-20}
              align="left"
              width={480}
              size={size.small}
              color={ink.good}
            />
          </Panel>
        </node>
        <node name="xl">
          <EntryList name="current" x={-175} y={198} width={308} />
          {[0, 1, 2, 3].map((row) => (
            <node y={153 - ENTRY_HEIGHT * row} width={26} height={26}>
              <Sprite frame="ui:sign-next" />
            </node>
          ))}
          <EntryList name="pending" x={175} y={198} width={308} />
        </node>
        <CostButton beside y={-222} />
        <TextButton name="btnCancel" tid="NEI_DAN_DROP" metal="plain" x={-175} y={-222} width={260} />
        <TextButton name="btnSave" tid="GEAR_SAVE_ROLL" x={175} y={-222} width={260} />
      </node>
    </Panel>
    <Panel name="wearers" bottom={8} width={688} height={280} safe>
      <List name="pills" horizontal gap={4} y={62} width={660} height={140}>
        <node name="cell" width={162} height={140}>
          <node y={16} scale={0.82}>
            <ItemCell />
            <Selection />
          </node>
          <Text name="tName" y={-52} width={156} height={30} size={size.note} />
        </node>
      </List>
      <Divider y={-12} width={640} />
      <List name="cards" horizontal gap={0} x={-52} y={-74} width={556} height={112}>
        <node name="cell" width={112} height={112}>
          <node scale={0.88}>
            <LittleCard />
            <Selection />
          </node>
        </node>
      </List>
      <IconButton name="btnBag" icon="ui:icon-knapsack" tid="NEI_DAN_BAG" x={282} y={-58}>
        <node name="bagSelect" width={88} height={88}>
          <Sprite frame="ui:ring-gold" />
        </node>
      </IconButton>
    </Panel>
  </node>
);
