/*
 * Draws the state of a building run: the choices of the current event, or a single boss with its
 * power, plus the team's health, the exploration bar and, outside caves, the next task and the
 * map. The drawing methods are separate, so a caller can refresh the team or the exploration
 * without redrawing the event. Nothing of the run is kept here. Taps go back through `onChoose`
 * with the data that was drawn, so a changed run shows only after another call.
 */
import { convertNum, EXlsName, getTxt, gutil_char, gxls, sprintf_g } from '@/game';
import { Component, fill, type Node, part, showRows } from '@/ui';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { FigureView } from '@/cards/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { BuildingRow } from '../../worldRows';
import { buildingRow } from '../../worldRules';
import { EWorldBuildingEventType } from '../../worldTypes';
import { buildingEventMgr } from '../buildingEventMgr';
import { bossOf, fightTypeOf, isBattle, numberOf } from '../buildingRules';
import type { BuildingRun, EventView } from '../buildingTypes';
import { PfBuildingEventMap } from '../map/pfBuildingEventMap';
import { explorationOf, exploreGainText, iconOf } from '../runParts';
import { specialTasksOf } from '../runTasks';
import { drawTeam, runTeamOf } from '../runTeam';

/** The distance between two milestones of the exploration bar. */
const MILESTONE_GAP = 115;

/** How far the exploration bar is filled, in milestones. */
function milestonesReached(explored: number, percents: readonly number[]): number {
  // With percents 20, 50 and 100 and 35 explored, `next` is 1 and the result is 1 + 15 / 30 = 1.5
  // milestones. The percents must rise. The strict comparison keeps the divisor above zero, since
  // `explored` has then reached the previous percent but not the next.
  const next = percents.findIndex((percent) => explored < percent);
  // Past the last milestone the bar is full. An empty list also ends here and gives 0.
  if (next < 0) return percents.length;
  const previous = percents[next - 1] ?? 0;
  return next + (explored - previous) / (percents[next]! - previous);
}

const powerOf = (battle: EventView) =>
  sprintf_g('BUILDING_POWER', convertNum(gxls.getter.calcMonsterTeamCE(numberOf(battle))));

/** Gets the tapped choice, its button and its index. */
type OnChoose = (choice: EventView, button: Node, index: number) => void;

/** Draws a run as it stands. */
export class RunView extends Component {
  show(run: BuildingRun, event: EventView, onChoose: OnChoose): void {
    // Ids without event data are dropped, so the indexes passed to `onChoose` count only the
    // choices drawn.
    const choices = event.subIds.flatMap((id) => buildingEventMgr.getEventDataToId(id, run.id) ?? []);
    const [only] = choices;
    // The boss stage replaces the row of choices only when the boss is the sole way on. A boss
    // among several choices is drawn as an ordinary button.
    const boss = choices.length === 1 && only!.needType === EWorldBuildingEventType.BOSS ? only : undefined;
    fill(this, {
      narration: event.descStr,
      sign: { frame: iconOf(event.needType) },
      landmark: !boss,
      choices: !boss,
      bossStage: !!boss,
      bossBox: !!boss,
      btnEncounter: !!buildingEventMgr.getEventData(run.id, event.id),
    });
    if (boss) this.refreshFight(boss, onChoose);
    else this.refreshDes(choices, buildingEventMgr.getPassIds(run.id), onChoose);
    // A cave run ends here, so its task texts and map are left untouched.
    if (run.type === EWorldBuildingType.DONG_TIAN) return;

    // Ids rise along a run, so the first task beyond the current event is the next one ahead. When
    // none is left, the hall's story title stands in, with no description.
    const task = specialTasksOf(run).find(({ id }) => id > run.curEventId);
    const storyTitle = getTxt(EXlsName.TXT_BUILDING, run.id, 'storyTitle');
    fill(this, { taskTitle: task?.title ?? storyTitle, taskDesc: task?.desc ?? '' });
    this.updateMap(run);
  }

  showCards(run: BuildingRun): void {
    drawTeam(part(this, 'team'), runTeamOf(fightTypeOf(run.type)));
  }

  setExplore(buildingId: number): void {
    const milestones = buildingRow(buildingId)?.exploreReward ?? [];
    const explored = explorationOf(buildingId);
    fill(this, { exploration: milestones.length > 0, explored: `${explored}%` });
    const percents = milestones.map(([percent]) => percent);
    part(this, 'exploreTrack').height = MILESTONE_GAP * milestones.length;
    part(this, 'exploreFill').height = MILESTONE_GAP * milestonesReached(explored, percents);
    this.updateRewardsItem(explored, milestones);
  }

  private updateRewardsItem(explored: number, milestones: NonNullable<BuildingRow['exploreReward']>): void {
    showRows(part(this, 'milestones'), milestones, (cell, [percent, id, num], index) => {
      // The same gap sets the height of the fill, so the bar's end meets a cell exactly when its
      // percent is reached.
      cell.y = MILESTONE_GAP * (index + 1);
      setItemInfo({ item: part(cell, 'pfItem'), id, num });
      fill(cell, { percent: `${percent}%`, reached: explored >= percent });
    });
  }

  private refreshDes(choices: readonly EventView[], passIds: readonly number[], onChoose: OnChoose): void {
    showRows(part(this, 'choices'), choices, (cell, choice, index) => {
      const { buttonStr, tipStr, explore, needType } = choice;
      const isPassed = passIds.includes(choice.id);
      const gain = explore ? exploreGainText(explore) : '';
      // One or two choices get the full 300, three get 660 / 3 - 8 = 212, and four or more a fixed
      // 160.
      cell.width = choices.length > 3 ? 160 : Math.min(300, 660 / choices.length - 8);
      fill(cell, {
        btnChoice: () => onChoose(choice, cell, index),
        icon: { frame: iconOf(needType) },
        label: buttonStr,
        tip: isPassed ? gutil_char('BUILDING_PASSED') : isBattle(choice) ? powerOf(choice) : tipStr,
        gain: isPassed ? '' : gain,
      });
    });
  }

  private refreshFight(boss: EventView, onChoose: OnChoose): void {
    const { cardId, name } = bossOf(numberOf(boss));
    part(this, 'bossFigure', FigureView).show(cardId);
    const button = part(this, 'btnFight');
    fill(this, { bossName: name, bossPower: powerOf(boss), btnFight: () => onChoose(boss, button, 0) });
  }

  private updateMap({ id, curEventId }: BuildingRun): void {
    const map = part(this, 'pfBuildingEventMap', PfBuildingEventMap);
    map.init({ buildId: id, itemW: 28, itemH: 28, lineWith: 4, space: 16 });
    // Moving the map by the negated position brings the current event to the centre. An event
    // without a position counts as 0, 0.
    const { x = 0, y = 0 } = map.posToId(curEventId) ?? {};
    // The current event stands a little above the middle, so that more of the way ahead shows.
    map.node.setPosition(-x, 20 - y);
  }
}
