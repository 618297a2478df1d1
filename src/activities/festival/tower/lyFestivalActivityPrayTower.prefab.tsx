import { DrawPanel, DrawPanelView, GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Badge,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  ProgressBar,
  ref,
  size,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyFestivalActivityPrayTower } from './lyFestivalActivityPrayTower';

const LIGHT = '#ffd9a0';
const PANEL = 274;
const FLOOR = 150;
/** The eaves' widths from the top floor down. */
const WIDTHS = [350, 440, 484, 514, 540];
/** The room between the pillars of a floor. */
const roomOf = (width: number) => Math.round(width * 0.86) - 36;
/** The tower stands left of the middle and leaves room for the bar. */
const AXIS = -44;
const BAR = 580;

const Floor = ({ number, width }: { number: number; width: number }) => (
  <node name={`floor${number}`} y={FLOOR * (3 - number) - 30} width={width} height={FLOOR}>
    <node name="dark" {...full}>
      <Sprite frame={`prayTower:floor-${number}`} />
    </node>
    <node name="lit" {...full} opacity={0}>
      <Sprite frame={`prayTower:lit-${number}`} />
    </node>
    <GoodsRow y={-20} cell={76} width={roomOf(width)} align="center" />
  </node>
);

const Stop = () => (
  <node name="stop" width={76} height={82}>
    <node name="gift" y={6} width={60} height={60}>
      <Sprite frame="ui:round" />
      <node name="icon" width={42} height={42}>
        <Sprite frame="ui:icon-present" />
      </node>
      <node name="received" width={46} height={46}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <Badge x={24} y={24} />
    </node>
    <Text
      name="num"
      y={-32}
      size={size.small}
      bold
      outline={3}
      outlineColor={ink.rim}
      color={ink.gold}
      width={72}
      height={30}
    />
  </node>
);

export default (
  <node name="lyFestivalActivityPrayTower" {...full}>
    <LyFestivalActivityPrayTower
      panel={ref('draw', DrawPanelView)}
      tower={ref('tower')}
      light={ref('light')}
      bar={ref('bar', ProgressBar)}
      stops={ref('stops')}
    />
    <Backdrop scene="prayTower" />
    <Motes color={LIGHT} reach={340} />
    <node top={TITLE_BAR} bottom={PANEL} left={0} right={0} safe>
      <node name="tower" x={AXIS} width={560} height={850}>
        <Enter />
        <Glow color={LIGHT} width={900} />
        <node name="spire" y={380} width={120} height={76}>
          <Sprite frame="prayTower:spire" />
        </node>
        {WIDTHS.map((width, index) => (
          <Floor number={index + 1} width={width} />
        ))}
        <node name="light" width={440} height={116} active={false}>
          <Sprite frame="prayTower:beam" blend="add" />
          <Motes color="#fff0c0" reach={180} />
        </node>
      </node>
      <IconButton name="btnGift" icon="ui:icon-present" tid="PRAYTOWER_GIFTS" x={-300} y={344} />
      <IconButton name="btnPreview" icon="ui:icon-scroll-unfurled" tid="PRAYTOWER_ODDS" x={-300} y={220} />
      <node name="count" x={302} y={-24} width={100} height={BAR}>
        <node name="bar" width={14} height={BAR}>
          <Sprite frame="ui:track" />
          <ProgressBar bar={ref('./fill')} mode="vertical" totalLength={BAR - 4} />
          <node name="fill" anchorY={0} bottom={2} left={2} right={2}>
            <Sprite frame="ui:white" color="#f0b860" />
          </node>
        </node>
        <node name="stops" width={100} height={BAR}>
          <Stop />
        </node>
        <Note tid="PRAYTOWER_COUNT" y={BAR / 2 + 62} color={ink.text} outline={2} outlineColor={ink.rim} width={110} height={30} />
        <Text name="total" y={BAR / 2 + 30} size={size.body} bold color={ink.gold} outline={2} outlineColor={ink.rim} width={110} height={34} />
      </node>
    </node>
    <node bottom={14} width={672} height={260}>
      <Enter delay={0.15} />
      <DrawPanel oneTid="PRAYTOWER_ONCE" tenTid="PRAYTOWER_TEN" skipKey="prayTowerJumpAni" />
    </node>
    <TitleBar />
  </node>
); // prettier-ignore
