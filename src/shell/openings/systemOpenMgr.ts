import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import type { Reply } from '@/core/events/reply';
import { EMgr, IManager } from '@/core/registry';
import { gnet } from '@/net/gnet';
import { PointEvent } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority } from '../popUps/sequenceLayerMgr';
import { SystempOpenEvent, SystempOpenProto, type UserGlobal } from './openingEvents';

declare module '@/core/registry' {
  interface Managers {
    systemOpen: SystemOpenManger;
  }
}

/** Developers' switch, in the device's storage: nothing is announced. */
const IS_QUIET = '_$NewSystem';

/** Announces each function once, when its link opens. */
export class SystemOpenManger extends IManager {
  /** Announced already. */
  private funcOpen: number[] = [];
  /** Not announced yet. */
  private xlsIds: number[] = [];
  /** Open, and about to be announced. */
  needOpenIds: number[] = [];

  constructor() {
    super(EMgr.SYSTEM_OPEN);
    this.on([PointEvent.CHANGE, SystempOpenEvent.FUN_COPEN]);
    this.onproto(SystempOpenProto);
  }

  /** At each login. */
  setData({ funcOpen = [] }: UserGlobal): void {
    this.needOpenIds = [];
    this.funcOpen = [...funcOpen];
    this.init();
  }

  override init(): void {
    const ids = Object.keys(gxls.getter.getConfigByName(EXlsName.FUNCTION_OPEN) ?? {}).map(Number);
    this.xlsIds = ids.filter((id) => !this.funcOpen.includes(id));
  }

  /** The player sees it. */
  recordFuncId(id: number): void {
    if (!this.funcOpen.includes(id)) this.funcOpen.push(id);
    this.needOpenIds = this.needOpenIds.filter((other) => other !== id);
    this.xlsIds = this.xlsIds.filter((other) => other !== id);
  }

  /** Counts everything as announced. */
  endShow(): void {
    gnet.send(SystempOpenProto.RECORD_FUN_COPEN, { ids: this.xlsIds }, true);
  }

  override onEvents(name: string): void {
    const isQuiet = gd.local.get(IS_QUIET, false);
    if (name === PointEvent.CHANGE) {
      if (!isQuiet) this.announce();
    } else if (isQuiet) {
      this.xlsIds = [];
      this.needOpenIds = [];
    } else this.init();
  }

  private announce(): void {
    const opened = this.xlsIds.filter((id) => {
      const link = gxls.getter.getByIdAndName(EXlsName.FUNCTION_OPEN, id)?.linkId;
      return link && !this.needOpenIds.includes(id) && uiLink.checkLink(link);
    });
    this.needOpenIds.push(...opened);
    const [first] = this.needOpenIds;
    if (first)
      sequenceLayerMgr.add({ layerName: 'lyNewSystem', priority: SequenceLayerPriority.AFTERUPLV, parm: first });
  }

  override onRecv(_route: string, { rc, body }: Reply<typeof SystempOpenProto.RECORD_FUN_COPEN>): void {
    if (rc) return;
    for (const id of body?.ids ?? []) {
      this.recordFuncId(id);
      this.emit(SystempOpenEvent.RECORD_FUN_COPEN, id);
    }
  }
}

export const systemOpenMgr = new SystemOpenManger();
