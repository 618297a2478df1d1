import { Packs, PacksView } from '@/activities/kit/packs';
import { Backdrop, Countdown, Emblem, full, ref, Sprite, Text, TitleBar, TITLE_BAR, size } from '@/ui/kit';
import { LyGuildFightGift } from './lyGuildFightGift';

export default (
  <node name="lyGuildFightGift" {...full}>
    <LyGuildFightGift packs={ref('packs', PacksView)} />
    <Backdrop scene="duelGate" />
    <node top={TITLE_BAR} width={720} height={320} safe>
      <Emblem art="duelCall" color="#ffb07a" ring="petals" y={10} width={230} />
      <node y={-136} width={560} height={72}>
        <Sprite frame="ui:tip" alpha={170} />
      </node>
      <Text tid="DUEL_CALL" size={size.small} y={-120} width={540} height={34} />
      <Countdown name="countdown" y={-152} />
    </node>
    <Packs top={TITLE_BAR + 340} bottom={20} width={656} safe marksAffordable={false} />
    <TitleBar tid="DUEL_GIFTS" />
  </node>
);
