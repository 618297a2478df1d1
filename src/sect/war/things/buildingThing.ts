import { gd, gui, gutil_char, sprintf_g } from '@/game';
import { serverNameOf } from '@/ranks/rankTexts';
import { copyNode, fill, type Node, part, Skeleton, tween } from '@/ui';
import { ZMWarTranEffectData } from '../warRules';
import { EJmWarBuildingStatus, EJmWarGridType, EJmWarItemId, type WarBuilding } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { gateLook, PlaceThing } from './placeThing';

const { DESTROY, PREVIEW } = EJmWarBuildingStatus;

/** A gate that was as weak as this has been stormed; otherwise its sect has moved away. */
const WEAK = 0.5;

/** A gate: the base of the sect that holds it. */
export class BuildingThing extends PlaceThing {
  /** How it was drawn last. The base class draws before fields are set, so this one has no initial value. */
  declare private last: WarBuilding | undefined;

  active(): void {
    if (zMWarMgr.getBuidInfo(this.key)?.status === DESTROY) gui.tidTip('LYZMWARBUID_25');
    else gui.openLayer('lyZMWarBuid', this.key);
  }

  protected override draw(node: Node, record: WarBuilding): void {
    const { status, jmId, effects = [] } = record;
    const isDestroyed = status === DESTROY;
    const shield = effects
      .map(ZMWarTranEffectData)
      .find(({ id, endTs }) => id === EJmWarItemId.TDTS && endTs > gd.sysTs);
    if (shield) part(node, 'godDefend', Skeleton).play('animation', true);
    this.showUntil('godDefend', shield?.endTs ?? 0);
    const look = gateLook(this._data!.id);
    fill(node, {
      emptyBuiding: { show: !isDestroyed && !jmId, frame: `${look}-free` },
      buiding: { show: !isDestroyed && !!jmId, frame: look },
      destroyBuiding: isDestroyed,
      disappearing: status === PREVIEW,
      msgContent: !!jmId && !isDestroyed,
    });
    if (jmId) this.drawHolder(node, record);
    const { jmId: holder, bossRate = 1, status: before } = this.last ?? {};
    this.last = { ...record };
    if (holder && before !== DESTROY && (isDestroyed || (!jmId && bossRate < WEAK))) this.fall(node);
    this.showWarning('msgContent/warTag', EJmWarGridType.BUILDING);
  }

  /** The gate trembles and breaks down in flames, and what is left of it appears. */
  private fall(node: Node): void {
    const left = part(node, this.last?.status === DESTROY ? 'destroyBuiding' : 'emptyBuiding');
    left.opacity = 0;
    // A copy falls, because somebody may move in meanwhile, and the map may use the node for another gate.
    const held = part(node, 'buiding');
    const gate = copyNode(held);
    gate.active = true;
    node.addChild(gate, held.siblingIndex + 1);
    tween(gate)
      .to(0.12, { x: 5 })
      .to(0.12, { x: -5 })
      .to(0.12, { x: 4 })
      .call(() => {
        fill(node, { flames: true });
        part(node, 'flames', Skeleton).play('animation', false);
      })
      .to(0.5, { x: 0, y: gate.y - 44, scaleY: 0.35, opacity: 0 }, { easing: 'quadIn' })
      .call(() => gate.destroy())
      .start();
    tween(left).delay(0.6).to(0.5, { opacity: 255 }).start();
  }

  private drawHolder(node: Node, { jmName = '', sid, isFound, isSign, bossRate = 1 }: WarBuilding): void {
    const [, own, enemy] = gutil_char<string[]>('LYZMWAR_0');
    const { isOwn } = this;
    fill(node, {
      'msgContent/state': { text: isOwn ? own : enemy, color: isOwn ? '#63e172' : '#ff7358' },
      'msgContent/serveName': sprintf_g('sameless_134', `${serverNameOf(sid)} ${sid}`),
      'msgContent/name': jmName,
      'msgContent/noEyeTag': !isFound && !isOwn,
      'msgContent/tag': !!isSign,
      'msgContent/pro': { progress: bossRate },
      'msgContent/flag': { frame: `warLand:flag-${isOwn ? 'own' : 'enemy'}` },
    });
  }
}
