import { EXlsName, goodsOf, gui, gutil_char, gxls, hasEnoughSpends, linkTextOf, priceArgsOf, sprintf_g } from '@/game';
import { type ETileListView, fill, ink, part, type TileNode, UIBase } from '@/ui';
import { getHuanJingPayCountAdd } from '@/battle/attributes/perks';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { GoodsRowView } from '@/items/kit';
import { priceOfPurchases } from '@/items/prices';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { conditionOf } from '@/shell/links/linkTexts';
import { powerTextOf } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import type { ResourceRow } from '../trialRows';
import { levelsOf, resourceKeyOf, resourcePrices } from './resourceRules';

/** Says that no runs are left, and which VIP level could buy more. */
function tellNoRuns(): void {
  const { perks } = chongZhiMgr;
  const bonusAt = (vip = 0) => getHuanJingPayCountAdd(gxls.getter, { ...perks, vip });
  const levels = getConfigByFilter(EXlsName.VIP_BASE, () => true).map(({ level }) => level);
  const next = levels.find((level) => bonusAt(level) > bonusAt(perks.vip));
  gui.tidTip(next ? 'LYLLZIYUANFUBTN_23' : 'LYLLZIYUANFUBTN_3', next);
}

/** The levels of one resource dungeon, with today's runs and the quick sweep. */
export class PfLLZiYuanFuBenChall extends UIBase {
  list!: ETileListView<ResourceRow>;

  private _type = 1;

  private get record() {
    return liLianMgr.getZiYuanFuBenData()?.[resourceKeyOf(this._type)] ?? { free: 0, buy: 0, max: 1 };
  }

  private get priceArgs() {
    return priceArgsOf(resourcePrices(this.record.buy));
  }

  override onLoad(): void {
    super.onLoad?.();
    this.on([LiLianEvent.FUBEN_ZIYUANREFRESH, ChongZhiEvent.CHANGE], () => this.refresh(true));
    // Some events bring further runs.
    this.followTime(
      () => Object.values(liLianMgr.runsLeftOf(this._type)).join(),
      () => this.refresh(true),
    );
    this.on(FightEvent.FIGHT_RESULT, ({ type, result, rc }) => {
      if (type === EFightType.ZY && !rc) gui.tidTip(result ? 'sameless_28' : 'sameless_29');
    });
    fill(this, { btnBuy: () => uiLink.open('lyCZMain:4'), btnSD: () => this.offerQuickSweep() });
  }

  override init(type: number): void {
    this._type = type;
    this.refresh(false);
    this.list.scroll_to(Math.max(0, this.record.max - 2));
  }

  private refresh(keepPos: boolean): void {
    const { free, buy } = liLianMgr.runsLeftOf(this._type);
    this.list.setRows(levelsOf(this._type), this.drawLevel, { keepPos });
    fill(this, {
      tFreeTime: sprintf_g('LYLLZIYUANFUBTN_0', free),
      tBuyTime: sprintf_g('LYLLZIYUANFUBTN_1', buy),
      cost: { show: !free && buy > 0, text: sprintf_g('LYLLZIYUANFUBTN_25', ...this.priceArgs) },
    });
  }

  private drawLevel(cell: TileNode, row: ResourceRow): void {
    const { max } = this.record;
    const isLinkOpen = uiLink.checkLink(row.unlock);
    const isLocked = row.lv > max || !isLinkOpen;
    const isCurrent = !isLocked && row.lv === max;
    const isFree = liLianMgr.runsLeftOf(this._type).free > 0;
    const [freeText, paidText] = isCurrent
      ? ['LYLLZIYUANFUBTN_22', 'LYLLZIYUANFUBTN_18']
      : ['LYLLZIYUANFUBTN_21', 'LYLLZIYUANFUBTN_17'];
    const label = isFree ? gutil_char(freeText) : sprintf_g(paidText, ...this.priceArgs);
    const explain = () =>
      isLinkOpen ? gui.tidTip('LYLLZIYUANFUBTN_5', row.lv - 1) : uiLink.checkLink(row.unlock, true);
    fill(cell, {
      ground: { frame: isCurrent ? 'ui:row-on' : 'ui:row' },
      stateName: { text: linkTextOf(row.unlock), color: isLocked ? ink.faint : ink.gold },
      zl: { show: isCurrent, text: isCurrent ? powerTextOf(row.monsterTeam) : '' },
      unlockJJ: { show: !isLinkOpen, text: conditionOf(row.unlock) },
      tuijian: isCurrent,
      btnTZ: { show: isCurrent, click: () => this.run(row) },
      'btnTZ/price': label,
      btnST: { show: !isLocked && !isCurrent, click: () => this.run(row) },
      'btnST/price': label,
      btnLocked: { show: isLocked, click: explain },
    });
    part(cell, 'stateName').y = isCurrent || !isLinkOpen ? 22 : 0;
    part(cell, 'spends', GoodsRowView).show(goodsOf(row.reward));
  }

  /** Sweeps a cleared level or fights the current one, after asking if the run must be bought. */
  private run({ id, lv, monsterTeam }: ResourceRow): void {
    if (this.isWaiting) return;
    const { free, buy } = liLianMgr.runsLeftOf(this._type);
    const start = () => {
      if (lv < this.record.max) this.waitFor(liLianMgr.reqResSaoDang({ id }));
      else fightMgr.fight(EFightType.ZY, { id, monsterTeam });
    };
    if (free) return start();
    if (!buy) return tellNoRuns();
    gui.confirm(
      sprintf_g('LYLLZIYUANFUBTN_4', ...this.priceArgs, buy),
      () => hasEnoughSpends(resourcePrices(this.record.buy)) && start(),
      'pfLLZiYuanFuBenChall',
    );
  }

  private offerQuickSweep(): void {
    const { max, buy: bought } = this.record;
    const best = levelsOf(this._type).findLast(({ lv }) => lv < max);
    const { free, buy } = liLianMgr.runsLeftOf(this._type);
    if (!best) return gui.tidTip('LYLLZIYUANFUBTN_13');
    if (!free && !buy) return tellNoRuns();
    const costFunc = (num: number) => priceOfPurchases(resourcePrices, bought, num);
    gui.openLayer('lyLLZiYuanFuBenSaoDangTips', { sdID: best.id, free, buy, costFunc });
  }
}
