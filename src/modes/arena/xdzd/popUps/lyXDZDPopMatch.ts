import { convertNum, gui } from '@/game';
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
      const { userInfo = {}, ce = 0 } = (side ? matchB : matchA) ?? {};
      part(view, 'pfPlayerModelBig', PfPlayerModelBig).init(userInfo);
      fill(view, { name: userInfo.name ?? '', ce: convertNum(ce) });
    });
    const prize = Math.round((xdzdMgr.match.amount ?? 0) * XdzdUtils.getGuessParam().odds);
    part(this, 'goods', GoodsRowView).show([[XdzdUtils.getGuessSpend(), prize]]);
    xdzdMgr.noteMatchSeen();
    fill(this, {
      btnGo: () => {
        uiLink.open('lyXDZDMain');
        gui.closeLayer(this);
      },
    });
  }
}
