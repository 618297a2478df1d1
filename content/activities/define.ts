import type { ActivityTurnRow } from '@/activities/tables/activityTurns';
import { EHubPage } from '@/activities/hub/hubRows';
import type { ActivityParams } from '@/activities/tables/parameterAccessor';
import type { TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../ids';
import { table, type TableSource, type LinkId } from '../table';

/** Defines the schedules of activities. */
export const turns = (rows: readonly ActivityTurnRow[]): TableSource => table('activityTurns', rows);

/** The rows of a parameter table, by name. */
export const parametersIn = <Values extends object>(name: TableName, values: Values): TableSource =>
  table(name, Object.entries(values).map(([id, content]) => ({ id, content })) as never);

/** Constants that `getActivityParam` returns. */
export const activityParameters = (values: Partial<ActivityParams>): TableSource =>
  parametersIn(EXlsName.ACTIVITY_PARA, values);

interface HubCard {
  /** Below 300. The page lists its cards in this order. */
  id: number;
  page: 'daily' | 'fuYuan';
  /** Also gives the card its title. */
  link: LinkId;
  /** A silhouette. */
  icon: string;
  /** With a countdown, "%s" is the time left. Three texts take turns: on odd weekdays, on even ones, and on Sunday. */
  desc: string | [string, string, string];
  reward?: number[];
}

const textId = (card: number, index: number) => idsOf('activities')(1000 + 3 * card + index);

/** Cards of the activities hub. */
export const hubCards = (cards: readonly HubCard[]): TableSource[] => [
  table(
    EXlsName.ACTIVE_SHOW,
    cards.map(({ id, page, link, icon, desc, reward }) => ({
      id,
      type: page === 'daily' ? EHubPage.DAILY : EHubPage.FU_YUAN,
      link,
      bg: icon,
      txtDesc: typeof desc === 'string' ? textId(id, 0) : [desc.map((_, index) => textId(id, index))],
      ...(reward && { reward: [reward] }),
    })),
    { link: EXlsName.LINK_TABLE },
  ),
  table(
    EXlsName.TXT_DESC,
    cards.flatMap(({ id, desc }) =>
      [desc].flat().map((text, index) => ({ id: textId(id, index), name: '', desc: text })),
    ),
  ),
];
