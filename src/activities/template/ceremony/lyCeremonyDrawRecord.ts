/*
 * Shows the draw log one page at a time and keeps every page that has arrived. A turn counts from
 * the shown page and either shows a stored page at once or requests it. The reply is stored in any
 * case, but shown only if the player still wants that page.
 */
import { convertNum, gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { getNowFormatDate } from '@/core/time/days';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { ResponseOf } from '@/core/events/reply';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import type { TemplateActivityProto } from '../templateProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCeremonyDrawRecord: { activityId: number; subId: number };
  }
}

type Entry = NonNullable<ResponseOf<typeof TemplateActivityProto.GETLOTTERYLOGS>['list']>[number];

const PAGE_SIZE = 10;

/** What the player's draws have given, page by page. A page is requested once. */
export class LyCeremonyDrawRecord extends UIBase {
  content!: Node;
  list!: ETileListView<Entry>;

  /**
   * Keyed by page number, starting at 1.
   */
  private readonly _pages = new Map<number, Entry[]>();
  /** The page that is shown; 0 until the first one has come. */
  private _page = 0;
  /** The page that the player has turned to last. It differs from the shown one while its entries are on their way. */
  private _wanted = 0;
  private _total = 1;
  private _request: PendingRequest | undefined;
  private _source: Layers['lyCeremonyDrawRecord'] = { activityId: 0, subId: 0 };

  override init(source: Layers['lyCeremonyDrawRecord']): void {
    this._source = source;
    createDialog({ content: this.content, host: this, tid: 'LYCEREMONYDRAWRECORD_0', rows: this.list });
    this.on(TemplateActivityEvent.GETLOTTERYLOGS, ({ body, data }) => {
      const page = body.page ?? 0;
      this._pages.set(page, data.list ?? []);
      // An empty log counts as one entry, so there is at least one page; 30 entries make 3 pages
      // and 31 make 4.
      this._total = Math.ceil((data.total || 1) / PAGE_SIZE);
      if (page === this._wanted) this.show(page);
    });
    fill(this, { btnLeft: () => this.turn(-1), btnRight: () => this.turn(1) });
    this.turn(1);
  }

  /**
   * The shown page moves only in show, so after a refusal the same tap asks for the same page
   * again.
   */
  private turn(by: number): void {
    const page = this._page + by;
    if (page < 1) return gui.tidTip('LYCEREMONYDRAWRECORD_5');
    if (page > this._total) return gui.tidTip('LYCEREMONYDRAWRECORD_6');
    // This is set before the checks below, so that turning back to a stored page also stops a late
    // reply from being shown.
    this._wanted = page;
    if (this._pages.has(page)) return this.show(page);
    // One request at a time is enough: pages load in order, so the only page that can be missing
    // is the one already asked for.
    if (this._request?.isOpen) return;
    const { activityId, subId } = this._source;
    this._request = tempActivityMgr.getLotteryLogs({ activityId, subActivityId: subId, page, pageSize: PAGE_SIZE });
  }

  private show(page: number): void {
    this._page = page;
    fill(this, { page: `${page}/${this._total}` });
    this.list.setRows(this._pages.get(page) ?? [], (cell, { params: [id = 0, num = 0] = [], ts = 0 }) => {
      const name = getItemNameByID(id);
      fill(cell, { name: `${name}*${convertNum(num)}`, time: getNowFormatDate(ts) });
    });
  }
}
