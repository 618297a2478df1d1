import { convertNum, gui, gutil_char, headIconById, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { Component, fill } from '@/ui';
import { campTag } from '@/cards/formation/campTag';
import { Atlas } from '@/core/constants/assetNames';
import type { FightData } from '../../flow/fightData';
import { ECardSimpleType } from '../../flow/flowTypes';
import { fightActor } from '../../stage/actors/fightActor';
import { CampType } from '../../stage/stageTypes';

const PLAIN_HEAD = `${Atlas.USERICON}:tx_y03`;

/** One side's half of the top panel: its leader, its camp effects and the hit points of all its cards. */
export class SidePanel extends Component {
  camp = CampType.LEFT;

  /** Against a boss only the bar is shown, and the boss's title panel takes the room. */
  show(record: FightData, side: number): void {
    const isCardTeam = record.getSimple(1) === ECardSimpleType.CARD;
    fill(this, { player: isCardTeam, [this.barName]: { progress: 1 } });
    if (!isCardTeam) return;
    const { name = '', icon, ce, lv } = record.getRoleInfo(side) ?? {};
    const effectIds = record.getCampEffectIds(side);
    const head = typeof icon === 'string' && icon ? `${Atlas.USERICON}:${icon}` : headIconById(Number(icon));
    fill(this, {
      name,
      icon: { frame: head ?? PLAIN_HEAD },
      ce: { show: !!ce, text: sprintf_g(gutil_char('LYFIGHT_CE'), convertNum(ce ?? 0)) },
      lv: levelNameOf(lv),
      tag: {
        frame: campTag(effectIds),
        grey: !effectIds.length,
        click: () => gui.openLayer('lyFormationEffect', effectIds),
      },
      effect: effectIds.length > 0,
    });
  }

  showHp(): void {
    fill(this, {
      [this.barName]: { progress: fightActor.getCurHp(this.camp) / (fightActor.getMaxHp(this.camp) || 1) },
    });
  }

  private get barName(): string {
    return this.camp === CampType.LEFT ? 'hpL' : 'hpR';
  }
}
