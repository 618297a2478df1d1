import { colorStr } from '@/game';
import { getNowFormatDate } from '@/core/time/days';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';

export interface WarLog {
  id: number;
  params: (string | number)[];
  ts: number;
  /** Of a fight: unused, the enemy's head icon, level, and the head frame as JSON. */
  ext?: string[];
}

/** An entry as rich text, with its date on a line of its own. */
export const logText = ({ id, params, ts }: WarLog): string =>
  `${parseXmlFormatStr(params, id)}\n${colorStr(getNowFormatDate(ts), '#867263')}`;
