import {
  convertNum,
  EResourceId,
  gd,
  getNumById,
  gnet,
  gui,
  gutil_char,
  gxls,
  type PendingRequest,
  sprintf_g,
} from '@/game';
import { type ETileListView, fill, part, type TileNode, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import type { DispatchRecord } from '../tasks/records/dispatches';
import { renWuMgr } from '../tasks/renWuMgr';
import { RenWuEvent, RenWuProto } from '../tasks/taskEvents';
import { getRightShenMo, refreshPrice } from './dispatchRules';
import { EMissionState, MissionRowView, stateOf } from './missionRow';
import { canAfford, dispatch, getIdleCards, speedUpPrice, withPrice } from './missions';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMissionsMain: void;
  }
}

const { OFFERED, UNDER_WAY, DONE } = EMissionState;
const ORDER = [DONE, OFFERED, UNDER_WAY];
const AUTO_DISPATCH = 'LYMISSIONSMAIN_DISPATCH';
const AUTO_PICK = 'LYMISSIONSMAIN_AUTOPICK';
const AUTO_PICK_VIP = 3;

const isOn = (key: string) => gd.user.get<boolean>(key, false);
const dispatchBest = (mission: DispatchRecord) => dispatch(mission, getRightShenMo(mission, getIdleCards()));

function start(mission: DispatchRecord): PendingRequest | undefined {
  if (isOn(AUTO_DISPATCH)) return dispatchBest(mission);
  if (canAfford(mission)) gui.openLayer('lyMissionsShenMo', { taskId: mission._id });
}

function speedUp(mission: DispatchRecord): PendingRequest | undefined {
  const price = speedUpPrice(mission);
  if (!price || getNumById(price.id) >= price.num)
    return gnet.request(RenWuProto.SPEEDUP_DISPATCH, { _id: mission._id });
  gui.tidTip('sameless_7', getItemNameByID(price.id));
  gotoItemSource(price);
}

const actions = {
  [OFFERED]: start,
  [UNDER_WAY]: speedUp,
  [DONE]: ({ _id }: DispatchRecord) => gnet.request(RenWuProto.RECEIVE_DISPATCH_REWARD, { _id }),
};

/** The dispatch missions: start, speed up and collect them, or draw new ones. */
export class LyMissionsMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabSV!: ETileListView<DispatchRecord>;

  private readonly _dispatchParam = gxls.getter.getDispatchPara();
  /** The missions that the automatic run has yet to start. */
  private _limit: DispatchRecord[] = [];

  override onInit(): void {
    const { UPDATE_ALL, DISPATCH, DISPATCH_STATE_CHANGE, SPEEDUP_DISPATCH, RECEIVE_DISPATCH_REWARD } = RenWuEvent;
    const changes = [UPDATE_ALL, DISPATCH, DISPATCH_STATE_CHANGE, SPEEDUP_DISPATCH, RECEIVE_DISPATCH_REWARD] as const;
    this.on(changes, () => this.draw());
    this.on([UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE], this.initBtnState);
    this.on(RenWuEvent.REFRESHDISPATCH, () => {
      this.draw(false);
      this.autoPickMisson();
    });
    fill(this, {
      btnReflash: () => this.reflashDispatchTask(),
      btnGetRewards: () => gnet.send(RenWuProto.RECEIVE_DISPATCH_REWARD, {}),
      btnPrivilege: () => uiLink.goto('lyCZMain:3'),
      autoDispatch: () => this.flip(AUTO_DISPATCH),
      autoPick: () => (chongZhiMgr.vipLv < AUTO_PICK_VIP ? gui.tidTip('MissonLevelTip') : this.flip(AUTO_PICK)),
    });
    part(this, 'portrait', FigureView).show(this._dispatchParam.portrait);
  }

  override init(): void {
    this.draw(false);
  }

  private draw(keepPos = true): void {
    const place = (mission: DispatchRecord) => ORDER.indexOf(stateOf(mission));
    const missions = renWuMgr
      .getDispatchTaskList()
      .sort((a, b) => place(a) - place(b) || a.ts - b.ts || b.quality - a.quality);
    this.tabSV.setRows(missions, drawMission, { keepPos, effect: !keepPos });
    this.initBtnState();
  }

  private initBtnState(): void {
    const { dispatchNum, dispatchPoint } = this._dispatchParam;
    const hasRewards = renWuMgr.getDispatchTaskList().some((mission) => stateOf(mission) === DONE);
    const price = this.refreshPrice;
    const points = getNumById(EResourceId.YOU_LI);
    part(this, 'btnReflash').x = hasRewards ? -160 : 0;
    fill(this, {
      btnGetRewards: hasRewards,
      'btnReflash/lb': price ? withPrice('LYMISSIONSMAIN_14', price[0], price[1]) : gutil_char('LYMISSIONSMAIN_5'),
      autoDispatch: !hasRewards && dispatchPoint.every((condition) => pointMgr.check(condition)),
      'autoDispatch/check': isOn(AUTO_DISPATCH),
      'autoPick/check': isOn(AUTO_PICK),
      dispatchProgress: {
        progress: Math.min(1, points / dispatchNum),
        text: sprintf_g('LYMISSIONSMAIN_POINTS', convertNum(points)),
      },
    });
  }

  private flip(key: string): void {
    gd.user.set(key, !isOn(key));
    this.initBtnState();
  }

  private get refreshPrice() {
    return refreshPrice(this._dispatchParam, renWuMgr.getDispatchFree(), getNumById);
  }

  /** The rare missions that a refresh would throw away. */
  private hasRefreshLimit(): DispatchRecord[] {
    return renWuMgr
      .getDispatchTaskList()
      .filter(({ ts, quality }) => !ts && quality >= this._dispatchParam.refreshLimit);
  }

  private reflashDispatchTask(): void {
    const [id = 0, num = 0] = this.refreshPrice ?? [];
    const send = () =>
      this.isWaiting || this.waitFor(gnet.request(RenWuProto.REFRESHDISPATCH, {}), () => input.cover());
    if (num && getNumById(id) < num) gotoItemSource({ id });
    else if (!this.hasRefreshLimit().length) send();
    else gui.alert({ content: gutil_char('LYMISSIONSMAIN_13'), ok: { cb: send }, cancel: {} });
  }

  /** Starts the rare missions of a refresh, one a second. A new refresh replaces the run. */
  private autoPickMisson(): void {
    this._limit = isOn(AUTO_PICK) && chongZhiMgr.vipLv >= AUTO_PICK_VIP ? this.hasRefreshLimit() : [];
    this.unschedule(this.doAutoPick);
    this.schedule(this.doAutoPick, 1);
    this.doAutoPick();
  }

  private doAutoPick(): void {
    const mission = this._limit.shift();
    if (!mission) this.unschedule(this.doAutoPick);
    else if (!mission.ts) dispatchBest(mission);
  }
}

function drawMission(cell: TileNode, mission: DispatchRecord): void {
  part(cell, '.', MissionRowView).show(mission, () => {
    // The list is sorted anew, so another mission comes under the finger.
    actions[stateOf(mission)](mission)?.onEnd(() => input.cover());
  });
}
