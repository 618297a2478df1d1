import { gd, gui, gutil_char, sprintf_g } from '@/game';
import { serverNameOf } from '@/ranks/rankTexts';
import { fill, type Node, part, Skeleton } from '@/ui';
import { ZMWarTranEffectData } from '../warRules';
import { EJmWarBuildingStatus, EJmWarGridType, EJmWarItemId, type WarBuilding } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { gateLook } from './looks';
import { PlaceThing } from './placeThing';

const { DESTROY, PREVIEW } = EJmWarBuildingStatus;

/** A gate: the base of the sect that holds it. */
export class BuildingThing extends PlaceThing {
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
    this.showWarning('msgContent/warTag', EJmWarGridType.BUILDING);
  }

  private drawHolder(node: Node, { jmName = '', sid, isFound, isSign, bossRate = 1 }: WarBuilding): void {
    const [, own, enemy] = gutil_char<string[]>('LYZMWAR_0');
    const { isOwn } = this;
    fill(node, {
      'msgContent/state': { text: isOwn ? own : enemy, color: isOwn ? '#63e172' : '#ff7358' },
      'msgContent/serveName': sprintf_g('sameless_134', `${serverNameOf(sid)}${sid}`),
      'msgContent/name': jmName,
      'msgContent/noEyeTag': !isFound && !isOwn,
      'msgContent/tag': !!isSign,
      'msgContent/pro': { progress: bossRate },
      'msgContent/flag': { frame: `warLand:flag-${isOwn ? 'own' : 'enemy'}` },
    });
  }
}
