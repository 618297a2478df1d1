import { convertNum, getItemIconByID, gxls, sprintf_g } from '@/game';
import { fill, UIBase } from '@/ui';
import { EZMWarDataID } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

/** The enemy groups that the present attack has routed, and the protection gained for them. */
export class PfFightTitleWar extends UIBase {
  override init(): void {
    this.reset();
  }

  /** The battle screen calls this for each further battle. */
  override reset(): void {
    const { fighWinRound } = zMWarMgr;
    const gained = fighWinRound * gxls.getter.getJmConfig().protectNum2;
    const isKnown = !!zMWarMgr.getHoldDetailInfo();
    fill(this, {
      desc: isKnown ? sprintf_g('PFFIGHTTITLEWAR_0', fighWinRound) : '',
      prize: isKnown && gained > 0,
      'item/icon': { frame: getItemIconByID(EZMWarDataID.huFaVal) },
      'item/num': `+${convertNum(gained)}`,
    });
  }
}
