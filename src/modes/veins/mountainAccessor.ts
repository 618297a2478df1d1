import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { assign } from '@/core/data/objects';
import type { MountainParams } from './veinRows';

/** A pull, as far as its course depends on it. */
export interface PullState {
  /** What is left for the owner; it falls while he is ahead, and rises while the robbers are. */
  value?: number;
  startAt?: number;
  endAt?: number;
  /** Whether the owner is ahead. */
  selfWin?: boolean;
  self?: { count?: number; speed?: number };
  target?: { count?: number; speed?: number };
}
interface TreeState {
  id?: number;
  value?: number;
}

const strengthOf = (side: PullState['self']) => (side ? (side.speed ?? 0) * (side.count ?? 0) : 0);

/** The course of a pull. The realm decides by it, and the screens draw by it. */
export class Mountain extends TableAccessor {
  getMountainParam(): MountainParams {
    const rows = Object.values(this.xlsMethod.getConfigByName(EXlsName.SHANG_GU_LING_MAI_BASE) ?? {});
    return Object.fromEntries(rows.map(({ id, content }) => [id, content]));
  }

  /**
   * Moves the pull on to the time `now`, and works out when it ends at the present pace. Returns that pace in units a
   * second, positive while the owner is ahead. A value of 0 counts as not begun, so settle a pull when it ends.
   */
  calcPullValue(pull: PullState, tree: TreeState, now: number): number {
    const { pirateConstant = 2, gatherConstant = 1 } = this.xlsMethod.getMountainParam();
    const { time = 0 } = this.xlsMethod.getByIdAndName(EXlsName.SHANG_GU_LING_MAI_RESOURCES, tree.id) ?? {};
    const [own, robbing] = [strengthOf(pull.self), strengthOf(pull.target)];
    const pace = own === robbing ? gatherConstant : (own - robbing) / BASE_VALUE;
    let value = pull.value || (tree.value ?? 0);
    if (pull.startAt) value -= Math.ceil(((now - pull.startAt) * pace) / 1000);
    const left = pace > 0 ? value : pirateConstant * time - value;
    assign(pull, {
      value,
      startAt: now,
      endAt: now + Math.ceil((left / Math.abs(pace)) * 1000),
      selfWin: pace > 0,
    });
    return pace;
  }

  /** Moves the pull on: 1 if the robbers are ahead of where it began, -1 far below the owner's goal, else 0. */
  checkPullState(tree: TreeState, pull: PullState, now: number): -1 | 0 | 1 {
    this.xlsMethod.calcPullValue(pull, tree, now);
    const { value = 0 } = pull;
    if (value >= 0) return value > (tree.value ?? 0) ? 1 : 0;
    const { time = 0 } = this.xlsMethod.getByIdAndName(EXlsName.SHANG_GU_LING_MAI_RESOURCES, tree.id) ?? {};
    return -value >= (this.xlsMethod.getMountainParam().pirateConstant ?? 2) * time ? -1 : 0;
  }
}

registerAccessor('Mountain', Mountain);

declare module '@/config/accessor' {
  interface Accessors extends Mountain {}
}
