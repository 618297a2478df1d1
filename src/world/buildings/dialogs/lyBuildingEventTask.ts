import { gutil_char, sprintf_g } from '@/game';
import { input } from '@/engine/input/input';
import { createDialog, fill, type Layers, type Node, part, showRows, UIBase } from '@/ui';
import { EWorldBuildingEventType as Type, WORLD_BUILDING_QI_YU_TYPES } from '../../worldTypes';
import { buildingEventMgr } from '../buildingEventMgr';
import { buildingEventRow, FULLY_EXPLORED } from '../buildingRules';
import { explorationOf, exploreGainText, exploreText, iconOf } from '../runParts';
import { specialTasksOf } from '../runTasks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingEventTask: { buildingId: number };
  }
}

/** The kinds of event that are counted together. Their names follow that of the special task. */
const GROUPS: readonly (readonly Type[])[] = [[Type.BOX], [Type.FIGHT, Type.BOSS], WORLD_BUILDING_QI_YU_TYPES];

/** A run's next special task, and how many of its boxes, battles and encounters have been passed. */
export class LyBuildingEventTask extends UIBase {
  content!: Node;

  override init({ buildingId }: Layers['lyBuildingEventTask']): void {
    createDialog({ content: this.content, host: this, tid: 'LYBUILDINGEVENTTASK_3' });
    const run = buildingEventMgr.getBuildingData(buildingId);
    fill(this, {
      rows: !!run,
      note: sprintf_g('LYBUILDINGEVENTTASK_2', '%'),
      bar: { text: exploreText(buildingId), progress: explorationOf(buildingId) / FULLY_EXPLORED },
    });
    if (!run) return;

    const [specialName = '', ...names] = gutil_char<string[]>('LYBUILDINGEVENTTASK_1');
    const tasks = specialTasksOf(run);
    const ahead = tasks.find(({ id }) => id > run.curEventId);
    const { title = '', desc = '', explore } = ahead ?? tasks.at(-1) ?? {};
    const detail = part(this, 'detail');
    const toggle = () => {
      input.cover();
      detail.active = !detail.active;
      part(this, 'arrow').angle = detail.active ? 90 : -90;
    };
    fill(this, { btnSpecial: { show: tasks.length > 0, click: toggle }, specialName, done: !ahead });
    fill(detail, { '.': tasks.length > 0, title, desc, gain: explore ? exploreGainText(explore) : '' });

    const passIds = buildingEventMgr.getPassIds(buildingId);
    const rows = GROUPS.flatMap((kinds, index) => {
      const events = run.events.filter(({ id }) => kinds.some((kind) => kind === buildingEventRow(id)?.needType));
      const count = `${events.filter(({ id }) => passIds.includes(id)).length}/${events.length}`;
      return events.length ? { name: names[index]!, count, icon: { frame: iconOf(kinds[0]) } } : [];
    });
    showRows(part(this, 'counts'), rows, (cell, row) => fill(cell, row));
  }
}
