import { colorStr, gui, gutil_char, gxls, iconNameOf, isItemsEnough, sprintf_g, thisHour } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  RichText,
  showRows,
  type TileNode,
  tween,
  UIBase,
} from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ELightColor } from '@/core/constants/quality';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { setDayLocalData } from '@/core/data/dayData';
import { input } from '@/engine/input/input';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { jm } from '@/net/proto/messages';
import { userMgr } from '@/player/userMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import type { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { followTextLink } from '@/social/chat/textLinks';
import { needsSect } from '../needsSect';
import { ZongMenEvent } from '../sectEvents';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import { type AssistLogEntry, assistLogOf, ELogKind } from './assistLog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMAssist: void;
  }
}

type AssistTask = jm.jmHandler.AssistTask;

enum EPage {
  OWN,
  OTHERS,
  LOG,
}
const PAGES = ['own', 'others', 'log'];
const SLOTS = ['item1', 'item2'];

/** What the next help costs the player. */
enum EHelp {
  NONE_LEFT = -1,
  FREE = 0,
  PAID = 1,
}

const LAMPS = { lit: 'ui:icon-asian-lantern.ember', dark: 'ui:icon-asian-lantern.ink' };
const LAMP_GAP = 82;
const SLIDE_SECONDS = 0.3;

