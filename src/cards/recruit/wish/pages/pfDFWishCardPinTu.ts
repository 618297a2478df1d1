import { convertNum, goodsOf, gui, hasEnoughSpends, showRewardsByLY, sprintf_g } from '@/game';
import { type ETileListView, fill, type Node, part, type Skeleton, TapPage } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import type { Chest } from '@/social/tasks/taskStore';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { priceQuestion } from '../../askToDraw';
import { wcDataMgr } from '../wcDataMgr';
import { WCCARDEvent } from '../wishProto';
import { JIGSAW_PIECES } from '../wishRules';
import { drawWishTask } from './pfDFWishCardTask';

/** A picture under nine covers. Tasks give the pieces that uncover it, and every three uncovered give a reward. */
export class PfDFWishCardPinTu extends TapPage {
  covers!: Node;
  unlockEffect!: Skeleton;
  stages!: MilestoneBarView;
  list!: ETileListView<ListRecord>;

  override init(): void {
    const { VIEW_REFRESH_SP_NUM, VIEW_REFRESH_SP_PRO, VIEW_REFRESH_SP_REWARD } = WCCARDEvent;
    this.on([VIEW_REFRESH_SP_NUM, VIEW_REFRESH_SP_PRO, VIEW_REFRESH_SP_REWARD], this.showPicture);
    this.on(WCCARDEvent.VIEW_PINTU_REWARD_TIP, () => showRewardsByLY(wcDataMgr.pinTuReward));
    this.on(WCCARDEvent.WCCARD_UNLOCK, ({ idx }) => this.playUnlock(idx));
    this.on(RenWuEvent.UPDATE_ALL, (names) => {
      if (names.includes('xinYuan')) this.showTasks(true);
    });
    this.covers.children.forEach((cover, index) => fill(cover, { '.': () => this.askToUnlock(index) }));
    this.showPicture();
    this.showTasks(false);
  }

  override onTap(): void {
    this.showTasks(false);
  }

  private showTasks(keepPos: boolean): void {
    const claim = (id: number) => void (this.isWaiting || this.waitFor(wcDataMgr.receivePinTuReward(id)));
    this.list.setRows(wcDataMgr.pinTuItems, (cell, task) => drawWishTask(cell, task, () => claim(task.id)), {
      keepPos,
    });
  }

  private showPicture(): void {
    const { suiPianIds, suiPianPronNum } = wcDataMgr;
    this.covers.children.forEach((cover, index) =>
      fill(cover, { '.': { show: !suiPianIds.includes(index), dot: suiPianPronNum > 0 } }),
    );
    fill(this, {
      spLab: sprintf_g('LYWKWISHCARDTITLE5', convertNum(suiPianPronNum)),
      proLab: `${suiPianIds.length}/${JIGSAW_PIECES}`,
    });
    this.stages.show(suiPianIds.length, wcDataMgr.getSuiPianReward(), (cell, stage) => this.drawStage(cell, stage));
  }

  private drawStage(cell: Node, { id: taskId, reward, status, activity }: Chest): void {
    const [id = 0, num] = goodsOf(reward)[0] ?? [];
    const isReached = status === EReceiveStatus.FINISHED;
    const claim = () => void (this.isWaiting || this.waitFor(wcDataMgr.rankRewardReq(taskId)));
    setItemInfo({ item: part(cell, 'prize'), id, num, cb: isReached ? claim : () => showItemDetail(id) });
    fill(cell, { shine: isReached, goubg: status === EReceiveStatus.RECEIVED, need: activity });
  }

  private askToUnlock(index: number): void {
    const price = wcDataMgr.suiPianPronInfo;
    if (this.isWaiting || !hasEnoughSpends([price])) return;
    gui.confirm(
      priceQuestion('LYWKWISHCARDTITLE12', price),
      () => this.waitFor(wcDataMgr.unlockReq(index)),
      'pfDFWishCardPinTu',
    );
  }

  private playUnlock(index: number): void {
    const { node } = this.unlockEffect;
    const { x, y } = this.covers.children[index] ?? node;
    node.setPosition(x, y);
    node.active = true;
    this.unlockEffect.play('animation', false, () => (node.active = false));
  }
}
