import { gutil_char } from '@/core/text/gutil';
import { convertIntNum, convertNum } from '@/core/text/shortNumber';
import { sprintf_g } from '@/core/text/sprintf';
import { isAlive } from '@/engine/component';
import { game } from '@/engine/game';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { stopTweens, tween } from '@/engine/tween';
import { fill, part } from '@/ui/frame/helpers/parts';
import { FightPriority } from '../layout';
import { fightAssets } from '../services/fightAssets';
import { fightSpeed } from '../services/fightSpeed';

/** Each value is the name of a template under the battle screen's "float" node. */
export enum FloatType {
  Normal = 'lbnormal',
  Critical = 'lbcritical',
  Burn = 'lbburn',
  Poison = 'lbpoison',
  Shield = 'lbshield',
  MP = 'lbmp',
  Total = 'lbcount',
  /** A dodge, or a hit that does no harm. */
  CF = 'lbcf',
  Buff = 'lbbuff',
  Buff_Inc = 'lbbuffinc',
  Buff_Dec = 'lbbuffdec',
}

/** The damage that stands for an outright kill. */
export const KILL_VALUE = -999999999;

const HEAL_TEMPLATE = 'lbtreat';
const TEXT_KINDS = [FloatType.Buff, FloatType.Buff_Inc, FloatType.Buff_Dec];
const MOST_IN_STACK = 3;
/** Seconds that a float is given to be read, however soon the next action starts. */
const READING_TIME = 0.4;
const CRITICAL_READING_TIME = 0.65;
const HALF_WIDTH = 348;

/** How far a number rises from its float point: into the gap between a token's ring and the name above it. */
export const NUMBER_RISE = 52;
/** How far below the float point a text appears: on the lower half of the portrait, below the critical stamp's word. */
const TEXT_DROP = 96;

const isKill = (value: number) => value < KILL_VALUE * 0.999 && value >= KILL_VALUE;
const shortened = (value: number) => (Math.abs(value) < 100000 ? convertIntNum(value) : convertNum(value));

function textOf(value: number, kind: FloatType): string {
  if (kind === FloatType.Normal && isKill(value)) return gutil_char('FIGHT_FLOAT_KILL');
  const signed = `${value > 0 ? '+' : ''}${shortened(value)}`;
  return kind === FloatType.MP ? sprintf_g(gutil_char('FIGHT_FLOAT_MP'), signed) : signed;
}

/** A critical number stays longer. It is stamped in place, as is one that would rise through an earlier one. */
function animate(node: Node, rise: number, isCritical: boolean, isStamped: boolean): void {
  // Floats speed up less than the battle does, so that they stay readable.
  const pace = Math.sqrt(fightSpeed.value);
  const y = node.y + rise;
  if (isStamped) node.y = y;
  node.scale = isCritical ? 1.7 : 1.25;
  tween(node)
    .to(0.16 * pace, { y, scale: 1 }, { easing: 'backOut' })
    .delay((isCritical ? 0.8 : 0.6) * pace)
    .by(0.2 * pace, { y: 6, opacity: -255 })
    .call(() => node.destroy())
    .start();
}

interface Float {
  node: Node;
  kind: FloatType;
  content: number | string;
  /** Game time. */
  shownAt: number;
  /** True once the float's action is over; it then adds no further hits to its sum. */
  isDismissed?: boolean;
}

function fadeEarly(node: Node, shownAt: number, readingTime = READING_TIME): void {
  tween(node)
    .delay(Math.max(0, shownAt + readingTime - game.time))
    .to(0.12, { opacity: 0 })
    .start();
}

/** The numbers and short texts that rise from combatants, and the running total of an action. */
export class FightFloat {
  /** The floats on screen by key, newest first. */
  private readonly _stacks = new Map<string, Float[]>();
  private _total = { key: '', value: 0, numbers: new Set<string>(), shownAt: 0 };

