/*
 * Shows the name, description and icon of one effect, and opens the skill's detail layer when the
 * icon is tapped.
 */
import { gui } from '@/game';
import { fill, type Layers, UIBase, UIType } from '@/ui';
import { effectEntry } from './effectTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingEventGetDebuff: { id: number };
  }
}

/** Announces an effect that a run has just gained. */
export class LyBuildingEventGetDebuff extends UIBase {
  protected override _uiType = UIType.NORMAL;

  override init({ id }: Layers['lyBuildingEventGetDebuff']): void {
    // An effect without texts leaves the name and description blank instead of throwing.
    const { name = '', desc = '', icon, txtSkill } = effectEntry(id) ?? {};
    fill(this, { name, desc, icon: { frame: icon, click: () => gui.openLayer('lySkillDetail', { id: txtSkill }) } });
  }
}
