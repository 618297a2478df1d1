import { Figure, FigureView } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Mask,
  Motes,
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
import { LyZMBargainirg } from './lyZMBargainirg';

/** The treasure on its rope, with its price. It comes down a little with every bargain. */
const Treasure = () => (
  <node name="treasure" x={164} width={320} height={260}>
    <node width={4} height={900} anchorY={0} y={62}>
      <Sprite frame="ui:white" color="#c9a36a" />
    </node>
    <Glow y={10} width={420} color="#ffcf7a" />
    <node width={150} height={150} y={16}>
      <Sprite frame="sprite/emblem/sectTreasure" />
    </node>
    <GoodsRow name="rewards" y={-98} width={240} cell={84} align="center" />
  </node>
);

const Price = () => (
  <node name="prices" top={18} width={640} height={52}>
    <Text tid="LYZMBARGAINIRG_8" align="left" left={8} color={ink.gold} bold width={210} height={40} />
    <node name="propIcon" x={30} width={42} height={42}>
      <Sprite />
    </node>
    <Text name="full" align="left" x={60} width={90} height={40} />
    <node name="cut" width={640} height={52}>
      <node x={84} width={58} height={3}>
        <Sprite frame="ui:white" color={ink.alarm} />
      </node>
      <Text name="now" align="left" x={136} size={size.heading} bold color={ink.good} width={150} height={48} />
    </node>
  </node>
);

const Bargain = () => (
  <node name="bargain" width={648} height={52}>
    <node name="stripe" {...full}>
      <Sprite frame="ui:white" color="#ffffff" alpha={14} />
    </node>
    <Text name="who" align="left" left={16} size={size.small} width={270} height={34} />
    <Rich name="off" imageAtlas="items" align="left" left={300} size={size.small} width={230} height={34} />
    <node name="bought" right={14} width={34} height={34}>
      <Sprite frame="ui:mark-done" />
    </node>
  </node>
);

export default (
  <node name="lyZMBargainirg" {...full}>
    <LyZMBargainirg
      list={ref('list', ETileListView)}
      seller={ref('seller', FigureView)}
      treasure={ref('treasure')}
      propId={202}
    />
    <Backdrop scene="sectMarket" />
    {/* The rope hangs from behind the title bar. */}
    <node top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <Mask />
      <Treasure />
    </node>
    <Figure name="seller" x={-196} y={-76} scale={0.5} />
    <Motes y={300} color="#ffd08a" />
    <Panel name="speech" ground="rowPaper" top={TITLE_BAR + 20} x={-190} width={300} height={96} safe>
      <Text name="remark" size={size.small} color={ink.dark} width={270} height={80} />
    </Panel>
    <Panel bottom={16} width={688} height={560} safe>
      <Price />
      <Rich name="sum" imageAtlas="items" top={76} size={size.small} width={640} height={36} />
      <List top={122} bottom={100} width={652} gap={5} empty="LYZMBARGAINIRG_5" layout={{ padding_begin: 10 }}>
        <Bargain />
      </List>
      <TextButton name="btnOthers" tid="LYZMBARGAINIRG_6" metal="jade" bottom={18} x={-160} width={280} />
      <TextButton name="btnMain" bottom={18} x={160} width={280} />
    </Panel>
    <TitleBar />
  </node>
);