  /**
   * Floats with one key form a stack, in which a new one pushes the older ones away. Numbers of one kind within one
   * action add up, so that a skill of three hits shows one growing number on each target. A repeated text
   * replaces its earlier copy.
   */
  float(pos: Point, change: number | string, kind: FloatType, key = ''): void {
    const content = typeof change === 'number' ? change + this.takeSum(key, kind, change) : change;
    const isHeal = kind === FloatType.Normal && Number(content) > 0;
    const template = fightAssets.node(isHeal ? HEAL_TEMPLATE : kind);
    const panel = fightAssets.node('panel_fight');
    if (!template || !panel) return;
    const node = copyNode(template);
    panel.addChild(node);
    node.priority = FightPriority.FLOAT;
    fill(node, { '.': true, txt: typeof content === 'number' ? textOf(content, kind) : content });
    const room = HALF_WIDTH - part(node, 'txt').width / 2;
    // Both stacks grow towards the middle of the portrait, so they never reach a neighbour's name.
    const isText = TEXT_KINDS.includes(kind);
    node.setPosition(pos.x, pos.y - (isText ? TEXT_DROP : 0));
    part(node, 'line').x = Math.max(-room, Math.min(room, pos.x)) - pos.x;
    const isCritical = kind === FloatType.Critical;
    const isStamped = isCritical || (!isText && this.stackOf(key).length > 0);
    this.stack({ node, kind, content, shownAt: game.time }, key, isText ? 28 : -44);
    animate(node, isText ? 14 : NUMBER_RISE, isCritical, isStamped);
  }

  /** Fades the floats out early, to make room for those of the next action. */
  dismiss(): void {
    for (const float of [...this._stacks.values()].flat()) {
      const readingTime = float.kind === FloatType.Critical ? CRITICAL_READING_TIME : READING_TIME;
      if (!float.isDismissed) fadeEarly(float.node, float.shownAt, readingTime);
      float.isDismissed = true;
    }
    const total = fightAssets.node(FloatType.Total);
    if (total?.active) fadeEarly(total, this._total.shownAt);
  }

  clear(): void {
    for (const { node } of [...this._stacks.values()].flat()) node.destroy();
    this._stacks.clear();
    const total = fightAssets.node(FloatType.Total);
    if (!total) return;
    stopTweens(total);
    total.active = false;
  }

  /** Whether a float of the current action with this key is on screen. */
  isShown(key: string): boolean {
    return this.stackOf(key).some(({ isDismissed }) => !isDismissed);
  }

  private stackOf(key: string): Float[] {
    return this._stacks.get(key)?.filter(({ node }) => isAlive(node)) ?? [];
  }

  /** Removes the number that a change adds to, and returns its value. */
  private takeSum(key: string, kind: FloatType, change: number): number {
    const earlier = this.stackOf(key).find(
      (float) => float.kind === kind && !float.isDismissed && Number(float.content) * change > 0,
    );
    earlier?.node.destroy();
    return Number(earlier?.content ?? 0);
  }

  private stack(float: Float, key: string, shift: number): void {
    if (typeof float.content === 'string')
      this.stackOf(key)
        .find(({ content }) => content === float.content)
        ?.node.destroy();
    const older = this.stackOf(key);
    for (const { node } of older.splice(MOST_IN_STACK - 1)) node.destroy();
    older.forEach(({ node }, index) => {
      tween(part(node, 'line'))
        .to(0.08, { y: shift * (index + 1) })
        .start();
    });
    this._stacks.set(key, [float, ...older]);
  }

  /** Adds to the total of an action. `numbers` names the floats that it sums, since the total of a single one says nothing. */
  addToTotal(value: number, numbers: readonly string[], key: string): void {
    const node = fightAssets.node(FloatType.Total);
    if (!node || isKill(value)) return;
    const earlier = key === this._total.key ? this._total : { value: 0, numbers: [] };
    const sum = earlier.value + value;
    this._total = { key, value: sum, numbers: new Set([...earlier.numbers, ...numbers]), shownAt: game.time };
    if (this._total.numbers.size < 2) return;
    fill(node, {
      '.': true,
      caption: { tid: sum > 0 ? 'FIGHT_FLOAT_HEALED' : 'FIGHT_FLOAT_TOTAL' },
      txt: { text: shortened(Math.abs(sum)), color: sum > 0 ? '#9cf5a0' : '#ffd873' },
    });
    stopTweens(node);
    node.opacity = 255;
    node.scale = 1.25;
    tween(node).to(0.12, { scale: 1 }).delay(1).to(0.25, { opacity: 0 }).set({ active: false }).start();
  }
}

export const fightFloat = new FightFloat();
