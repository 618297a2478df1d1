import { EXlsName, gxls } from '@/game';
import { Atlas } from '@/core/constants/assetNames';
import { uisize } from '@/core/start/view';
import { containsPoint, distance, type Point } from '@/engine/math';
import { type Node, type Sprite, stopTweens, tween } from '@/ui';
import { actionData } from '../../actionData';
import { AITreeType } from '../../godTravelTypes';
import type { Hit, TreeNodeData } from '../../treeNodeComponent';
import { monsterTree } from '../trees';
import { Actor } from './actor';

/** A monster with this many hit points has the size of its prefab. */
const HP_AT_FULL_SIZE = 800;
const LEAST_HP = 2;
const SPAWN_MARGIN = 50;
const SPAWN_DRAWS = 4;
const REACTION_SECONDS = 0.1;

const randomSign = () => (Math.random() < 0.5 ? -1 : 1);

/** A point just beyond an edge of the screen. */
function randomPos(): Point {
  const { width, height } = uisize();
  const [signX, signY, along] = [randomSign(), randomSign(), Math.random()];
  return along < 0.5
    ? { x: signX * (width / 2 + SPAWN_MARGIN), y: (along * signY * height) / 2 }
    : { x: (along * signX * width) / 2, y: signY * (height / 2 + SPAWN_MARGIN) };
}

/** The point `length` units from `from` towards `to`; a negative length leads away. */
function towards(from: Point, to: Point, length: number): Point {
  const share = length / (distance(from, to) || Infinity);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}

/** A monster that closes in on the player. Its size shows its hit points. */
export class PfSYMonster extends Actor {
  override readonly aiTreeNodeData: TreeNodeData = {
    aiType: AITreeType.Monster,
    id: 0,
    targetType: AITreeType.Player,
    targetID: 0,
    walkSpeed: 1,
  };
  override hp = LEAST_HP;
  override hitteds: Hit[] = [];
  headIcon!: Sprite;
  /** The flash of a hit. */
  headIcon3!: Node;

  override init({ monsterID }: { monsterID: number }): void {
    stopTweens(this.node);
    this.node.opacity = 255;
    this.place();
    this.resetData(monsterID);
    this.startTree(monsterTree);
  }

  /** A jab, which does no damage. */
  override actionAttck(done: () => void): void {
    const home = this.node.position;
    tween(this.node)
      .to(0.5, towards(home, actionData.playerNode ?? home, 10), { easing: 'cubicIn' })
      .to(0.1, home)
      .call(done)
      .start();
  }

  override actionBeAttacked({ pos }: Hit, done: () => void): void {
    stopTweens(this.headIcon3);
    tween(this.headIcon3).set({ active: true, opacity: 255 }).to(0.5, { opacity: 0 }).set({ active: false }).start();
    if (!pos) return this.scheduleOnce(done, REACTION_SECONDS);
    stopTweens(this.node);
    tween(this.node)
      .to(0.5, towards(this.node, pos, -30), { easing: 'quartOut' })
      .call(done)
      .start();
  }

  override actionDeath(done: () => void): void {
    stopTweens(this.node);
    tween(this.node)
      .to(1, { opacity: 0, scale: this.node.scaleX * 0.6 }, { easing: 'quadOut' })
      .call(done)
      .start();
  }

  private place(): void {
    const player = actionData.getNode(AITreeType.Player, 0);
    if (!player) return;
    let point = randomPos();
    for (let draws = 1; draws < SPAWN_DRAWS && containsPoint(player.bounds(), point); draws++) point = randomPos();
    this.node.position = point;
  }

  private resetData(monsterID: number): void {
    const { getter } = gxls;
    const row = getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, monsterID);
    const head = getter.getByIdAndName(EXlsName.CARD_BASE, row?.card)?.cardHeadCircle;
    this.headIcon.frame = head ? `${Atlas.USERICON}:${head}` : null;
    const hpId = getter.getIdByAttr('hp');
    this.hp = row?.attr?.find(([id]) => id === hpId)?.[1] || LEAST_HP;
    this.hitteds.length = 0;
    const scale = this.hp / HP_AT_FULL_SIZE;
    this.node.scale = scale;
    this.aiTreeNodeData.endDistance = (this.node.width / 2) * scale + 100;
  }
}
