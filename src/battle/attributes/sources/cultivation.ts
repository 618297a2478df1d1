import { EXlsName } from '@/config/xlsName';
import { BaseAdditional } from '../source';

/** The sect's level speeds up cultivation. */
export class Jm extends BaseAdditional {
  get xiuLian(): number {
    return Number(this.xlsMethod.getByIdAndName(EXlsName.JIE_MENG_BASE, this.options.jm?.lv)?.levelAddition ?? 0);
  }
}

/** A player below the world's average level cultivates faster. */
export class WorldAvg extends BaseAdditional {
  get xiuLian(): number {
    const { worldAvg, roleLv } = this.options;
    if (!worldAvg?.lv || !roleLv) return 0;
    const behind = worldAvg.lv - roleLv;
    const steps = this.xlsMethod.getGlobalParamById('medianLvAdd');
    if (!steps?.length) throw new Error('medianLvAdd has no steps');
    return (steps.findLast(([least]) => least <= behind) ?? steps[0]!)[1];
  }
}

/** Bonuses from the world NPCs that the player has met. */
export class WorldNpc extends BaseAdditional {
  get xiuLian(): number {
    const met = (this.options.npc ?? []).filter(({ isUnlock }) => isUnlock);
    return met.reduce(
      (sum, { id }) => sum + Number(this.xlsMethod.getByIdAndName(EXlsName.WORLD_NPC, id)?.worldAddition ?? 0),
      0,
    );
  }
}

declare module '@/config/tables' {
  interface GlobalParams {
    medianLvAdd: [behind: number, bonus: number][];
  }
}
