import { ETileListView, ink, List, ref, Text } from '@/ui/kit';
import { LinkRow } from '../source/linkRow';
import { LyBagSource } from './lyBagSource';

export default (
  <node name="lyBagSource">
    <LyBagSource content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={290}>
      <Text name="lbTip" top={12} color={ink.dark} />
      <List top={64} bottom={16} left={12} right={12}>
        <LinkRow />
      </List>
    </node>
  </node>
);
