/*
 * Draws the wheel and moves its needle to the cell of a result. The owner calls `appear` first,
 * then `playAnim` and, when that reports its end, `setSel` for each result, and `vanish` to close.
 * While the needle turns, each update lights the sector under it and bumps a cell on entering its
 * sector. The ring's angle is the only record of where the needle stands, and the cell helpers are
 * shared with other compass views.
 */
import { assign } from '@/core/data/objects';
import { Particles } from '@/engine/draw/particles';
import type { Point } from '@/engine/math';
import { Component, type Node, Skeleton, stopTweens, tween } from '@/ui';
import { Glow, type Place, ref, Sprite } from '@/ui/kit';
import { CELL_COUNT } from '../compassTypes';

const CELL_ANGLE = 360 / CELL_COUNT;
const CELL_RADIUS = 221;

export const CELL_INDEXES = Array.from({ length: CELL_COUNT }, (_, index) => index);
/**
 * An index outside the wheel falls back to the frame of cell 0, so -1 for an unset wish still
 * names a picture.
 */
export const cellFrame = (index: number): string => `compass:cell${CELL_INDEXES.includes(index) ? index : 0}`;

/** Where a cell lies from the wheel's centre. The cells run anticlockwise from the top. */
export function cellPlace(index: number): Point {
  // With eight cells, index 2 gives 90 degrees and so x = -221 and y = 0, directly left of the
  // centre.
  const angle = (index * CELL_ANGLE * Math.PI) / 180;
  return { x: -CELL_RADIUS * Math.sin(angle), y: CELL_RADIUS * Math.cos(angle) };
}

/**
 * The remainder keeps the sign of a negative angle, hence the second step: -90 becomes 270, and
 * 450 becomes 90.
 */
const withinTurn = (angle: number) => ((angle % 360) + 360) % 360;

/** The plate with its eight cells, and the ring that carries the needle. */
export class WheelView extends Component {
  plate!: Skeleton;
  zi!: Skeleton;
  ceils!: Node;
  /** Lights the sector that the needle points at. */
  beam!: Node;
  selectNode!: Node;
  trail!: Particles;
  burst!: Particles;

  /**
   * `onEnd` waits for the plate's entrance only. The cells pop up one after another on their own
   * timers, 0.05 seconds apart.
   */
  appear(onEnd: () => void): void {
    this.plate.play('chuxian', false, () => {
      this.plate.play('xunhuan', true);
      onEnd();
    });
    this.zi.play('chuxianzi|xunhuanzi');
    this.ceils.children.forEach((cell, index) => {
      cell.scale = 0;
      tween(cell)
        .delay(0.5 + 0.05 * index)
        .to(0.3, { scale: 1 }, { easing: 'backOut' })
        .start();
    });
  }

  vanish(onEnd: () => void): void {
    // The turn has to stop before the beam is hidden, because its next update would light the beam
    // again.
    stopTweens(this.zi.node);
    for (const node of [this.ceils, this.zi.node, this.beam, this.selectNode]) node.active = false;
    this.plate.play('xiaoshi', false, onEnd);
  }

  /** Turns the needle onto a cell and calls `onEnd` once. The first turn of a batch goes around, later ones go straight. */
  playAnim(index: number, isFirst: boolean, onEnd: () => void): void {
    const ring = this.zi.node;
    this.selectNode.active = false;
    stopTweens(ring);
    const start = (ring.angle = withinTurn(ring.angle));
    // The start lies from 0 up to 360, so subtracting 720 makes the first turn run down through
    // more than one full circle. From 90 to cell 2 of eight the target is -630: the needle runs
    // 675 degrees to -585 in about 0.84 seconds, swings past to -655 and springs back to -630.
    const target = CELL_ANGLE * index - (isFirst ? 720 : 0);
    // A needle that already stands on the cell ends the turn at once, so `onEnd` can run before
    // this method returns.
    if (start === target) return onEnd();

    const onUpdate = () => this.lightSector();
    const turn = tween(ring);
    if (isFirst) {
      turn.to((start - target - 45) / 800, { angle: target + 45 }, { onUpdate });
      turn.to(0.2, { angle: target - 25 }, { easing: 'sineOut', onUpdate });
    } else {
      const angle = target + 25 * Math.sign(start - target);
      turn.to((Math.abs(start - target) + 25) / 900, { angle }, { onUpdate });
    }
    this.trail.restart();
    turn
      .call(() => this.trail.stop())
      .to(isFirst ? 1 : 0.5, { angle: target }, { easing: 'elasticOut', onUpdate })
      .call(onEnd)
      .start();
  }

