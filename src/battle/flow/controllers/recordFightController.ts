import type { PrepareData } from '../flowTypes';
import { sideOfText } from '../enemySide';
import { rulesOf } from './fightController';
import { IFightController } from './iFightController';

/** Plays a battle that the server has stored. It is started by `fightMgr.playRecord` and has no result layer. */
export class RecordFightController extends IFightController {
  override readonly isQuick = true;

  override do(): void {}

  override onPrepare(stored: PrepareData & { self?: string }): boolean {
    const own = sideOfText(stored.self);
    const enemy = sideOfText(stored.target);
    return !!own && !!enemy && this.playLocal([own, enemy], rulesOf(stored));
  }

  override finish(): void {
    this.leave();
  }
}
