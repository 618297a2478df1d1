import { type Component, fill, part } from '@/ui';
import { Enter, Glow, Motes, outlined, type Place, size, Sprite, Title } from '@/ui/kit';
import { leaderOf } from '@/battle/flow/enemySide';
import { Figure, FigureView } from '@/cards/kit';

/** A boss in its light, with its name at its feet. The figure is about 520 units high at scale 1. */
export const BossStage = ({ color, figureScale, ...place }: Place & { color: string; figureScale: number }) => (
  <node name="bossBox" {...place}>
    <Enter from="pop" />
    <Glow y={280 * figureScale} width={1000 * figureScale} color={color} />
    <node width={620 * figureScale} height={90} opacity={200}>
      <Sprite frame="ui:shadow" />
    </node>
    <Figure name="cardSpine" scale={figureScale} />
    <Motes color={color} y={260 * figureScale} />
    <node name="nameBg" y={-6} width={440} height={68}>
      <Sprite frame="ui:ink-stroke" />
      <Title name="bossname" size={size.heading} width={330} height={48} wrap={false} {...outlined} />
    </node>
  </node>
);

/** Shows the leader of a monster team on the host's `BossStage`, or empties the stage. Returns the leader's card. */
export function showBoss(host: Component, monsterTeam: number | undefined): number | undefined {
  const boss = monsterTeam ? leaderOf(monsterTeam) : undefined;
  part(host, 'bossBox/cardSpine', FigureView).show(boss?.cardId);
  fill(host, { nameBg: !!boss, bossname: boss?.name ?? '' });
  return boss?.cardId;
}
