import { convertNum, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part, showRows, TapPage } from '@/ui';
import { clamp } from '@/engine/math';
import { CostButtonView, GoodsRowView } from '@/items/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { showCityStars } from '../cityStars';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EPrepareWarType } from '../wmzbTypes';
import { type Donation, donations } from './donationRules';

const PERCENT = 100;

/** The city's level, and the donations that raise it. */
export class PfWMZBCityPreWar extends TapPage {
  kinds!: Node;

  override init(): void {
    this.on([WmzbEvent.REFRESH_INFO, WmzbEvent.GET_CURRENT_INFO, TimeTriggerEvent.H_24], this.show);
    fill(this, {
      btnLevels: () => gui.openLayer('lyWMZBCityDetail'),
      btnDetail: () => gui.openLayer('lyWMZBHelpDetail'),
    });
    this.show();
  }

  private show(): void {
    this.showCity();
    showRows(this.kinds, donations(), (node, donation, index) => this.showKind(node, donation, index));
  }

  private showCity(): void {
    const { cityLv = 1 } = wmzbMgr.getSelfCityInfo() ?? {};
    const level = wmzbMgr.getWMZBChengChiInfoById(cityLv);
    const next = wmzbMgr.getWMZBChengChiInfoById(cityLv + 1);
    if (!level || !next) return;
    const isTop = next.id <= cityLv;
    const total = wmzbMgr.getPrepareList().reduce((sum, { exp = 0 }) => sum + exp, 0);
    const [gained, needed] = [total - level.experience, next.experience - level.experience];
    showCityStars(part(this, 'starParent'), level.star);
    fill(this, {
      level: sprintf_g('LYWMZB_CITY_LEVEL', cityLv),
      bonus: sprintf_g('LYWMZB_CITY_BONUS', level.attr / PERCENT),
      exp: { progress: isTop ? 1 : clamp(gained / needed, 0, 1) },
      'exp/txt': isTop ? gutil_char('LYWMZB_CITY_TOP') : `${Math.max(0, gained)}/${needed}`,
    });
  }

  private showKind(node: Node, { type, cost, limit, exp, reward }: Donation, index: number): void {
    const { lowerNum, higherNum } = wmzbMgr.getChengChiDonateInfo();
    const left = limit - (type === EPrepareWarType.LOWER ? lowerNum : higherNum);
    const isUsedUp = limit > 0 && left <= 0;
    fill(node, {
      gain: sprintf_g('LYWMZB_DONATE_GAIN', convertNum(exp)),
      left: {
        show: limit > 0,
        text: isUsedUp ? gutil_char('LYWMZB_DONATE_DONE') : sprintf_g('LYWMZB_DONATE_LEFT', left),
      },
      costButton: { grey: isUsedUp },
    });
    part(node, 'rewards', GoodsRowView).show(reward);
    part(node, 'costButton', CostButtonView).show({
      costs: [cost],
      text: gutil_char<string[]>('LYWMZB_DONATE')[index],
      onPay: () => this.donate(type, isUsedUp),
    });
  }

  private donate(type: EPrepareWarType, isUsedUp: boolean): void {
    if (isUsedUp) return gui.tidTip('LYWMZB_DONATE_DONE');
    if (!this.isWaiting) this.waitFor(wmzbMgr.sendDonate(type));
  }
}
