/*
 * Lets the player pick a gender and confirm it. A tap on a figure only moves `_chosen`; nothing is
 * sent before `confirm`, which either sets the gender at once or asks about the price first. The
 * cost line and the marks are drawn by `choose`, which therefore also serves as the redraw after a
 * change of the user's data.
 */
import { type Goods, gui, gutil_char, gxls, iconNameOf, isItemsEnough, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { EGender } from '@/core/constants/gameCodes';
import { PfPlayerModelBig } from '../head';
import { UserEvent } from '../userEvents';
import { userMgr } from '../userMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingChangeGender: void;
  }
}

const choices = [
  ['male', EGender.MALE],
  ['female', EGender.FEMALE],
] as const;

/**
 * Read afresh on each call, and an empty list if the parameter is absent.
 */
const priceOfChange = (): Goods[] => gxls.getter.getGlobalParamById('sexChange') ?? [];

/**
 * Puts the icon and the amount of the first goods in the price into the text.
 */
function withPrice(tid: string): string {
  const [id, num] = priceOfChange()[0] ?? [];
  return sprintf_g(tid, iconNameOf(id), num);
}

/** Changes the player's gender, for free while free changes remain. */
export class LySettingChangeGender extends UIBase {
  content!: Node;

  /**
   * Matches neither figure; `init` replaces it with the player's gender at its end.
   */
  private _chosen = EGender.SECRET;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'LYSETTINGCHANGEGENDER_1' });
    const clothes = userMgr.getUserDataByKey('clothes');
    for (const [name, gender] of choices) {
      part(part(this, name), 'pfPlayerModelBig', PfPlayerModelBig).init({ gender, clothes });
      fill(this, {
        [name]: { text: gutil_char<string[]>('LYSETTINGCHANGEGENDER_2')[gender], click: () => this.choose(gender) },
      });
    }
    fill(this, { btnSure: () => this.confirm(), btnCancle: () => gui.closeLayer(this) });
    // After a change of gender the pick follows the new one. After any other change the pending
    // pick is kept, and only the marks and the cost are drawn again.
    this.on(UserEvent.USERINFO_CHANGE, (keys) => this.choose(keys.includes('gender') ? userMgr.gender : this._chosen));
    this.choose(userMgr.gender);
  }

  private choose(chosen: EGender): void {
    this._chosen = chosen;
    for (const [name, gender] of choices)
      fill(part(this, name), { selectNode: gender === chosen, txt1: gender === userMgr.gender });
    fill(this, {
      cost: userMgr.genderFreeChange > 0 ? gutil_char('LYSETTINGCHANGEGENDER_0') : withPrice('LYSETTINGCHANGEGENDER_5'),
    });
  }

  private confirm(): void {
    const gender = this._chosen;
    // Picking the gender one already has sends nothing and leaves the dialog open.
    if (gender === userMgr.gender) return;
    // The free change keeps the dialog open too, and the handler in `init` brings it up to date.
    if (userMgr.genderFreeChange > 0) return userMgr.setGender({ gender });
    const pay = () => {
      // The goods are checked after the question is answered, so a player who can't pay still sees
      // the price.
      if (!isItemsEnough(priceOfChange(), true)) return;
      userMgr.setGender({ gender });
      gui.closeLayer(this);
    };
    gui.confirm(withPrice('LYSETTINGCHANGEGENDER_6'), pay);
  }
}
