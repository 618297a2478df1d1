import { Figure } from '@/cards/kit';
import { DrawPanel, DrawPanelView } from '@/items/kit';
import {
  Backdrop,
  CheckBox,
  Countdown,
  CountdownView,
  Enter,
  ETileListView,
  Float,
  full,
  Glow,
  IconButton,
  ItemCell,
  Layout,
  List,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyXiRangActivity } from './lyXiRangActivity';

/** The height of everything below the turf. */
const GROUND = 700;

const Fruit = () => (
  <node name="fruit" width={92} height={92}>
    <Glow color="#ff9a7a" width={120} />
    <Sprite frame="ui:ring-gold" />
    <Float reach={5} />
    <node name="icon" width={70} height={70}>
      <Sprite />
    </node>
  </node>
);

/** An old tree over the living earth. Below the turf lie a chest and what it can bring to light. */
export default (
  <node name="lyXiRangActivity" {...full}>
    <LyXiRangActivity
      panel={ref('draw', DrawPanelView)}
      spine_box={ref('spine_box', Skeleton)}
      tree={ref('tree', Sprite)}
      sv={ref('sv', ETileListView)}
      lb_leftTime={ref('lb_leftTime', CountdownView)}
      lb_free_time={ref('lb_free_time', CountdownView)}
    />
    <Backdrop scene="soilDraw" />
    <node bottom={GROUND - 20} width={720} height={500}>
      <Motes color="#e8ffb0" reach={320} />
      <Glow color="#fff0b0" width={560} y={60} />
      <node name="tree" x={70} bottom={0} width={440} height={440}>
        <Sprite />
      </node>
      <Figure x={-236} bottom={4} scale={0.42} />
      <node name="fruits" x={70} y={90} height={96}>
        <Layout spacingX={22} />
        <Fruit />
      </node>
      <Panel ground="row" name="sign" x={76} bottom={36} width={270} height={50}>
        <Rich name="lbTimeCount" size={size.small} width={250} height={44} />
      </Panel>
    </node>
    <node bottom={GROUND - 900} width={720} height={900}>
      <Sprite frame="sprite/draws/earth" />
    </node>
    <node name="btn_click" x={-96} bottom={GROUND - 156} width={190} height={150}>
      <Glow width={360} />
      <node name="spine_box" scale={0.78}>
        <Skeleton path="spine/xiRang/chest" />
      </node>
    </node>
    <List name="sv" bottom={292} width={676} height={240} gap={8} layout={{ column: 6 }}>
      <node name="prize" width={104} height={104}>
        <ItemCell />
        <node name="up" width={40} height={40} right={-4} top={-6}>
          <Sprite frame="ui:mark-new" />
        </node>
      </node>
    </List>
    <Panel ground="row" top={TITLE_BAR + 10} left={20} width={230} height={44} safe>
      <Countdown name="lb_leftTime" />
    </Panel>
    <node top={TITLE_BAR + 6} right={14} width={100} height={480} safe>
      <IconButton name="btn_detail" icon="ui:icon-magnifying-glass" tid="SOIL_RATES" top={0} />
      <IconButton name="btn_box" icon="ui:icon-open-treasure-chest" tid="SOIL_POOL" top={112} />
      <IconButton name="btn_gift" icon="ui:icon-present" tid="SOIL_PACKS" top={224} />
      <IconButton name="btn_shop" icon="ui:icon-trade" tid="SOIL_SHOP" top={336} />
    </node>
    <node bottom={14} width={672} height={266} safe>
      <Enter delay={0.15} />
      <DrawPanel oneTid="SOIL_ONE" tenTid="SOIL_TEN" skipKey="lyXiRangActivityAnim" />
      <Countdown name="lb_free_time" x={-160} y={94} />
      <Rich name="lb_left_count" x={160} y={94} size={size.note} width={310} height={32} />
      <node name="toggle_coin" x={180} y={-94} height={56}>
        <Layout spacingX={10} />
        <CheckBox mark="tick" width={32} />
        <Note tid="SOIL_PAYS_JADE" size={size.small} />
      </node>
    </node>
    <TitleBar />
  </node>
);
