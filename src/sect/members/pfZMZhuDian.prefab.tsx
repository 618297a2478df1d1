import { PlayerHead, TitleBadge } from '@/player/head';
import {
  Bar,
  Enter,
  ETileListView,
  full,
  IconButton,
  ink,
  List,
  outlined,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { HallFront, HallFrontView } from './hallFront';
import { PfZMZhuDian } from './pfZMZhuDian';
import { PopMenu, PopMenuView } from './popMenu';

const HEADER = 452;

const MemberRow = () => (
  <node name="row" width={664} height={128}>
    <Sprite frame="ui:row" />
    <PlayerHead canTouch left={12} scale={0.9} />
    <Text name="name" align="left" left={116} y={34} width={190} height={38} bold />
    <TitleBadge left={308} y={34} width={150} />
    <node left={116} y={-4} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="ce" align="left" left={146} y={-4} size={size.small} color={ink.gold} width={130} height={30} />
    <node left={290} y={-4} width={24} height={24}>
      <Sprite frame="ui:icon-stone-stack" />
    </node>
    <Text name="built" align="left" left={320} y={-4} size={size.small} width={130} height={30} />
    <Text name="realm" align="left" left={116} y={-40} size={size.note} color={ink.faint} width={164} height={28} />
    <Text name="online" align="left" left={290} y={-40} size={size.note} width={170} height={28} />
    <node name="post" right={16} y={0} width={152} height={52}>
      <Sprite frame="ui:title-plate" />
      <Title name="txt" size={size.body} width={140} height={40} />
    </node>
  </node>
);

/** What the next level of the sect needs and gives. */
const BuildPanel = () => (
  <node name="build" {...full}>
    <Panel ground="dialog" name="bg" top={HEADER - 30} width={460} height={176}>
      <Text name="curBNum" top={20} width={420} height={36} color={ink.gold} />
      <Text tid="LYZMZHUDIAN_4" align="left" left={28} top={70} size={size.small} width={260} height={32} />
      <Text name="nextBNum" align="right" right={28} top={70} width={130} height={32} />
      <Text tid="LYZMZHUDIAN_5" align="left" left={28} top={114} size={size.small} width={260} height={32} />
      <Text name="gmNum" align="right" right={28} top={114} width={130} height={32} color={ink.good} />
    </Panel>
  </node>
);

/** The hall: the sect's standing over the list of its members. */
export default (
  <node name="pfZMZhuDian" {...full}>
    <PfZMZhuDian
      front={ref('hallFront', HallFrontView)}
      list={ref('list', ETileListView)}
      menu={ref('popMenu', PopMenuView)}
    />
    <node name="header" top={0} left={0} right={0} height={HEADER}>
      <Enter from="pop" />
      <HallFront top={98} />
      <node name="logo" left={24} top={10} width={92} height={92}>
        <Sprite />
      </node>
      <Title name="sectName" align="left" left={130} top={6} width={340} height={54} />
      <Text name="leader" align="left" left={130} top={62} size={size.small} width={340} height={32} {...outlined} />
      <Text name="level" align="right" right={24} top={10} color={ink.gold} width={200} height={36} {...outlined} />
      <Text name="members" align="right" right={24} top={46} size={size.small} width={230} height={32} {...outlined} />
      <Text name="power" align="right" right={24} top={78} size={size.small} width={230} height={32} {...outlined} />
      <node name="btnBuild" top={362} width={440} height={80}>
        <Sprite frame="ui:money" />
        <Bar look="gold" name="buildBar" y={12} width={380} />
        <Text name="buildText" y={12} size={size.note} bold width={360} height={26} {...outlined} />
        <Text name="bonus" y={-20} size={size.small} color={ink.good} width={396} height={30} {...outlined} />
      </node>
      <IconButton name="btnJiSi" icon="ui:icon-incense.ember" tid="LYZMZHUDIAN_2" left={28} top={346} />
      <IconButton name="btnGL" icon="ui:icon-scroll-quill.gold" tid="LYZMZHUDIAN_3" right={28} top={346} />
    </node>
    <Panel top={HEADER + 12} bottom={8} width={696}>
      <Enter delay={0.1} />
      <List top={12} bottom={12} left={12} right={12} gap={10} empty="LYZMZHUDIAN_15">
        <MemberRow />
      </List>
    </Panel>
    <BuildPanel />
    <PopMenu />
  </node>
);
