/*
 * Draws a row of the team ranking. The shared frame holds the texts, and the view component inside
 * it fills them from the rank entry. The own team's row is the same element with the own flag set.
 */
import { gutil_char, sprintf_g } from '@/game';
import { fill, part } from '@/ui';
import { ink, Note, size, Text } from '@/ui/kit';
import { PlayerHead, PfHeadInfo } from '@/player/head';
import { onRankItemSetter, type RankCell, RankRowFrame } from '@/ranks/kit';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { getSnameBySid } from '../shenYuanHelpers';

export class TeamRowView extends UIComponentBase {
  /**
   * The entry's inner data carries the team's name, while userInfo describes the captain. A
   * missing name gets a default text; without userInfo the captain and server stay blank, as does
   * the server for a sid of 0.
   */
  override setValue({ data: { rank = 0, score = 0, userInfo, data } }: RankCell): void {
    onRankItemSetter(this.node, { rank, score });
    part(this, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? null);
    fill(this, {
      team: String(data?.name ?? gutil_char('LYSJRANKINGMAIN_2')),
      captain: userInfo?.name ?? '',
      server: userInfo?.sid ? sprintf_g('LYSHENYUANMAINRNAK1', getSnameBySid(userInfo.sid)) : '',
    });
  }
}

/** A team's place, with its captain. */
export const TeamRow = ({ own }: { own?: boolean }) => (
  <RankRowFrame own={own}>
    <TeamRowView />
    <PlayerHead x={-196} scale={0.78} />
    <Text name="team" x={-136} y={28} align="left" bold color={ink.gold} width={300} height={34} />
    <Text name="captain" x={-136} y={-4} align="left" size={size.small} width={300} height={30} />
    <Note name="server" x={-136} y={-34} align="left" size={size.note} width={300} height={26} />
    <Text name="lbScore" x={240} size={size.small} color={ink.gold} width={160} height={40} />
  </RankRowFrame>
);
