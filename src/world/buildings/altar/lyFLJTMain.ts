/*
 * Runs the altar screen, where the player looks through a tower's bosses and challenges the one
 * that is open. `init` loads the stages and wires the buttons, then `reflash` works out the open
 * stage from the manager's progress and selects it. Everything shown follows from `select`, which
 * redraws the boss, the buttons and the row for `seletedId`. Fight and world events call `reflash`
 * again, which brings the selection back to the open stage.
 */
import { convertNum, gui, gxls, sprintf_g } from '@/game';
import { fill, type Layers, part, type ScrollView, showRows, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { cardRowOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { SkillRowView } from '@/cards/skills/skillRow';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { clamp } from '@/engine/math';
import { GoodsRowView } from '@/items/kit';
import { WanJieEvent } from '../../worldEvents';
import { buildingEventMgr } from '../buildingEventMgr';
import { altarBattle } from '../buildingHooks';
import { type AltarStage, bossOf, jumpRow, stagesOf } from '../buildingRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFLJTMain: { btnId: number };
  }
}

/**
 * The distance between neighbouring cells, and so also the scroll distance from one stage to the
 * next.
 */
const CELL_STEP = 140;
/** The row sags by this much in its middle, and is level this far from it. */
const [SAG, LEVEL_AT] = [30, 258];

/** A tower's altar: a ladder of bosses that are fought in order. */
export class LyFLJTMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  row!: ScrollView;

  private btnId = 0;
  private stages: AltarStage[] = [];
  /** Index of the stage that is fought next; past the last one when all are cleared. */
  private openIndex = 0;
  private seletedId = 0;

  override init({ btnId }: Layers['lyFLJTMain']): void {
    this.btnId = btnId;
    // The stages must be known before the content's width is set. With a view of 720 and 5 stages
    // it is 720 + 140 * 4 = 1280, which leaves 560 to scroll, just enough to centre the last cell.
    this.stages = stagesOf(jumpRow(btnId));
    // Half a view of room at both ends lets every cell come to the middle.
    part(this, 'bosses').width = this.row.node.width + CELL_STEP * (this.stages.length - 1);
    this.row.node.on('scrolling', this.curve, this);
    fill(this, {
      btnChallenge: () => this.challenge(),
      btnFormation: () => gui.openLayer('lyFormationMain', { type: EFightType.FU_LING }),
      btnLeft: () => this.select(this.seletedId - 1),
      btnRight: () => this.select(this.seletedId + 1),
    });
    const { FIGHT_RESULT, FIGHT_CLOSE, PREPARE_ERROR } = FightEvent;
    this.on([FIGHT_RESULT, FIGHT_CLOSE, PREPARE_ERROR, WanJieEvent.WORLD_DATA], this.reflash);
    this.reflash();
  }

  reflash(): void {
    // The manager counts stages from 1 and gives 0 for a closed altar, so both 0 and 1 lead to
    // index 0.
    this.openIndex = Math.max(0, buildingEventMgr.countPointNum(jumpRow(this.btnId)?.buildId ?? 0) - 1);
    this.select(this.openIndex, 0);
  }

  challenge(): void {
    const battle = altarBattle(this.btnId);
    // Once all stages are cleared, each one is below `openIndex` and gets this tip. A closed altar
    // also has index 0 open but no battle, so it ends in the next branch.
    if (this.seletedId < this.openIndex) gui.tidTip('LYFLJTMAIN_6');
    else if (this.seletedId > this.openIndex || !battle) gui.tidTip('LYFLJTMAIN_0');
    else fightMgr.fight(EFightType.FU_LING, battle);
  }

  private select(index: number, seconds = 0.25): void {
    // With all 5 stages cleared `openIndex` is 5, and the clamp selects the last boss, 4. Without
    // stages nothing is found and the screen stays as it is.
    this.seletedId = clamp(index, 0, this.stages.length - 1);
    const stage = this.stages[this.seletedId];
    if (!stage) return;
    this.showBoss(stage);
    this.reflashBtnState();
    this.showRow();
    this.row.scrollTo({ x: CELL_STEP * this.seletedId }, seconds);
    this.curve();
  }

  private showBoss({ monsterTeam, reward }: AltarStage): void {
    const { stages, openIndex, seletedId: selected } = this;
    const { cardId, name } = bossOf(monsterTeam);
    const [, lv, star] = gxls.getter.getMonsterTeamById(monsterTeam);
    part(this, 'bossFigure', FigureView).show(cardId);
    part(this, 'skillParent', SkillRowView).show({ id: cardId, lv, star }, ESkillDetailType.CARD_NOW);
    part(this, 'goods', GoodsRowView).show(reward, { received: selected < openIndex });
    fill(this, {
      bossName: name,
      stage: sprintf_g('LYFLJTMAIN_3', selected + 1, stages.length),
      power: sprintf_g('BUILDING_POWER', convertNum(gxls.getter.calcMonsterTeamCE(monsterTeam))),
    });
  }

  private reflashBtnState(): void {
    const { stages, openIndex, seletedId: selected } = this;
    // Grey does not block the tap, so `challenge` can still tell the player why there is no fight.
    fill(this, {
      btnChallenge: { grey: selected !== openIndex },
      btnLeft: selected > 0,
      btnRight: selected < stages.length - 1,
    });
  }

  private showRow(): void {
    const { stages, openIndex, seletedId: selected } = this;
    showRows(part(this, 'bosses'), stages, (cell, each, index) => {
      const boss = bossOf(each.monsterTeam);
      // In a view of 720, cell 2 stands at 360 + 280 = 640. Scrolling by 280 brings it to 360, the
      // middle.
      cell.x = this.row.node.width / 2 + CELL_STEP * index;
      fill(cell, {
        '.': () => this.select(index),
        half: { frame: `halfCards:${cardRowOf(boss.cardId)?.cardHalf ?? 1}` },
        name: boss.name,
        locked: index > openIndex,
        cleared: index < openIndex,
        selected: index === selected,
      });
    });
  }

  private curve(): void {
    part(this, 'bosses').children.forEach((cell, index) => {
      // A centred cell has y -30 and full scale. At 140 away it is at about -21 with scale 0.8, at
      // 258 it is at 0, and from about 365 on it stays at 30.
      const distance = Math.abs(CELL_STEP * index - this.row.offset.x);
      cell.y = SAG * Math.min(2, (distance / LEVEL_AT) ** 2) - SAG;
      cell.scale = 1 - 0.2 * Math.min(1, distance / CELL_STEP);
    });
  }
}
