/*
 * Lays out the revive dialog: the count of revives, the team to pick a fallen card from, the price
 * and the button. The component receives the cost line by reference and finds the team by name.
 */
import { CostLine, CostLineView } from '@/items/kit';
import { ink, Panel, ref, Rich, TextButton } from '@/ui/kit';
import { RunTeam } from '../runTeam';
import { LyBuildingEventRevive } from './lyBuildingEventRevive';

export default (
  <node name="lyBuildingEventRevive">
    <LyBuildingEventRevive content={ref('content')} cost={ref('cost', CostLineView)} />
    <node name="content" width={600} height={560}>
      <Rich name="count" top={8} width={540} height={40} color={ink.dark} />
      <Panel ground="inset" top={60} width={560} height={330}>
        <RunTeam y={8} />
      </Panel>
      <CostLine onPaper bottom={104} />
      <TextButton name="btnRevive" tid="BUILDING_REVIVE" bottom={24} width={260} />
    </node>
  </node>
);
