import { ETapButtonGroup, ETileListView, List, Panel, ref, TabRow } from '@/ui/kit';
import { LySMCardGouYuTuJian } from './lySMCardGouYuTuJian';
import { PairSkill } from './pairSkill';

export default (
  <node name="lySMCardGouYuTuJian">
    <LySMCardGouYuTuJian
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
    />
    <node name="content" width={620} height={880}>
      <Panel ground="dialog" top={64} width={612} height={808}>
        <TabRow tabWidth={150} />
        <List top={16} bottom={16} left={12} right={12} gap={5}>
          <Panel ground="row" width={584} height={140}>
            <PairSkill />
          </Panel>
        </List>
      </Panel>
    </node>
  </node>
);
