import { gui, gutil_char } from '@/game';
import { fill, type Node } from '@/ui';
import { EJmWarGridType, type WarBuilding } from '../warTypes';
import { gateLook, PlaceThing } from './placeThing';

const COLORS = ['#f4bc51', '#63e172', '#ff7358'];

/** A tower, which any sect can take. */
export class TowerThing extends PlaceThing {
  active(): boolean {
    gui.openLayer('lyZMWarBuid', this.key);
    return false;
  }

  protected override draw(node: Node, { jmId, jmName, isSign }: WarBuilding): void {
    const state = !jmId ? 0 : this.isOwn ? 1 : 2;
    fill(node, {
      picture: { frame: gateLook(this._data!.id) },
      state: { text: gutil_char<string[]>('LYZMWAR_0')[state], color: COLORS[state] },
      name: jmName || gutil_char('LYZMWAR_1'),
      tag: !!isSign,
    });
    this.showWarning('warTag', EJmWarGridType.TOWER);
  }
}
