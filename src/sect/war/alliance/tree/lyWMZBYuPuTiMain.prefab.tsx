import { CostLine, CostLineView } from '@/items/kit';
import {
  Backdrop,
  CheckButton,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Panel,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyWMZBYuPuTiMain } from './lyWMZBYuPuTiMain';
import { BUDS } from './treeRules';

const LIGHT = '#c8ffe6';

const Bud = () => (
  <node name="pfBubble" width={150} height={150}>
    <Glow color={LIGHT} width={230} />
    <node name="bg" width={150} height={150}>
      <Sprite />
    </node>
    <node name="icon" width={72} height={72}>
      <Sprite />
    </node>
    <Text name="num" y={-46} size={size.body} bold outline={3} outlineColor={ink.rim} width={130} height={36} />
    <node name="lan" active={false}>
      <Skeleton path="spine/fx/burst.jade" />
    </node>
    <node name="jin" active={false}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);

/** The jade tree: nine buds on its boughs, of which one holds the way to the next floor. */
export default (
  <node name="lyWMZBYuPuTiMain" {...full}>
    <LyWMZBYuPuTiMain
      container={ref('container')}
      turnNext={ref('turnNext', Skeleton)}
      entrance={ref('spineNode/spine', Skeleton)}
      faded={[ref('topNode'), ref('bottomNode')]}
      cost={ref('spend', CostLineView)}
    />
    <Backdrop scene="jadeTree" />
    <node name="tree" y={46} width={720} height={1000}>
      <Sprite frame="sprite/wmzb/jadeTree" />
      <Motes color={LIGHT} reach={320} />
    </node>
    <node name="spineNode" y={40} active={false}>
      <node name="spine">
        <Skeleton path="spine/fx/petals.jade" />
      </node>
    </node>
    <node name="container" y={40} width={720} height={860}>
      {Array.from({ length: BUDS }, () => (
        <Bud />
      ))}
    </node>
    <node name="turnNext" y={40} active={false}>
      <Skeleton path="spine/fx/petals.gold" />
    </node>
    <node name="topNode" top={TITLE_BAR + 8} width={720} height={120} safe>
      <node y={8} width={300} height={72}>
        <Sprite frame="ui:title-plate" />
        <Title name="step" size={size.name} y={1} width={280} height={56} />
      </node>
      <IconButton name="btnYuLan" icon="ui:icon-open-treasure-chest" tid="LYWMZBYUPUTIMAIN_HEARTS" left={24} />
      <IconButton name="btnProbability" icon="ui:icon-perspective-dice-six" tid="LYWMZBYUPUTIMAIN_RATES" right={24} />
    </node>
    <node name="bottomNode" bottom={20} width={720} height={170} safe>
      <Panel ground="soft" width={680} height={160}>
        <Text tid="LYWMZBYUPUTIMAIN_HINT" top={10} size={size.small} color={ink.faint} width={650} height={66} />
        <CostLine name="spend" x={-150} y={-44} />
        <CheckButton name="btnJumpAnim" tid="LYWMZBYUPUTIMAIN_SKIP" right={10} bottom={6} width={270} />
      </Panel>
    </node>
    <TitleBar />
  </node>
);
