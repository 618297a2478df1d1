// What the roaming board's screen and the realm share.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { BoardRow } from '../board/boardRows';

/** The stones of a board, from its bottom to its top. */
export const boardRowsOf = (mapId = 1): BoardRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_YUN_YOU_REWARD_NEW, mapId) ?? [];

/** How many challenges may be begun before the next refresh. */
export const challengeLimit = (): number => gxls.getter.getGlobalParamById('yunYouChallenge') || 3;
