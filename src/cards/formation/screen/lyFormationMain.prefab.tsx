import {
  Backdrop,
  Bar,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  Grid,
  Heading,
  ink,
  Motes,
  outlined,
  Panel,
  ref,
  Rich,
  size,
  Spin,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CampTabs, CampTabsView, CapacityButton, PickCell } from '../../kit';
import { ArtifactSlots } from './artifactSlots';
import { Board, BoardView } from './board';
import { LyFormationMain, SHELF_TOP } from './lyFormationMain';

const RowName = ({ tid, y }: { tid: string; y: number }) => (
  <Title tid={tid} x={-300} y={y} width={96} height={44} size={size.large} {...outlined} />
);

const cell = (
  <PickCell>
    <node name="SelectBg" width={104} height={36}>
      <Sprite frame="ui:money" />
      <Text name="SelectL" size={size.note} color={ink.gold} width={96} height={30} />
    </node>
    <node name="zhaoXianTag" right={2} bottom={26} width={30} height={30}>
      <Sprite frame="ui:sign-time" />
    </node>
    <node name="zW" width={64} height={64}>
      <Sprite frame="ui:icon-tombstone.cinnabar" />
    </node>
    <Bar name="pgBar" width={104} height={12} y={-63} />
  </PickCell>
);

export default (
  <node name="lyFormationMain" {...full}>
    <LyFormationMain
      tabs={ref('tabs', ETapButtonGroup)}
      board={ref('board', BoardView)}
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
    />
    <Backdrop scene="muster" />
    <node name="page" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <node top={164} height={400}>
        <node width={560} height={560} opacity={110}>
          <Sprite frame="sprite/emblem/ring" />
          <Spin speed={2} />
        </node>
        <Motes color="#bfe6ff" />
      </node>
      <TabRow top={10} left={20} right={20} tabWidth={200} />
      <Heading name="kindName" top={14} />
      <Panel top={580} bottom={108} left={20} right={20}>
        <Enter />
        <Rich name="law" top={16} size={size.body} color={ink.gold} width={620} height={60} />
        <Grid top={SHELF_TOP} bottom={86} left={12} right={12} gap={18} empty="LYSMMAIN_7" layout={{ padding_end: 20 }}>
          {cell}
        </Grid>
        <CampTabs bottom={16} gap={16} />
      </Panel>
      <node name="stage" top={164} width={720} height={400}>
        <RowName tid="FORMATION_FRONT" y={100} />
        <RowName tid="FORMATION_BACK" y={-100} />
        <ArtifactSlots x={300} />
        <Board />
      </node>
      <node name="myTitle" top={84} width={420} height={68}>
        <Sprite frame="ui:money" />
        <node x={-170} width={44} height={44}>
          <Sprite frame="ui:icon-crossed-swords" />
        </node>
        <Text name="lbPower" size={size.heading} bold color={ink.gold} />
        <Glow name="effect" x={176} width={170} />
        <node name="tag1" x={176} width={64} height={64}>
          <Sprite />
        </node>
        <node name="powerChange" width={340} height={52} active={false}>
          <Sprite frame="ui:tip" />
          <Text name="cur" x={-8} align="right" bold />
          <Rich name="change" x={8} align="left" />
        </node>
      </node>
      <node name="foot" bottom={22} left={20} right={20} height={68}>
        <CapacityButton left={0} width={216} />
        <TextButton name="btnQuickSet" tid="FORMATION_QUICK_SET" metal="jade" width={208} />
        <TextButton name="btnSave" right={0} width={220} />
      </node>
    </node>
    <TitleBar tid="LYSMMAIN_3" />
  </node>
);
