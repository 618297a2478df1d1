import { EMgr, EXlsName, gd, gmgr, gutil_char, gxls, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { fightMgr } from '../../../flow/fightMgr';
import { ResultPanel } from '../../resultPanel';
import { roundAndBout } from './floorRow';

/** The trial's screen stores the best floor under this key when a run starts. */
const BEST_BEFORE = 'xinMoMaxFloor';
const BOUTS_IN_ROUND = 5;

const line = (key: string, { round, bout }: { round: number; bout: number }) => sprintf_g(gutil_char(key), round, bout);

/** The end of a run through the heart demons, compared with the best run before it. */
export class PfFightSuccessXinMo extends ResultPanel {
  protected override showDes(): void {
    const floor = gmgr.get(EMgr.LI_LIAN)?.getXinMo()?.curFloor ?? 1;
    const bestFloor = gd.user.get(BEST_BEFORE, 1);
    // After the last floor there is no row to stand on.
    const lastFloor = Object.keys(gxls.getter.getConfigByName(EXlsName.XIN_MO) ?? {}).length;
    const reached = roundAndBout(EXlsName.XIN_MO, Math.min(floor, lastFloor));
    const best = roundAndBout(EXlsName.XIN_MO, Math.min(bestFloor, lastFloor));
    const gained = floor - bestFloor;
    const gain = { round: Math.floor(gained / BOUTS_IN_ROUND), bout: gained % BOUTS_IN_ROUND };
    fill(this, {
      desc2: { show: true, tid: 'LYFIGHTSUCCESSTOWER_0' },
      curMaxFloorL: line('LYFIGHTSUCCESSTOWER_2', reached),
      oldMaxFloorL: line('LYFIGHTSUCCESSTOWER_3', best),
      tipsL: floor > bestFloor ? line('LYFIGHTSUCCESSTOWER_4', gain) : gutil_char('LYFIGHTSUCCESSTOWER_5'),
      panelReward: floor > bestFloor,
    });
  }

  /** A run that ended in the background offers the way back to its screen. */
  override showBtns(close: () => void): void {
    const { fightType, subFightType = 0 } = this._result;
    const back = () => {
      // The screen stays closed while its battle is hung up, so the battle ends first.
      close();
      const link = gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, subFightType)?.link;
      const key = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key;
      if (key) uiLink.open(key);
    };
    fill(this, { btnClose: close, btnBack: { show: fightMgr.isHangUpState(fightType, subFightType), click: back } });
  }
}
