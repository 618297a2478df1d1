/** The festival's rankings, which are paid when it ends. */
import type { Turn } from '@/activities/tables/activityTurns';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import type { Occasion } from '../../server/calendar';
import { clearRanking, payByRank, type Ranking } from '../../social/rankings';
import { turnOf } from '../activities';
import { letRivalsGain } from '../rivals';

const KEY = 'dxjrhd';

/** Their rewards are those of a mail. `perDay` is what the most eager stand-in gains in a day. */
const boards = [
  { board: ERankingType.DXJRHD_QXCS_BF, mail: ELogId.G_FSINGLE, perDay: 180 },
  { board: ERankingType.DXJRHD_GSYJ, mail: ELogId.G_FXYX, perDay: 600 },
];

const rankingOf = ({ board, perDay }: (typeof boards)[number]): Ranking => ({
  onRead(player) {
    const turn = turnOf(player, KEY);
    if (turn) letRivalsGain(player, rivalsOf(board), turn, board, perDay);
  },
});
export const festivalRankings = Object.fromEntries(boards.map((each) => [each.board, rankingOf(each)]));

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
