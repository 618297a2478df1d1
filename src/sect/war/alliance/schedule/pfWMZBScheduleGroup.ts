import { convertNum, gd, gui, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, hasMedal, medalOf, type Node, showRows, TapPage } from '@/ui';
import { input } from '@/engine/input/input';
import { zmIconById } from '../../../sectHelpers';
import { openSectCard } from '../sectCard';
import { FIGHTS, roundAt } from '../warPhases';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent, type WmzbProto } from '../wmzbProto';
import type { ResponseOf } from '@/core/events/reply';

type GroupPlace = NonNullable<ResponseOf<typeof WmzbProto.GROUP_DETAILS>['dataList']>[number];

const [ROW, MARGIN] = [50, 17];

/** How the sects of a group stand in the present round, and which of them would rise. */
export class PfWMZBScheduleGroup extends TapPage {
  list!: ETileListView<GroupPlace>;
  /** The other groups of the stage. */
  groupPanel!: Node;

  private groupId = 1;
  private groupIds: number[] = [];
  /** The round of the last request; -1 before the first. */
  private round = -1;

  override init(): void {
    this.on(WmzbEvent.GET_CURRENT_INFO, this.requestGroup);
    this.on(WmzbEvent.GROUP_DETAILS, ({ dataList = [] }) => this.list.setRows(dataList, this.drawSect));
    fill(this, {
      btnGroup: () => this.groupIds.length > 1 && this.showGroups(!this.groupPanel.active),
      btnInfo: () => gui.openLayer('lyWMZBDamageRule'),
    });
    this.chooseGroup();
    this.requestGroup();
  }

  /** Begins with the player's own group. */
  private chooseGroup(): void {
    const { cityWarStage: stage } = wmzbMgr.wmzbCityWar;
    this.groupIds = wmzbMgr.wmzbCityWar.getGroupIDsByStage(stage).sort((a, b) => a - b);
    const isOwn = (group: number) =>
      wmzbMgr.wmzbCityWar.getCityInfosByGroupIDAndStage(stage, group).some(({ id }) => id === wmzbMgr.getMyCityId());
    this.groupId = this.groupIds.find(isOwn) ?? this.groupIds[0] ?? 1;
    this.showGroupName();
  }

  private requestGroup(): void {
    const round = roundAt(wmzbMgr.getStateTimeStamp(), gd.sysTs);
    if (this.round >= 0 && round !== this.round) {
      this.chooseGroup();
      this.showGroups(this.groupIds.length > 1);
    }
    this.round = round;
    wmzbMgr.sendGroupDetailsRequest(round, this.groupId);
  }

  private showGroupName(): void {
    fill(this, { lbGroupName: sprintf_g('LYWMZB_37', this.groupId), 'btnGroup/arrow': this.groupIds.length > 1 });
  }

  private showGroups(isShown: boolean): void {
    const { groupPanel } = this;
    input.cover();
    groupPanel.active = isShown;
    if (!isShown) return;
    const others = this.groupIds.filter((id) => id !== this.groupId);
    groupPanel.height = MARGIN + ROW * others.length;
    showRows(groupPanel, others, (row, id, index) => {
      row.y = -(MARGIN + ROW) / 2 - ROW * index;
      fill(row, { lb: sprintf_g('LYWMZB_37', id), '.': () => this.openGroup(id) });
    });
  }

  private openGroup(id: number): void {
    this.groupId = id;
    this.showGroupName();
    this.showGroups(false);
    this.requestGroup();
  }

  private drawSect(
    cell: Parameters<typeof fill>[0],
    { rank = 0, id, icon, name = '', mengZhuName = '', roundHarm = 0 }: GroupPlace,
  ): void {
    const [, , rising = 0] = gxls.getter.getYyzcBaseConfig().wmzbRiseCill?.[this.round] ?? [];
    fill(cell, {
      imgRank: medalOf(rank),
      lbRank: { show: rank > 0 && !hasMedal(rank), text: rank },
      lb1: name,
      lb2: sprintf_g('LYWMZB_22', mengZhuName),
      lb3: convertNum(roundHarm),
      arrow: rank >= 1 && rank <= rising,
      // After the last round there is nowhere to rise to.
      lbRise: { tid: this.round === FIGHTS.length - 1 ? 'LYWMZB_WINS' : 'LYWMZB_RISE' },
      flag: { frame: zmIconById(icon), click: () => openSectCard(this, id) },
    });
  }
}
