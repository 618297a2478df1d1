import {
  convertSecondToTime7,
  EMgr,
  EXlsName,
  gd,
  gmgr,
  gnet,
  gui,
  gutil_char,
  gxls,
  linkTextOf,
  sprintf,
} from '@/game';
import { type CountdownView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { FigureView } from '@/cards/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { POINT_KEY } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { exchangeThemes, type Theme } from './exchangeThemes';

const { FINISHED, RECEIVED } = EReceiveStatus;
const POINTS = [POINT_KEY.XSHD_DISPATCH, POINT_KEY.XSHD_HUAN_JING, POINT_KEY.XSHD_LXYS, POINT_KEY.XSHD_SHEN_YOU];
/** The tab's `ext` for the market of last week. */
const EARLIER = 1;

/** The tasks of this week's market or, on the earlier tab, the finished ones of the last that wait to be claimed. */
export class PfActivityExchangeTask extends TapPage<unknown, number> {
  list!: ETileListView<ListRecord>;
  countdown!: CountdownView;

  private ext = 0;

  override init(_data: unknown, _index = 0, ext = 0): void {
    this.ext = ext;
    this.on([ActivityEvent.GET_ACTIVITY, ActivityEvent.CHANGE_ROTATEINFO], () => this._initBase(true));
    this.on([NormalActivityEvent.GET_EXCHANGE_REWARD, NormalActivityEvent.CHANGE, RenWuEvent.UPDATE_ALL], this.redraw);
    this.on(PointEvent.CHANGE, () => POINTS.some((key) => pointMgr.isChangedByKey(key)) && this.redraw());
    fill(this, {
      lySJRanking: () => this.theme && uiLink.open(this.theme.ranking),
      btnRewardDetail: () => this.theme && gui.openLayer('lyActivityXSDHRewardsYuLan', { id: this.rotation.id }),
      btnReward: () => this.claimAll(),
    });
    this._initBase();
  }

  override onTap(_data: unknown, _index: number, ext: number): void {
    this.ext = ext;
    this._initBase();
  }

  private get rotation() {
    const activities = gmgr.get(EMgr.ACTIVITY);
    return this.ext === EARLIER ? activities.getXSDHPreRotateInfo() : activities.getXSDHCurRotateInfo();
  }

  private get theme(): Theme | undefined {
    return exchangeThemes[this.rotation.id];
  }

  private _initBase(keepPos = false): void {
    const { id, endTs, taskEndTs } = this.rotation;
    const model = gxls.getter.getByIdAndName(EXlsName.XSHD, id)?.lihui;
    part(this, 'art', FigureView).showPath(model ? ECardSpineUrl.NORMAL + model : '');
    fill(this, { title: this.theme ? linkTextOf(this.theme.tasks) : '' });
    // Once the market has moved on, the tasks count no more, and what is finished can still be claimed.
    const isRunning = endTs > gd.sysTs;
    this.countdown.until(isRunning ? endTs : taskEndTs, {
      template: gutil_char(isRunning ? 'PFACTIVITYEXCHANGETASK_0' : 'XSDH_CLAIM_UNTIL'),
      format: convertSecondToTime7,
      ended: gutil_char('LYACTIVITYXFCB_1'),
    });
    this.show(keepPos);
  }

  private redraw(): void {
    this.show(true);
  }

  private show(keepPos: boolean): void {
    const tasks = this.theme ? gmgr.get(EMgr.REN_WU).getRWItems(this.theme.task) : [];
    this.list.setRows(tasks, this.drawTask, { keepPos });
    fill(this, { btnReward: { grey: !this.hasFinished } });
  }

  private get hasFinished(): boolean {
    return gmgr.get(EMgr.REN_WU).hasActivityRWItemsFinish(this.ext);
  }

  private drawTask(cell: TileNode, { id, detail, total, cur, rwd, status, linkId }: ListRecord): void {
    const { endTs, taskEndTs } = this.rotation;
    const isRunning = endTs > gd.sysTs;
    const isOver = taskEndTs < gd.sysTs;
    part(cell, 'task', TaskRowView).show({
      text: sprintf(detail, total),
      rewards: rwd,
      cur,
      total,
      status,
      onClaim: () => this.claim({ id }),
      onGo: () => uiLink.goto(linkId),
    });
    const canAct = !isOver && (isRunning || status === FINISHED);
    fill(cell, {
      'task/bar': canAct && status !== RECEIVED,
      'task/claim': canAct,
      finish: !isRunning && status !== FINISHED,
    });
  }

  private claimAll(): void {
    if (!this.theme || !this.hasFinished) return gui.tidTip('sameless_146');
    this.claim({ type: this.theme.task });
  }

  private claim(body: { id?: number; type?: number }): void {
    if (!this.isWaiting) this.waitFor(gnet.request(NormalActivityProto.GET_EXCHANGE_REWARD, body));
  }
}
