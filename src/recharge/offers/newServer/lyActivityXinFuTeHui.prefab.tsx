import { ActivityHeaderView } from '@/ui';
import { ActivityHeader, Backdrop, Enter, ETileListView, full, List, Panel, ref, TITLE_BAR, TitleBar } from '@/ui/kit';
import { GiftRow } from '@/items/kit';
import { LyActivityXinFuTeHui } from './lyActivityXinFuTeHui';

export default (
  <node name="lyActivityXinFuTeHui" {...full}>
    <LyActivityXinFuTeHui header={ref('header', ActivityHeaderView)} list={ref('shelf/list', ETileListView)} />
    <Backdrop scene="flMarket" />
    <TitleBar />
    <ActivityHeader top={TITLE_BAR + 70} tid="LYACTIVITYXINFUTEHUI_TITLE" art="flLantern" color="#ffb070" safe />
    <Panel name="shelf" top={TITLE_BAR + 410} bottom={24} width={688} safe>
      <Enter />
      <List top={20} bottom={16} left={16} right={16} empty="LYCZMAIN_EMPTY">
        <GiftRow width={656} />
      </List>
    </Panel>
  </node>
);
