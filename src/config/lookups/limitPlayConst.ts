import { gxls } from '../gxls';
import { EXlsName } from '../xlsName';

declare module '../tables' {
  /** The constants of timed modes by name. Each mode adds its own by declaration merging. */
  // oxlint-disable-next-line typescript/no-empty-object-type
  interface LimitPlayConsts {}
  interface Tables {
    limitPlayConst: {
      [Key in keyof LimitPlayConsts]: { id: Key; content: LimitPlayConsts[Key] };
    }[keyof LimitPlayConsts];
  }
}

type Consts = import('../tables').LimitPlayConsts;

/** One of the constants of timed modes. */
export const limitPlayConst = <Key extends keyof Consts>(id: Key): Consts[Key] | undefined =>
  gxls.getter.getByIdAndName(EXlsName.LIMIT_PLAY_CONST, id)?.content as Consts[Key] | undefined;
