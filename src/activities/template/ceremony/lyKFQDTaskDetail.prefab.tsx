/*
 * Lays out the list of daily deeds under a short note, each with its title, its value and its
 * status.
 */
import { ETileListView, ink, List, Note, Panel, ref, Text } from '@/ui/kit';
import { LyKFQDTaskDetail } from './lyKFQDTaskDetail';

/**
 * The status takes up 18 + 104 = 122 from the right edge, so the value at 130 keeps a gap of 8. A
 * longer status text needs both changed.
 */
export default (
  <node name="lyKFQDTaskDetail">
    <LyKFQDTaskDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={620}>
      <Note tid="CEREMONY_DEEDS_NOTE" top={0} color={ink.dark} width={580} height={64} />
      <List top={70} bottom={4} width={600} gap={10}>
        <Panel ground="inset" name="deed" width={590} height={78}>
          <Text name="title" align="left" left={18} color={ink.dark} width={350} height={60} />
          <Text name="value" align="right" right={130} bold color={ink.dark} width={70} height={36} />
          <Text name="status" align="right" right={18} bold width={104} height={36} />
        </Panel>
      </List>
    </node>
  </node>
);
