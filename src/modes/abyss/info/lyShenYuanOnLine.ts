/*
 * Announces the abyss season with its dates, its prizes and a countdown that is renewed every
 * second. The player can go on to the abyss or close the window. The check mark is not kept in the
 * class: it is worked out from a day stored with the user's data.
 */
import { convertSecondToTime5, EXlsName, gd, gui, rowsOf, sprintf_g, today } from '@/game';
import { fill, type Node, part, renewWith, UIBase } from '@/ui';
import { showPrizes } from '@/activities/kit/eventCall';
import { uiLink } from '@/shell/links/uiLink';
import { convertTime } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssKey } from '../shenYuanRedPoints';
import { LINK } from '../shenYuanRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanOnLine: void;
  }
}

/** Announces a running season at login. */
export class LyShenYuanOnLine extends UIBase {
  content!: Node;

  override init(): void {
    renewWith(this, () => shenyuanMgr.openTs.startTs);
    const { startTeamTs, endTs } = shenyuanMgr.openTs;
    this.showMoment('start', startTeamTs);
    this.showMoment('end', endTs);
    // The prizes belong to the row with the same link that the go button opens. Without such a row
    // none are drawn.
    const row = rowsOf(EXlsName.YI_YU_ZHAN_CHANG).find(({ linkId }) => linkId === LINK);
    if (row) showPrizes(part(this, 'prizes'), row.reward?.[0] ?? []);
    this.showTick();
    fill(this, {
      toggle: () => this.toggle(),
      btnClose: () => gui.closeLayer(this),
      btnGo: () => {
        uiLink.open(LINK);
        gui.closeLayer(this);
      },
    });
    this.tick();
    this.schedule(this.tick, 1);
  }

  private showMoment(name: string, ts: number): void {
    const { month, day, time } = convertTime(ts);
    fill(this, { [`${name}/date`]: sprintf_g('LYSHENYUANONLINE4', month, day), [`${name}/time`]: time });
  }

  /** The time left to find a team. */
  private tick(): void {
    const { startTeamTs, endTeamTs } = shenyuanMgr.openTs;
    const isForming = startTeamTs < gd.sysTs && gd.sysTs < endTeamTs;
    // Server time is in milliseconds and the text wants whole seconds, so 90,500 left becomes 90.
    const left = Math.floor((endTeamTs - gd.sysTs) / 1000);
    fill(this, {
      countdown: { show: isForming, text: isForming ? sprintf_g('LYSHENYUANONLINE3', convertSecondToTime5(left)) : '' },
    });
  }

  /**
   * Storing the day instead of a flag lets the mark lapse by itself once today() gives another
   * value.
   */
  private get isQuiet(): boolean {
    return gd.user.get(AbyssKey.ANNOUNCED, '') === today();
  }

  /**
   * The new value has to be stored first, because showTick reads it back.
   */
  private toggle(): void {
    gd.user.set(AbyssKey.ANNOUNCED, this.isQuiet ? '' : today());
    this.showTick();
  }

  private showTick(): void {
    fill(this, { 'toggle/check': this.isQuiet });
  }
}
