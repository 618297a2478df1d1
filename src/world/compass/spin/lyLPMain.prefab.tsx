import { CostLine } from '@/items/kit';
import { EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import {
  Backdrop,
  Bar,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TitleBar,
} from '@/ui/kit';
import { LyLPMain } from './lyLPMain';
import { Floats, ResultFloats } from './resultFloats';
import { SpinButton, SpinButtonView } from './spinButton';
import { SpinControls } from './spinControls';
import { Wheel, WheelView } from './wheel';
import { WishPanel, WishPanelView } from './wishPanel';

const WHEEL_Y = 104;
/** The height of the buttons at the wheel's upper and lower corners. */
const [UPPER, LOWER] = [456, -196];
const pipes = { turn: EffectPipe.TWO, event: EffectPipe.THREE, reward: EffectPipe.THREE, auto: EffectPipe.ONE };

const Energy = () => (
  <node name="panelCost" y={-276}>
    <Enter delay={1} />
    <Bar look="gold" width={300} height={16} y={-4} />
    <node name="spIcon" x={-172} width={52} height={52}>
      <Sprite />
    </node>
    <Text name="lbCurr" align="right" y={22} bold {...outlined} />
    <Note name="lbTotal" align="left" y={21} {...outlined} />
    <Note name="lbRefresh" y={-32} width={340} height={30} {...outlined} />
  </node>
);

const Multiple = () => (
  <node name="btnNum" x={220} y={-440} width={92} height={92}>
    <Enter delay={1} />
    <Sprite frame="ui:round" />
    <Text name="lbNum" size={size.heading} color={ink.gold} bold />
    <Text tid="LP_MULTIPLE" size={size.small} y={-64} {...outlined} />
    <node name="tip" x={10} y={74} width={220} height={40}>
      <Sprite frame="ui:money" />
      <Rich name="txt" size={size.note} />
    </node>
  </node>
);

export default (
  <node name="lyLPMain" {...full}>
    <LyLPMain
      wheel={ref('wheel', WheelView)}
      btn={ref('btn', SpinButtonView)}
      controls={ref('controls', SpinControls)}
      floats={ref('floats', ResultFloats)}
      panelWish={ref('panelWish', WishPanelView)}
    />
    <EEffectAudioSource clip="audio/compass/open" />
    <node name="sounds">
      {Object.entries(pipes).map(([name, pipeIdx]) => (
        <node name={name}>
          <EEffectAudioSource clip={`audio/compass/${name}`} playOnAwake={false} pipeIdx={pipeIdx} />
        </node>
      ))}
    </node>
    <node name="bg" {...full}>
      <Backdrop scene="compass" />
      <Motes y={WHEEL_Y} reach={420} color="#d9ccff" />
    </node>
    <Wheel y={WHEEL_Y} />
    <node name="controls">
      <SpinControls />
      <node name="panelTop" y={484} width={440} height={48}>
        <Enter from="above" delay={1} />
        <Sprite frame="ui:title-plate" />
        <Text name="txt" size={size.small} color={ink.gold} width={380} height={34} />
      </node>
      <IconButton name="btnTianFu" icon="ui:icon-star-formation" tid="LP_TALENTS" x={-296} y={UPPER}>
        <Enter delay={1} />
      </IconButton>
      <node name="lower">
        <node x={-296} y={LOWER}>
          <Enter delay={1} />
          <Glow name="luckGlow" width={220} />
        </node>
        <IconButton name="btnQiYun" icon="ui:icon-clover" tid="LP_LUCK" x={-296} y={LOWER}>
          <Enter delay={1} />
        </IconButton>
        <IconButton name="btnWish" icon="ui:icon-incense" tid="LP_WISH" x={290} y={LOWER}>
          <Enter delay={1} />
          <node name="tag" width={80} height={80}>
            <Sprite />
          </node>
        </IconButton>
        <node x={270} y={LOWER - 86}>
          <Enter from="pop" delay={1.2} />
          <Rich name="lbWishFree" size={size.note} />
        </node>
        <Energy />
        <SpinButton y={-440} active={false} />
        <IconButton name="btnBag" icon="ui:icon-swap-bag" tid="LP_BAG" x={-220} y={-440}>
          <Enter delay={1} />
        </IconButton>
        <Multiple />
        <node y={-574}>
          <Enter delay={1} />
          <CostLine />
          <Note name="lbTip" y={-36} />
        </node>
      </node>
    </node>
    <Floats y={WHEEL_Y} listY={UPPER} />
    <TitleBar />
    <WishPanel />
  </node>
);
