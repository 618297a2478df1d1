/*
 * Builds the node tree that both full-screen tab layers share, with the component class passed in
 * by the caller. References connect that component to the title, back button, money bar and tab
 * row. The two button templates stay inactive and are handed over with the small one first,
 * because `PfTapGroupLayer` picks one by `btnType - 1`. It then finds the parts of each button by
 * the names "txt", "icon" and "lock", so renaming one of these here breaks the layer at run time
 * without a type error.
 */
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import { ref } from '@/engine/prefab/element';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { ScrollView } from '@/engine/widgets/scrollView';
import { SignButton } from '@/ui/kit/buttons/button';
import { ink, outlined, size } from '@/ui/kit/ink';
import { full } from '@/ui/kit/place';
import { Text, Title } from '@/ui/kit/text/text';
import { TitleBar } from '@/ui/kit/frames/titleBar';
import { ETapButton } from '../buttons/eTapButton';
import { ETapButtonGroup } from '../buttons/eTapButtonGroup';
import type { PfTapGroupLayer } from './pfTapGroupLayer';
import { TapRow } from './tapRow';

/** The height of the tab bar at the bottom of the screen. */
export const TAP_BAR = 136;

/**
 * Spread into both button templates, so a change here affects the wide and the round tabs alike.
 */
const colors = { selectColor: ink.gold, unselectColor: ink.faint };

/** The wide tab button, with the row style's width and the bar's height. */
const WideTap = () => (
  <node name="wide" width={140} height={TAP_BAR} active={false}>
    <ETapButton isIcon isName {...colors} />
    <node name="on" {...full}>
      <Sprite frame="ui:foot-on" />
    </node>
    <node name="icon" width={68} height={68} y={20}>
      <Sprite />
    </node>
    <Title name="txt" size={size.heading} y={-38} width={122} height={44} />
    <node name="lock" width={34} height={34} x={36} y={38}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

/**
 * The small tab button, used when `btnType` is 1. Its width of 90 has to agree with `tapWidth` in
 * the layer's `ROUND` style. The "lock" node comes last and has the size and place of "ground", so
 * its translucent disc covers the icon of a locked tab. The "txt" inside it receives the unlock
 * hint through the path "lock/txt"; the wide button has no such label, and the layer then skips
 * the hint.
 */
const RoundTap = () => (
  <node name="small" width={90} height={TAP_BAR} active={false}>
    <ETapButton isIcon isName {...colors} />
    <node name="ground" width={76} height={76} y={18}>
      <Sprite frame="ui:round" />
    </node>
    <node name="on" width={88} height={88} y={18}>
      <Sprite frame="ui:ring-gold" />
    </node>
    <node name="icon" width={50} height={50} y={18}>
      <Sprite />
    </node>
    <Text name="txt" size={size.small} y={-42} width={104} height={30} />
    <node name="lock" width={76} height={76} y={18}>
      <Sprite frame="ui:round" alpha={170} />
      <node width={30} height={30} y={16}>
        <Sprite frame="ui:sign-lock" />
      </node>
      <Text name="txt" size={size.note} y={-14} width={84} height={44} {...outlined} />
    </node>
  </node>
);

/** The prefab shared by both forms of the tab frame. */
export const tapFrame = (name: string, Frame: new () => PfTapGroupLayer) => (
  <node name={name} {...full}>
    <Frame
      btnBack={ref('btnBack')}
      panelTitle={ref('titleBar')}
      moneyBar={ref('moneyBar')}
      panel_btm={ref('panel_btm')}
      row={ref('subpanel', TapRow)}
      tapButtonGroup={ref('panelTaps', ETapButtonGroup)}
      pfTapItems={[ref('small'), ref('wide')]}
    />
    <TitleBar back={false} />
    {/* Beside the bar, so that the way back and the money stay when the title is hidden. */}
    <node name="moneyBar" top={18} left={12} right={12} height={84} safe />
    <SignButton name="btnBack" sign="back" left={14} top={14} width={88} height={88} safe />
    <node name="panel_btm" bottom={0} left={0} right={0} height={TAP_BAR} safe>
      <BlockInput />
      <node name="sbg" top={0} bottom={-200} left={0} right={0}>
        <Sprite frame="ui:foot-bar" />
      </node>
      <node name="subpanel" {...full}>
        <TapRow sv={ref('subpanel', ScrollView)} arrow={ref('arrow')} />
        <ScrollView content={ref('panelTaps')} horizontal vertical={false} />
        <ScrollFade />
        <Mask />
        <node name="panelTaps" height={TAP_BAR}>
          <ETapButtonGroup />
        </node>
      </node>
      <node name="arrow" top={0} bottom={-200} right={0} width={56} active={false}>
        <Sprite frame="ui:foot-bar" />
        <node width={40} height={40} top={30} opacity={175}>
          <Sprite frame="ui:sign-next" />
        </node>
      </node>
    </node>
    <WideTap />
    <RoundTap />
  </node>
);
