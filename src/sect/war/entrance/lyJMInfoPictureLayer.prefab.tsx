import { ETileListView, ink, List, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyJMInfoPictureLayer } from './lyJMInfoPictureLayer';

export default (
  <node name="lyJMInfoPictureLayer">
    <LyJMInfoPictureLayer content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={880}>
      <List top={8} bottom={8} width={592} gap={5} empty="sameless_33">
        <Panel ground="rowPaper" name="entry" width={584} height={150}>
          <node x={-214} width={128} height={128}>
            <Sprite frame="ui:white" color="#4d6758" />
            <node name="frame" width={104} height={104}>
              <Sprite />
            </node>
          </node>
          <Text name="label_name" x={-136} y={42} align="left" bold color={ink.darkTitle} width={400} height={38} />
          <Text
            name="label_des"
            x={-136}
            y={-20}
            align="left"
            size={size.small}
            color={ink.dark}
            width={404}
            height={76}
          />
        </Panel>
      </List>
    </node>
  </node>
);
