import { EGender } from '@/core/constants/gameCodes';
import { uisize } from '@/core/start/view';
import { clamp } from '@/engine/math';
import type { PrefabElement } from '@/engine/prefab/element';
import { userMgr } from '@/player/userMgr';
import { type Node, type Sprite, stopTweens, tween } from '@/ui';
import { TITLE_BAR } from '@/ui/kit';
import { actionData } from '../../actionData';
import { AITreeType, ShenYouEvent } from '../../godTravelTypes';
import { ITreeNodeComponet, type TreeNodeData } from '../../treeNodeComponent';
import { sqCreatePlayerData } from '../syParser';
import { playerTree } from '../trees';
import { Actor } from './actor';
import { ActorPool } from './actorPool';
import { PfSYPlayerBullet } from './pfSYPlayerBullet';

const VOLLEY = 1;
const CAST_SECONDS = 0.1;
/** How high the clouds rise at the screen's lower edge. */
const CLOUDS = 200;
/** The most bullets that are under way at once. */
const BULLETS = 24;

/** The player's spirit. It fires single swords, and a volley for each skill charge. */
export class PfSYPlayer extends Actor {
  override readonly aiTreeNodeData: TreeNodeData = {
    aiType: AITreeType.Player,
    id: 0,
    targetType: AITreeType.None,
    targetID: 0,
    skills: [],
    attackRange: 250,
    moving: false,
  };
  pfBullet!: PrefabElement;
  bulletParent!: Node;
  icon!: Sprite;
  /** The male and the female figure. */
  iconSFs: string[] = [];
  /** The ring that spreads from the figure at each cast. */
  wave!: Node;

  private readonly xlsConf = sqCreatePlayerData();
  private bulletPool!: ActorPool<PfSYPlayerBullet>;

  override onInit(): void {
    const { aiTreeNodeData: data, xlsConf } = this;
    data.attackDuration = xlsConf.ordinaryColdTime;
    this.bulletPool = new ActorPool(PfSYPlayerBullet, this.pfBullet, this.bulletParent, actionData.bulletMap, BULLETS);
    this.icon.frame = this.iconSFs[userMgr.gender === EGender.MALE ? 0 : 1]!;
    this.schedule(() => data.skills!.push(VOLLEY), xlsConf.skillColdTime);
    this.on(ShenYouEvent.ActionDeath, ({ type, id }) => {
      if (type === AITreeType.Bullet) this.bulletPool.release(id);
    });
    this.startTree(playerTree);
  }

  /** Neither the joystick nor a chase takes the figure off the sky between the title bar and the clouds. */
  override lateUpdate(): void {
    const { node } = this;
    const { width, height } = uisize();
    const mostX = (width - node.width) / 2;
    const mostY = (height - node.height) / 2;
    node.setPosition(clamp(node.x, -mostX, mostX), clamp(node.y, CLOUDS - mostY, mostY - TITLE_BAR));
  }

  override actionAttck(done: () => void): void {
    this.creatBullets(1, this.xlsConf.ordinaryattack);
    this.scheduleOnce(done, CAST_SECONDS);
  }

  override actionSkill(skill: number, done: () => void): void {
    if (skill !== VOLLEY) return this.actionAttck(done);
    this.creatBullets(this.xlsConf.skillBulletNum, this.xlsConf.skillattack);
    this.scheduleOnce(done, CAST_SECONDS);
  }

  /** Each bullet aims at another monster, nearest first. Those left over aim at the nearest. */
  private creatBullets(count: number, attackNum: number): void {
    const monsters = actionData.getMostCloseMonsters(count);
    if (!monsters.length) return;
    for (let index = 0; index < count; index++) {
      const target = (monsters[index] ?? monsters[0]!).getComponent(ITreeNodeComponet)!;
      const bullet = this.bulletPool.take();
      bullet.node.setPosition(this.node.x, this.node.y);
      bullet.init({ targetID: target.aiTreeNodeData.id, attackNum });
    }
    stopTweens(this.wave);
    tween(this.wave)
      .set({ scaleX: 0.6, scaleY: 0.6, opacity: 255 })
      .to(count > 1 ? 0.6 : 0.3, { scale: count > 1 ? 4.5 : 1.5, opacity: 0 }, { easing: 'quadOut' })
      .start();
  }
}
