import { gd, gui, gutil_char, thisHour, timeOfDay } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, type TileNode, UIBase } from '@/ui';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';
import { type YfykLog, YiYuZhanChangEvent as Events } from '../mineProto';
import { yfykLogIds } from '../mineTypes';
import { yiYuZhanChangMgr } from '../yiYuZhanChangMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYFYKLog: void;
  }
}

/** Today's entries show the time, older ones the day. */
function whenOf(ts: number): string {
  const date = new Date(ts);
  const isToday = date.toDateString() === new Date(gd.sysTs).toDateString();
  return isToday ? timeOfDay(ts, false) : `${date.getMonth() + 1}/${date.getDate()}`;
}

/** What the player has collected, and who has attacked him. It also opens without the map. */
export class LyYFYKLog extends UIBase {
  content!: Node;
  list!: ETileListView<YfykLog>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYYFYKLOG_0', rows: this.list });
    this.on(Events.YUN_FU_YU_KUANG_GET_LOGS, (logs) => this.list.setRows(logs, this.drawReport, { keepPos: true }));
    // The attackers have moved on after an act of revenge.
    this.on(Events.YUN_FU_YU_KUANG_REFRESH_MY_INFO, () => yiYuZhanChangMgr.getYFYKLogs());
    this.followTime(thisHour, () => yiYuZhanChangMgr.getYFYKLogs());
    yiYuZhanChangMgr.getYFYKLogs();
    // A slot's dialog reads both.
    yiYuZhanChangMgr.getYFYKDetail();
    yiYuZhanChangMgr.getYFYKEnergy();
  }

  private drawReport(cell: TileNode, { id, params, ts = 0, isLost, ksId, kcId }: YfykLog): void {
    const isAttack = id === yfykLogIds.REVENGE;
    fill(cell, {
      sign: { frame: isAttack ? 'ui:icon-crossed-swords.cinnabar' : 'ui:icon-mine-wagon.jade' },
      time: whenOf(ts),
      line: parseXmlFormatStr(Array.isArray(params) ? params : [], id),
      outcome: {
        show: isAttack,
        text: gutil_char(isLost ? 'LYYFYKLOG_2' : 'LYYFYKLOG_3'),
        color: isLost ? ink.darkBad : ink.darkGood,
      },
      btnRevenge: { show: isAttack, grey: !ksId, click: () => this.avenge(ksId, kcId) },
    });
  }

  /** Leads to the slot that the attacker holds now. */
  private avenge(ksId = 0, kcId = 0): void {
    if (!ksId) return gui.tidTip('LYYFYKLOG_5');
    if (ksId > yiYuZhanChangMgr.getYFYKMaxKsId() + 1) return gui.tidTip('LYYFYKMAIN_20');
    gui.openLayer('lyYuKuangDetail', { ksId, kcId });
  }
}
