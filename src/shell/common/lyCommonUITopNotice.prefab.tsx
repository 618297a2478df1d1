import { full, ink, Label, ref, Rich, RichText, size, Sprite, Text } from '@/ui/kit';
import { LyCommonUITopNotice } from './lyCommonUITopNotice';

export default (
  <node name="lyCommonUITopNotice" {...full}>
    <LyCommonUITopNotice
      banner={ref('edge/banner')}
      icon={ref('edge/banner/icon', Sprite)}
      title={ref('edge/banner/title', Label)}
      desc={ref('edge/banner/desc', RichText)}
    />
    <node name="edge" top={24} height={112} safe>
      <node name="banner" width={600} height={112}>
        <Sprite frame="ui:dialog" />
        <node name="ring" x={-236} width={84} height={84}>
          <Sprite frame="ui:round" />
        </node>
        <node name="icon" x={-236} width={56} height={56}>
          <Sprite />
        </node>
        <Text
          name="title"
          x={-176}
          y={22}
          align="left"
          size={size.body}
          color={ink.gold}
          bold
          width={450}
          height={34}
        />
        <Rich name="desc" x={-176} y={-20} align="left" size={size.small} color={ink.text} width={450} />
      </node>
    </node>
  </node>
);
