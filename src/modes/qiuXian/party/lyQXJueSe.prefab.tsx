/*
 * Lays out the party dialog: a line of text that ends at 4 + 60 = 64, and from 72 down an inset
 * panel with the shared health grid.
 */
import { ETileListView, ink, Panel, ref, size, Text } from '@/ui/kit';
import { HealthGrid } from './healthGrid';
import { LyQXJueSe } from './lyQXJueSe';

export default (
  <node name="lyQXJueSe">
    <LyQXJueSe content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={648} height={860}>
      <Text tid="LYQXJUESE_0" top={4} width={620} height={60} size={size.small} color={ink.dark} />
      <Panel ground="inset" top={72} bottom={4} left={0} right={0}>
        <HealthGrid top={10} bottom={8} left={4} right={4} />
      </Panel>
    </node>
  </node>
);
