import { convertNum, gd, gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { ink, size, Text, TextButton } from '@/ui/kit';
import { ERankingType } from '@/core/constants/rankings';
import { PlayerLine } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { onRankItemSetter, type RankCell, RankRowFrame } from '@/ranks/kit';
import type { RankRow } from '@/social/ranking/rankData';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { activityXKRQ } from './xkrqMgr';
import { ROB_STAGE, stageAt, xkrqParams } from './xkrqRules';

export interface Plunderer {
  plunder(uid: string): void;
}

class PlunderRowView extends UIComponentBase {
  override setValue({ data, type, ext }: RankCell<Partial<RankRow>, Plunderer>): void {
    const { uid = '', sid, jmName = '', ce = 0 } = data.userInfo ?? {};
    const { startTs = 0, endTs = 0 } = activityXKRQ.curActivity() ?? {};
    const about = jmName ? sprintf_g('LYACTIVITYXKRQ_4', jmName) : sprintf_g('TRIAL_POWER', convertNum(ce));
    onRankItemSetter(
      this.node,
      data,
      type === ERankingType.XKRQ_KF ? sprintf_g('LYACTIVITYXKRQ_5', sid, about) : about,
    );
    const isProtected = Number(data.data?.beRobNum) >= (xkrqParams().beRobLimit ?? Infinity);
    fill(this, {
      btnPlunder: {
        show: !!uid && uid !== userMgr.uid && endTs > gd.sysTs,
        text: gutil_char(isProtected ? 'XKRQ_PROTECTED' : 'XKRQ_PLUNDER'),
        grey: isProtected || stageAt(gd.sysTs - startTs) < ROB_STAGE,
        click: () => ext?.plunder(uid),
      },
    });
  }
}

/** A player's place and points, with the button that plunders them. The list's `ext` is a `Plunderer`. */
export const PlunderRow = ({ own }: { own?: boolean }) => (
  <RankRowFrame own={own}>
    <PlunderRowView />
    <PlayerLine left={92} width={324} />
    <Text name="lbScore" x={136} size={size.small} color={ink.gold} width={104} height={44} wrap={false} />
    <TextButton name="btnPlunder" small metal="jade" tid="XKRQ_PLUNDER" x={260} width={128} />
  </RankRowFrame>
);
