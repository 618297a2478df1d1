import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

/** Potential: the skills that it has unlocked. */
export class QianNeng extends BaseIncrease {
  override get skills(): EffectConfig[] {
    return (this.options.qianNeng?.ids ?? []).map((id) => this.xlsMethod.parseSkillConfig(id));
  }
}

/** Tools have skills alone, and those come with the equipment, since jades and tools compete by kind of skill. */
export class FaQi extends BaseIncrease {}
