import { sprintf_g } from '@/game';
import { fill, type Node, type TileNode } from '@/ui';
import { ink, type Place, size, Sprite, Text } from '@/ui/kit';
import type { ResponseOf } from '@/core/events/reply';
import { zmIconById } from '../../../sectHelpers';
import type { WmzbProto } from '../wmzbProto';

/** A sect that the player can bet on. */
export type Candidate = NonNullable<ResponseOf<typeof WmzbProto.GUESS_JM_LIST>['jmList']>[number];

/** A place for one of three sects. `rank` is shown on a podium. */
export const SectSlot = ({ rank, ...place }: Place & { rank?: number }) => (
  <node width={180} height={188} {...place}>
    <Sprite frame="ui:row-paper" />
    <node name="none" y={22} width={74} height={74} opacity={110}>
      <Sprite frame="ui:icon-laurel-crown" color={ink.darkFaint} />
    </node>
    <node name="sect" width={180} height={188}>
      <node name="logo" y={28} width={104} height={104}>
        <Sprite />
      </node>
      <Text name="name" y={-42} bold color={ink.dark} width={168} height={34} />
      <Text name="num" y={-72} size={size.note} color={ink.darkFaint} width={168} height={28} />
    </node>
    {!!rank && (
      <node left={2} top={2} width={52} height={52}>
        <Sprite frame={`ui:rank-${rank}`} />
      </node>
    )}
  </node>
);

/** Shows a sect in its place, or that the place is empty. */
export function drawSlot(slot: Node | TileNode, sect: Candidate | undefined, onTap?: () => void): void {
  fill(slot, {
    none: !sect,
    sect: !!sect,
    logo: { frame: sect ? zmIconById(sect.icon) : null },
    name: sect?.name ?? '',
    num: sect ? sprintf_g('LYWMZB_GUESSES', sect.num ?? 0) : '',
    ...(onTap && { '.': onTap }),
  });
}
