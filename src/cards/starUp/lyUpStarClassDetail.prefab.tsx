import { AttrList, ETileListView, full, Glow, List, Panel, ref, size, Sprite, Title } from '@/ui/kit';
import { LyUpStarClassDetail } from './lyUpStarClassDetail';

export default (
  <node name="lyUpStarClassDetail">
    <LyUpStarClassDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={660}>
      <List {...full}>
        <Panel ground="dialog" width={610} height={154}>
          <Glow x={-240} width={170} />
          <node name="idx" x={-240} width={76} height={76}>
            <Sprite />
          </node>
          <Title name="className" x={-176} top={20} align="left" width={400} height={44} size={size.heading} />
          <AttrList x={50} top={76} width={460} />
        </Panel>
      </List>
    </node>
  </node>
);
