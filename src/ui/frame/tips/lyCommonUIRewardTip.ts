import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { direction, distance, type Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { shuffled } from '@/core/math/random';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';

/** A reward that leaves its cell on the screen. */
export interface RewardMove {
  itemID: number;
  worldPosition: Point;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    'common-reward-item-move': RewardMove[];
  }
}

/** Where an item is kept, according to its table row. */
const MONEY = 1;
const BAG = 2;

const STREAK_LENGTH = 425;
/** The total time over which the streaks start, and the longest gap between two. */
const STAGGER_TIME = 0.32;
const MOST_STAGGER = 0.06;
const LIFE = 1;

/** Rewards fly from their cells to the money bar or the bag. */
export class LyCommonUIRewardTip extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  /** The parent of the pooled streaks. Their number limits how many are drawn at once. */
  lines!: Node;
  moneyN!: Node;
  bagN!: Node;

  override start(): void {
    this.on('common-reward-item-move', this.play);
    this.node.active = false;
  }

  private play(rewards: RewardMove[]): void {
    const lines = this.lines;
    this.node.active = true;
    this.unscheduleAll();
    for (const line of lines.children) {
      line.active = false;
      line.getComponent(Skeleton)!.clear();
    }
    const kinds = rewards.map(
      ({ itemID }) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, itemID)?.coordType || BAG,
    );
    this.showTarget(this.moneyN, kinds.includes(MONEY));
    this.showTarget(this.bagN, kinds.includes(BAG));

    const slots = shuffled([...rewards.keys()]);
    const stagger = Math.min(MOST_STAGGER, STAGGER_TIME / rewards.length);
    rewards.slice(0, lines.children.length).forEach(({ worldPosition }, index) => {
      const line = lines.children[index]!;
      const target = kinds[index] === MONEY ? this.moneyN : this.bagN;
      line.position = lines.toLocal(worldPosition);
      line.getComponent(Skeleton)!.onEvent = (event) => {
        if (event.includes('fire')) this.burst(target);
      };
      this.scheduleOnce(() => this.fly(line, target), stagger * slots[index]!);
    });
    this.scheduleOnce(() => {
      this.unscheduleAll();
      // Opening the overlays again reactivates this node, so the targets are hidden too.
      this.moneyN.active = this.bagN.active = false;
      this.node.active = false;
    }, LIFE);
  }

  private showTarget(target: Node, shown: boolean): void {
    target.active = shown;
    target.childByName('skeBoom')!.active = false;
  }

  /** Turns the streak towards its target and stretches it to reach there. */
  private fly(line: Node, target: Node): void {
    const from = line.worldPosition;
    const to = target.worldPosition;
    line.angle = direction(from, to);
    line.scale = distance(from, to) / STREAK_LENGTH;
    line.active = true;
    line.getComponent(Skeleton)!.play('animation');
  }

  private burst(target: Node): void {
    const boom = target.childByName('skeBoom')!;
    boom.active = true;
    boom.angle = Math.random() * 360;
    boom.getComponent(Skeleton)!.play('animation');
  }
}
