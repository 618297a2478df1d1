// What the daily games' screens and the realm share.
import { gxls } from '@/config/gxls';
import { ENewMiniGameType } from './miniGameTypes';

const { DIAOYU, FANPAI, DATI } = ENewMiniGameType;

/** Where each game lies in the record. */
export const GAME_FIELDS = { [DIAOYU]: 'fish', [FANPAI]: 'fanPai', [DATI]: 'question' } as const;
const PLAYS = { [DIAOYU]: 'gameFishTime', [FANPAI]: 'gameTurnCardTime', [DATI]: 'gameAnswerTime' } as const;

/** How often a game may be begun each day. */
export const playsPerDay = (type: ENewMiniGameType): number => gxls.getter.getGlobalParamById(PLAYS[type]) ?? 0;
