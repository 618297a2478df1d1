import { gui, gutil_char } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { ink, Panel, type PrefabChildren, size, Text } from '@/ui/kit';
import { PfChengHaoItem, PlayerLine, PlayerLineView, TitleBadge } from '@/player/head';
import { levelBadgeOf } from '@/player/levelName';
import { logoutTs2Str } from '@/player/presence';
import type { FriendEntry } from './friendTypes';

export const ROW_WIDTH = 640;

/** Shows a text with an OK button alone. */
export const notice = (key: string): void => gui.alert({ content: gutil_char(key), ok: {} });

/** Fills what all rows share. With `sinceTs` the status tells that time instead of the player's presence. */
export function drawPerson(cell: TileNode, { userInfo }: FriendEntry, sinceTs?: number): void {
  const isOnline = !sinceTs && userInfo.isOnline;
  part(cell, 'player', PlayerLineView).show(userInfo);
  part(cell, 'pfChengHaoItem', PfChengHaoItem).reset(userInfo.title);
  fill(cell, {
    realm: levelBadgeOf(userInfo.lv),
    status: { text: logoutTs2Str(isOnline, sinceTs ?? userInfo.logoutTs), color: isOnline ? ink.darkGood : '#5b5b5b' },
  });
}

/** A player on paper. The children are the row's buttons, at its right end. */
export const FriendRow = ({ children }: { children: PrefabChildren }) => (
  <Panel name="friend" ground="rowPaper" width={ROW_WIDTH} height={132}>
    <PlayerLine left={14} y={14} width={330} onPaper />
    <Text name="realm" align="left" size={size.note} color={ink.darkFaint} left={122} y={-38} width={170} height={28} />
    <TitleBadge x={46} y={-38} width={184} />
    <Text name="status" align="right" size={size.note} right={178} y={26} width={116} height={28} />
    {children}
  </Panel>
);
