import { gutil_char, gxls, sprintf_g, timeOfDay } from '@/game';
import { type ETileListView, fill, type Node, TapPage } from '@/ui';
import { FIGHTS } from '../warPhases';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { WmzbUtils } from '../wmzbUtils';
import { roundName } from './lyWMZBSchedule';

type Bands = readonly (readonly [points: number, lastPlace: number])[];

/** A band of places with its points in each round. */
interface Scores {
  places: string;
  points: number[];
}

/** The tables hold the same bands, of which the first is a single place. */
const scoresOf = (tables: readonly Bands[]): Scores[] =>
  (tables[0] ?? []).map(([, last], index, bands) => {
    const first = index ? bands[index - 1]![1] + 1 : last;
    return {
      places: first === last ? String(first) : `${first}-${last}`,
      points: tables.map((table) => table[index]?.[0] ?? 0),
    };
  });

/** When the rounds are fought, and what the places bring. */
export class PfWMZBScheduleDetail extends TapPage {
  list!: ETileListView<Scores>;
  /** A row for each round. */
  itemList: Node[] = [];

  override init(): void {
    this.on(WmzbEvent.GET_CURRENT_INFO, this.showRounds);
    this.showRounds();
    this.showScores();
  }

  private showRounds(): void {
    const current = wmzbMgr.getCurrentState();
    this.itemList.forEach((row, round) => {
      const state = FIGHTS[round]!;
      const start = WmzbUtils.getDateStringByStamp(wmzbMgr.getStartStampByState(state));
      const end = timeOfDay(wmzbMgr.getEndStampByState(state), false);
      fill(row, {
        lbRound: round + 1,
        lbName: roundName(round),
        lbDate: sprintf_g('LYWMZB_56', start, end),
        tag: state === current,
      });
    });
  }

  private showScores(): void {
    const names = gutil_char<string[]>('LYWMZBCITYMAP_15');
    fill(this, {
      'titles/lbRank': gutil_char('LYWMZB_PLACE'),
      'titles/lbScore1': names[0],
      'titles/lbScore2': names[1],
      'titles/lbScore3': names[2],
    });
    const {
      wmzbInitialRankScore = [],
      wmzbMediumRankScore = [],
      wmzbHighRankScore = [],
    } = gxls.getter.getYyzcBaseConfig();
    this.list.setRows(
      scoresOf([wmzbInitialRankScore, wmzbMediumRankScore, wmzbHighRankScore]),
      (cell, { places, points }) =>
        fill(cell, {
          lbRank: sprintf_g('LYWMZB_15', places),
          lbScore1: points[0],
          lbScore2: points[1],
          lbScore3: points[2],
        }),
    );
  }
}
