import { ETileListView, full, ink, List, ref, size, Sprite, Text } from '@/ui/kit';
import { LyWMZBCityDetail } from './lyWMZBCityDetail';

export default (
  <node name="lyWMZBCityDetail">
    <LyWMZBCityDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={700}>
      <List top={0} bottom={0} left={0} right={0} empty="LYWMZB_58">
        <node name="level" width={584} height={76}>
          <node name="ground" {...full}>
            <Sprite frame="ui:row-paper" />
          </node>
          <Text name="lv" align="left" left={24} bold color={ink.darkTitle} width={130} height={36} />
          <Text name="effect" align="left" left={164} size={size.small} color={ink.dark} width={400} height={56} />
        </node>
      </List>
    </node>
  </node>
);
