/*
 * Lays out the title panel of a heart demon battle, with the round's label, a progress bar, the
 * goods won and the stage reward. The inactive flowItem is a template that the class copies for
 * flying icons.
 */
import { GoodsRow } from '@/items/kit';
import { Bar, outlined, size, Sprite, Text, Title } from '@/ui/kit';
import { StageReward } from '../stages/pfStageRewardItem';
import { BOUTS, PfFightTitleXinMo } from './pfFightTitleXinMo';

/**
 * The bout discs stand 44 apart around bout 3: bout 1 lies at -88 and bout 5 at 88, the two ends
 * of the 176 wide bar. Their lb names must match those that reset colours.
 */
export default (
  <node name="pfFightTitleXinMo">
    <PfFightTitleXinMo />
    <node x={110} y={-148}>
      <Title name="lbTitle" x={-118} align="right" width={136} height={40} wrap={false} size={size.large} />
      <Bar name="pb" width={176} />
      {BOUTS.map((bout) => (
        <node x={44 * (bout - 3)} width={36} height={36}>
          <Sprite frame="ui:round" />
          <Text name={`lb${bout}`} text={String(bout)} size={size.note} bold {...outlined} />
        </node>
      ))}
    </node>
    <GoodsRow name="panelReward" x={-250} y={-160} width={200} cell={60} gap={6} />
    <StageReward isClickLy={false} x={290} y={-206} />
    <node name="flowItem" width={72} height={72} active={false}>
      <Sprite />
    </node>
  </node>
);
