import { EXlsName, getItemIconByID, gnet, gutil_char, gxls, headIconById, headIconFrameById, thisHour } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { levelNameOf } from '@/player/levelName';
import { CommonEvent, CommonProto, ELogRecordType } from '@/shell/common/commonEvents';
import { followTextLink } from '@/social/chat/textLinks';
import { EWarLog } from './warLogs';
import { logText, type WarLog } from './logText';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarRecord: void;
  }
}

const { WAR_FIGHT, WAR_ITEM } = ELogRecordType;
const TABS = [WAR_FIGHT, WAR_ITEM];
const [GOOD, BAD] = ['#0f7b34', '#e2511e'];
const LOST_FRAME = 1001;

/** The outcome of a fight, and whether it was one to be glad of. */
const OUTCOMES: Partial<Record<number, [text: string, isGood: boolean]>> = {
  [EWarLog.HELD]: ['LYZMWARRECORD_2', true],
  [EWarLog.ROUTED]: ['LYZMWARRECORD_3', false],
  [EWarLog.PLACE_LOST]: ['LYZMWARRECORD_3', false],
  [EWarLog.BEAT]: ['LYZMWARRECORD_0', true],
  [EWarLog.BEATEN]: ['LYZMWARRECORD_1', false],
  [EWarLog.TAKEN]: ['LYZMWARRECORD_0', true],
  [EWarLog.GUARD_UNHURT]: ['LYZMWARRECORD_2', true],
  [EWarLog.GUARD_HURT]: ['LYZMWARRECORD_3', false],
  [EWarLog.STRUCK_GUARD]: ['LYZMWARRECORD_0', true],
  [EWarLog.MISSED_GUARD]: ['LYZMWARRECORD_1', false],
};

function frameOf(text = ''): number {
  try {
    return (JSON.parse(text) as { id?: number } | null)?.id ?? 0;
  } catch {
    return LOST_FRAME;
  }
}

/** The player's fights in the war, and the items that were used for the sect or against it. */
export class LyZMWarRecord extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  sv1!: ETileListView<WarLog>;
  sv2!: ETileListView<WarLog>;

  private items: Partial<Record<ELogRecordType, WarLog[]>> = {};

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMWARRECORD_6' });
    this.on(CommonEvent.GETLOGS, ({ list }) => {
      // The server may leave the list out while nothing has happened.
      for (const { type, logs } of list ?? TABS.map((each) => ({ type: each, logs: [] })))
        if (TABS.includes(type ?? 0)) this.items[type as 1] = (logs ?? []) as WarLog[];
      this.show(this.tabs.selectIdx, true);
    });
    this.tabs.setTabs([gutil_char('ZMWAR_FIGHTS'), gutil_char('ZMWAR_ITEM_LOG')], (tab) => this.show(tab));
    this.followTime(thisHour, this.ask);
    this.ask();
  }

  private ask(): void {
    this.waitFor(gnet.query(CommonProto.GETLOGS, { types: TABS }));
  }

  /** Called by the links in the lines. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  private show(tab: number, keepPos = false): void {
    fill(this.content, { sv1: !tab, sv2: !!tab });
    if (tab) this.sv2.setRows(this.items[WAR_ITEM], this.drawItem, { keepPos });
    else this.sv1.setRows(this.items[WAR_FIGHT], this.drawFight, { keepPos });
  }

  private drawFight(cell: TileNode, log: WarLog): void {
    const [text, isGood] = OUTCOMES[log.id] ?? ['LYZMWARRECORD_1', false];
    const [, icon, level, frame] = log.ext ?? [];
    fill(cell, {
      lWinType: { tid: text, color: isGood ? GOOD : BAD },
      lv: log.ext ? levelNameOf(Number(level)) : '',
      headIcon: { frame: log.ext ? headIconById(Number(icon)) : null },
      headIconFrame: { frame: log.ext ? headIconFrameById(frameOf(frame)) : null },
      erich: logText(log),
    });
  }

  private drawItem(cell: TileNode, log: WarLog): void {
    const id = Number(log.params[1] ?? 0);
    const isKnown = !!gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    fill(cell, {
      bg: { color: log.id === EWarLog.ITEM_SUFFERED ? BAD : GOOD },
      icon: { frame: isKnown ? getItemIconByID(id) : null, click: () => id && showItemDetail(id) },
      erich: logText(log),
    });
  }
}
