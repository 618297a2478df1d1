/*
 * Reads the activity's bonus numbers from a parameter table, where each getter ties one parameter
 * to one round and gets 0 from `during` in the other rounds.
 */
import type { PlainRow } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { BonusSource } from '../source';

/** The rounds of the limited-time activity. */
export enum EXshdId {
  SHEN_YOU = 1,
  LXYS = 2,
  DISPATCH = 3,
  HUAN_JING = 4,
}

/** The limited-time activity gives perks to a different system in each round. */
export class Xshd extends BonusSource {
  get shenYouFreeNum(): number {
    return this.during(EXshdId.SHEN_YOU, 'xshdCommonFree');
  }
  get shenYouBuyNum(): number {
    return this.during(EXshdId.SHEN_YOU, 'xshdSeniorFree');
  }
  get dispatchDiscount(): number {
    return this.during(EXshdId.DISPATCH, 'xshdTaskSpends');
  }
  get huanJinFreeCount(): number {
    return this.during(EXshdId.HUAN_JING, 'resourcesCommonFree');
  }
  get huanJingPayCount(): number {
    return this.during(EXshdId.HUAN_JING, 'resourcesSeniorFree');
  }

  private during(turn: EXshdId, parameter: string): number {
    // With `xshdId` 3, `dispatchDiscount` goes on to the table and the other getters stop here
    // with 0. Round 2 has no getter, so it yields 0 throughout.
    if (this.options.xshdId !== turn) return 0;
    return Number(
      (this.xlsMethod.getByIdAndName(EXlsName.ACTIVITY_PARA, parameter) as PlainRow | undefined)?.content ?? 0,
    );
  }
}
