import { convertNum, gutil_char } from '@/game';
import { fill, type Node, part } from '@/ui';
import { ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { PfHeadInfo, PlayerHead } from '@/player/head';
import type { FightRole } from '../../flow/flowTypes';

/** Shows a side's leader and whether it won. Its colours suit a paper background. */
export const SideHead = (place: Place) => (
  <node width={300} height={110} {...place}>
    <PlayerHead x={-100} scale={0.8} />
    <Text name="name" x={-44} y={24} align="left" bold color={ink.dark} width={190} height={38} />
    <node x={-32} y={-20} width={26} height={26}>
      <Sprite frame="ui:icon-crossed-swords" color={ink.darkTitle} />
    </node>
    <Text name="pfCe" x={-12} y={-20} align="left" size={size.small} color={ink.darkTitle} />
    <node name="tag" x={116} y={-24} width={54} height={54} angle={8}>
      <Sprite frame="ui:seal" />
      <Text name="txt" size={size.note} bold color={ink.onRed} />
    </node>
  </node>
);

export function showSideHead(head: Node, role: Partial<FightRole> = {}, isWinner: boolean): void {
  const { icon, headIconFrame, name, ce = 0 } = role;
  const isMonster = typeof icon === 'string';
  part(head, 'pfHeadInfo', PfHeadInfo).init({ icon: isMonster ? undefined : icon, headIconFrame });
  if (isMonster) fill(head, { noHead: false, headIcon: { frame: `userIcon:${icon}` } });
  fill(head, {
    name: name || gutil_char('LYFIGHT_ENEMY_SIDE'),
    pfCe: convertNum(ce),
    tag: { tid: isWinner ? 'LYFIGHTRECORD_WON' : 'LYFIGHTRECORD_LOST', grey: !isWinner },
  });
}
