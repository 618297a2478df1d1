import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZCXuanShangDetail } from './lyZCXuanShangDetail';

export default (
  <node name="lyZCXuanShangDetail">
    <LyZCXuanShangDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={690}>
      <Text name="lbTitle" font="title" size={size.heading} color={ink.darkTitle} top={4} width={560} height={50} />
      <Text name="lbDetail" size={size.small} color={ink.darkFaint} top={60} width={540} height={100} />
      <List top={172} height={264} left={12} right={12}>
        <Panel name="pfZCXuanShangDetailItem" ground="rowPaper" width={576} height={76}>
          <Text name="title" align="left" left={24} width={400} height={60} color={ink.dark} />
          <Text name="progress" align="right" x={212} color={ink.dark} />
          <node name="check" right={16} width={44} height={44}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </Panel>
      </List>
      <GoodsRow bottom={120} width={560} cell={100} align="center" />
      <TextButton name="btnLingQu" tid="sameless_2" bottom={20} width={260} />
    </node>
  </node>
);
