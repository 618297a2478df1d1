import { EMgr, eventDispatcher, EXlsName, getTxt, gmgr, gxls, sortByStatus } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { uiLink } from '@/shell/links/uiLink';
import { renWuMgr } from '../renWuMgr';
import type { ExploreRow } from '../taskRows';
import { eventsOf } from '../taskRules';
import { EGlobalTaskFinishMode, ETaskType } from '../taskTypes';
import type { TaskLine } from './chapterRow';

const { EXPLORE } = ETaskType;
/** In the exploration table, mode 1 means a place to visit. */
const { POINT: PLACE, EVENT } = EGlobalTaskFinishMode;
const WORLD_LINK = 3;

export interface ExploreGroup {
  title: string;
  lines: TaskLine[];
  receivedNum: number;
}

/** The MAP_POS row at which a task is done: its own place, or that of its first event that is on the map. */
function positionOf(row: ExploreRow): number | undefined {
  if (row.mode === PLACE) return row.position;
  const onMap = gmgr.get(EMgr.WAN_JIE).eventList;
  const event = row.mode === EVENT ? eventsOf(row).find((id) => onMap.some((each) => each.id === id)) : undefined;
  return Number(gxls.getter.getByIdAndName(EXlsName.EVENT_BASE, event)?.position);
}

function go(row: ExploreRow): void {
  const place = gxls.getter.getByIdAndName(EXlsName.MAP_POS, positionOf(row));
  if (!place) return void uiLink.goto(row.linkId || WORLD_LINK);
  const [x = 0, y = 0] = gxls.getter.xlxItem2Array(place.pos);
  uiLink.open(WORLD_LINK, () => eventDispatcher.dispatchEvent('world-world-guide', { x, y, worldId: row.worldId }));
}

/** "(1/3)" for a task with several events, once the server has counted one. */
function stepsOf(row: ExploreRow): string {
  const total = row.mode === EVENT ? eventsOf(row).length : 0;
  const entry = renWuMgr.getTaskData(EXPLORE)?.tasks?.find(({ id }) => id === row.id);
  return entry && total > 1 ? ` (${entry.progress}/${total})` : '';
}

/** A world's exploration tasks under their headings, the open ones first. There are none before the task data arrives. */
export function exploreGroups(worldId: number): ExploreGroup[] {
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_WORLD_EXPLORE, worldId) ?? [];
  const records = sortByStatus(renWuMgr.getRWItems(EXPLORE));
  if (!records.length) return [];
  const numbers = [...new Set(rows.map(({ subType }) => subType))].sort((a, b) => a - b);

  return numbers.map((number) => {
    const members = rows.filter(({ subType }) => subType === number);
    const lines = records.flatMap(({ id, detail, rwd, status }): TaskLine[] => {
      const row = members.find((member) => member.id === id);
      return row ? [{ text: detail + stepsOf(row), rewards: rwd, status, onGo: () => go(row), onClaim() {} }] : [];
    });
    return {
      title: getTxt(EXlsName.TXT_DESC, members[0]!.txtDesc),
      lines,
      receivedNum: lines.filter(({ status }) => status === EReceiveStatus.RECEIVED).length,
    };
  });
}
