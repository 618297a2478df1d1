import {
  EBtnShow,
  EMgr,
  EXlsName,
  getNumById,
  getTxt,
  gmgr,
  IManager,
  isShowActiv,
  rowsOf,
  showRewardsByLY,
} from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { refreshBigBlessingRedPoint, refreshMiddleBlessingRedPoint } from '../normal/claimRules';
import { EBlessingType } from '../normal/normalData';
import type { TreasureRow } from './treasureRules';
import { XunBaoEvent, XunBaoProto } from './xunBaoTypes';

declare module '@/core/registry' {
  interface Managers {
    xunBao: XunBaoManager;
  }
}

/** A treasure of the pavilion with what the player holds towards it. */
export interface TreasureItem extends TreasureRow {
  spendId: number;
  spendNum: number;
  currNum: number;
  lock: boolean;
  lockTxt: string;
  /** The format of its description. */
  title: string;
}

const PAVILION = 'lyDFMain_lyXBMain_zhenBaoLou';

const isUnlocked = ({ point, para }: TreasureRow) => pointMgr.check(point ?? 0, para ?? 0);

/** The treasure pavilion, and the red dots of its layer. */
export class XunBaoManager extends IManager {
  zblItems: TreasureItem[] = [];

  constructor() {
    super(EMgr.XUN_BAO);
    this.onSuccess(XunBaoProto.KAI_QI_XUN_BAO, ({ body, data }) => {
      this.updateZhenBaoLou();
      redPointMgr.refresh(PAVILION);
      if (data.reward?.length) showRewardsByLY(data.reward);
      this.emit(XunBaoEvent.KAI_QI_XUN_BAO, body);
    });
  }

  updateZhenBaoLou(): void {
    this.zblItems = rowsOf(EXlsName.TREASURE_PARA).map((row) => {
      const [spendId, spendNum] = row.spend1[0] ?? [0, 0];
      return {
        spendId,
        spendNum,
        currNum: getNumById(spendId),
        lock: !isUnlocked(row),
        lockTxt: getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc'),
        title: getTxt(EXlsName.TXT_DESC, row.txtDesc, 'rule'),
        ...row,
      };
    });
  }
  getZblItems(): TreasureItem[] {
    this.updateZhenBaoLou();
    return this.zblItems;
  }
  getZblItem(id: number): TreasureItem | undefined {
    return this.getZblItems().find((item) => item.id === id);
  }

  /** Whether an unlocked treasure is affordable. */
  redFunc(): boolean {
    if (!uiLink.check('lyXBMain') || !isShowActiv(EBtnShow.LYXBMAIN)) return false;
    return rowsOf(EXlsName.TREASURE_PARA).some((row) => {
      const [item, num] = row.spend1[0] ?? [0, 0];
      return isUnlocked(row) && getNumById(item) >= num;
    });
  }
  refreshXXQFRedPoint(type: EBlessingType): boolean {
    return type === EBlessingType.MIDDLE_BLESSING ? refreshMiddleBlessingRedPoint() : refreshBigBlessingRedPoint();
  }
}

export const xunBaoMgr = new XunBaoManager();

const hasPrayer = (type: EBlessingType) => uiLink.check('lyXBMain') && gmgr.get(EMgr.XUN_BAO).refreshXXQFRedPoint(type);

addRedPointRules({
  [PAVILION]: () => xunBaoMgr.redFunc(),
  lyDFMain_lyXBMain_xingXiuQiFuZJ: () => hasPrayer(EBlessingType.MIDDLE_BLESSING),
  lyDFMain_lyXBMain_xingXiuQiFuDJ: () => hasPrayer(EBlessingType.BIG_BLESSING),
});
