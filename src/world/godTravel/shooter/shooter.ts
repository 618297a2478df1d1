import { getRandomWeight } from '@/core/math/random';
import { uisize } from '@/core/start/view';
import { clamp } from '@/engine/math';
import type { PrefabElement } from '@/engine/prefab/element';
import { type Node, part, UIBase } from '@/ui';
import { actionData } from '../actionData';
import { AITreeType, type MowMonsterRow, ShenYouEvent } from '../godTravelTypes';
import type { ActorId } from '../treeNodeComponent';
import { ActorPool } from './actors/actorPool';
import { PfSYMonster } from './actors/pfSYMonster';
import { PfSYNum } from './actors/pfSYNum';
import { PfSYRewardBox } from './actors/pfSYRewardBox';

/** The most drops, and the most damage numbers, that show at once. */
const EFFECTS = 16;

const draw = (pairs: readonly [id: number, weight: number][] = []): number | undefined =>
  getRandomWeight(pairs.map(([id, weight]) => ({ id, weight })))[0]?.id;

export interface ShooterOptions {
  /** Without a row no monsters come. */
  xlsConf: MowMonsterRow | undefined;
  /** The node that the drops fly to. */
  target: Node;
  onCollect(): void;
}

/** The field of the shooter. It spawns monsters, their drops and the damage numbers; none of it reaches the server. */
export class Shooter extends UIBase {
  player!: Node;
  pfMonster!: PrefabElement;
  pfSYRewardBox!: PrefabElement;
  pfSYTipNum!: PrefabElement;

  private options!: ShooterOptions;
  private monsterPool!: ActorPool<PfSYMonster>;
  private rewardBoxPool!: ActorPool<PfSYRewardBox>;
  private tipNumPool!: ActorPool<PfSYNum>;

  override init(options: ShooterOptions): void {
    this.options = options;
    actionData.clear();
    actionData.playerNode = this.player;
    const { num = 0, numMax = 0 } = options.xlsConf ?? {};
    const { monsterMap, rewardMap, tipNumMap } = actionData;
    this.monsterPool = new ActorPool(PfSYMonster, this.pfMonster, part(this, 'monsters'), monsterMap, numMax + num);
    this.rewardBoxPool = new ActorPool(PfSYRewardBox, this.pfSYRewardBox, part(this, 'rewards'), rewardMap, EFFECTS);
    this.tipNumPool = new ActorPool(PfSYNum, this.pfSYTipNum, part(this, 'tipNums'), tipNumMap, EFFECTS);
    this.on(ShenYouEvent.ActionDeath, this.onDeath);
    this.on(ShenYouEvent.ActionTipNum, this.showNumber);
    this.creatMonsterNode();
    if (options.xlsConf) this.schedule(this.creatMonsterNode, options.xlsConf.time);
  }

  override onRemove(): void {
    // The screen may have been opened again in the frame in which it closed.
    if (actionData.playerNode === this.player) actionData.clear();
  }

  /** The cap is tested only before a batch, so a batch may pass it. */
  private creatMonsterNode(): void {
    const row = this.options.xlsConf;
    if (!row || actionData.monsterMap.count >= row.numMax) return;
    for (let spawned = 0; spawned < row.num; spawned++) {
      const monsterID = draw(row.globalMonster);
      if (monsterID) this.monsterPool.take().init({ monsterID });
    }
  }

  private onDeath({ type, id }: { type: AITreeType; id: ActorId }): void {
    if (type === AITreeType.Monster) this.dropReward(this.monsterPool.release(id));
    else if (type === AITreeType.TipNum) this.tipNumPool.release(id);
    else if (type === AITreeType.Reward && this.rewardBoxPool.release(id)) this.options.onCollect();
  }

  private dropReward(monster: Node | undefined): void {
    const rewardID = draw(this.options.xlsConf?.reward);
    if (!monster || !rewardID) return;
    const box = this.rewardBoxPool.take();
    box.node.setPosition(monster.x, monster.y);
    box.init({ rewardID, targetPos: this.node.toLocal(this.options.target.worldPosition) });
  }

  private showNumber({ node, harmNum }: { node: Node; harmNum: number }): void {
    const number = this.tipNumPool.take();
    number.init({ harmNum });
    // Monsters are hit as they come in from the side, where a centred number would be cut off.
    const reach = (uisize().width - number.width) / 2;
    number.node.setPosition(clamp(node.x, -reach, reach), node.y + node.height * node.anchorY);
  }
}
