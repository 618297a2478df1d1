import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyMATRewardPreview } from './lyMATRewardPreview';

export default (
  <node name="lyMATRewardPreview">
    <LyMATRewardPreview content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={720}>
      <List top={8} bottom={8} width={590}>
        <Panel ground="rowPaper" width={580} height={124}>
          <Text name="floor" left={26} align="left" size={size.large} color={ink.darkTitle} width={150} />
          <GoodsRow x={60} width={240} cell={96} />
          <node name="here" right={34} width={52} height={52}>
            <Sprite frame="ui:icon-rolling-dices.jade" />
          </node>
          <node name="done" right={34} width={52} height={52}>
            <Sprite frame="ui:mark-done" />
          </node>
        </Panel>
      </List>
    </node>
  </node>
);
