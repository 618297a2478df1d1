import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Note, Panel, ref, size, Text, Title } from '@/ui/kit';
import { LyFestivalActivityPrayPreview } from './lyFestivalActivityPrayPreview';

export default (
  <node name="lyFestivalActivityPrayPreview">
    <LyFestivalActivityPrayPreview content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={800}>
      <Note tid="LYFESTIVALACTIVITY_32" color={ink.dark} top={0} width={600} height={34} />
      <Panel top={44} width={620} height={756}>
        <List top={14} bottom={14} left={14} right={14} gap={10}>
          <Panel ground="row" width={592} height={196}>
            <Title name="title" align="left" top={10} left={22} size={size.body} width={540} height={36} />
            <GoodsRow cell={92} gap={32} top={50} width={540} height={136}>
              <Text name="share" y={-78} size={28} color={ink.gold} width={140} height={36} />
            </GoodsRow>
          </Panel>
        </List>
      </Panel>
    </node>
  </node>
);
