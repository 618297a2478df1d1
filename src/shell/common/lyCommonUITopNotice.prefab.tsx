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
    {/* Below the title bar and the main screen's header, and between its columns of buttons. */}
    <node name="edge" top={152} height={120} safe>
      <node name="banner" width={500} height={120}>
        <Sprite frame="ui:dialog" />
        <node name="ring" x={-198} width={72} height={72}>
          <Sprite frame="ui:round" />
        </node>
        <node name="icon" x={-198} width={48} height={48}>
          <Sprite />
        </node>
        <Text
          name="title"
          x={-150}
          y={30}
          align="left"
          size={size.body}
          color={ink.gold}
          bold
          width={384}
          height={34}
        />
        <Rich name="desc" x={-150} y={-16} align="left" size={size.small} color={ink.text} width={384} height={54} />
      </node>
    </node>
  </node>
);
