import { convertSecondToTime4, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type CountdownView, fill, part, TapPage } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { ERankingType } from '@/core/constants/rankings';
import type { GoodsRowView } from '@/items/kit';
import { showBoss } from '@/modes/bosses/kit/bossStage';
import { askForLeaders, showLeaders } from '@/modes/bosses/kit/leadersPanel';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { ipLinkId, ipLinkInfo } from '../ipLinkRecord';
import { IPLinkTSRQ } from '../ipLinkTSRQ';

const DOT = 'lyIPLinkMain_lyIpLinkMainTaiSuiInvade_fight';
const [SPENT, READY] = ['cd4f4f', '65f63e'];
const tsrq = IPLinkTSRQ.instance;

/** Taisui at the gate. Everybody's damage adds up in the ranking. */
export class PfIpLinkTaiSuiInvade extends TapPage {
  lbTime!: CountdownView;
  rewardPanel!: GoodsRowView;

  override init(): void {
    this.on(TemplateActivityEvent.BEREADY, this.build);
    this.on(TemplateActivityEvent.CHANGE_INFO, ({ ids }) => ids.includes(ipLinkId()) && this.showFights());
    this.on([FightEvent.FIGHT_CLOSE, AccountEvent.LOGIN], () => {
      this.showFights();
      askForLeaders(ERankingType.TSRQ);
    });
    this.on(SJRankingEvent.GET_RANKING, (reply) => showLeaders(this, ERankingType.TSRQ, reply));
    fill(this, {
      btnChallenge: () => this.challenge(),
      btnRank: () => gui.openLayer('lyIPLinkRank', { rankType: ERankingType.TSRQ }),
    });
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.DEFAULT } });
    redPointMgr.setRedPointNode(DOT, part(this, 'btnChallenge'));
    askForLeaders(ERankingType.TSRQ);
    this.build();
  }

  private build(): void {
    const { battleArray, rewardShow = [] } = gxls.getter.getLimitActivityParam();
    showBoss(this, battleArray);
    this.rewardPanel.show((rewardShow[0] ?? []).map((id) => ({ id, num: 0 })));
    this.showFights();
  }

  private showFights(): void {
    const { used, limit, left } = tsrq.fights;
    fill(this, { lbCount: sprintf_g('PFIPLINKTAISUIINVADE_1', left ? READY : SPENT, used, limit) });
    const refreshTs = tsrq.info?.refreshTs;
    // No new fights follow those of the last day.
    if (!refreshTs) this.lbTime.until(ipLinkInfo().endTs ?? 0, { template: gutil_char('LYIPLINKMAIN_0') });
    else
      this.lbTime.until(refreshTs, {
        template: gutil_char('PFIPLINKTAISUIINVADE_0'),
        format: convertSecondToTime4,
        ended: gutil_char('PFIPLINKTAISUIINVADE_3'),
      });
  }

  private challenge(): void {
    const { monsterTeam } = tsrq;
    if (!tsrq.fights.left) gui.tidTip('LYZMBOSS_16');
    else if (monsterTeam) fightMgr.fight(EFightType.TSRQ, { monsterTeam });
  }
}
