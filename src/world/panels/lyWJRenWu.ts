import { colorStr, convertNum, EMgr, EXlsName, getTxt, gmgr, gui, gxls, isItemsEnough } from '@/game';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { CostLineView, GoodsRowView } from '@/items/kit';
import { openGuideLow } from '@/shell/guide/hints/openGuideLow';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { WorldRecord } from '@/social/tasks/records/worldTasks';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { goodsWantedBy } from '@/social/tasks/taskRules';
import { EGlobalTaskFinishMode, EGlobalTaskType } from '@/social/tasks/taskTypes';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { worldGuide } from '../layer/worldGuide';
import { wanJieMgr } from '../wanJieMgr';
import { placeOf } from '../worldRules';
import { SpeakerView } from './speaker';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJRenWu: { taskType?: EGlobalTaskType; taskItem?: WorldRecord } | void;
  }
}

const { POINT, ITEMS, FIGHT, EVENT, PROGRESS, MAINLINE } = EGlobalTaskFinishMode;
const { FINISHED, RECEIVED } = EReceiveStatus;
const [ENOUGH_COLOR, SHORT_COLOR] = ['0f7b34', 'cd4f4f'];

/** One task of the world: who gives it, its story, what it asks for and what it pays. */
export class LyWJRenWu extends UIBase {
  protected override _uiType = UIType.NORMAL;
  private task: WorldRecord | undefined;

  override init(params: Layers['lyWJRenWu']): void {
    const task = (this.task = params?.taskItem ?? renWuMgr.getWorldTaskList(params?.taskType)[0]);
    fill(this, { btn: () => this.act(), btnBiography: () => gui.openLayer('lyBiography') });
    if (!task) {
      gui.tidTip('sameless_48');
      return this.scheduleOnce(this.close);
    }
    redPointMgr.setRedPointNode('lyBiographyReward', part(this, 'btnBiography'), [28, 28]);
    part(this, 'pfBtnFormation', PfBtnFormation).init();
    this.on(RenWuEvent.GLOBALTASK_REWARD, this.close);
    this.on(RenWuEvent.UPDATE_ALL, () => this.showProgress(task));
    this.showStory(task);
    this.showProgress(task);
    if (task.mode === EVENT && !task.isTrigger) renWuMgr.triggerTask(task.id);
  }

  private showStory(task: WorldRecord): void {
    const text = (field: string) => getTxt(EXlsName.TXT_DESC, task.txtDesc, field);
    const [initial = '', ...rest] = text('desc');
    const wanted = goodsWantedBy(task);
    fill(this, {
      kind: { tid: task.type === EGlobalTaskType.MAIN ? 'WJ_MAIN_TASK' : 'WJ_SIDE_TASK' },
      tTile: text('name'),
      story: `<size=40>${colorStr(initial, '8a2f1c')}</size>${rest.join('')}`,
      des: text('source'),
      need: wanted.length > 0,
      ceAdvice: task.mode === FIGHT,
    });
    if (task.mode === FIGHT)
      fill(this, { 'ceAdvice/num': convertNum(gxls.getter.calcMonsterTeamCE(task.para as MonsterTeam)) });
    part(this, 'goal').y = wanted.length || task.mode === FIGHT ? 24 : 0;
    part(this, 'cost', CostLineView).show(wanted);
    part(this, 'panelReward', GoodsRowView).show(task.rwd);
    part(this, 'speaker', SpeakerView).show(task.cardModel);
  }

  private showProgress({ status, mode, cur, total }: WorldRecord): void {
    const count = status === FINISHED ? total : cur;
    const action = mode === FIGHT ? 'sameless_20' : 'sameless_46';
    fill(this, {
      lbTaskPro: `${colorStr(count, count >= total ? ENOUGH_COLOR : SHORT_COLOR)}/${total}`,
      btn: {
        show: status !== RECEIVED,
        tid: mode === ITEMS ? 'sameless_47' : status === FINISHED ? 'sameless_2' : action,
      },
    });
  }

  private act(): void {
    const { task } = this;
    if (!task || this.isWaiting) return;
    if (task.status === FINISHED) return this.claim(task);
    switch (task.mode) {
      case POINT:
        if (task.linkId) uiLink.goto(task.linkId);
        return;
      case ITEMS:
        if (isItemsEnough(goodsWantedBy(task), true)) this.claim(task);
        return;
      case FIGHT:
        gmgr.get(EMgr.FIGHT).fight(EFightType.TASK, { monsterTeam: task.para as MonsterTeam, id: task.id });
        return this.close();
      case EVENT:
        return this.goToEvent(task);
      case MAINLINE:
        return this.goTo(task.npcPos);
      case PROGRESS:
        if (!task.linkId) return;
        this.close();
        uiLink.goto(task.linkId, () => task.linkGuide && openGuideLow(task.linkGuide));
    }
  }

  private claim({ id, type }: WorldRecord): void {
    this.waitFor(renWuMgr.requestGlobalTaskReward(id, type), () => {});
  }

  private goToEvent({ id, isTrigger }: WorldRecord): void {
    const event = wanJieMgr.eventByTaskID(id);
    if (event) this.goTo(event.pos);
    else if (isTrigger) renWuMgr.refreshTasks();
    else renWuMgr.triggerTask(id);
  }

  private goTo(positionId: number | undefined): void {
    worldGuide(placeOf(positionId));
    this.close();
  }

  private close(): void {
    gui.closeLayer('lyWJRenWu');
  }
}
