import { full, ink, Label, ref, Rich, RichText, size, Sprite, Text, TITLE_BAR } from '@/ui/kit';
import { LyCommonUITopNotice } from './lyCommonUITopNotice';

export default (
  <node name="lyCommonUITopNotice" {...full}>
    <LyCommonUITopNotice
      banner={ref('edge/banner')}
      icon={ref('edge/banner/icon', Sprite)}
      title={ref('edge/banner/title', Label)}
      desc={ref('edge/banner/desc', RichText)}
    />
    {/* Within the title bar and right of its back and help buttons, so that it hides neither them nor any tabs. */}
    <node name="edge" x={98} top={0} height={TITLE_BAR} safe>
      <node name="banner" width={512} height={TITLE_BAR}>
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
