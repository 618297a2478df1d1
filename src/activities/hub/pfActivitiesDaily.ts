import { convertSecondToTime7, EXlsName, getTxt, gutil_char, gxls } from '@/game';
import {
  ActivityHeaderView,
  CountdownView,
  type ETileListView,
  fill,
  part,
  setNodeRedPoint,
  TapPage,
  type TileNode,
} from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { sinkList } from '../sinkList';
import { activityCards, cardsOf, hasCardDot, type ListedCard, textIdOf } from './activityCards';
import { EHubPage } from './hubRows';

const PAGES = [
  { page: EHubPage.FU_YUAN, title: 'LYACTIVITIES_0', text: 'LYACTIVITIES_2' },
  { page: EHubPage.DAILY, title: 'LYACTIVITIES_1', text: 'LYACTIVITIES_3' },
];

export const CARD = { width: 672, height: 240 };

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
    this.showCards(false);
  }

  private refresh(): void {
    this.showCards(true);
  }

  /** With few cards, the emblem leaves the title's side and fills the room above them. */
  private showCards(keepPos: boolean): void {
    const cards = cardsOf(this.page);
    const room = sinkList(this.list.node, cards.length, CARD.height + 12);
    part(this, 'header/hero').setPosition(room ? 0 : 190, room ? -100 - room / 2 : 0);
    part(this, 'header/hero/emblem').scale = Math.min(1.7, Math.max(1, room / 340));
    this.list.setRows(cards, this.drawCard, { keepPos });
  }

  private drawCard(cell: TileNode, row: ListedCard): void {
    const { endTs, isCrossServer } = activityCards[row.id] ?? {};
    const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, row.link);
    const text = getTxt(EXlsName.TXT_DESC, textIdOf(row), 'desc');
    const go = () => (row.type === EHubPage.DAILY ? uiLink.goto(row.link) : uiLink.open(row.link));
    fill(cell, {
      '.': { click: go },
      picture: { frame: `dailyActivities:${row.bg}`, grey: !row.allowLink },
      title: getTxt(EXlsName.TXT_DESC, link?.txtDesc),
      desc: { show: !endTs, text: endTs ? '' : text },
      countdown: !!endTs,
      crossServer: !!isCrossServer?.(),
    });
    setNodeRedPoint(cell, row.allowLink && hasCardDot(row), CARD.width / 2 - 16, CARD.height / 2 - 16);
    part(cell, 'goods', GoodsRowView).show((row.reward?.[0] ?? []).map((id) => ({ id })));
    if (endTs)
      part(cell, 'countdown', CountdownView).until(endTs(), {
        template: text,
        format: convertSecondToTime7,
        onEnd: () => this.refresh(),
      });
  }
}
