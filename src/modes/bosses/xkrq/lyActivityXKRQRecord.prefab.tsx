import { ETapButtonGroup, ETileListView, ink, List, Panel, ref, Rich, size, TabRow, Text } from '@/ui/kit';
import { LyActivityXKRQRecord } from './lyActivityXKRQRecord';

export default (
  <node name="lyActivityXKRQRecord">
    <LyActivityXKRQRecord
      content={ref('content')}
      tabBtns={ref('tabs', ETapButtonGroup)}
      sv={ref('list', ETileListView)}
    />
    <node name="content" width={600} height={700}>
      <TabRow top={4} left={10} right={10} tabWidth={188} />
      <List top={72} bottom={8} width={580} gap={8} empty>
        <Panel name="itemP" ground="rowPaper" width={580} height={88}>
          <Text name="time" x={-236} size={size.small} color={ink.darkFaint} />
          <Rich name="line" x={-186} align="left" width={460} height={76} size={size.small} color={ink.dark} />
        </Panel>
      </List>
    </node>
  </node>
);
