import { EXlsName, gxls } from '@/game';
import { numToChn } from '@/core/text/chineseNumber';
import { parseJsonRecord } from '@/core/data/json';
import { ELogId } from '@/core/constants/logIds';
import { EXlsSeparator } from '@/config/xlsSeparator';
import { userMgr } from '@/player/userMgr';
import { chatMgr } from '@/social/chat/chatMgr';
import type { EChatType } from '@/social/chat/chatTypes';
import { levelRow } from '../godCardRules';

/** A stored battle that the player wants to show, and the channel for it. */
export interface SharedRecord {
  id: string;
  ext?: string;
  chatType: EChatType;
}

/** Which of the event's parts a shared battle names. */
const PART = 1;

/** Posts a chat line with a link to the battle. */
export function shareRecord(activityId: number, record: SharedRecord): void {
  const level = levelRow(Number(parseJsonRecord(record.ext).id));
  const parts = gxls.getter.xlxItem2Array(
    gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.subActivity,
  );
  if (!level || !parts[PART]) {
    console.error('[pfLevelChallenge]', record.ext ? 'an unknown fight' : 'a record without its fight', record);
    return;
  }
  chatMgr.sendChatSYS(record.chatType, ELogId.LOG_SKTZ_FIGHT_RECORD, [
    userMgr.getUserData()?.name ?? '',
    String(parts[PART]),
    numToChn(level.chapter),
    String(level.level),
    ['shenKa', record.id, level.id].join(EXlsSeparator.AND),
  ]);
}
