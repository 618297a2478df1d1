import { gui, gutil_char } from '@/game';
import { fill, type Layers, UIBase } from '@/ui';
import { CATEGORY_ICONS } from '../gear/gouYu/magatamaTexts';
import type { TalentChange } from '../redPoints/cardUtilsDetails';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `info.type` is 1 or 2 for a talent, whose star result follows; 3 for a magatama pair and 4 for a magic tool. */
    lySMCardUpStarResultNew: { info: TalentChange & { tagIdx?: number } } & Partial<Layers['lySMCardUpStarResult']>;
  }
}

/** Presents a skill that a card has just gained. */
export class LySMCardUpStarResultNew extends UIBase {
  private _starResult: Layers['lySMCardUpStarResult'] | undefined;

  override init({ info, type, ...cards }: Layers['lySMCardUpStarResultNew']): void {
    if (type && info.type <= 2) this._starResult = { type, ...cards };
    fill(this, {
      'ribbon/title': gutil_char<string[]>('CARD_NEW_SKILL_TITLES')[info.type] ?? '',
      icon: { frame: `skill:${info.iconStr}` },
      iconTag: { show: info.tagIdx !== undefined, frame: CATEGORY_ICONS[info.tagIdx ?? 0] },
      skill: info.title,
      skillDesc: info.desc,
    });
  }

  override onClose(): void {
    if (this._starResult) gui.openLayer('lySMCardUpStarResult', this._starResult);
  }
}