  /** Marks the cell on which the needle has stopped. */
  setSel(index: number, isFast: boolean): void {
    const { selectNode } = this;
    const seconds = isFast ? 0.25 : 0.5;
    stopTweens(selectNode);
    Object.assign(selectNode, { active: true, position: cellPlace(index), scale: 1.8 });
    tween(selectNode).to(seconds, { scale: 1 }, { easing: 'cubicOut' }).start();
    // This also shows the beam when no turn has lit it yet. It comes before the bump because it
    // may bump the same cell more weakly, and the later bump replaces the earlier one.
    this.lightSector();
    this.bump(index, 1.35, seconds);
    this.burst.restart();
  }

  private lightSector(): void {
    // The nearest cell wins, and the last remainder closes the circle: with eight cells, 340
    // degrees rounds to 8 and becomes cell 0.
    const index = Math.round(withinTurn(this.zi.node.angle) / CELL_ANGLE) % CELL_COUNT;
    const angle = index * CELL_ANGLE;
    // This runs on every update of a turn, so a bump without a change of sector would restart
    // again and again and the cell could not shrink back.
    if (angle !== this.beam.angle) this.bump(index, 1.15, 0.25);
    assign(this.beam, { active: true, angle });
  }

  private bump(index: number, scale: number, seconds: number): void {
    const cell = this.ceils.children[index]!;
    stopTweens(cell);
    cell.scale = scale;
    tween(cell).to(seconds, { scale: 1 }, { easing: 'backOut' }).start();
  }
}

/**
 * The cells must stay in index order, because the view finds them by child position. The trail
 * hangs on the ring and so turns with the needle, and the beam's anchor at its lower edge lets it
 * swing around the wheel's centre.
 */
export const Wheel = (place: Place) => (
  <node name="wheel" {...place}>
    <WheelView
      plate={ref('./plate', Skeleton)}
      zi={ref('./zi', Skeleton)}
      ceils={ref('./ceils')}
      beam={ref('./beam')}
      selectNode={ref('./selectNode')}
      trail={ref('./zi/trail', Particles)}
      burst={ref('./selectNode/burst', Particles)}
    />
    <node name="plate">
      <Skeleton path="spine/compass/wheel" />
    </node>
    <node name="beam" width={220} height={290} anchorY={0} active={false}>
      <Sprite frame="compass:beam" color="#ffd98a" blend="add" alpha={170} />
    </node>
    <node name="selectNode" active={false}>
      <Glow width={260} />
      <node width={140} height={140}>
        <Sprite frame="compass:orbit" blend="add" />
      </node>
      <node name="burst">
        <Particles
          playing={false}
          color="#ffe6a8"
          rate={400}
          duration={0.08}
          speed={300}
          speedSpread={140}
          life={0.6}
          trail={false}
        />
      </node>
    </node>
    <node name="ceils">
      {CELL_INDEXES.map((index) => (
        <node name={`ceil${index}`} width={104} height={104} {...cellPlace(index)}>
          <Sprite frame={cellFrame(index)} />
        </node>
      ))}
    </node>
    <node name="zi">
      <Skeleton path="spine/compass/ring" />
      <node name="trail" y={170}>
        <Particles
          playing={false}
          color="#ffd98a"
          rate={150}
          direction={170}
          directionSpread={20}
          speed={260}
          life={0.35}
          trail={false}
        />
      </node>
    </node>
  </node>
);
