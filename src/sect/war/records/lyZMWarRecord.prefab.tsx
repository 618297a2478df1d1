import { ETapButtonGroup, ETileListView, ink, List, Panel, ref, Rich, size, Sprite, TabRow, Text } from '@/ui/kit';
import { LyZMWarRecord } from './lyZMWarRecord';

export default (
  <node name="lyZMWarRecord">
    <LyZMWarRecord
      content={ref('content')}
      tabs={ref('content/tabs', ETapButtonGroup)}
      sv1={ref('content/sv1', ETileListView)}
      sv2={ref('content/sv2', ETileListView)}
    />
    <node name="content" width={600} height={900}>
      <TabRow top={0} left={8} right={8} />
      <List name="sv1" top={74} bottom={8} width={592} gap={15} empty="ZMWAR_NO_FIGHTS">
        <Panel ground="rowPaper" name="pfZMWarRecordJm" width={584} height={142}>
          <node name="headIcon" x={-232} width={84} height={84}>
            <Sprite />
          </node>
          <node name="headIconFrame" x={-232} width={100} height={100}>
            <Sprite />
          </node>
          <Text name="lv" x={276} y={44} align="right" size={size.note} color={ink.darkFaint} width={210} height={30} />
          <Text name="lWinType" x={-166} y={44} align="left" bold width={220} height={36} />
          <Rich name="erich" x={-166} y={-18} align="left" size={size.small} color={ink.dark} width={438} />
        </Panel>
      </List>
      <List name="sv2" top={74} bottom={8} width={592} gap={15} empty="ZMWAR_NO_ITEMS" active={false}>
        <Panel ground="rowPaper" name="pfZMWarRecordItem" width={584} height={116}>
          <node name="bg" left={0} width={8} top={8} bottom={8}>
            <Sprite frame="ui:white" />
          </node>
          <node name="icon" x={-232} width={80} height={80}>
            <Sprite />
          </node>
          <Rich name="erich" x={-176} align="left" size={size.note} color={ink.dark} width={448} />
        </Panel>
      </List>
    </node>
  </node>
);
