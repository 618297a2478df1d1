import { PlayerHead } from '@/player/head';
import {
  Backdrop,
  Enter,
  Float,
  full,
  IconButton,
  ink,
  Layout,
  Motes,
  Note,
  Panel,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyDTMainFD } from './lyDTMainFD';
import { TreeItem } from './pfDTItem';
import { SquirrelTeam } from './squirrelTeam';

const [HEAD, FOOT] = [84, 136];

/** The side of a mountain. Trees are dragged down to their owner, or up to those who rob him. */
export default (
  <node name="lyDTMainFD" {...full}>
    <LyDTMainFD />
    <node name="home" {...full}>
      <Backdrop scene="veins" />
      <node y={-240} width={900} height={1240}>
        <Sprite frame="sprite/veins/slope" />
      </node>
    </node>
    <node name="away" {...full} active={false}>
      <Backdrop scene="veinsAway" />
      <node y={-240} width={900} height={1240}>
        <Sprite frame="sprite/veins/slopeAway" />
      </node>
    </node>
    <Motes y={120} reach={340} color="#fff2b0" />
    <node name="field" y={-60}>
      <node name="trees">
        <TreeItem />
      </node>
      <node name="teams">
        <SquirrelTeam />
      </node>
    </node>
    <Panel name="head" ground="soft" top={TITLE_BAR} width={704} height={HEAD} safe>
      <PlayerHead canTouch x={-306} scale={0.62} />
      <node name="gender" x={-254} width={28} height={28}>
        <Sprite />
      </node>
      <Title name="owner" x={-232} align="left" size={size.large} width={270} height={44} />
      <node x={92} width={44} height={44}>
        <Sprite frame="veins:squirrel" />
        <Float reach={3} seconds={2} />
      </node>
      <Text name="free" x={122} align="left" size={size.small} bold width={104} height={34} />
      <Text name="owned" x={228} align="left" size={size.small} color={ink.faint} width={116} height={34} />
    </Panel>
    <node name="hints" bottom={FOOT + 10} width={704} height={58} safe>
      <Note tid="DONGTIAN_39" y={14} size={size.note} width={690} height={28} outline={2} outlineColor={ink.rim} />
      <Note tid="DONGTIAN_40" y={-14} size={size.note} width={690} height={28} outline={2} outlineColor={ink.rim} />
    </node>
    <Panel name="foot" bottom={8} width={704} height={FOOT - 8} safe>
      <Enter delay={0.1} />
      <node name="bar" y={16} height={76}>
        <Layout spacingX={36} />
        <IconButton name="btnDetails" icon="veins:squirrel" tid="DONGTIAN_10" />
        <IconButton name="btnsearch" icon="ui:icon-mountain-road" tid="DONGTIAN_12" />
        <IconButton name="btnlog" icon="ui:icon-scroll-quill" tid="DONGTIAN_11" />
        <IconButton name="btnding" icon="ui:icon-tree-door" tid="DONGTIAN_15" />
        <IconButton name="btnRefresh" icon="ui:icon-tree-growth" tid="DONGTIAN_14" />
        <IconButton name="btnGift" icon="ui:icon-present" tid="DONGTIAN_16" />
      </node>
    </Panel>
    <TitleBar />
    <node name="mist" {...full} active={false}>
      <Sprite frame="ui:white" color="#e9e2cd" />
    </node>
  </node>
); // prettier-ignore
