/*
 * Lays out the draw log: a list of entries with a line for turning pages below it. The list shows
 * its own text when there are no entries.
 */
import { ETileListView, ink, List, Panel, ref, SignButton, size, Text } from '@/ui/kit';
import { LyCeremonyDrawRecord } from './lyCeremonyDrawRecord';

/**
 * In an entry of 570 the name ends at 14 + 330 = 344 and the time begins at 570 - 14 - 210 = 346,
 * so widening either makes them overlap.
 */
export default (
  <node name="lyCeremonyDrawRecord">
    <LyCeremonyDrawRecord content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={720}>
      <Panel ground="inset" top={4} bottom={96} width={590}>
        <List top={10} bottom={10} left={10} right={10} empty="CEREMONY_NOTHING">
          <node name="entry" width={570} height={60}>
            <Text name="name" align="left" left={14} color={ink.dark} width={330} height={36} />
            <Text name="time" align="right" right={14} size={size.small} color={ink.dark} width={210} height={32} />
          </node>
        </List>
      </Panel>
      <SignButton name="btnLeft" sign="left" x={-120} bottom={10} color={ink.darkTitle} />
      <Text name="page" bottom={28} bold color={ink.dark} width={140} height={36} />
      <SignButton name="btnRight" sign="right" x={120} bottom={10} color={ink.darkTitle} />
    </node>
  </node>
);
