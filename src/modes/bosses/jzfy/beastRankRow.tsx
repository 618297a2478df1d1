/*
 * Draws one row of a beast's ranking and composes its power caption. The view sits inside the
 * row's frame and passes its own node, the row's data and the caption to the shared rank row
 * setter.
 */
import { convertNum, sprintf_g } from '@/game';
import { ink, size, Text } from '@/ui/kit';
import { ERankingType } from '@/core/constants/rankings';
import { PlayerLine } from '@/player/head';
import { onRankItemSetter, type RankCell, RankRowFrame } from '@/ranks/kit';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';

class BeastRankRowView extends UIComponentBase {
  override setValue({ data, type }: RankCell): void {
    // Without user info the power counts as 0 and `sid` stays undefined, which only the
    // cross-server caption uses.
    const { sid, ce = 0 } = data.userInfo ?? {};
    const power = sprintf_g('TRIAL_POWER', convertNum(ce));
    onRankItemSetter(
      this.node,
      data,
      type === ERankingType.JZFY_KF ? sprintf_g('LYACTIVITYXKRQ_5', sid, power) : power,
    );
  }
}

/** A player's place, power and damage. The cross-server ranking also names their server. */
export const BeastRankRow = ({ own }: { own?: boolean }) => (
  <RankRowFrame own={own}>
    <BeastRankRowView />
    <PlayerLine left={92} width={350} />
    <Text name="lbScore" x={200} size={size.small} color={ink.gold} width={180} height={44} />
  </RankRowFrame>
);
