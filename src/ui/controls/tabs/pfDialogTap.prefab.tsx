/*
 * Lays out the dialog sheet with a row of tabs below its title and connects both to `PfDialogTap`.
 * The close button and title bar that it refers to come from `DialogSheet`. The same inactive
 * "tab" node fills both template slots, so either `btnType` finds a button, but only type 2 keeps
 * the row style given here, as type 1 replaces it.
 */
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { ScrollView } from '@/engine/widgets/scrollView';
import { DialogSheet, FRAME_X } from '@/ui/frame/dialogs/dialogSheet';
import { full } from '@/ui/kit/place';
import { tabLooks } from '@/ui/kit/buttons/tab';
import { Text } from '@/ui/kit/text/text';
import { ETapButton } from '../buttons/eTapButton';
import { ETapButtonGroup } from '../buttons/eTapButtonGroup';
import { PfDialogTap } from './pfDialogTap';
import { TapRow } from './tapRow';

const WIDTH = 680;
/**
 * Shared by the button template, its label and the row style, which must agree on it.
 */
const TAB_WIDTH = 140;

/**
 * The height of 900 holds only for content without a height of its own. Otherwise `init` replaces
 * it: content of 700 gives 700 + 164 + 28 = 892.
 */
export default (
  <node name="pfDialogTap" x={FRAME_X} width={WIDTH} height={900}>
    <PfDialogTap
      btnBack={ref('btnClose')}
      panelTitle={ref('titleBar')}
      panel_btm={ref('taps')}
      row={ref('taps', TapRow)}
      tapButtonGroup={ref('panelTaps', ETapButtonGroup)}
      pfTapItems={[ref('tab'), ref('tab')]}
    />
    <DialogSheet />
    <node name="taps" top={98} left={44} right={20} height={60}>
      <TapRow sv={ref('taps', ScrollView)} style={{ tapWidth: TAB_WIDTH, spacex: 6, padding: 0 }} />
      <ScrollView content={ref('panelTaps')} horizontal vertical={false} />
      <ScrollFade />
      <Mask />
      <node name="panelTaps" height={60}>
        <ETapButtonGroup />
      </node>
    </node>
    <node name="tab" width={TAB_WIDTH} height={60} active={false}>
      <ETapButton isIcon isName selectColor={tabLooks.selectColor} unselectColor={tabLooks.unselectColor} />
      <node name="ground" {...full}>
        <Sprite frame={tabLooks.icons[1]} />
      </node>
      <node name="on" {...full}>
        <Sprite frame={tabLooks.icons[0]} />
      </node>
      <node name="icon" width={40} height={40} x={-44}>
        <Sprite />
      </node>
      <Text name="txt" bold y={-1} width={TAB_WIDTH - 16} height={44} />
      <node name="lock" width={28} height={28} x={50} y={14}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
  </node>
);
