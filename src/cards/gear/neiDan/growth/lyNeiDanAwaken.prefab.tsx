import {
  AttrRow,
  Backdrop,
  Emblem,
  Enter,
  ETileListView,
  full,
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
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { EntryList } from '../../kit';
import { Flash } from '../../kit/flash';
import { LyNeiDanAwaken } from './lyNeiDanAwaken';

const Selection = ({ y = 0 }) => (
  <node name="select" y={y} width={126} height={126}>
    <Sprite frame="ui:select-frame" />
  </node>
);

export default (
  <node name="lyNeiDanAwaken" {...full}>
    <LyNeiDanAwaken cards={ref('cards', ETileListView)} pills={ref('pills', ETileListView)} />
    <Backdrop scene="innerPill" />
    <TitleBar />
    <node name="stage" top={TITLE_BAR} bottom={950} width={720} safe>
      <Emblem color="#ffb0c8" width={180} />
      <ItemCell name="before" scale={1.1} />
      <node name="outcome">
        <node width={48} height={48}>
          <Sprite frame="ui:sign-next" />
        </node>
        <ItemCell name="after" x={130} scale={1.1} />
      </node>
      <Flash />
    </node>
    <Panel bottom={312} width={688} height={630} safe>
      <Enter />
      <Note name="lockTip" tid="NEI_DAN_TOO_LOW" size={size.large} width={560} />
      <node name="panelInfo">
        <Heading y={268} width={360} />
        <IconButton name="btnAttrRule" icon="ui:sign-search" x={-290} y={268} scale={0.75} />
        <IconButton name="btnSkillRule" icon="ui:icon-open-book" x={290} y={268} scale={0.75} />
        <node name="jx">
          <AttrRow y={180} width={600} />
          <Panel ground="soft" y={56} width={600} height={140}>
            <node name="suitIcon" x={-234} width={96} height={96}>
              <Sprite />
            </node>
            <Text tid="NEI_DAN_SUIT_SKILL" x={-168} y={40} align="left" color={ink.gold} />
            <Rich name="lbSkillDesc" x={-168} y={-20} align="left" width={450} height={84} size={size.small} />
          </Panel>
          <Text tid="NEI_DAN_GAINS_SKILL" y={-76} width={600} color={ink.good} />
        </node>
        <node name="xl">
          <EntryList name="current" x={-166} y={228} />
          <EntryList name="pending" x={166} y={228} />
        </node>
        <CostButton y={-226} />
        <TextButton name="btnCancel" tid="NEI_DAN_DROP" metal="plain" x={-140} y={-252} width={240} />
        <TextButton name="btnSave" tid="GEAR_SAVE_ROLL" x={140} y={-252} width={240} />
      </node>
    </Panel>
    <List name="pills" horizontal gap={8} bottom={146} width={672} height={160} safe>
      <node name="cell" width={162} height={160}>
        <ItemCell y={16} />
        <Selection y={16} />
        <Text name="tName" y={-62} width={160} height={30} size={size.note} outline={2} outlineColor={ink.rim} />
      </node>
    </List>
    <Panel name="wearers" ground="soft" bottom={8} width={688} height={134} safe>
      <List name="cards" horizontal gap={4} x={-62} width={544} height={128}>
        <node name="cell" width={126} height={126}>
          <LittleCard />
          <Selection />
        </node>
      </List>
      <IconButton name="btnBag" icon="ui:icon-knapsack" tid="NEI_DAN_BAG" x={276} y={14}>
        <node name="bagSelect" width={88} height={88}>
          <Sprite frame="ui:ring-gold" />
        </node>
      </IconButton>
    </Panel>
  </node>
);
