import { convertNum, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, part, showRows, TapPage } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { GoodsRowView } from '@/items/kit';
import { showBoss } from '@/modes/bosses/kit/bossStage';
import { TemplateActivityEvent } from '../../templateEvents';
import { godCardInfo, godCardPart } from '../godCardMgr';
import { tiersOf } from '../godCardRules';
import { PfShiLianItem } from './shiLianItem';

const { SHEN_KA_TRIAL } = EFightType;

/** The endless trial: three fights a day against the dragon in his dream, whose tiers pay and strengthen the team. */
export class PfShenKaShiLian extends TapPage {
  /** The level of the aid that the player has seen. */
  private _aid = 0;

  override init(): void {
    this._aid = godCardInfo().trial?.buffLv ?? 0;
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    this.on(FightEvent.FIGHT_CLOSE, ({ type }) => type === SHEN_KA_TRIAL && this.showRise());
    fill(this, {
      btnAid: () => gui.openLayer('lyShenKaZhuLiLV'),
      btnRank: () => gui.openLayer('lyShenKaRanking'),
      btnFight: () => this.fight(),
    });
    showBoss(this, gxls.getter.getShenKaChallengeParam().fightBoss);
    this.refresh();
  }

  private refresh(): void {
    const { score = 0, buffLv = 0, fightNum = 0 } = godCardInfo().trial ?? {};
    const tiers = tiersOf();
    const next = tiers[buffLv];
    const theme = godCardPart('pfShenKaShiLian')?.bg;
    showRows(part(this, 'tiers'), tiers, (cell, _tier, index) => {
      cell.x = (index - (tiers.length - 1) / 2) * 66;
      part(cell, '.', PfShiLianItem).setValue({ theme, level: index + 1, isLit: index < buffLv });
    });
    part(this, 'prizes', GoodsRowView).show(goodsOf(next?.reward));
    fill(this, {
      best: score ? sprintf_g('PFSHENKASHILIAN_1', convertNum(score)) : gutil_char('PFSHENKASHILIAN_4'),
      next: next ? sprintf_g('PFSHENKASHILIAN_2', convertNum(next.score)) : gutil_char('PFSHENKASHILIAN_3'),
      left: sprintf_g('PFSHENKASHILIAN_0', fightNum),
      btnAid: sprintf_g('PFSHENKASHILIAN_AID', buffLv),
      btnFight: { grey: !fightNum },
    });
  }

  private showRise(): void {
    const { buffLv = 0 } = godCardInfo().trial ?? {};
    if (buffLv > this._aid) gui.openLayer('lyShenKaZhuLiLVUP');
    this._aid = buffLv;
  }

  private fight(): void {
    if (!godCardInfo().trial?.fightNum) return gui.tidTip('PFSHENKASHILIAN_6');
    const monsterTeam = gxls.getter.getShenKaChallengeParam().fightBoss;
    gui.openLayer('lyFormationMain', {
      type: SHEN_KA_TRIAL,
      formationType: EFormationType.SHEN_KA_TRIAL,
      cb: () => fightMgr.fight(SHEN_KA_TRIAL, { id: 1, monsterTeam, isAlwayWin: true }),
    });
  }
}
