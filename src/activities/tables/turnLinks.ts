import { gd, rowsOf } from '@/game';
import { openDayRules } from '@/shell/links/openDays';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { nextTurnDay } from './activityTurns';

// Item sources, "Go" buttons and announcements lead to an activity only while it runs.
openDayRules.push(({ key }) => {
  const row = rowsOf('activityTurns').find(({ layer }) => layer && layer === key);
  return row ? nextTurnDay(row, gd.sysTs, serverOpenTs()) : 0;
});
