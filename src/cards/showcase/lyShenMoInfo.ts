/*
 * Shows one card with its attributes, skills and gear, either from the data handed in or from the
 * player's own cards. `init` does all the work once: it settles on a single `CardShow`, fills the
 * panel from it and passes it to `wornRows` for the list.
 */
import { convertNum, gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { ceMgr } from '@/player/ceMgr';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { cardMgr } from '../cardMgr';
import { cardNameOf, cardRowOf } from '../cardValues';
import { smUpdateUIForStar } from '../cells';
import { FigureView } from '../kit';
import { LYDETAIL_TYPE, MAIN_ATTRS } from '../levelUp/attrSections';
import { SkillRowView } from '../skills/skillRow';
import { type CardShow, cardShowOf } from './cardShow';
import { drawWornRow, type WornRow, wornRows } from './wornRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `uuid` it shows that card of the player's own. */
    lyShenMoInfo: { data: CardShow | { id: number }; uuid?: string };
  }
}

/** Somebody's card with all that it wears, to look at only. */
export class LyShenMoInfo extends UIBase {
  /**
   * Both fields are supplied by the prefab's references and must be there before `init` runs.
   */
  content!: Node;
  list!: ETileListView<WornRow>;

  override init({ data, uuid }: Layers['lyShenMoInfo']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSETTINGUSER_10' });
    const own = cardMgr.getCardByUuid(uuid ?? '');
    // A card found among the player's own replaces `data` entirely; otherwise `data` is shown as
    // it came.
    const card: CardShow = own ? cardShowOf(own, ceMgr.user) : data;
    // `data` may carry nothing but an id, so the missing numbers are shown as 0 and the gear rows
    // as empty places.
    const { id, lv = 0, star = 0, ce = 0, baseAttr: attr = {} } = card;
    const row = cardRowOf(id);
    const names = gutil_char<string[]>('CardAttr');
    fill(this, {
      name: cardNameOf(id),
      cardCapm: { frame: smCardPublicAsset.getCampIcon(row?.cardCamp) },
      campEffect: { frame: smCardPublicAsset.getTagIcon(row?.quality) },
      power: gutil_char('sameless_26') + convertNum(ce),
      lblv: gutil_char('sameless_72') + lv,
      btnDetail: () => gui.openLayer('lyDetailAttr', { type: LYDETAIL_TYPE.SMCARD, data: { card: { attr } } }),
    });
    // The names are matched by position, so the `CardAttr` text has to keep the order of
    // `MAIN_ATTRS`.
    MAIN_ATTRS.forEach((key, index) =>
      fill(this, { [`${key}/title`]: names[index], [`${key}/num`]: convertNum(attr[key] ?? 0) }),
    );
    smUpdateUIForStar({ star, starParent: part(this, 'starParentNode'), scale: 1.3 });
    part(this, 'figure', FigureView).show(id);
    part(this, 'skillParent', SkillRowView).show({ id, lv, star });
    this.list.setRows(wornRows(card), drawWornRow);
  }
}
