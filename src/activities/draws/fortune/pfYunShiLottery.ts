import { EMgr, EXlsName, gmgr, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, Skeleton, stopTweens, TapPage, tween } from '@/ui';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { EDrawSpendType } from '@/core/constants/goods';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { Goods } from '@/config/tables';
import { wishRate } from '@/cards/recruit/wish/wishRules';
import type { DrawCount, DrawPanelView } from '@/items/kit';
import { showFloatingPrize } from '../../kit/floatingPrize';
import { NormalActivityEvent } from '../../activityEvents';
import { activityNormal } from '../../normal/activityNormal';
import { lotteryOf, luckKey, openPrizes, stagesOf } from './fortuneRules';

const EFFECTS = { 1: 'zhutianqiyun_choujiang1', 10: 'zhutianqiyun_choujiang2' } as const;
/** Prizes appear one after another. */
const POP = { delay: 0.08, seconds: 0.4 };

/** The wheel of heaven: the prizes of the running fortune, the draws, and the star boxes that they open. */
export class PfYunShiLottery extends TapPage {
  panel!: DrawPanelView;
  stages!: MilestoneBarView;
  /** The slots of the prizes, in the order of the pool: the two rare ones first. */
  itemPanel!: Node;
  zhutianqiyunSpine!: Skeleton;

  private _activityId = 0;
  /** False while the effect of a draw plays, which sends the draw when it ends. */
  private _allowChou = true;

  override init(): void {
    const { YUN_SHI_EXTRACT, YUN_SHI_RECEIVEREWARD, YUN_SHI_REFRESH } = NormalActivityEvent;
    this.on([YUN_SHI_EXTRACT, YUN_SHI_RECEIVEREWARD], this.refresh);
    this.on(YUN_SHI_REFRESH, () => {
      this.panel.skipsAnimation = false;
      this.begin();
    });
    fill(this, { btnPreview: () => gui.openLayer('lyRewardGeneralShow', this.getRewardPreviewParm()) });
    this.begin();
  }

  private begin(): void {
    this.initSpine();
    this.refresh();
    this.initItemPanel();
  }

  private get lottery() {
    return lotteryOf(this._activityId);
  }

  private refresh(): void {
    this._activityId = gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo().id;
    const { singleItem = [], multiItem = [] } = this.lottery ?? {};
    this.panel.show({
      single: singleItem.slice(0, 1),
      ten: multiItem.slice(0, 1),
      onDraw: (count) => this.draw(count),
      onShort: () => this._allowChou && gui.tidTip('sameless_121'),
    });
    this.initProgress();
  }

  private initProgress(): void {
    const { totalCount = 0, leftCount = 0, luckIds = {}, stage } = activityNormal.getYunShi() ?? {};
    fill(this, { lbHuoYue: totalCount });
    const boxes = stagesOf(this._activityId).map(([reward, activity]) => ({ reward, activity }));
    this.stages.show(totalCount, boxes, (box, { reward, activity }, index) => {
      const isClaimed = !!stage?.receivedIds?.includes(index);
      const isReached = totalCount >= activity;
      fill(box, {
        '.': () => {
          if (!isReached || isClaimed) gui.openLayer('lyYunshiReward', { reward });
          else if (!this.isWaiting) this.waitFor(activityNormal.drawYunShi_reward(index));
        },
        lbValue: activity,
        flame: isReached && !isClaimed,
        icon: { frame: `sprite/draws/star-${isReached ? 'on' : 'off'}` },
        checkbg: isClaimed,
        dot: isReached && !isClaimed,
      });
    });

    const { limit = [], guarantees = 0 } = this.lottery ?? {};
    const isFull = limit.map((prize) => (luckIds[luckKey(prize)] ?? 0) >= prize[2]);
    const won = (index: number) => {
      const prize = limit[index];
      if (!prize) return { show: false };
      return {
        show: true,
        text: sprintf_g(isFull[index] ? 'YUNSHI_08' : 'YUNSHI_07', luckIds[luckKey(prize)] ?? 0, prize[2]),
      };
    };
    fill(this, {
      limitNum1: won(0),
      limitNum2: won(1),
      kuang: !!limit.length && !isFull[0],
      restNum: sprintf_g('YUNSHI_06', guarantees - leftCount),
    });
  }

  private initItemPanel(): void {
    const { rewards = [] } = this.lottery ?? {};
    this.itemPanel.children.forEach((slot, index) => {
      showFloatingPrize(slot, rewards[index]);
      if (!slot.active) return;
      stopTweens(slot);
      slot.scale = 0.1;
      tween(slot)
        .delay(POP.delay * index)
        .to(POP.seconds, { scale: 1.1 })
        .to(POP.seconds, { scale: 1 })
        .start();
    });
  }

  private initSpine(): void {
    this._allowChou = true;
    const glow = part(this, 'zhutianqiyun_faguang');
    glow.active = false;
    this.zhutianqiyunSpine.play('animation2', false, () => {
      this.zhutianqiyunSpine.play('animation', true);
      glow.active = true;
    });
    for (const effect of Object.values(EFFECTS)) part(this, effect).active = false;
  }

  private draw(count: DrawCount): PendingRequest | void {
    if (!this._allowChou || this.isWaiting) return;
    const send = () => activityNormal.drawYunShi(count, EDrawSpendType.ITEM);
    if (this.panel.skipsAnimation) return send();
    this._allowChou = false;
    const effect = part(this, EFFECTS[count]);
    effect.active = true;
    part(effect, '.', Skeleton).play('animation', false, () => {
      effect.active = false;
      this._allowChou = true;
      this.waitFor(send());
    });
  }

  /** The odds for "lyRewardGeneralShow", the rarest prize first. A rare prize that has reached its limit is left out. */
  private getRewardPreviewParm() {
    const open = this.lottery ? openPrizes(this.lottery, activityNormal.getYunShi()?.luckIds) : [];
    return { title: gutil_char('LYWKWISHCARDTITLE6'), data: oddsOf(open) };
  }
}

/** The chances in percent of a pool of items, numbers and weights. */
function oddsOf(pool: readonly Goods[]) {
  const total = pool.reduce((sum, [, , weight = 0]) => sum + weight, 0);
  return pool
    .map(([id, num, weight = 0]) => ({
      id,
      num,
      quality: gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality,
      per: wishRate(weight, total),
    }))
    .sort((one, other) => one.per - other.per);
}
