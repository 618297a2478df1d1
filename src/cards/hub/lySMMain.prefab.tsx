/*
 * Lays out the card screen: a tab row, an empty "content" node, the camp buttons and a foot with
 * capacity, claim and formation buttons. LySMMain puts the loaded pages into "content" and fills
 * the buttons by their names, so a name changed here must change there too.
 */
import { Backdrop, Enter, ETapButtonGroup, full, Motes, Panel, ref, TabRow, TextButton } from '@/ui/kit';
import { CampTabs, CampTabsView, CapacityButton } from '../kit';
import { LySMMain } from './lySMMain';

export default (
  <node name="lySMMain" {...full}>
    <LySMMain content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} camps={ref('btnCampParent', CampTabsView)} />
    <Backdrop scene="pantheon" />
    <Motes color="#e2d0ff" y={520} />
    <Panel top={226} bottom={246} left={20} right={20} safe>
      <Enter />
      <TabRow name="tabs" tabWidth={190} />
      <node name="content" top={16} bottom={92} left={12} right={12} />
      <CampTabs bottom={18} gap={16} />
    </Panel>
    <node name="foot" bottom={164} left={24} right={24} height={68} safe>
      <CapacityButton left={0} />
      <TextButton name="btnReward" tid="CARD_CLAIM_ALL" left={0} width={240} />
      <TextButton name="btnFormation" tid="LYSMMAIN_3" metal="jade" right={0} width={220} />
    </node>
  </node>
);
