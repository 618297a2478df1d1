import type { Rect } from '@/engine/math';
import { fill, isAlive, type Node, part } from '@/ui';
import { EMgr, EXlsName, gd, gmgr, gxls } from '@/game';
import { Timer } from '@/core/time/timer';
import { IThing } from '@/world/iso/isoThings';
import type { IsoItemInfo } from '@/world/iso/isoTypes';
import { zMWarMgr } from '../zMWarMgr';
import type { EJmWarGridType, WarBuilding } from '../warTypes';

/** The frame of a gate or tower on the map, which its row's model names. */
export const gateLook = (gridId: number): string =>
  `warLand:${gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, gridId)?.model ?? 'gate0'}`;

/** What buildings and towers have in common: a record that names their holder, and a warning while they are attacked. */
export abstract class PlaceThing extends IThing {
  private readonly timers = new Map<string, Timer>();

  constructor(data: IsoItemInfo, node: Node, key: string) {
    super(data, node, key);
    this.refresh();
  }

  /** Runs before the fields of a subclass are set. */
  protected abstract draw(node: Node, record: WarBuilding): void;

  /** A place without a record ends. */
  override refresh(): void {
    const record = zMWarMgr.getBuidInfo(this.key);
    if (record && isAlive(this._node)) this.draw(this._node, record);
    else this.destroy();
  }

  override destroy(): void {
    for (const timer of this.timers.values()) timer.stop();
    super.destroy();
  }

  /** The room for its names above the roof, in the map's space. A gate that nobody holds has none. */
  get nameplate(): Rect | undefined {
    const node = this._node;
    if (!isAlive(node) || !part(node, 'name').activeInHierarchy) return undefined;
    return { x: node.x - 115, y: node.y + 100, width: 230, height: 90 };
  }

  protected get isOwn(): boolean {
    return zMWarMgr.getBuidInfo(this.key)?.jmId === gmgr.get(EMgr.ZONG_MEN).id;
  }

  /** Shows a part until a time, or while the test holds. */
  protected showUntil(path: string, endTs: number, test = () => true): void {
    const isShown = () => endTs > gd.sysTs && test();
    this.timers.get(path)?.stop();
    const update = () => {
      if (!isAlive(this._node)) return;
      const shown = isShown();
      fill(this._node, { [path]: shown });
      if (!shown) this.timers.get(path)?.stop();
    };
    this.timers.set(path, Timer.sec().then(update).start(true));
  }

  protected showWarning(path: string, type: EJmWarGridType): void {
    const { endTs = 0 } = zMWarMgr.getIsVailWarn(this.key, [type]) ?? {};
    this.showUntil(path, endTs, () => !!zMWarMgr.getBuidInfo(this.key)?.jmId);
  }
}
