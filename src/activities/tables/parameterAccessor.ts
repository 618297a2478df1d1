/*
 * Turns parameter tables, which have one row for each name, into plain objects typed by activity.
 * `parametersOf` gathers the `content` of all rows for the methods that return a whole table,
 * while the methods that take a name read a single row. Both go through `rowsIn`, which makes a
 * missing table look empty. Registration at the end adds the methods to the shared accessors.
 */
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import type { PlainRow, TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

// A parameter table has one row for each parameter. An activity brings the rows that it needs, and adds their types to
// the table's interface by declaration merging. The parameters here are optional, because shared rules read them before
// their activity exists.

export interface ActivityParams {
  sevenDayCloseTime?: number;
  fourteenDayCloseTime?: number;
  /**
   * The first number of an entry is the activity value, and the rest of the entry is its reward.
   */
  sevenDayProgressReward?: [activity: number, ...reward: number[]][];
  fourteenDayProgressReward?: [activity: number, ...reward: number[]][];
  /** Days from the server's opening. */
  serverGiftContinue?: number;
  limitDrawContinue?: number;
  /**
   * Entries must ascend by `fromDraw`, because the cost lookup takes the last step that has begun.
   */
  syxsTurntableExpend?: [fromDraw: number, item: number, num: number][];
}
export interface SxslParams {
  /** The points that make one level. */
  sxslLevelNum?: number;
  sxslLevelType?: RangeEntry[];
}
export interface ShenKaChallengeParams {
  /**
   * The cell is a table of pairs, though the card builder reads only the first star and level.
   */
  cardStarLevel?: [star: number, lv: number][];
  cardEquip?: number[][];
  cardWeaponLevel?: number;
}
export interface YyzcParams {
  /**
   * The rate lookup takes the first threshold that the value reaches, so the order of the entries
   * matters.
   */
  jzjxMatchingCount?: [threshold: number, rate: number][];
}
/**
 * An empty interface offers no parameters to typed code until an activity merges its own into it.
 */
export interface LimitActivityParams {}
export interface GreatFestiParams {}
export interface DrawXiRangParams {}
export interface YunShiParams {}
export interface LunHuiDianParams {}
export interface MiniFestiParams {}

/**
 * With the empty fallback, reading from a missing table gives undefined parameters instead of
 * throwing.
 */
const rowsIn = (name: TableName) => (gxls.getter.getConfigByName(name) ?? {}) as Record<string, PlainRow | undefined>;

/**
 * Builds a new object at each call, so later table changes are seen and callers can't alter the
 * table by assigning to a property. Nested arrays are still shared with it. The cast is unchecked:
 * a wrong cell type shows only where it is used.
 */
function parametersOf<Parameters>(name: TableName): Parameters {
  const rows = rowsIn(name);
  const parameters: Record<string, unknown> = {};
  // The row's key becomes the property name, so a row `cardWeaponLevel` with content 30 gives `{
  // cardWeaponLevel: 30 }`.
  for (const id in rows) parameters[id] = rows[id]?.content;
  return parameters as Parameters;
}

/** The parameter tables of the activities. */
export class ActivityParameters extends TableAccessor {
  getActivityParam(): ActivityParams {
    return parametersOf(EXlsName.ACTIVITY_PARA);
  }
  getLimitActivityParam(): LimitActivityParams {
    return parametersOf(EXlsName.LIMIT_ACTIVITY_PARA);
  }
  getGreatFestiBase(): GreatFestiParams {
    return parametersOf(EXlsName.GREAT_FESTI_BASE);
  }
  getSxslPara(): SxslParams {
    return parametersOf(EXlsName.SXSL_PARA);
  }
  getDrawXiRangPara(): DrawXiRangParams {
    return parametersOf(EXlsName.DRAW_XI_RANG_PARA);
  }
  getShenKaChallengeParam(): ShenKaChallengeParams {
    return parametersOf(EXlsName.SHEN_KA_CHALLENGE_BASE);
  }
  getYunShiParam(): YunShiParams {
    return parametersOf(EXlsName.MINI_ACTIVITY);
  }
  /**
   * Reads the same table as `getYunShiParam`; only the type differs, so parameter names must not
   * clash between the two.
   */
  getLunHuiDianParam(): LunHuiDianParams {
    return parametersOf(EXlsName.MINI_ACTIVITY);
  }
  getMiniFestiBaseConfig(): MiniFestiParams {
    return parametersOf(EXlsName.MINI_FESTI_BASE);
  }
  getYyzcBaseConfig(): YyzcParams {
    return parametersOf(EXlsName.YYZC_BASE);
  }

  /**
   * Looks up one row without building the whole object. The result is `unknown`, so the caller has
   * to narrow it, and undefined if the row is missing.
   */
  getXkrqParamById(name: string): unknown {
    return rowsIn(EXlsName.XKRQ_PARA)[name]?.content;
  }
  getJzfyParamById(name: string): unknown {
    return rowsIn(EXlsName.JZFY_PARA)[name]?.content;
  }
  getDxxbParamById(name: string): unknown {
    return rowsIn(EXlsName.DXXB_PARA)[name]?.content;
  }
}

// This runs when the module is loaded, so code that needs these methods must have it imported
// somewhere.
registerAccessor('ActivityParameters', ActivityParameters);

declare module '@/config/accessor' {
  // The merge only informs the type checker; the registration above is what supplies the methods
  // at run time.
  interface Accessors extends ActivityParameters {}
}
