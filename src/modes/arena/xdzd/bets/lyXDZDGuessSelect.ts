import { gui, gutil_char, sprintf_g, sprintfRich } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import type { Profile } from '@/net/proto/messages';
import { UserEvent } from '@/player/userEvents';
import { xdzdMgr } from '../xdzdMgr';
import { XdzdEvent } from '../xdzdProto';
import { XdzdUtils } from '../xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The player to bet on. */
    lyXDZDGuessSelect: Profile;
  }
}

const [ENOUGH, SHORT] = ['#0f7b34', '#cd4f4f'];

/** Chooses the stake of a bet. It starts with everything that the player has. */
export class LyXDZDGuessSelect extends UIBase {
  content!: Node;

  private uid = '';
  private stake = 0;

  override init({ uid = '', name = '' }: Layers['lyXDZDGuessSelect']): void {
    this.uid = uid;
    this.stake = this.balance;
    createDialog({ content: this.content, host: this, tid: 'PFXDZDGUESS_15' });
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, XdzdEvent.GET_INFO], () => this.setStake(this.stake));
    // Nobody bets on a match that has begun.
    this.followTime(
      () => xdzdMgr.stage.startTs,
      () => gui.closeLayer(this),
    );
    fill(this, {
      lb_name: sprintf_g('PFXDZDGUESS_27', name),
      btnMin: () => this.setStake(0),
      btnMax: () => this.setStake(this.balance),
      btnOk: () => this.bet(),
      btnCancel: () => gui.closeLayer(this),
    });
    gui.onhover(part(this, 'btnSub'), () => this.setStake(this.stake - 1));
    gui.onhover(part(this, 'btnAdd'), () => this.setStake(this.stake + 1));
    this.setStake(this.stake);
  }

  private get balance(): number {
    return xdzdMgr.match.amount ?? 0;
  }

  /** Keeps a chosen stake when the balance changes, as far as it is still covered. */
  private setStake(stake: number): void {
    const { balance } = this;
    this.stake = Math.max(0, Math.min(balance, stake));
    const win = Math.round(this.stake * XdzdUtils.getGuessParam().odds);
    const amountOf = (tid: string, amount: number, isEnough: boolean) =>
      sprintfRich(gutil_char(tid), XdzdUtils.getGueessSpendIcon(), isEnough ? ENOUGH! : SHORT!, amount);
    const [isLeast, isMost] = [this.stake <= 0, this.stake >= balance];
    fill(this, {
      lb_has: amountOf('PFXDZDGUESS_10', balance, balance > 0),
      lb_num: this.stake,
      lb_win: amountOf('PFXDZDGUESS_11', win, this.stake > 0),
      btnMin: { grey: isLeast },
      btnSub: { grey: isLeast },
      btnAdd: { grey: isMost },
      btnMax: { grey: isMost },
      btnOk: { grey: isLeast },
    });
  }

  private bet(): void {
    if (!this.stake) return;
    xdzdMgr.betUid(this.uid, this.stake);
    gui.closeLayer(this);
  }
}
