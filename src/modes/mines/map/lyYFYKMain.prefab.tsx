import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import {
  Backdrop,
  Bar,
  BlockInput,
  Countdown,
  CountdownView,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Panel,
  ref,
  Rich,
  ScrollView,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { BOTTOM, HEAD, LyYFYKMain } from './lyYFYKMain';
import { MAP_HEIGHT, MAP_WIDTH } from './minePlaces';
import { KindTile, SlotTile } from './tiles';

/** A cut through the mountain, from the entrance on the left to the glow on the right. */
export default (
  <node name="lyYFYKMain" {...full}>
    <LyYFYKMain
      scroll={ref('scroll', ScrollView)}
      countTime={ref('countTime', CountdownView)}
      energyTime={ref('energyTime', CountdownView)}
    />
    <Backdrop scene="mines" />
    <node name="scroll" {...full}>
      <ScrollView content={ref('map')} horizontal vertical={false} bounce={false} />
      <node name="map" anchorX={0} width={MAP_WIDTH} height={MAP_HEIGHT}>
        <node name="rock" x={MAP_WIDTH / 2} width={MAP_WIDTH} height={MAP_HEIGHT}>
          <Sprite frame="sprite/mines/map" />
        </node>
        <Motes x={MAP_WIDTH - 300} color="#a8ffe0" reach={420} />
        <node name="kinds">
          <KindTile />
        </node>
        <node name="slots" active={false}>
          <SlotTile />
        </node>
      </node>
    </node>
    <Panel name="head" ground="soft" top={TITLE_BAR} width={704} height={HEAD} safe>
      <node x={-328} width={34} height={34}>
        <Sprite frame="ui:icon-mining" />
      </node>
      <Text name="energy" x={-304} align="left" bold width={150} height={36} wrap={false} />
      <SignButton name="btnAdd" sign="plus" x={-146} />
      <Countdown name="energyTime" x={-62} />
      <node x={14} width={26} height={26}>
        <Sprite frame="ui:icon-crossed-swords" />
      </node>
      <Text name="power" x={30} align="left" size={size.small} width={90} height={32} wrap={false} />
      <Countdown name="countTime" right={16} />
    </Panel>
    <node name="bonus" bottom={BOTTOM + 8} width={704} height={48} safe active={false}>
      <Sprite frame="ui:tip" />
      <Rich name="members" x={-330} align="left" size={size.small} width={330} height={36} />
      <Rich name="yield" x={330} align="right" size={size.small} width={310} height={36} />
    </node>
    <Panel name="foot" bottom={8} width={704} height={BOTTOM - 8} safe>
      <Enter delay={0.1} />
      <IconButton name="btnMine" icon="ui:icon-mine-wagon" tid="LYYFYKMAIN_4" x={-296} y={22}>
        <Bar name="progress" look="gold" text="" y={-56} width={104} />
      </IconButton>
      <IconButton name="btnLog" icon="ui:icon-scroll-quill" tid="LYYFYKMAIN_5" x={-197} y={22} />
      <IconButton name="btnWeekend" icon="ui:icon-calendar" tid="LYYFYKMAIN_23" x={-98} y={22} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={1} y={22} />
      <BtnFormation x={100} y={22} />
      <IconButton name="btnPrivilege" icon="ui:icon-crystal-growth" tid="LYYFYKMAIN_6" x={199} y={22} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={298} y={22} />
    </Panel>
    <TitleBar />
    <node name="catcher" {...full} active={false}>
      <BlockInput />
      <Panel name="eventBox" ground="dialog" width={560} height={250}>
        <node name="eventIcon" y={84} width={64} height={64}>
          <Sprite />
        </node>
        <Title name="eventName" y={30} width={500} height={46} />
        <Text name="eventDesc" y={-52} size={size.small} color={ink.text} width={500} height={100} />
      </Panel>
    </node>
  </node>
);
