/*
 * Lays out the world radar: two sky pictures at the back, a floating island with three buildings,
 * the texts and buttons about the selected world, and a horizontal strip of tabs. Most pictures
 * and texts are empty here, because LyWJLeiDa fills them by node name. The names must therefore
 * match the keys that the class passes to `fill` and `part`.
 */
import {
  BlockInput,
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
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';
import { Island, Sky } from './island';
import { LyWJLeiDa } from './lyWJLeiDa';

/**
 * One cell of the strip, filled by `drawTab`. `select`, `lock` and `tagBg1` have fixed frames and
 * are switched on or off, while `bg` gets a new frame for its world.
 */
const WorldTab = () => (
  <Panel name="tab" ground="row" width={168} height={200}>
    <node name="select" width={168} height={200}>
      <Sprite frame="ui:row-on" />
    </node>
    <node name="bg" y={12} width={130} height={90}>
      <Sprite />
    </node>
    <node name="lock" y={24} width={48} height={48}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <node name="tagBg1" x={56} y={74} width={32} height={32}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <Text name="tagNum" align="right" x={74} y={76} size={size.note} color={ink.gold} />
    <Text name="curTag" tid="WJ_HERE" align="left" x={-72} y={76} size={size.note} color={ink.good} />
    <Text name="name" y={-64} size={size.note} width={152} height={56} />
  </Panel>
);

/**
 * Both skies share one name, so the class reaches them by their order among the children of
 * `skies`. The names below `buildings` are also parts of frame names: `tower` becomes
 * `worldBuildings:tower`. `touch` has no picture and merely takes the swipes.
 */
export default (
  <node name="lyWJLeiDa" {...full}>
    <LyWJLeiDa list={ref('list', ETileListView)} skies={ref('skies')} />
    <BlockInput />
    <node name="skies">
      <Sky />
      <Sky />
    </node>
    <Island y={220}>
      <node name="buildings">
        <node name="tower" x={-150} y={100} width={133} height={210}>
          <Sprite />
        </node>
        <node name="city" x={50} y={84} width={280} height={210}>
          <Sprite />
        </node>
        <node name="array" x={-90} y={-14} width={144} height={102}>
          <Sprite />
        </node>
      </node>
    </Island>
    <node name="touch" y={150} width={720} height={760} />
    <IconButton name="btnLeft" icon="ui:sign-left" left={14} y={200} />
    <IconButton name="btnRight" icon="ui:sign-right" right={14} y={200} />
    <node name="info" y={-100}>
      <Title name="lbName" size={size.title} width={620} height={76} {...outlined} />
      <Text name="lbDesc" y={-84} width={600} height={80} {...outlined} />
      <Text name="unlock" tid="WJ_ARRAY_AWAKE" y={-146} size={size.small} color={ink.good} {...outlined} />
    </node>
    <TextButton name="btnGo" tid="WJ_OPEN_MAP" bottom={256} width={300} height={80} safe />
    <List
      horizontal
      gap={2}
      left={0}
      right={0}
      bottom={24}
      height={200}
      layout={{ padding_begin: 20, padding_end: 20 }}
      safe
    >
      <WorldTab />
    </List>
    <TitleBar back="btnBack" />
  </node>
);
