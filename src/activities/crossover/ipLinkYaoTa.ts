import { gnet, gxls } from '@/game';
import { ipLinkInfo } from './ipLinkRecord';
import { towerFloors } from './ipLinkRules';
import { IpLinkActivityProto, type IPLinkFloorRow } from './ipLinkTypes';

/** The tower of monsters behind the gate. */
export class IPLinkYaoTa {
  static readonly instance = new IPLinkYaoTa();

  get info() {
    return ipLinkInfo().fightTower;
  }

  /** The floors from bottom to top. */
  getItems(): IPLinkFloorRow[] {
    return towerFloors();
  }

  /** The highest cleared floor; 0 for none. */
  get cleared(): number {
    return this.info?.floor ?? 0;
  }

  /** The fights that are left today, how many can still be bought, and how many have been. */
  get fights(): { left: number; forSale: number; bought: number } {
    const { climbTowerLimit = 0, climbTowerBuy = 0 } = gxls.getter.getLimitActivityParam();
    const { fightNum = 0, buyNum: bought = 0 } = this.info ?? {};
    return {
      left: Math.max(0, climbTowerLimit + bought - fightNum),
      forSale: Math.max(0, climbTowerBuy - bought),
      bought,
    };
  }

  redFunc(): boolean {
    return !!this.info && this.fights.left > 0;
  }

  /** Sweeps the highest cleared floor with all fights that are left, and with `num` more that are bought. */
  saodangFightTower(id: number, num: number) {
    return gnet.request(IpLinkActivityProto.SAODANGFIGHTTOWER, { id, num });
  }

  buyFightTowerNum(num: number) {
    return gnet.request(IpLinkActivityProto.BUYFIGHTTOWERNUM, { num });
  }
}
