import { convertSecondToTime5, gd, gui, sprintf_g, today } from '@/game';
import { fill, type Node, part, renewWith, UIBase } from '@/ui';
import { showPrizes } from '@/activities/kit/eventCall';
import { limitPlayConst } from '@/config/lookups/limitPlayConst';
import { uiLink } from '@/shell/links/uiLink';
import { DUEL_LINK, guildFightMgr, POP_UP_SEEN } from '../guildFightMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightOnline: void;
  }
}

/** Announces the duels at the first login on the day on which the fights begin. */
export class LyGuildFightOnline extends UIBase {
  content!: Node;

  private _isQuiet = false;

  override init(): void {
    renewWith(this, () => guildFightMgr.getOpenTimes().startTs);
    const { startTs, endTs } = guildFightMgr.getOpenTimes();
    this.showMoment('start', startTs);
    this.showMoment('end', endTs);
    showPrizes(part(this, 'prizes'), limitPlayConst('battleShow') ?? []);
    this.setQuiet(false);
    fill(this, {
      toggle: () => this.setQuiet(!this._isQuiet),
      btnClose: () => gui.closeLayer(this),
      btnGo: () => {
        gui.closeLayer(this);
        uiLink.goto(DUEL_LINK);
      },
    });
    this.tick();
    this.schedule(this.tick, 1);
  }

  private showMoment(name: string, ts: number): void {
    const date = new Date(ts);
    fill(this, {
      [`${name}/date`]: sprintf_g('LYGUILDFIGHT_228', date.getMonth() + 1, date.getDate()),
      [`${name}/time`]: date.toTimeString().slice(0, 8),
    });
  }

  private tick(): void {
    const { readyTs, endTs } = guildFightMgr.getOpenTimes();
    const [key, until] = gd.sysTs < readyTs ? ['LYGUILDFIGHT_229', readyTs] : ['LYGUILDFIGHT_230', endTs];
    const seconds = Math.max(0, Math.floor(((until as number) - gd.sysTs) / 1000));
    fill(this, { countdown: sprintf_g(key as string, convertSecondToTime5(seconds)) });
  }

  private setQuiet(isQuiet: boolean): void {
    this._isQuiet = isQuiet;
    fill(this, { 'toggle/check': isQuiet });
    gd.user.set(POP_UP_SEEN, isQuiet ? today() : '');
  }
}
