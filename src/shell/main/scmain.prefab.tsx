/*
 * Lays out the main scene as a tree: ScMain at the root and, under pfMainUIRoot, the container for
 * the current tab, the frame of shared controls, a cloud transition and a dark cover. PfMainUIRoot
 * and PfMainUIBtns receive their nodes through ref by name, so a renamed node needs its ref
 * changed too. The side buttons are drawn from the same lists that produce their refs, so a new
 * entry in leftButtons or rightButtons gets both.
 */
import { BlockInput, full, ink, Layout, ref, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { ActivityBannerView } from '@/activities/newServer/pfActivityBanner';
import { ChatStrip } from '@/social/chat/pfChatShow';
import subPackage from '@/startup/packages/pfDownloadSubPackage.prefab';
import { ColumnView } from '../buttons/columnView';
import { RoundButton } from '../buttons/mainButton';
import { leftButtons, rightButtons, smallColumn, smallRow } from '../buttons/mainButtons';
import activityEntry from '../buttons/pfActivityEntry.prefab';
import { PfMainUIBtns } from '../buttons/pfMainUIBtns';
import { MoneyItem } from '../money/moneyItem';
import { mainTabs } from './mainTabs';
import { PfMainUIRoot } from './pfMainUIRoot';
import { PfUserMsgTitle } from './pfUserMsgTitle';
import { ScMain } from './scMain';
import { TAB_HEIGHT, TAB_WIDTH, TabButton } from './tabButton';
import { UserMsgTitle } from './userMsgTitle';

/**
 * The repeats count, since the list keeps its order: PfMainUIRoot gets audio/confirm at indexes 0,
 * 3 and 4 and audio/btnclick at 1 and 2. Dropping a repeat would shift the sounds after it.
 */
const sounds = ['confirm', 'btnclick', 'btnclick', 'confirm', 'confirm'].map((name) => `audio/${name}`);

/** The top offset of the buttons and tips, just below the header. */
const UNDER_HEAD = 152;
/**
 * The gap between a button column and its side of the screen, used as left for one column and as
 * right for the other.
 */
const EDGE = 6;
/**
 * The colour of the full-size night node, which also blocks input while it is active; it has to be
 * switched off before the player can use the screen.
 */
const NIGHT = '#0d1614';

/**
 * The background reaches 60 units below the bar: it is 132 + 60 = 192 high and starts at -60, so
 * its top still meets the top of the bar. btnEffect, the light under the selected tab, starts two
 * tab widths left of the centre, at -288. Each tab's index in mainTabs also picks its caption, so
 * reordering that list changes which caption a layer gets.
 */
const TabBar = () => (
  <node name="bar" left={0} right={0} bottom={0} height={TAB_HEIGHT}>
    <BlockInput />
    <node left={0} right={0} bottom={-60} height={TAB_HEIGHT + 60}>
      <Sprite frame="ui:foot-bar" />
    </node>
    <node name="btnEffect" x={-2 * TAB_WIDTH} width={TAB_WIDTH} height={TAB_HEIGHT}>
      <Sprite frame="ui:foot-on" />
    </node>
    <node name="panel_bottom" left={0} right={0} height={TAB_HEIGHT}>
      {mainTabs.map(({ layer, icon }, index) => (
        <TabButton layer={layer} icon={icon} index={index} />
      ))}
    </node>
  </node>
);

/**
 * The rows on the right fit together by their offsets: pfDailyTips runs from 72 to 120, and
 * leftTime from there to 152, the panel's lower edge. btnDownload has the panel's own height as
 * its top, so it hangs just below. pfDailyTips and leftTime start inactive and take no part until
 * they are switched on.
 */
const TopPanel = () => (
  <node name="panel_top" top={0} left={0} right={0} height={UNDER_HEAD} safe>
    <UserMsgTitle top={16} left={12} />
    <MoneyItem name="money201" itemId={201} right={184} top={20} />
    <MoneyItem name="money202" itemId={202} right={14} top={20} />
    <node name="pfDailyTips" right={14} top={72} width={150} height={48} active={false}>
      <node name="btn" {...full}>
        <Sprite frame="ui:money" />
        <node left={6} width={34} height={34}>
          <Sprite frame="ui:sign-time" />
        </node>
        <Text tid="PFDAILYTIPS_9" x={16} size={size.small} width={100} height={32} />
      </node>
    </node>
    <node name="btnDownload" top={UNDER_HEAD} width={120} height={110}>
      {subPackage}
    </node>
    <ActivityBannerView right={174} top={72} />
    <node name="leftTime" right={6} top={120} width={164} height={32} active={false}>
      <Text name="txt" size={size.note} color={ink.faint} width={164} height={32} outline={2} outlineColor={ink.rim} />
    </node>
  </node>
);

/**
 * Two lists grow out of the corner around btnMore. The node called row stacks its buttons
 * vertically and extends upward from 46 above the centre, because its content is anchored at the
 * bottom; col is anchored at its right edge, 42 left of the centre, and extends to the left.
 * btnMore reaches 35 from the centre, which leaves gaps of 11 and 7. Its tag starts as a minus,
 * and PfMainUIBtns holds both the plus and the minus frame.
 */
const SmallButtons = () => (
  <node name="panel_bottomSmall" right={0} bottom={TAB_HEIGHT + 8} width={90} height={90}>
    <node name="row" x={0} y={46}>
      <node name="content" anchorY={0} width={74}>
        <Layout type="column" spacingY={8} />
        {smallRow.map((button) => (
          <RoundButton {...button} small />
        ))}
      </node>
    </node>
    <node name="col" x={-42} y={0} anchorX={1} height={94}>
      <Layout spacingX={8} reverse />
      {smallColumn.map((button) => (
        <RoundButton {...button} small />
      ))}
    </node>
    <node name="btnMore" width={70} height={70}>
      <Sprite frame="ui:round" />
      <node name="tag" width={36} height={36}>
        <Sprite frame="ui:sign-minus" />
      </node>
    </node>
  </node>
);

/** The main scene: the current tab's screen, surrounded by the controls shared by all tabs. */
export default (
  <node name="scmain" {...full}>
    <ScMain cachePrefab={['prefab/layer/lyDFMain']} />
    <node name="Canvas" {...full}>
      <node name="uiroot" {...full}>
        <node name="pfMainUIRoot" {...full}>
          <PfMainUIRoot
            panelTop={ref('panel_top')}
            panelCenter={ref('panelCenter')}
            panelBottom={ref('panel_bottom')}
            panelBottomSmall={ref('panel_bottomSmall')}
            panelRight={ref('panel_right')}
            panelLeft={ref('panel_left')}
            pfUserMsgTitle={ref('pfUserMsgTitle', PfUserMsgTitle)}
            effect={ref('clouds', Skeleton)}
            night={ref('night')}
            leftTime={ref('leftTime')}
            btnEffect={ref('btnEffect')}
            audioClips={sounds}
          />
          <PfMainUIBtns
            btns={[...leftButtons, ...rightButtons].map(({ name }) => ref(name))}
            btnContents={[ref('contentLeft'), ref('contentRight')]}
            small_btm={ref('panel_bottomSmall')}
            pfActivityEntry={activityEntry}
            btnMoreSpfs={['ui:sign-plus', 'ui:sign-minus']}
          />
          <node name="center" {...full}>
            <node name="panelCenter" {...full} />
          </node>
          <node name="frame" {...full}>
            <node name="panel_left" left={0} top={UNDER_HEAD} width={108} height={0} safe>
              <ColumnView name="contentLeft" buttons={leftButtons} left={EDGE} top={0} />
            </node>
            <node name="panel_right" right={0} top={UNDER_HEAD} width={108} height={0} safe>
              <ColumnView name="contentRight" buttons={rightButtons} right={EDGE} top={0} isRight />
            </node>
            <ChatStrip left={8} bottom={TAB_HEIGHT + 8} />
            <SmallButtons />
            <TabBar />
            <TopPanel />
          </node>
          <node name="transition" {...full} active={false}>
            <BlockInput enabled={false} />
            <node name="clouds">
              <Skeleton path="spine/shell/clouds" />
            </node>
          </node>
          <node name="night" {...full}>
            <BlockInput />
            <Sprite frame="ui:white" color={NIGHT} />
          </node>
        </node>
      </node>
    </node>
  </node>
);
