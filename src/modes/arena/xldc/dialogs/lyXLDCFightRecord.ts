/*
 * Lists the player's past matches, one row for each. The listener is set in init before the first
 * request goes out, and each answer rebuilds the rows. The answer holds a JSON list of matches,
 * each a list of battles, and only the last battle of each is drawn.
 */
import { sprintf_g, thisHour, timeAgo } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { parseJsonList, parseJsonRecord } from '@/core/data/json';
import { type HeadInfo, PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { xldcMgr } from '../xldcMgr';
import { XldcEvent } from '../xldcProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCFightRecord: void;
  }
}

/** One battle of a match. */
interface Battle {
  /**
   * This is the outcome of one battle, and the row shows it as that of the whole match.
   */
  isWin: boolean;
  ts: number;
  selfShow: { ext?: string };
  targetShow: { role: HeadInfo & { name?: string; lv?: number } };
}

/**
 * The prefab's recolor map has these two strings as its keys, so they must stay the same in both
 * places.
 */
const [GAIN, LOSS] = ['#01ff59', '#fa2321'];

/** The latest matches, as challenger and as defender. */
export class LyXLDCFightRecord extends UIBase {
  content!: Node;
  list!: ETileListView<Battle>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYXLDC_5', rows: this.list });
    this.on(XldcEvent.GET_FIGHT_RECORD, ({ xldcFightRecords }) =>
      // The last battle has decided the match.
      this.list.setRows(
        parseJsonList<Battle[]>(xldcFightRecords).flatMap((battles) => battles.at(-1) ?? []),
        this.drawMatch,
        { keepPos: true },
      ),
    );
    this.followTime(thisHour, this.ask);
    this.ask();
  }

  private ask(): void {
    this.waitFor(xldcMgr.getFightRecord());
  }

  /**
   * The score change lies in a JSON string of its own inside the battle. A win by 12 shows +12 in
   * the first colour, a loss of 8 shows -8 in the second.
   */
  private drawMatch(cell: TileNode, { isWin, ts, selfShow, targetShow: { role } }: Battle): void {
    const { modScore = 0 } = parseJsonRecord<{ modScore: number }>(selfShow.ext);
    part(cell, 'pfHeadInfo', PfHeadInfo).init(role);
    fill(cell, {
      outcome: { frame: isWin ? 'ladder:held' : 'ladder:torn' },
      playerName: role.name ?? '',
      lv: levelNameOf(role.lv),
      score: sprintf_g('LYXLDC_6', isWin ? GAIN : LOSS, `${isWin && modScore > 0 ? '+' : ''}${modScore}`),
      time: timeAgo(ts),
    });
  }
}
