import {
  convertNum,
  convertSecondToTime5,
  gd,
  gnet,
  gui,
  gutil_char,
  headIconById,
  headIconFrameById,
  sprintf_g,
  thisMinute,
} from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  Label,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { parseJsonList } from '@/core/data/json';
import { GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { CommonEvent, CommonProto, ELogRecordType } from '@/shell/common/commonEvents';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';
import { enemyNameOf, enemyPictureOf, eventNameOf, eventRowOf, floorNameOf } from '../explore/eventLooks';
import { enemyHealth } from '../explore/exploreRules';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot } from '../shenYuanRedPoints';
import { ShenYuanEvent } from '../shenYuanProto';
import { ESymyEventType, type SymyAssist } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanLog: void;
  }
}

enum EPage {
  HELP,
  TEAM,
  OWN,
}
const PAGE_SIZE = 50;
const HELP_TEXT = 328;

/** An entry as the server keeps it: head, frame and rewards are texts. */
interface LogRecord {
  id: number;
  params?: (string | number)[];
  ext?: [head: string, frame: string, rewards: string];
}

interface LogRow {
  head: number;
  frame: number;
  text: string;
  rewards: { id: number; num: number }[];
}

const rowOfRecord = ({ id, params, ext }: LogRecord): LogRow => ({
  head: Number(ext?.[0] ?? 0),
  frame: Number(ext?.[1] ?? 0),
  text: parseXmlFormatStr(params, id),
  rewards: parseJsonList(ext?.[2]),
});

