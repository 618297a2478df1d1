import { sprintf_g } from '@/game';
import { Component, fill, type Node, part, Skeleton, stopTweens, tween } from '@/ui';
import { Glow, ink, outlined, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import { leaderOf } from '@/battle/flow/enemySide';
import { Figure, FigureView } from '@/cards/kit';
import { DIMMED, previewFloor } from '../kit/floorInfo';
import type { TowerRow } from '../trialRows';

const FLOOR_HEIGHT = 280;
/** The floors that are drawn, counted from the current one. They cover the tallest screen during a climb. */
const OFFSETS = [-4, -3, -2, -1, 0, 1, 2, 3, 4];
const CLIMB_SECONDS = 0.8;

/** The part of a tower around its current floor. The player doesn't scroll it; it moves when a floor is won. */
export class TowerView extends Component {
  show(floors: readonly TowerRow[], current: number): void {
    const centre = Math.min(current, floors.length);
    OFFSETS.forEach((offset, index) => {
      const lv = centre + offset;
      const storey = this.node.children[index]!;
      fill(storey, { hall: !!floors[lv - 1], spire: lv === floors.length + 1, plinth: lv === 0 });
      if (floors[lv - 1]) drawFloor(storey, floors[lv - 1]!, current);
    });
  }

  /** Slides up from the floor below, while the cloud over the new floor clears. */
  climb(): void {
    const cloud = part(this.node.children[OFFSETS.indexOf(0)]!, 'cloud');
    for (const node of [this.node, cloud]) stopTweens(node);
    this.node.y = FLOOR_HEIGHT;
    cloud.opacity = 255;
    tween(this.node).to(CLIMB_SECONDS, { y: 0 }, { easing: 'smooth' }).start();
    tween(cloud)
      .to(2 * CLIMB_SECONDS, { opacity: 0 })
      .start();
  }
}

function drawFloor(storey: Node, floor: TowerRow, current: number): void {
  const { cardId, isBoss } = leaderOf(floor.monsterTeam);
  const isCleared = floor.lv < current;
  part(storey, 'figure', FigureView).show(cardId);
  part(storey, 'cardSpine', Skeleton).color = isCleared ? DIMMED : '#FFFFFF';
  part(storey, 'cloud').opacity = floor.lv > current ? 170 : 0;
  fill(storey, {
    hall: () => previewFloor(floor),
    tier: { color: floor.lv === current ? '#ffffff' : '#9aa4b8' },
    light: floor.lv === current,
    num: sprintf_g('sameless_36', floor.lv),
    pass: isCleared,
    lock: floor.lv > current,
    boss: isBoss && !isCleared,
  });
}

const Picture = ({ name }: { name: string }) => (
  <node name={name} width={600} height={FLOOR_HEIGHT + 1}>
    <Sprite frame={`sprite/trials/${name}`} />
  </node>
);

const Storey = ({ y }: { y: number }) => (
  <node name="storey" y={y}>
    <Picture name="spire" />
    <Picture name="plinth" />
    <node name="hall" width={380} height={FLOOR_HEIGHT}>
      <Picture name="tier" />
      <Glow name="light" y={-30} width={460} />
      <Figure y={-116} scale={0.34} />
      <node name="cloud" y={-30} width={560} height={300}>
        <Sprite frame="ui:glow" color="#c4d4f0" />
      </node>
      <node y={-128} width={250} height={46}>
        <Sprite frame="ui:title-plate" />
        <Title name="num" size={size.large} y={1} />
      </node>
      <Text name="pass" tid="TRIAL_CLEARED" y={-40} bold color={ink.good} {...outlined} />
      <node name="lock" y={-40} width={52} height={52}>
        <Sprite frame="ui:sign-lock" />
      </node>
      <node name="boss" x={104} y={54} width={52} height={52}>
        <Sprite frame="ui:icon-crowned-skull.cinnabar" />
      </node>
    </node>
  </node>
);

/** The current floor stands at the piece's position. */
export const Tower = (place: Place) => (
  <node {...place}>
    <node name="tower">
      <TowerView />
      {OFFSETS.map((offset) => (
        <Storey y={offset * FLOOR_HEIGHT} />
      ))}
    </node>
  </node>
);
