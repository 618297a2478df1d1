import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import type { PerkOptions } from '../growthOptions';
import { BonusSource } from '../source';

/** The kinds of benefit that privileges and battle passes give. */
export enum EPrivilegeType {
  LI_BAO = 1,
  SHEN_YOU = 2,
  DISPATCH = 3,
  YFYK = 4,
  DONG_TIAN = 5,
  CAMP_TOWER = 6,
  BU_ZHOU_SHAN = 7,
  DYZS = 8,
  XIU_LIAN = 9,
}

type Bought = NonNullable<PerkOptions['recharge']>;

/** Perks from privileges, which expire, and from battle passes, which don't. */
export class Recharge extends BonusSource {
  get shenYouFreeNum(): number {
    return this.sumOf(EPrivilegeType.SHEN_YOU, 0);
  }
  get shenYouBuyNum(): number {
    return this.sumOf(EPrivilegeType.SHEN_YOU, 1);
  }
  get yfykBuyNum(): number {
    return this.sumOf(EPrivilegeType.YFYK, 0);
  }
  get yfykAdd(): number {
    return this.sumOf(EPrivilegeType.YFYK, 1);
  }
  get dongTianFreeNum(): number {
    return this.sumOf(EPrivilegeType.DONG_TIAN, 0);
  }
  get dispatchCountQuality(): { count: number; quality: number }[] {
    return this.getPrivilegeByType(this.privileges, EPrivilegeType.DISPATCH).map(([count = 0, quality = 0]) => ({
      count,
      quality,
    }));
  }

  get xiuLian(): number {
    return this.getBattlePassByType(this.passes, EPrivilegeType.XIU_LIAN);
  }
  get buZhouShanRewardAdd(): number {
    return this.getBattlePassByType(this.passes, EPrivilegeType.BU_ZHOU_SHAN);
  }
  get dyzsRewardAdd(): number {
    return this.getBattlePassByType(this.passes, EPrivilegeType.DYZS);
  }
  get campTowerSaoDangFreeAdd(): number {
    return this.getBattlePassByType(this.passes, EPrivilegeType.CAMP_TOWER);
  }

  /** The parameters of each unexpired privilege of this type. */
  getPrivilegeByType(list: NonNullable<Bought['privilege']>, type: EPrivilegeType): number[][] {
    const now = this.options.now ?? gd.sysTs;
    const valid = list.filter(({ endTs = 0 }) => endTs <= 0 || endTs >= now);
    const rows = valid.map(({ id }) => this.xlsMethod.getByIdAndName(EXlsName.PRIVILEGE, id));
    return rows.flatMap((row) => (row?.privilegeType === type ? [this.xlsMethod.xlxItem2Array(row.para)] : []));
  }

  getBattlePassByType(list: NonNullable<Bought['battlePass']>, type: EPrivilegeType): number {
    const rows = list.map(({ id }) => this.xlsMethod.getByIdAndName(EXlsName.BATTLE_PASS, id));
    return rows.reduce((sum, row) => (row?.privilegeType === type ? sum + Number(row.privilegePara ?? 0) : sum), 0);
  }

  private sumOf(type: EPrivilegeType, place: number): number {
    return this.getPrivilegeByType(this.privileges, type).reduce((sum, numbers) => sum + (numbers[place] ?? 0), 0);
  }

  private get privileges(): NonNullable<Bought['privilege']> {
    return this.options.recharge?.privilege ?? [];
  }
  private get passes(): NonNullable<Bought['battlePass']> {
    return this.options.recharge?.battlePass ?? [];
  }
}
