/** The festival's rankings, which are paid when it ends. */
import type { Turn } from '@/activities/tables/activityTurns';
import type { ELogId } from '@/core/constants/logIds';
import type { ERankingType } from '@/core/constants/rankings';
import type { Occasion } from '../../server/calendar';
import { clearRanking, payByRank, rankings } from '../../social/rankings';
import { turnOf } from '../activities';
import { letRivalsGain } from '../rivals';

const KEY = 'dxjrhd';

const boards: { board: ERankingType; mail: ELogId; perDay: number }[] = [];

/** Adds a ranking, whose rewards are those of a mail. `perDay` is what the most eager stand-in gains in a day. */
export function festivalRanking(board: ERankingType, mail: ELogId, perDay: number): void {
  boards.push({ board, mail, perDay });
  rankings[board] = {
    onRead(player) {
      const turn = turnOf(player, KEY);
      if (turn) letRivalsGain(player, rivalsOf(board), turn, board, perDay);
    },
  };
}

const rivalsOf = (board: ERankingType) => `${KEY}.${board}`;

/** For the festival's calendar. */
export const ranking = {
  begin: (on: Occasion) => boards.forEach(({ board }) => clearRanking(on, board)),
  end(on: Occasion, turn: Turn) {
    for (const { board, mail, perDay } of boards) {
      letRivalsGain(on, rivalsOf(board), turn, board, perDay);
      payByRank(on, board, mail);
    }
  },
};
