import { TaskRow } from '@/items/kit';
import { Backdrop, Emblem, Enter, ETileListView, full, List, Panel, ref, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyStageRewards } from './lyStageRewards';

/** The list of a mode's stage rewards, below that mode's emblem. */
export const StageScreen = ({ name, scene, art }: { name: string; scene: string; art: string }) => (
  <node name={name} {...full}>
    <LyStageRewards list={ref('list', ETileListView)} />
    <Backdrop scene={scene} />
    <Emblem art={art} top={TITLE_BAR + 24} width={250} safe>
      <Enter from="pop" />
    </Emblem>
    <Panel top={TITLE_BAR + 300} bottom={24} width={696} safe>
      <List top={14} bottom={14} left={12} right={12} empty="sameless_33">
        <TaskRow />
      </List>
    </Panel>
    <TitleBar tid="STAGE_REWARDS" />
  </node>
);
