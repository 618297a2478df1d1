import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

/** The numbers of every battle; rates are in parts of 10000. The realm computes with the same row. */
export default table(EXlsName.FIGHT_PARA, [
  {
    id: 1,
    baseValue: 10000,
    // A skill every third turn or so
    mpUse: 100,
    mpAdd: 50,
    shenQiNum: 3,

    hitRate: 9700,
    baseHitRate: 3000,
    criticalRate: 800,
    baseCriticalRate: 0,
    baseCritical: 15000,
    defRate: 0.6,
    hurtMin: 9500,
    hurtMax: 10500,
    hurtBase: 1000,
    controlMin: 2000,
    controlMax: 20000,
  },
]);
