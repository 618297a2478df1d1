import {
  colorStr,
  convertNum,
  convertSecondToTime4,
  gd,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  priceArgsOf,
  sprintf_g,
} from '@/game';
import { CountdownView, fill, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { cardRowOf } from '@/cards/cardValues';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { SkillRowView } from '@/cards/skills/skillRow';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { ERankingType } from '@/core/constants/rankings';
import { convertIntNum } from '@/core/text/shortNumber';
import { getTimeInterval } from '@/core/time/timeSpans';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { uiLink } from '@/shell/links/uiLink';
import { AccountEvent } from '@/startup/account/accountEvents';
import { liLianMgr } from '../../trials/liLianMgr';
import { XieShenRuQinEvent } from '../../trials/liLianProto';
import { isOnXSRQOpen, nextXsrqBoundary } from '../../trials/xsrqHours';
import { showBoss } from '../kit/bossStage';
import { askForLeaders, showLeaders } from '../kit/leadersPanel';
import { clockOf } from '../kit/eventTimes';
import { xsrqTeam } from './xsrqRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSRQMain: void;
  }
}

const SHOP_LINK = 3114;
/** Above every card level, so that the boss shows all its skills. */
const BOSS_LEVEL = 500;

const params = () => gxls.getter.getShangGuPara();
const today = () => getTimeInterval(params().xsrqOpenTime ?? [[0], [0]], gd.sysTs);

function counts() {
  const { use = 0, buy = 0, maxHarm = 0, lastHarm = 0 } = liLianMgr.getXsrq() ?? {};
  const { xsrqFree = 0, xsrqBuy = 0 } = params();
  return { use, maxHarm, lastHarm, left: Math.max(xsrqFree - use + buy, 0), forSale: Math.max(xsrqBuy - buy, 0) };
}

function scheduleText(): string {
  const names = gutil_char<string[]>('XSRQ_WEEKDAYS');
  const days = gxls.getter.xlxItem2Array(params().xsrqDay).map((day) => names[day - 1]);
  const { startTs, endTs } = today();
  const hours = sprintf_g('XSRQ_HOURS', days.join(gutil_char('XSRQ_COMMA')), clockOf(startTs), clockOf(endTs));
  return sprintf_g('LYXSRQMAIN_5', hours);
}

/** Whether the event is open. If not, a tip names its hours. */
function checkOpen(): boolean {
  if (!isOnXSRQOpen()) gui.showTips(scheduleText());
  return isOnXSRQOpen();
}

/** The evil god: the boss, the server's damage, the leaders and the player's tries. */
export class LyXSRQMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  private _boundaryTs = Infinity;

  override onInit(): void {
    this.on(SJRankingEvent.GET_RANKING, (reply) => showLeaders(this, ERankingType.XSRQ, reply));
    this.on([FightEvent.FIGHT_CLOSE, XieShenRuQinEvent.SAO_DANG, AccountEvent.LOGIN], this.reload);
    this.on(XieShenRuQinEvent.XSRQ_REFRESH, this.showCounts);
    this.on(XieShenRuQinEvent.GET_SERVERHARM, ({ harm }) => this.showServerHarm(harm));
    this.on(XieShenRuQinEvent.BUY_NUM, () => {
      gui.closeLayer('lyBuyTips');
      this.showCounts();
    });
    fill(this, {
      btnChanllenge: () => this.challenge(),
      btnSaoDang: () => this.sweep(),
      btnAdd: () => checkOpen() && this.buy(),
      btnRank: () => gui.openLayer('lyActivityXSRQRank'),
      btnRankReward: () => gui.openLayer('lyXSRQRankReward'),
      btnYuLan: () => gui.openLayer('lyActivityRewardsYuLan'),
      btnShop: () => uiLink.open(SHOP_LINK),
    });
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.XSRQ } });
    const card = cardRowOf(showBoss(this, xsrqTeam()));
    if (card)
      part(this, 'skillParent', SkillRowView).show(
        { id: card.id, lv: BOSS_LEVEL, star: card.maxStar },
        ESkillDetailType.CARD_NOW,
      );
    this.showServerHarm();
    this._setTimes();
  }

  override update(): void {
    if (gd.sysTs >= this._boundaryTs) this._setTimes();
  }

  /** Runs at opening and whenever the daily hours begin or end. */
  private _setTimes(): void {
    const isOpen = isOnXSRQOpen();
    this._boundaryTs = nextXsrqBoundary(gd.sysTs) ?? Infinity;
    part(this, 'timeDesc', CountdownView).until(isOpen ? today().endTs : 0, {
      template: gutil_char('LYXSRQMAIN_6'),
      format: convertSecondToTime4,
      ended: scheduleText(),
    });
    fill(this, { 'bossBox/cardSpine': isOpen, player: !isOpen });
    this.reload();
  }

  private reload(): void {
    liLianMgr.xsrqGetServerHarm();
    askForLeaders(ERankingType.XSRQ);
    this.showCounts();
  }

  private showCounts(): void {
    const { use, left, forSale, maxHarm } = counts();
    fill(this, {
      attack: convertNum(maxHarm),
      payNumLb: sprintf_g('LYZMDC_6', forSale),
      getNumLb: sprintf_g('LYZMDC_7', left),
      btnSaoDang: { grey: !use },
    });
  }

  private showServerHarm(harm = 0): void {
    const target = params().xsrqRankMax ?? 1;
    const progress = harm && Math.max(0.01, Math.min(1, harm / target));
    fill(this, { progress: { progress }, 'progress/txt': `${convertNum(harm)}/${convertNum(target)}` });
  }

  /** Whether a try is left. If not, it offers one for sale or says that the day is used up. */
  private checkTries(): boolean {
    const { left, forSale } = counts();
    if (left) return true;
    if (forSale) this.buy();
    else gui.tidTip('LYXSRQMAIN_3');
    return false;
  }

  private challenge(): void {
    if (checkOpen() && this.checkTries()) fightMgr.fight(EFightType.XSRQ, { monsterTeam: xsrqTeam() });
  }

  private sweep(): void {
    const { use, lastHarm } = counts();
    if (!checkOpen()) return;
    if (!use) return gui.tidTip('LYXSRQMAIN_7');
    if (!this.checkTries()) return;
    const content = sprintf_g('LYXSRQMAIN_2', convertIntNum(lastHarm));
    gui.confirm(content, () => liLianMgr.xsrqSaoDang());
  }

  private buy(): void {
    const price = params().xsrqBuyExpend ?? [];
    const { forSale } = counts();
    if (!hasEnoughSpends(price, true)) return;
    if (!forSale) return gui.tidTip('LYXSRQMAIN_4');
    gui.openLayer('lyBuyTips', {
      title: gutil_char('TIP'),
      content: sprintf_g('LYBUYTIPS_0', ...priceArgsOf(price)),
      tips: gutil_char('sameless_103') + colorStr(forSale, '#0f7b34'),
      ok: () => !this.isWaiting && this.waitFor(liLianMgr.xsrqBuyNum({ num: 1 })),
      cancel: () => gui.closeLayer('lyBuyTips'),
    });
  }
}
