import { CostLine, CostLineView, TaskRow } from '@/items/kit';
import {
  Backdrop,
  Badge,
  Enter,
  ETapButtonGroup,
  ETileListView,
  Float,
  full,
  Glow,
  ink,
  ItemCell,
  List,
  Motes,
  Note,
  Panel,
  ProgressBar,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Stamp,
  TabRow,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { GrowingTree } from './growingTree';
import { LyFestivalActivityEverTree } from './lyFestivalActivityEverTree';

const LIGHT = '#fff0e0';
const TRACK = 676;
const HEAD = 178;
const PAGE = TITLE_BAR + HEAD + 76;
/** The room for the tree above the lists. */
const TREE = 350;

/** A step of the free pass: its reward on the bar, over the growth that it asks for. */
const Step = () => (
  <node name="step" width={84} height={110}>
    <ItemCell scale={0.62} y={14} />
    <node name="received" y={14} width={70} height={70}>
      <Sprite frame="ui:cell-shade" />
      <node width={40} height={40}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
    <node name="due" y={14} width={80} height={80}>
      <Sprite frame="ui:select-frame" />
      <Badge right={-2} top={-2} />
    </node>
    <Text name="para" y={-46} size={size.note} bold outline={2} outlineColor={ink.rim} width={80} height={28} />
  </node>
);

/** The four leaves: two attributes on the left, two skills on the right. */
const LEAVES = [
  [-244, 150, 14],
  [-244, -70, -8],
  [244, 150, -14],
  [244, -70, 8],
] as const;
/** The scars of chosen leaves, around the hollow in the trunk. */
const RUNES = [
  [-76, -14],
  [-32, -222],
  [76, -14],
  [34, -222],
] as const;

const Leaf = ({ index }: { index: number }) => {
  const [x, y, angle] = LEAVES[index]!;
  return (
    <node name={`leaf${index}`} x={x} y={y} width={180} height={214}>
      <node name="blade" y={20} width={140} height={172} angle={angle}>
        <Sprite />
        <Float reach={5} seconds={3.2 + index * 0.35} />
      </node>
      <node name="shade" y={24} width={140} height={140}>
        <Sprite frame="ui:glow" color="#0c201a" />
      </node>
      <node name="icon" y={24} width={74} height={74}>
        <Sprite />
      </node>
      <Rich
        name="line"
        y={-92}
        size={size.small}
        lineHeight={28}
        color={ink.text}
        outline={3}
        outlineColor={ink.rim}
        width={196}
        height={60}
      />
    </node>
  );
};

export default (
  <node name="lyFestivalActivityEverTree" {...full}>
    <LyFestivalActivityEverTree
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
      bar={ref('growthBar', ProgressBar)}
      steps={ref('steps')}
      tree={ref('tree')}
      burst={ref('burst', Skeleton)}
      cost={ref('cost', CostLineView)}
    />
    <Backdrop scene="everTree" />
    <Motes color={LIGHT} reach={340} />
    <GrowingTree top={PAGE + TREE} safe />
    <Panel name="track" top={TITLE_BAR + 6} width={696} height={HEAD} safe>
      <Note name="growth" top={6} color={ink.gold} width={400} height={32} />
      <node name="growthBar" y={-4} width={TRACK} height={16}>
        <Sprite frame="ui:track" />
        <ProgressBar bar={ref('./fill')} totalLength={TRACK - 4} />
        <node name="fill" anchorX={0} left={2} top={2} bottom={2}>
          <Sprite frame="ui:bar-jade" />
        </node>
      </node>
      <node name="steps" y={-16} width={TRACK} height={110}>
        <Step />
      </node>
    </Panel>
    <node name="page" top={PAGE} bottom={14} width={696} safe>
      <Panel name="rows" top={TREE} bottom={0} left={0} right={0}>
        <Enter />
        <List top={16} bottom={92} left={12} right={12} empty="sameless_33">
          <node width={672} height={172}>
            <TaskRow />
            <node name="lock" right={14} bottom={56} width={34} height={34}>
              <Sprite frame="ui:sign-lock" />
            </node>
          </node>
        </List>
        <TextButton name="btnPass" bottom={14} width={380} />
        <Note name="hint" tid="EVER_HINT" bottom={30} width={640} height={36} />
        <Note name="bought" tid="EVER_BOUGHT" color={ink.good} bottom={30} width={500} height={36} />
      </Panel>
      <node name="compose" {...full}>
        <node name="tree" y={70} width={664} height={640}>
          <Enter from="pop" />
          <Sprite frame="sprite/everTree/tree" />
          {RUNES.map(([x, y], index) => (
            <node name={`rune${index}`} x={x} y={y} width={48} height={64} opacity={0}>
              <Sprite frame={`everTree:rune-${index}`} blend="add" />
            </node>
          ))}
          <node name="jade" y={-100} width={120} height={120}>
            <Glow color="#c8ffd8" width={300} />
            <ItemCell scale={0.84} />
            <Float reach={5} seconds={3} />
          </node>
          <node name="burst" y={-100} active={false}>
            <Skeleton path="spine/fx/burst.jade" />
          </node>
          {LEAVES.map((_, index) => (
            <Leaf index={index} />
          ))}
        </node>
        <CostLine bottom={96} />
        <TextButton name="btnCompose" tid="EVER_COMPOSE" bottom={16} width={320} />
        <Stamp name="made" tid="EVER_DONE" filled bottom={24} />
      </node>
      <TabRow />
    </node>
    <TitleBar />
  </node>
);