/** The team's requests for help, and what the team and the player have done. */
export class LyShenYuanLog extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  help!: ETileListView<SymyAssist>;
  log!: ETileListView<LogRow>;

  private _page = EPage.HELP;
  /** Set while a battle for somebody else is under way. The list then keeps its rows. */
  private _awaitsResult = false;
  private readonly _logs: Partial<Record<EPage, LogRow[]>> = {};
  /** When the enemies can be fought again, by the label that counts down to it. */
  private readonly _ends = new Map<Label, number>();

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSHENYUANLOG_0' });
    this.followEvents();
    this.ask();
    this.followTime(thisMinute, this.ask);
    fill(this, { btnInfo: () => gui.openLayer('lyHelp', { id: HELP_TEXT }) });
    const names = ['LYSHENYUANLOG_1', 'LYSHENYUANLOG_2', 'LYSHENYUANLOG_3'].map((key) => gutil_char(key));
    this.tabs.setTabs(
      names.map((text, page) => (page === EPage.HELP ? { text, dot: AbyssDot.LOG } : text)),
      (page) => this.showPage(page),
    );
    this.schedule(this.tick, 1);
  }

  private followEvents(): void {
    this.on(CommonEvent.GETLOGS, ({ list = [] }) => {
      const [first] = list;
      const page = first?.type === ELogRecordType.SYMY_TEAM ? EPage.TEAM : EPage.OWN;
      if (page === EPage.OWN && first?.type !== ELogRecordType.SYMY_SELF) return;
      this._logs[page] = ((first!.logs ?? []) as LogRecord[]).map(rowOfRecord);
      if (page === this._page) this.showRows(true);
    });
    this.on(ShenYuanEvent.GET_ASSIST_LIST, () => !this._awaitsResult && this.showHelp());
    this.on(ShenYuanEvent.RECEIVED_ASSIST_REWARD, this.showHelp);
    this.on(FightEvent.FIGHT_CLOSE, () => {
      this._awaitsResult = false;
      this.showHelp();
    });
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => {
      if (type !== EFightType.SYMY_ASSIST) return;
      this._awaitsResult = false;
      // Somebody else may have beaten the enemy meanwhile.
      shenyuanMgr.getAssistList();
    });
  }

  private ask(): void {
    shenyuanMgr.getAssistList();
    this.requestLog(ELogRecordType.SYMY_TEAM);
    this.requestLog(ELogRecordType.SYMY_SELF);
  }

  private requestLog(type: ELogRecordType): void {
    gnet.query(CommonProto.GETLOGS, { types: [type], page: 1, pageSize: PAGE_SIZE });
  }

  // --- Pages

  private showPage(page: EPage): void {
    this._page = page;
    const isHelp = page === EPage.HELP;
    fill(this, { help: isHelp, foot: isHelp, log: !isHelp });
    this.showRows(false);
  }

  private showRows(keepPos: boolean): void {
    if (this._page !== EPage.HELP) return this.log.setRows(this._logs[this._page], drawLog, { keepPos });
    this._ends.clear();
    this.help.setRows([...shenyuanMgr.assistEvents], this.drawRequest, { keepPos });
    fill(this, { left: sprintf_g('LYSHENYUANLOG_11', shenyuanMgr.getSYMYData().assistCount ?? 0) });
  }

  private showHelp(): void {
    if (this._page === EPage.HELP) this.showRows(true);
  }

  // --- Requests for help

  private drawRequest(cell: TileNode, request: SymyAssist): void {
    const { id = 0, uid, name = '', data = {}, coldEndTs = 0, winName, reward = [] } = request;
    const isOwn = uid === userMgr.uid;
    const hp = enemyHealth(data);
    const time = part(cell, 'time', Label);
    this._ends.set(time, coldEndTs);
    time.text = textUntil(coldEndTs);
    fill(cell, {
      eventName: eventNameOf(id),
      monsterName: enemyNameOf(data),
      icon: { frame: enemyPictureOf(data) },
      fight: !winName,
      won: !!winName,
      finder: sprintf_g('ABYSS_FINDER', name),
      findPlace: floorNameOf(eventRowOf(id)?.floor ?? 0),
      bar: { progress: hp / Math.max(1, data.maxHp ?? 0) },
      'bar/txt': `${convertNum(hp)}/${convertNum(data.maxHp ?? 0)}`,
      btnFight: () => this.fight(request),
      winner: sprintf_g('ABYSS_WINNER', winName ?? ''),
      btnClaim: { show: isOwn, click: () => this.claim() },
      lbWin: !isOwn,
    });
    part(cell, 'goods', GoodsRowView).show(reward.map((item) => ({ id: Number(item.id), num: item.num })));
  }

  private claim(): void {
    if (this.isWaiting) return;
    this.waitFor(shenyuanMgr.receiveAssistReward(), undefined, () => void shenyuanMgr.getAssistList());
  }

  private fight({ id, uid, data = {}, coldEndTs = 0 }: SymyAssist): void {
    if ((shenyuanMgr.getSYMYData().assistCount ?? 0) <= 0) return gui.tidTip('LYSHENYUANLOG_12');
    if (coldEndTs > gd.sysTs) return gui.tidTip('LYSHENYUANLOG_13');
    const row = eventRowOf(id);
    if (!row) return;
    this._awaitsResult = true;
    const monsterTeam = row.eventType === ESymyEventType.PLAYER ? undefined : (data.monsterTeam ?? []);
    fightMgr.fight(EFightType.SYMY_ASSIST, { id, monsterTeam, ext: JSON.stringify({ uid }) });
  }

  private tick(): void {
    for (const [label, endTs] of this._ends) if (label.isValid) label.text = textUntil(endTs);
  }
}

const textUntil = (endTs: number): string =>
  endTs > gd.sysTs ? sprintf_g('ABYSS_RESTS', convertSecondToTime5((endTs - gd.sysTs) / 1000)) : '';

function drawLog(cell: TileNode, { head, frame, text, rewards }: LogRow): void {
  fill(cell, {
    noHead: !head,
    head: { show: !!head, frame: head ? headIconById(head) : null },
    headFrame: { frame: headIconFrameById(frame) },
    desc: text,
  });
  part(cell, 'goods', GoodsRowView).show(rewards);
}
