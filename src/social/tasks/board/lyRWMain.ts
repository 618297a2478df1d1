import { convertSecondToTime2, gui, gutil_char, sprintf_g } from '@/game';
import {
  type CountdownView,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  ink,
  type Layers,
  type Node,
  part,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView, TaskRowView } from '@/items/kit';
import { conditionOf } from '@/shell/links/linkTexts';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { PfBaoXiangItemNew } from '@/ui/controls/chests/pfBaoXiangItemNew';
import type { PfLayerOther } from '@/ui/frame/dialogs/pfLayerOther';
import type { ListRecord } from '../records/taskLists';
import { renWuMgr, type TaskClaim } from '../renWuMgr';
import { RenWuEvent } from '../taskEvents';
import { rewardOf } from '../taskRules';
import type { Chest } from '../taskStore';
import { ETaskType } from '../taskTypes';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the tab to open. */
    lyRWMain: { idx?: number } | void;
  }
}

const TABS = [
  { type: ETaskType.DAILY, dot: 'lyRWMain_riChang' },
  { type: ETaskType.WEEKLY, dot: 'lyRWMain_zhouChang' },
  { type: ETaskType.ACHIEVE, dot: 'lyRWMain_chengJiu' },
];

/** Lists the daily tasks, the weekly tasks and the achievements. Claiming daily and weekly tasks unlocks chests. */
export class LyRWMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  titleBar!: PfLayerOther;
  tabs!: ETapButtonGroup;
  list!: ETileListView<ListRecord>;
  chests!: MilestoneBarView;
  countdown!: CountdownView;

  private _type = ETaskType.DAILY;

  override onInit(): void {
    const { UPDATE_ALL, UPDATE_BAOXIANG } = RenWuEvent;
    this.on([UPDATE_ALL, UPDATE_BAOXIANG, PointEvent.CHANGE, TimeTriggerEvent.H_24], () => this.refresh(true));
    fill(this, { btnClaimAll: () => this.claim({ type: this._type }) });
  }

  override init(parameters: Layers['lyRWMain']): void {
    const names = gutil_char<string[]>('MissonRewardType');
    const tabs = TABS.map(({ dot }, index) => ({ text: names[index]!, dot }));
    this.tabs.setTabs(tabs, (index) => this.showTab(index), parameters?.idx);
  }

  /** A task can lead to another tab of this screen. */
  override reset(parameters: Layers['lyRWMain']): void {
    this.init(parameters);
  }

  private showTab(index: number): void {
    this._type = TABS[index]!.type;
    this.titleBar.refresh(index);
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const type = this._type;
    const hasChests = type !== ETaskType.ACHIEVE;
    const tasks = hasChests ? renWuMgr.getRWItems(type) : renWuMgr.getAchiveItems(type);
    this.list.setRows(tasks, this.drawTask, { keepPos });
    fill(this, { strip: hasChests, honours: !hasChests, btnClaimAll: hasChests && renWuMgr.getRWItemsNum(type) > 0 });
    if (hasChests) this.drawStrip();
    else this.drawHonours();
  }

  private drawTask(cell: TileNode, task: ListRecord): void {
    const { id, detail, rwd, cur, total, status, linkId, activity } = task;
    part(cell, 'task', TaskRowView).show({
      text: detail,
      rewards: rwd,
      cur,
      total,
      status,
      onClaim: () => this.claim({ id }),
      onGo: linkId ? () => uiLink.goto(linkId) : undefined,
    });
    const isLocked = !!linkId && status === EReceiveStatus.UNFINISHED && !uiLink.checkLink(linkId);
    const gain = activity && status !== EReceiveStatus.RECEIVED ? sprintf_g('LYRWMAIN_4', activity) : '';
    fill(cell, {
      btnGo: { grey: isLocked },
      activity: isLocked ? { text: conditionOf(linkId), color: ink.faint } : { text: gain, color: ink.gold },
    });
  }

  private drawStrip(): void {
    const value = renWuMgr.getHuoYueVal(this._type);
    const chests = renWuMgr.getChests(this._type);
    fill(this, { activeValue: value });
    this.chests.show(value, chests, (cell, chest, index) =>
      this.drawChest(cell, chest, index, chest === chests.at(-1)),
    );
    part(this, 'preview', GoodsRowView).show(rewardOf(chests.at(-1) ?? {}).slice(0, 1));
    this.countdown.until(renWuMgr.getTimeVal(this._type), {
      template: `${gutil_char('LYRWMAIN_0')}%s`,
      format: convertSecondToTime2,
      ended: '',
    });
  }

  private drawChest(cell: Node, { activity, status }: Chest, idx: number, end: boolean): void {
    const type = this._type;
    const cb = () => {
      if (status !== EReceiveStatus.FINISHED) gui.openLayer('lyRenWuReward', { type, idx });
      else if (!this.isWaiting) this.waitFor(renWuMgr.claimChests({ type }));
    };
    part(cell, '.', PfBaoXiangItemNew).init({ value: activity, status, idx, end, cb });
  }

  private drawHonours(): void {
    const all = renWuMgr.getAchiveItems(ETaskType.ACHIEVE, -1, true);
    const earned = all.filter(({ status }) => status === EReceiveStatus.RECEIVED);
    fill(this, { earned: sprintf_g('LYRWMAIN_3', earned.length, all.length) });
  }

  /** The manager shows the reward and raises the events that redraw this screen. */
  private claim(claim: TaskClaim): void {
    if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks(claim));
  }
}
