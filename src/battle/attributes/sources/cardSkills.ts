import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

/** Potential: the skills that it has unlocked. */
export class QianNeng extends BaseIncrease {
  override get skills(): EffectConfig[] {
    return (this.options.qianNeng?.ids ?? []).map((id) => this.xlsMethod.parseSkillConfig(id));
  }
}

/**
 * Magic tools give only skills. `Equipment` adds those, because jades and tools compete for the same kinds of skill.
 */
export class FaQi extends BaseIncrease {}
