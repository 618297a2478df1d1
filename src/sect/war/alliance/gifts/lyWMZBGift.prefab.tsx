import { Packs, PacksView } from '@/activities/kit/packs';
import { Backdrop, Countdown, Emblem, full, ref, size, Sprite, Text, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyWMZBGift } from './lyWMZBGift';

export default (
  <node name="lyWMZBGift" {...full}>
    <LyWMZBGift packs={ref('packs', PacksView)} />
    <Backdrop scene="warYard" />
    <node top={TITLE_BAR} width={720} height={320} safe>
      <Emblem art="wmzbGifts" color="#ffc890" ring="petals" y={10} width={230} />
      <node y={-136} width={560} height={72}>
        <Sprite frame="ui:tip" alpha={170} />
      </node>
      <Text tid="LYWMZB_GIFT_LINE" size={size.small} y={-120} width={540} height={34} />
      <Countdown name="countdown" y={-152} />
    </node>
    <Packs top={TITLE_BAR + 340} bottom={20} width={656} safe />
    <TitleBar tid="LYWMZB_GIFTS" />
  </node>
);
