import { ETileListView, ink, List, Panel, ref, Sprite, Text } from '@/ui/kit';
import { LyZMWarRoundSettle } from './lyZMWarRoundSettle';

export default (
  <node name="lyZMWarRoundSettle">
    <LyZMWarRoundSettle content={ref('content')} svList={ref('list', ETileListView)} />
    <node name="content" width={600} height={480}>
      <Text name="round" top={6} bold color={ink.darkTitle} width={560} height={40} />
      <List top={54} bottom={8} width={592} gap={0} empty="ZMWAR_NOBODY_FELL">
        <Panel ground="rowPaper" name="pfItem" width={584} height={80}>
          <node x={-246} width={40} height={40}>
            <Sprite frame="ui:icon-tattered-banner.ink" />
          </node>
          <Text name="txt1" x={-206} align="left" color={ink.dark} width={470} height={44} wrap={false} />
        </Panel>
      </List>
    </node>
  </node>
);
