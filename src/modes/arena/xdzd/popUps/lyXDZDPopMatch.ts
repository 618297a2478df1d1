/*
 * Fills the announcement with both players, works out the possible prize and marks the match as
 * seen as soon as the pop-up opens.
 */
import { convertNum, gui, gxls } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { PfPlayerModelBig } from '@/player/head';
import { uiLink } from '@/shell/links/uiLink';
import { xdzdMgr } from '../xdzdMgr';
import type { XdzdMatch } from '../xdzdProto';
import { XdzdUtils } from '../xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXDZDPopMatch: { match: XdzdMatch };
  }
}

/** Announces the match of the round and what the player can win with all of the own coins, and leads to the stands. */
export class LyXDZDPopMatch extends UIBase {
  override init({ match: { matchA, matchB } }: Layers['lyXDZDPopMatch']): void {
    part(this, 'sides').children.forEach((view, side) => {
      // Child 0 takes matchA and child 1 matchB. A missing side is drawn with an empty user and a
      // ce of 0.
      const { userInfo = {}, ce = 0 } = (side ? matchB : matchA) ?? {};
      part(view, 'pfPlayerModelBig', PfPlayerModelBig).init(userInfo);
      fill(view, { name: userInfo.name ?? '', ce: convertNum(ce) });
    });
    const { amount = gxls.getter.getXdzdPara().xdzdGuessingFreeNumber } = xdzdMgr.match;
    // An amount of 100 at odds of 1.85 gives 185. A prize of 0 empties the goods row and hides its
    // note.
    const prize = Math.round(amount * XdzdUtils.getGuessParam().odds);
    part(this, 'goods', GoodsRowView).show(prize ? [[XdzdUtils.getGuessSpend(), prize]] : []);
    xdzdMgr.noteMatchSeen();
    fill(this, {
      prizeNote: prize > 0,
      btnGo: () => {
        uiLink.open('lyXDZDMain');
        gui.closeLayer(this);
      },
    });
  }
}
