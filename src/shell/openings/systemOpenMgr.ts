import { EMgr, EXlsName, gd, gnet, gxls, IManager, type Success } from '@/game';
import { PointEvent } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority } from '../popUps/sequenceLayerMgr';
import { SystempOpenEvent, SystempOpenProto, type UserGlobal } from './openingEvents';

declare module '@/core/registry' {
  interface Managers {
    systemOpen: SystemOpenManger;
  }
}

/** The device storage key of a developer switch that disables announcements. */
const IS_QUIET = '_$NewSystem';

const linkOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.FUNCTION_OPEN, id)?.linkId;

/** Announces each feature once, when its link unlocks. */
export class SystemOpenManger extends IManager {
  /** The features that have been announced. */
  private funcOpen: number[] = [];
  /** The features that haven't been announced yet. */
  private xlsIds: number[] = [];
  /** The unlocked features that are queued for announcement. */
  needOpenIds: number[] = [];

  constructor() {
    super(EMgr.SYSTEM_OPEN);
    this.on(PointEvent.CHANGE, () => {
      if (!gd.local.get(IS_QUIET, false)) this.announce();
    });
    this.on(SystempOpenEvent.FUN_COPEN, this.onSwitched);
    this.onSuccess(SystempOpenProto.RECORD_FUN_COPEN, this.onRecorded);
  }

  /** Called at each login. */
  setData({ funcOpen = [] }: UserGlobal): void {
    this.needOpenIds = [];
    this.funcOpen = [...funcOpen];
    this.init();
  }

  override init(): void {
    const ids = Object.keys(gxls.getter.getConfigByName(EXlsName.FUNCTION_OPEN) ?? {}).map(Number);
    this.xlsIds = ids.filter((id) => !this.funcOpen.includes(id));
  }

  /** Whether a feature is still to be announced. */
  isAhead(link: number): boolean {
    return !gd.local.get(IS_QUIET, false) && this.xlsIds.some((id) => linkOf(id) === link);
  }

  /** Records that the player has seen the announcement. */
  recordFuncId(id: number): void {
    if (!this.funcOpen.includes(id)) this.funcOpen.push(id);
    this.needOpenIds = this.needOpenIds.filter((other) => other !== id);
    this.xlsIds = this.xlsIds.filter((other) => other !== id);
  }

  /** Counts everything as announced. */
  endShow(): void {
    gnet.send(SystempOpenProto.RECORD_FUN_COPEN, { ids: this.xlsIds }, false, true);
  }

  private onSwitched(): void {
    if (gd.local.get(IS_QUIET, false)) {
      this.xlsIds = [];
      this.needOpenIds = [];
    } else this.init();
  }

  private announce(): void {
    const opened = this.xlsIds.filter((id) => {
      const link = linkOf(id);
      return link && !this.needOpenIds.includes(id) && uiLink.checkLink(link);
    });
    this.needOpenIds.push(...opened);
    const [first] = this.needOpenIds;
    if (!first) return;
    sequenceLayerMgr.add({
      layerName: 'lyNewSystem',
      priority: SequenceLayerPriority.AFTERUPLV,
      parm: first,
      // An earlier banner may have shown it by then, since a tap leads from one to the next.
      isValid: () => this.needOpenIds.includes(first),
    });
  }

  private onRecorded({ body }: Success<typeof SystempOpenProto.RECORD_FUN_COPEN>): void {
    for (const id of body.ids ?? []) {
      this.recordFuncId(id);
      this.emit(SystempOpenEvent.RECORD_FUN_COPEN, id);
    }
  }
}

export const systemOpenMgr = new SystemOpenManger();
