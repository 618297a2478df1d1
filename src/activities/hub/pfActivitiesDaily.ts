import { convertSecondToTime7, EXlsName, getTxt, gutil_char, gxls } from '@/game';
import { ActivityHeaderView, CountdownView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { activityCards, cardsOf, type ListedCard, textIdOf } from './activityCards';
import { EHubPage } from './hubRows';

const PAGES = [
  { page: EHubPage.FU_YUAN, title: 'LYACTIVITIES_0', text: 'LYACTIVITIES_2' },
  { page: EHubPage.DAILY, title: 'LYACTIVITIES_1', text: 'LYACTIVITIES_3' },
];

/** Both pages of the hub: a card for each activity, which leads to its screen. */
export class PfActivitiesDaily extends TapPage {
  list!: ETileListView<ListedCard>;

  private page = EHubPage.FU_YUAN;

  override init(_data: unknown, index = 0): void {
    const { GET_ACTIVITY, CHANGE, CHANGE_INFO, CHANGE_ROTATEINFO } = ActivityEvent;
    this.on(
      [GET_ACTIVITY, CHANGE, CHANGE_INFO, CHANGE_ROTATEINFO, NormalActivityEvent.CHANGE, PointEvent.CHANGE],
      this.refresh,
    );
    // Whatever the player has claimed in an activity's screen shows when that closes.
    this.on('EVENT_UI_CLOSE', this.refresh);
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    const { page, title, text } = PAGES[index]!;
    this.page = page;
    part(this, 'header', ActivityHeaderView).show({ title: gutil_char(title), text: gutil_char(text) });
    this.list.setRows(cardsOf(page), this.drawCard);
  }

  private refresh(): void {
    this.list.setRows(cardsOf(this.page), this.drawCard, { keepPos: true });
  }

  private drawCard(cell: TileNode, row: ListedCard): void {
    const { endTs, hasDot, isCrossServer } = activityCards[row.id] ?? {};
    const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, row.link);
    const text = getTxt(EXlsName.TXT_DESC, textIdOf(row), 'desc');
    const go = () => (row.type === EHubPage.DAILY ? uiLink.goto(row.link) : uiLink.open(row.link));
    fill(cell, {
      '.': { dot: row.allowLink && !!hasDot?.(), click: go },
      picture: { frame: `dailyActivities:${row.bg}`, grey: !row.allowLink },
      title: getTxt(EXlsName.TXT_DESC, link?.txtDesc),
      desc: { show: !endTs, text: endTs ? '' : text },
      countdown: !!endTs,
      crossServer: !!isCrossServer?.(),
    });
    part(cell, 'goods', GoodsRowView).show((row.reward?.[0] ?? []).map((id) => ({ id })));
    if (endTs)
      part(cell, 'countdown', CountdownView).until(endTs(), {
        template: text,
        format: convertSecondToTime7,
        onEnd: () => this.refresh(),
      });
  }
}
