import { gutil_char } from '@/game';
import { type Component, fill } from '@/ui';
import { Countdown, Enter, Panel, type PrefabChildren, size, Sprite, Text, TITLE_BAR } from '@/ui/kit';
import type { ERankingType } from '@/core/constants/rankings';
import type { RankReply } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';

const LEADERS = [0, 1, 2];

/** The top of a boss's screen: the time that is left and the three leaders. Buttons are its children. */
export const LeadersPanel = ({ top = TITLE_BAR + 12, children }: { top?: number; children?: PrefabChildren }) => (
  <Panel ground="soft" top={top} width={696} height={124} safe>
    <Enter from="above" />
    <Countdown name="timeDesc" y={28} />
    <node name="rankC" y={-26}>
      {LEADERS.map((place) => (
        <node x={228 * place - 318}>
          <node width={40} height={40}>
            <Sprite frame={`ui:rank-${place + 1}`} />
          </node>
          <Text name={`name${place}`} x={26} align="left" size={size.small} width={172} height={34} wrap={false} />
        </node>
      ))}
    </node>
    {children}
  </Panel>
);

export function askForLeaders(type: ERankingType): void {
  sjRankingMgr.getRankingData([type], 0, LEADERS.length - 1);
}

/** Shows the leaders on the host's `LeadersPanel` if the reply is about them. */
export function showLeaders(host: Component, type: ERankingType, { body, data }: RankReply): void {
  const block = data.data?.find((each) => each.type === type);
  if (!block || body.start) return;
  for (const place of LEADERS)
    fill(host, { [`name${place}`]: block.ranking?.[place]?.userInfo?.name ?? gutil_char('LYSJRANKINGMAIN_2') });
}