/** Members ask each other for items here. Helping often enough opens a chest every day. */
export class LyZMAssist extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<AssistTask>;
  feed!: PfTileScrollView<AssistLogEntry>;

  private readonly _config = gxls.getter.getJmConfig();
  private _page = EPage.OWN;
  private _help = EHelp.FREE;
  private _hasSeenOthers = false;

  override init(): void {
    createDialog({ content: this.content, host: this });
    needsSect(this);
    const { GET_ASSIST_LIST, PUBLISH_ASSIST_TASK, SELF_ASSIST_CHANGE, ASSIS } = ZongMenEvent;
    this.on(GET_ASSIST_LIST, ({ tasks = [] }) => this.showRequests(tasks));
    this.on([PUBLISH_ASSIST_TASK, SELF_ASSIST_CHANGE, ASSIS, ZongMenEvent.GET_INFO], () => {
      // A new day or a new connection may bring other counts, too.
      this.showHelpsLeft();
      this.showChest();
      zongMenMgr.getAssistList();
    });
    this.on(ZongMenEvent.GET_ASSIST_REWARD, this.markClaimed);
    this.on(ZongMenEvent.GET_ASSIST_LOGS, this.showLog);
    this.on([PointEvent.CHANGE, ZongMenEvent.GET_ASSIST_BOX_REWARD], this.showChest);

    this.feed.init({ setItemCB: drawLogEntry });
    const dots = [SectDot.OWN_ASSIST, SectDot.OTHERS_ASSIST, ''];
    const names = gutil_char<string[]>('LYZMASSIST_1');
    this.tabs.setTabs(
      names.map((text, index) => ({ text, dot: dots[index]! })),
      (index) => this.showPage(index),
    );
    for (const name of SLOTS)
      tween(part(this, `${name}/free/mask`))
        .to(1, { opacity: 50 })
        .to(1, { opacity: 255 })
        .repeatForever()
        .start();
    fill(this, { gain: sprintf_g('LYZMASSIST_29', this._config.assistGain[0]?.[1] ?? 0) });
    this.showOwn([]);
    this.showHelpsLeft();
    this.showChest();
    this.followTime(thisHour, () => zongMenMgr.getAssistList());
    zongMenMgr.getAssistList();
  }

  /** Called by the links in the lines. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  private showPage(page: EPage): void {
    this._page = page;
    fill(this, Object.fromEntries(PAGES.map((name, index) => [name, index === page])));
    if (page !== EPage.OTHERS) return;
    // Others may have asked since the dialog was opened, and nothing tells of it.
    zongMenMgr.getAssistList();
    if (this._hasSeenOthers) return;
    this._hasSeenOthers = true;
    setDayLocalData(LOCALSTORAGE_KEYS.ZM_ASSIST, true);
    redPointMgr.refresh(SectDot.OTHERS_ASSIST);
  }

  // --- The player's own requests

  private showOwn(requests: readonly AssistTask[]): void {
    const tasks = zongMenMgr.getAssistInfo()?.tasks ?? [];
    SLOTS.forEach((name, index) => this.drawSlot(part(this, name), tasks[index], requests));
  }

  private drawSlot(slot: Node, task: AssistTask | undefined, requests: readonly AssistTask[]): void {
    fill(slot, { free: !task, asked: !!task });
    if (!task) {
      fill(slot, { free: { show: true, click: () => gui.openLayer('lyZMAssistSelect') } });
      return;
    }
    const { id = 0, status } = task;
    const needed = this._config.assistSelectNum ?? 0;
    const isFinished = status !== EReceiveStatus.UNFINISHED;
    const received = requests.find((each) => each.id === id)?.num ?? (isFinished ? needed : 0);
    const isClaimed = status === EReceiveStatus.RECEIVED;
    setItemInfo({ item: part(slot, 'itemCell'), id, num: needed });
    fill(slot, {
      itemName: getItemNameByID(id),
      received: { progress: received / (needed || 1), text: `${received}/${needed}` },
      claimed: isClaimed,
      btnClaim: { show: !isClaimed, grey: received < needed, click: () => this.claim(id, received >= needed) },
    });
  }

  private claim(id: number, isComplete: boolean): void {
    if (!isComplete) return gui.tidTip('LYZMASSIST_12');
    if (!this.isWaiting) this.waitFor(zongMenMgr.getAssistReward(id));
  }

  private markClaimed(id: number): void {
    const index = (zongMenMgr.getAssistInfo()?.tasks ?? []).findIndex((task) => task.id === id);
    if (SLOTS[index]) fill(part(this, SLOTS[index]), { btnClaim: false, claimed: true });
  }

  private showChest(): void {
    const goal = this._config.assistRewardNum ?? 0;
    const point = gxls.getter.getPointType(EPointKey.JM_ASSIST_NUM, EPointCycleType.DAILY);
    const [given] = pointMgr.progress(point, goal);
    const isReached = given >= goal;
    const isOpened = !!zongMenMgr.getAssistInfo()?.isReceivedBox;
    fill(this, { given: sprintf_g('LYZMASSIST_3', Math.min(goal, given), goal) });
    showRows(part(this, 'lanterns'), Array.from({ length: goal }), (lamp, _, index) => {
      lamp.setPosition((index - (goal - 1) / 2) * LAMP_GAP, index % 2 ? -14 : 8);
      fill(lamp, { light: index < given, lamp: { frame: index < given ? LAMPS.lit : LAMPS.dark } });
    });
    const status = isOpened ? EReceiveStatus.RECEIVED : isReached ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED;
    part(this, 'chest', PfBaoXiangItem).init({ status, cb: () => this.tapChest(status) });
  }

  private tapChest(status: EReceiveStatus): void {
    if (status === EReceiveStatus.RECEIVED) return gui.tidTip('LYZMASSIST_25');
    if (status === EReceiveStatus.FINISHED) {
      if (!this.isWaiting) this.waitFor(zongMenMgr.getAssistBoxReward());
      return;
    }
    const [title, des] = [gutil_char('LYZMASSIST_5'), gutil_char('LYZMASSIST_6')];
    gui.openLayer('lyRewardDetail', { title, des, rewards: this._config.assistReward });
  }

  // --- The others' requests

  private showHelpsLeft(): void {
    const { free = 0, buy = 0 } = zongMenMgr.getAssistInfo() ?? {};
    const { assistFree = 0, assistBuy = 0 } = this._config;
    const isFree = free < assistFree;
    this._help = isFree ? EHelp.FREE : buy < assistBuy ? EHelp.PAID : EHelp.NONE_LEFT;
    const [left, total] = isFree ? [assistFree - free, assistFree] : [assistBuy - buy, assistBuy];
    const color = left > 0 ? ELightColor.Green : '#cd4f4f';
    fill(this, { left: sprintf_g(isFree ? 'LYZMASSIST_17' : 'LYZMASSIST_18', colorStr(left, color), total) });
  }

  private showRequests(requests: AssistTask[]): void {
    const own = requests.filter(({ uid }) => uid === userMgr.uid);
    const gone = this.list.listItems.filter(({ data }) => !requests.some(({ ts }) => ts === data.ts));
    const isVisible = this._page === EPage.OTHERS;
    const replace = () => this.list.setRows(requests, this.drawRequest, { keepPos: isVisible });
    if (isVisible && gone.length) {
      fill(this, { block: true });
      for (const { node } of gone) if (node) tween(node.node).to(SLIDE_SECONDS, { x: 700 }).start();
      this.scheduleOnce(() => {
        fill(this, { block: false });
        replace();
      }, SLIDE_SECONDS);
    } else replace();
    this.showOwn(own);
    zongMenMgr.getAssistLogs();
  }

  private drawRequest(cell: TileNode, request: AssistTask): void {
    const { id = 0, num = 0, uid, name = '' } = request;
    const needed = this._config.assistSelectNum ?? 0;
    const isOwn = uid === userMgr.uid;
    const [item = 0, price = 0] = this._config.assistSpend?.[0] ?? [];
    const isPaid = !isOwn && this._help !== EHelp.FREE;
    setItemInfo({ item: part(cell, 'itemCell'), id });
    fill(cell, {
      itemName: getItemNameByID(id),
      asker: name,
      received: { progress: num / (needed || 1), text: `${num}/${needed}` },
      btnAssist: { grey: isOwn || this._help === EHelp.NONE_LEFT, click: () => this.help(request) },
      'btnAssist/txt': isPaid ? '' : gutil_char(isOwn ? 'LYZMASSIST_23' : 'LYZMASSIST_19'),
      price: { show: isPaid, text: sprintf_g('LYZMASSIST_20', iconNameOf(item), price) },
    });
  }

  private help({ uid, ts = 0 }: AssistTask): void {
    if (uid === userMgr.uid) return gui.tidTip('LYZMASSIST_27');
    if (this._help === EHelp.NONE_LEFT) return gui.tidTip('LYZMASSIST_21');
    const isPaid = this._help === EHelp.PAID;
    if (isPaid && !isItemsEnough((this._config.assistSpend ?? []).slice(0, 1))) return gui.tidTip('sameless_121');
    if (this.isWaiting) return;
    this.waitFor(zongMenMgr.assist(ts, isPaid), () => {
      // The second click of a double click must not pay for more help.
      if (!isPaid && this._help === EHelp.PAID) input.cover();
    });
  }

  private showLog(logs: Parameters<typeof assistLogOf>[0]): void {
    const entries = assistLogOf(logs, userMgr.name);
    this.feed.set_list(entries, -1);
    fill(this, { noLog: !entries.length });
  }
}

function drawLogEntry(cell: Node, entry: AssistLogEntry): void {
  cell.active = true;
  fill(cell, { des: entry.text });
  if (entry.itemPIdx === ELogKind.ENTRY)
    entry.height = cell.height = Math.max(cell.height, part(cell, 'des', RichText).node.height + 10);
}
