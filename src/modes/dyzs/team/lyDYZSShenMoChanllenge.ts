import { convertNum, EXlsName, gui, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { cardNameOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { powerTextOf } from '../../trials/kit/floorInfo';
import { liLianMgr } from '../../trials/liLianMgr';
import { hpOf, hpRatioOf, monsterTeamOf } from '../dyzsRules';
import { drawRunCards } from './runCards';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSShenMoChanllenge: {
      mIdx: number;
      selectCard: CardRecord;
      cards: CardRecord[];
      chooseCb(index: number): void;
      /** Runs once the card has been saved as the formation. */
      fightCb(): void;
    };
  }
}

/** Shows the chosen run card against a monster, and lets the player switch cards before the battle. */
export class LyDYZSShenMoChanllenge extends UIBase {
  content!: Node;

  private _options!: Layers['lyDYZSShenMoChanllenge'];

  override init(options: Layers['lyDYZSShenMoChanllenge']): void {
    createDialog({ content: this.content, host: this, tid: 'LYDYZSSHENMOCHANLLENGE_2' });
    this._options = options;
    this.showEnemy(options.mIdx);
    this.showOwn(options.selectCard);
  }

  private showEnemy(monster: number): void {
    const { curFloor, monsterHps } = liLianMgr.getDaYuZhiShui() ?? {};
    const team = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, monsterTeamOf(curFloor, monster));
    if (!team) return;
    const full = gxls.getter.getMonsterTeamHp(team.id);
    const { cardId, name } = leaderOf(team.id);
    part(this, 'enemyCard/figure', FigureView).show(cardId);
    fill(part(this, 'enemyCard'), {
      name,
      tPower: powerTextOf(team.id),
      pgBar: { progress: full ? (monsterHps?.[monster] ?? full) / full : 1 },
    });
  }

  private showOwn(card: CardRecord): void {
    const { cards, chooseCb, fightCb } = this._options;
    part(this, 'myCard/figure', FigureView).show(card.cardId);
    drawRunCards(this.content, cards, card, (other, index) => {
      if (hpOf(other) <= 0) return gui.tidTip('LYFYZSSHENMOCHANLLENGE_4');
      if (this.isWaiting) return;
      chooseCb(index);
      this.showOwn(other);
    });
    fill(this, {
      'myCard/name': cardNameOf(card.cardId),
      'myCard/pgBar': { progress: hpRatioOf(card) },
      'myCard/tPower': sprintf_g('TRIAL_POWER', convertNum(gxls.getter.calcCE(card.baseAttr, card.skillConfigs))),
      btnFight: () => this.isWaiting || this.waitFor(liLianMgr.setDYZSFormation(card), () => fightCb()),
    });
  }
}
