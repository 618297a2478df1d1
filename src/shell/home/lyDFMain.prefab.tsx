import {
  BlockInput,
  ETilePanel,
  full,
  ink,
  Layer,
  Layout,
  Mask,
  ref,
  ScrollView,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { LyDFMain } from './lyDFMain';
import { PfNotifyBtns } from './pfNotifyBtns';

const WIDTH = 1500;
/** Five notices. */
const NOTICES_WIDTH = 480;
/** The scene's initial centre, where the cultivator sits. */
const MIDDLE = 0.13 * WIDTH;

interface Site {
  /** The layer that the building opens. */
  name: string;
  x: number;
  /** The height above the bottom of the screen. */
  y: number;
  /** Distant buildings are drawn smaller. */
  far?: boolean;
}

const FAR = 0.82;

/** A building with its name on a plate. The plates are equally large, however far away the building is. */
const Building = ({ name, x, y, far = false }: Site) => (
  <node name={name} x={x} y={y} width={180} height={212} scale={far ? FAR : 1}>
    <node name="picture" width={240} height={250} y={12}>
      <Sprite frame={`home:${name}`} />
    </node>
    <node name="plate" y={-84} width={136} height={40} scale={far ? 1 / FAR : 1}>
      <Sprite frame="home:plate" />
      <Title name="txt" tid={`SITE_${name}`} size={24} width={124} height={34} y={1} />
    </node>
    {name === 'lyMakeMain' && [
      <node name="stateBg" x={-70} y={38} width={46} height={46}>
        <Sprite />
      </node>,
      <node name="stateSp" x={-70} y={38} width={28} height={28}>
        <Sprite />
      </node>,
    ]}
    {name === 'lyZMMain' && (
      <node name="ZMWarWarning" x={-64} y={50} width={44} height={44} active={false}>
        <Sprite frame="ui:sign-battle" />
      </node>
    )}
    <node name="lock" x={0} y={-48} width={40} height={40}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

const panelSites: Site[] = [
  { name: 'lyXBMain', x: -600, y: 600, far: true },
  { name: 'lyShangHuiMain', x: -400, y: 560, far: true },
  { name: 'lyDFGuanShenTai', x: 28, y: 575, far: true },
  { name: 'lyZMMain', x: 370, y: 550, far: true },
  { name: 'lyDFGongMing', x: 580, y: 610, far: true },
  { name: 'lySJRankingMain', x: -250, y: 385 },
  { name: 'lyZSD', x: -530, y: 360 },
  { name: 'lyMakeMain', x: 330, y: 376 },
];
const freeSites: Site[] = [
  { name: 'lyDFRecruit', x: 45, y: 376 },
  { name: 'lyQZGMain', x: 590, y: 385 },
];

export default (
  <node name="lyDFMain" {...full}>
    <LyDFMain
      btns={freeSites.map(({ name }) => ref(`${name}`))}
      panelBtns={ref('panelBtns', ETilePanel)}
      SV={ref('SV', ScrollView)}
      SK0={ref('SK0')}
      SK1={ref('SK1')}
      SK2={ref('SK2')}
      SK3={ref('SK3', Skeleton)}
      makeStateBgSpfs={['ui:round', 'ui:round-on']}
      makeStateSpfs={['ui:icon-cauldron', 'ui:icon-sands-of-time.ink', 'ui:icon-check-mark.ink']}
    />
    <BlockInput />
    <Layer frame="sky-night" fill />
    {/* The land keeps to the lower edge; taller screens have more sky. */}
    <node name="land" bottom={0} left={0} right={0} height={1280}>
      {/* Between the extra stacks of buttons and below the notices, also on a short screen. */}
      <Layer frame="halo" y={238} width={900} height={900} />
      <Layer frame="moon-low" y={238} width={284} height={284} />
      <node name="SK1">
        <Layer frame="ridge-far" y={90} width={1440} height={360} opacity={0.8} drift={2} />
        <Layer frame="mist" y={10} width={1440} height={260} opacity={0.5} drift={9} />
      </node>
      <node name="SK0">
        <Layer frame="ridge-middle" y={-40} width={1440} height={400} drift={3} />
      </node>
      <Layer frame="mist" x={300} y={-130} width={1440} height={260} opacity={0.5} drift={13} />
      <node name="SK2">
        <Layer frame="ridge-near" y={-270} width={1440} height={420} />
      </node>
    </node>
    <node name="SV" {...full}>
      <ScrollView horizontal vertical={false} content={ref('content')} />
      <node name="content" width={WIDTH} top={0} bottom={0}>
        <node name="SK3" x={MIDDLE} bottom={650} height={0} scale={0.74}>
          <Skeleton path="spine/startup/summit" />
        </node>
        <node name="valley" bottom={0} height={0} width={WIDTH}>
          <node name="panelBtns">
            <ETilePanel grid={0} />
            {panelSites.map((site) => (
              <Building {...site} />
            ))}
          </node>
          {freeSites.map((site) => (
            <Building {...site} />
          ))}
        </node>
      </node>
    </node>
    <node name="front" bottom={0} left={0} right={0} height={500}>
      <Layer frame="mist" y={-130} width={1440} height={240} opacity={0.22} drift={20} />
      <Layer frame="fade-foot" edge="bottom" width={720} height={300} />
    </node>
    <Layer frame="fade-top" edge="top" width={720} height={260} opacity={0.8} />
    {/* It lies between the columns of buttons, and scrolls when more events run than fit. */}
    <node name="pfNotifyBtns" top={150} width={NOTICES_WIDTH} height={106} safe>
      <PfNotifyBtns btnSv={ref('btnSv')} btnPre={ref('btnPre')} more={ref('moreNotices')} mostWidth={NOTICES_WIDTH} />
      <ScrollView content={ref('btnSv')} horizontal vertical={false} />
      <Mask />
      <Sprite frame="ui:tip" alpha={150} />
      <node name="btnSv" height={106} anchorX={0}>
        <Layout />
      </node>
      <node name="btnPre" width={96} height={106}>
        <node name="icon" top={6} width={64} height={64}>
          <node name="picture" width={50} height={50}>
            <Sprite />
          </node>
        </node>
        <Text name="txt" top={68} width={96} height={26} size={size.small} outline={2} outlineColor={ink.rim} />
      </node>
    </node>
    <node name="moreNotices" top={180} x={NOTICES_WIDTH / 2 + 8} width={18} height={18} safe active={false}>
      <Sprite frame="ui:sign-right" />
    </node>
  </node>
);
