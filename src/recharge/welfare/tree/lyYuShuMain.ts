import {
  convertNum,
  EMgr,
  gd,
  gmgr,
  type Goods,
  goodsOf,
  gui,
  gutil_char,
  isItemsEnough,
  receiveStatus,
  sprintf_g,
} from '@/game';
import { fill, type Node, part, tween, UIBase, UIType } from '@/ui';
import { MilestoneBarView } from '@/ui/kit';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { numToChn } from '@/core/text/chineseNumber';
import { input } from '@/engine/input/input';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { goodsPriceText } from '../../rechargeUtils';
import { fuLiMgr } from '../fuLiMgr';
import { FuLiEvent } from '../fuLiTypes';
import { shakeCost, shakeLimit, type TreeTerms, treeTermsOf } from '../welfareRules';
import type { Fruits } from './fruits';
import { GainTips } from './gainTips';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYuShuMain: object | void;
  }
}

const MOST_SHAKES = 10;

/** The money tree. Each shake pays a base amount times a multiplier that the server draws. */
export class LyYuShuMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  chests!: MilestoneBarView;
  tips!: GainTips;
  fruits!: Fruits;

  private get terms(): TreeTerms {
    return treeTermsOf(gmgr.get(EMgr.USER).lv, chongZhiMgr.rechargeData, gd.sysTs);
  }

  override init(): void {
    this.on(FuLiEvent.DRAW_YU_SHU, ({ rates = [] }) => {
      this.sway();
      this.fruits.drop(rates.length);
      this.tips.add(rates, this.terms);
      this.refresh();
    });
    this.on([FuLiEvent.GET_YU_SHU_NUM_REWARD, NormalActivityEvent.DATA, ChongZhiEvent.CHANGE], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { item, vipBonus, subscriptionBonus, milestones } = this.terms;
    const { num, total } = fuLiMgr.yuShu;
    const left = shakeLimit() - num;
    fill(this, {
      total: goodsPriceText([item, total]),
      left: sprintf_g('LYYUSHUMAIN_7', left),
      vip: { show: vipBonus > 0, text: sprintf_g('LYYUSHUMAIN_VIP', vipBonus / 100) },
      patron: { show: subscriptionBonus > 0, text: sprintf_g('LYYUSHUMAIN_PATRON', subscriptionBonus / 100) },
    });
    this.drawButton('single', 1);
    this.drawButton('multi', Math.min(left, MOST_SHAKES) || 1);
    const stops = milestones.map(([reward, activity]) => ({ reward, activity }));
    this.chests.show(num, stops, (cell, stop) =>
      this.drawChest(cell, stop.reward, stop.activity, stop === stops.at(-1)),
    );
  }

  private drawButton(name: string, count: number): void {
    const cost = shakeCost(fuLiMgr.yuShu.num, count);
    fill(part(this, name), {
      gain: sprintf_g('LYYUSHUMAIN_6', convertNum(this.terms.base * count)),
      cost: cost.map(goodsPriceText).join(' ') || gutil_char('sameless_120'),
      btnShake: {
        text: sprintf_g('LYYUSHUMAIN_4', numToChn(count)),
        dot: !cost.length,
        click: () => this.shake(count, cost),
      },
    });
  }

  private drawChest(cell: Node, reward: number, shakes: number, end: boolean): void {
    const { num, receivedIds } = fuLiMgr.yuShu;
    const status = receiveStatus(num, shakes, receivedIds.includes(shakes));
    const isDue = status === EReceiveStatus.FINISHED;
    const cb = () => {
      if (!isDue) gui.openLayer('lyRewardDetail', { title: gutil_char('LYYUSHUMAIN_9'), rewards: goodsOf(reward) });
      else if (!this.isWaiting) this.waitFor(fuLiMgr.getYuShuNumReward(shakes));
    };
    part(cell, '.', PfBaoXiangItem).init({ value: shakes, status, end, cb });
    fill(cell, { '.': { dot: isDue } });
  }

  private shake(count: number, cost: Goods[]): void {
    if (fuLiMgr.yuShu.num >= shakeLimit()) gui.tidTip('LYYUSHUMAIN_8');
    else if (!isItemsEnough(cost, true)) gui.tidTip('sameless_121');
    else if (!this.isWaiting)
      this.waitFor(fuLiMgr.drawYuShu(count), () => {
        // The second click of a double click must not pay another price than the player has seen.
        if (String(shakeCost(fuLiMgr.yuShu.num, count)) !== String(cost)) input.cover();
      });
  }

  private sway(): void {
    const swaying = tween(part(this, 'tree'));
    for (const angle of [4, -3.5, 2.5, -1.5, 0]) swaying.to(0.1, { angle });
    swaying.start();
  }
}
