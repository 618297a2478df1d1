import { convertSecondToTime5, EXlsName, gd, gui, gutil_char, rowsOf, sprintf_g, today } from '@/game';
import { fill, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { ENTRANCE_SEEN, wmzbMgr } from '../wmzbMgr';
import { WAR_LINK } from '../wmzbStore';
import { EWMZBState } from '../wmzbTypes';
import { WmzbUtils } from '../wmzbUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBEntrance: void;
  }
}

const { NotOpen, Review, Prepare, Fight1, Fight2, Fight3, Award } = EWMZBState;

const texts: Record<EWMZBState, string> = {
  [NotOpen]: 'LYWMZB_74',
  [Review]: 'LYWMZB_69',
  [Prepare]: 'LYWMZB_70',
  [Fight1]: 'LYWMZB_71',
  [Fight2]: 'LYWMZB_71',
  [Fight3]: 'LYWMZB_71',
  [Award]: 'LYWMZB_72',
};

/** Announces a war at the logins of its first day. */
export class LyWMZBEntrance extends UIBase {
  content!: Node;

  private _isQuiet = false;

  override init(): void {
    const [start, end] = [wmzbMgr.getStartTs(), wmzbMgr.getEndTs()].map((ts) => WmzbUtils.getDateStringByStamp2(ts));
    fill(this, {
      lbTime: sprintf_g('LYWMZB_0', start, end),
      'toggle/check': false,
      toggle: () => this.setQuiet(!this._isQuiet),
      btnClose: () => gui.closeLayer(this),
      btnGoto: () => {
        gui.closeLayer(this);
        uiLink.open(WAR_LINK);
      },
    });
    const row = rowsOf(EXlsName.YI_YU_ZHAN_CHANG).find(({ linkId }) => linkId === WAR_LINK);
    part(this, 'rewardPanel', GoodsRowView).show((row?.reward?.[0] ?? []).map((id) => ({ id })));
    this.tick();
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    const state = wmzbMgr.getCurrentState();
    const text = texts[state];
    fill(this, {
      lbCD: state === NotOpen ? gutil_char(text) : sprintf_g(text, convertSecondToTime5(wmzbMgr.secondsLeft(state))),
    });
  }

  private setQuiet(isQuiet: boolean): void {
    this._isQuiet = isQuiet;
    fill(this, { 'toggle/check': isQuiet });
    gd.user.set(ENTRANCE_SEEN, isQuiet ? today() : '');
  }
}
