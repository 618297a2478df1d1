/*
 * Keeps the displays around the wheel in step with the player's data, and holds the chosen
 * multiple for the next spin. `onInit` binds the buttons, subscribes each display to the events
 * that change its data and then draws everything once. After that, events redraw single displays,
 * and a timer redraws the recovery countdown. The multiple is stored in the user settings, so it
 * outlives this view.
 */
import {
  colorStr,
  convertNum,
  convertSecondToTime2,
  EXlsName,
  gd,
  getItemIconByID,
  getNumById,
  getTxt,
  gui,
  gutil_char,
  gxls,
  sprintf_g,
} from '@/game';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { CostLineView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { fill, part, UIBase } from '@/ui';
import { WanJieEvent } from '../../worldEvents';
import { energyRecovery, highestMultiple, MULTIPLE_KEY, spinCost, wishesLeft, wishLimits } from '../compassRules';
import { LuoPanEvent } from '../compassTypes';
import { COMPASS_DOT, luoPanMgr } from '../luoPanMgr';
import { cellFrame } from './wheel';

/** The storage key of the highest multiple that the player has already found. */
const SEEN_MULTIPLE_KEY = 'LPMAIN-MAXNUM';
const [GREEN, RED] = ['#65C363', '#ed4646'];

/** The displays around the wheel: energy, multiple, wishes, bag and luck. */
export class SpinControls extends UIBase {
  private readonly _maxNum = highestMultiple(userMgr.lv);
  /**
   * A stored multiple above the present maximum is lowered to it: 5 with a maximum of 3 gives 3.
   */
  private _curNum = Math.min(gd.user.get(MULTIPLE_KEY, 1), this._maxNum);

  /** The number of turns in one spin. */
  get multiple(): number {
    return this._curNum;
  }

  override onInit(): void {
    const [energyId] = spinCost();
    fill(this, {
      btnNum: () => this.nextMultiple(),
      'tip/txt': sprintf_g('LYLPMAIN_11', colorStr(this._maxNum, GREEN)),
      btnQiYun: () => gui.openLayer('lyLPQiYun'),
      spIcon: { frame: getItemIconByID(energyId), click: () => showItemDetail(energyId) },
    });
    redPointMgr.setRedPointNode(COMPASS_DOT, part(this, 'btnBag'), [32, 18]);
    this.on(UserEvent.USERINFO_CHANGE, this._updateLuoPan);
    this.on(LuoPanEvent.WISH_UPDATE, this._updateWish);
    this.on(LuoPanEvent.GET_COMPASS_REWARD, this.showLuck);
    this.on(WanJieEvent.WORLD_DATA, () => {
      this._updateWish();
      this.showLuck();
    });
    this.schedule(this.updateTs, 1);
    this._showCurNum();
    this._updateLuoPan();
    this._updateWish();
    this.showLuck();
  }

  private nextMultiple(): void {
    const most = this._maxNum;
    // Steps through 1 to `most` and then starts again: with a maximum of 3, 2 becomes 3 and 3
    // becomes 1.
    this._curNum = (this._curNum % most) + 1;
    gd.user.set(MULTIPLE_KEY, this._curNum);
    this._showCurNum();
    // The tip about the next rise appears only on reaching the maximum, and only while that is
    // below the global limit. A missing limit counts as 0 and so suppresses the tip.
    if (this._curNum < most || most >= (gxls.getter.getGlobalParamById('compassFoldMax') ?? 0)) return;
    const [next] = getConfigByFilter(EXlsName.BIG_LEVEL, ({ compassRate = 0 }) => compassRate > most);
    // The row's text names the realm's last level, but the multiple rises with its first.
    if (next) gui.tidTip('LYLPMAIN_19', getTxt(EXlsName.TXT_LEVEL, next.txtLevel, 'state'), next.compassRate);
  }

  /** The hint shows until the player has once chosen the highest multiple. */
  private _showCurNum(): void {
    // This is a function because the answer can change on the next line: choosing the maximum
    // stores it, and the hint is then hidden in the same call. A higher maximum later brings the
    // hint back.
    const hasSeen = () => gd.user.get(SEEN_MULTIPLE_KEY, 0) >= this._maxNum;
    if (this._curNum >= this._maxNum && !hasSeen()) gd.user.set(SEEN_MULTIPLE_KEY, this._curNum);
    fill(this, { lbNum: `×${this._curNum}`, tip: !hasSeen() });
    part(this, 'cost', CostLineView).show([spinCost(this._curNum)]);
  }

  private _updateLuoPan(): void {
    const [held, { limit }] = [getNumById(spinCost()[0]), energyRecovery()];
    // The held energy may exceed the limit, so only the bar is capped: 150 of 100 fills it once,
    // while the label still shows 150.
    fill(this, { bar: { progress: Math.min(1, held / limit) }, lbCurr: convertNum(held), lbTotal: `/${limit}` });
    this.updateTs();
  }

  private updateTs(): void {
    const { everyMs, amount, limit } = energyRecovery();
    // Recovery periods are counted from multiples of `everyMs` on the system clock. With 1500 ms
    // left of a period this gives 2 seconds, and rounding up keeps the countdown from showing 0.
    const time = convertSecondToTime2(Math.ceil((everyMs - (gd.sysTs % everyMs)) / 1000));
    const isFull = getNumById(spinCost()[0]) >= limit;
    fill(this, { lbRefresh: isFull ? gutil_char('LP_FULL') : `${sprintf_g('LYLPMAIN_1', amount)} ${time}` });
  }

  private _updateWish(): void {
    const wish = luoPanMgr.getWish();
    const { id = 0 } = wish;
    const [left, limits] = [wishesLeft(wish), wishLimits()];
    // Free wishes are shown until none is left, then the paid ones, in red at zero. A wish's id is
    // the cell index plus one, so id 3 shows cell 2, and id 0 means that no wish is set.
    fill(this, {
      lbWishFree: left.free
        ? sprintf_g('LYLLZIYUANFUBTN_0', `${colorStr(left.free, GREEN)}/${limits.free}`)
        : `${gutil_char('LYLPMAIN_24')}${colorStr(left.paid, left.paid ? GREEN : RED)}/${limits.paid}`,
      'btnWish/icon': id <= 0,
      'btnWish/tag': { show: id > 0, frame: cellFrame(id - 1) },
    });
  }

  private showLuck(): void {
    fill(this, { luckGlow: luoPanMgr.buffInfo.items.length > 0 });
  }
}
