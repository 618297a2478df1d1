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
    {/* Between the columns of buttons, below the home's events. */}
    <node name="edge" top={268} width={420} height={98} safe>
      <node name="banner" width={420} height={98}>
        <Sprite frame="ui:dialog" />
        <node name="ring" x={-168} width={60} height={60}>
          <Sprite frame="ui:round" />
        </node>
        <node name="icon" x={-168} width={40} height={40}>
          <Sprite />
        </node>
        <Text
          name="title"
          x={-130}
          y={29}
          align="left"
          size={size.small}
          color={ink.gold}
          bold
          width={328}
          height={30}
        />
        <Rich name="desc" x={-130} y={-12} align="left" size={size.note} color={ink.text} width={328} height={48} />
      </node>
    </node>
  </node>
);
