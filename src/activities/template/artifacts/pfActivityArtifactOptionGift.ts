/*
 * Sells cases that the player fills with one good from each row. The selected tab picks a case,
 * and _choice holds one place for each of its rows. Taps change _choice and redraw only the
 * options, while a change of tab or of the activity's data goes through refresh, which starts the
 * choice over. A purchase sends the chosen places along with the case's id.
 */
import { convertNum, getItemIconByID, type Goods, gui, gutil_char, gxls, EXlsName, sprintf_g } from '@/game';
import { fill, type Node, part, showRows, TapPage } from '@/ui';
import { input } from '@/engine/input/input';
import { ETemplateActivity } from '@/core/constants/activities';
import { holdToRepeat } from '@/growth/treasures/holdToRepeat';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { priceText } from '@/recharge/rechargeUtils';
import { type ChoicePack, choicePacksOf } from '../packs/choicePacks';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';

/**
 * Marks a row without a choice. It can't be 0, since 0 is the first place in a row.
 */
const NONE = -1;
/** The names of the three rows' goods. */
const ROW_COLORS = ['#afc7ff', '#ffd658', '#ff7358'];

/** Cases into which the player puts one good of each row. */
export class PfActivityArtifactOptionGift extends TapPage {
  tabs!: Node;
  rows!: Node;

  /**
   * The selected case. Unlike the choice, it survives a refresh.
   */
  private _index = 0;
  /** The chosen place in each row. */
  private _choice: number[] = [];

  override init(): void {
    this.on([TemplateActivityEvent.CHANGE, TemplateActivityEvent.CHANGE_INFO], this.refresh);
    fill(this, { btnBuy: () => this.buy() });
    this.refresh();
  }

  /**
   * Asks for the cases at each access, so their stock is not kept from an earlier draw.
   */
  private get packs(): ChoicePack[] {
    const { activityId, subId } = tempActivityMgr.getActivityIdsByName(
      ETemplateActivity.SHEN_QI,
      'pfActivityArtifactOptionGift',
    );
    return choicePacksOf(activityId, subId);
  }

  /** Shows the case without any choice. */
  private refresh(): void {
    const { packs } = this;
    const pack = packs[this._index];
    // One entry for each row, all empty. This must come before showOptions, which draws the frames
    // from it. Without a case the array is empty.
    this._choice = pack?.groups.map(() => NONE) ?? [];
    showRows(this.tabs, packs, (tab, { money }, index) =>
      fill(tab, {
        '.': () => {
          this._index = index;
          this.refresh();
        },
        img_select: index === this._index,
        txt: priceText(money),
      }),
    );
    this.showOptions();
    const [reward] = pack?.goods ?? [];
    // Without a case the button and the reward are hidden and the count is blank.
    fill(this, { reward: !!reward, btnBuy: !!pack, times: pack ? sprintf_g('ACTIVITYARTIFATC_7', pack.left) : '' });
    if (reward) setItemInfo({ item: part(this, 'reward'), id: reward[0], num: reward[1] });
    if (!pack) return;
    const text = pack.isSoldOut ? gutil_char('ACTIVITYARTIFATC_11') : priceText(pack.money);
    // A sold out case keeps its button, grey and with another text; buy checks the stock itself.
    fill(this, { btnBuy: { text, grey: pack.isSoldOut } });
  }

  /**
   * A case that doesn't exist gives no rows, which leaves the area empty.
   */
  private showOptions(): void {
    showRows(this.rows, this.packs[this._index]?.groups ?? [], (row, group, index) =>
      showRows(row, group, (cell, good, place) => this.drawOption(cell, good, index, place)),
    );
  }

  /**
   * The row sets the colour of the name, while the good's own quality sets its frame, with 1 where
   * the item has no entry.
   */
  private drawOption(cell: Node, [id, num]: Goods, row: number, place: number): void {
    const { quality = 1 } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    fill(cell, {
      frame: { frame: `items:q_${quality}` },
      icon: { frame: getItemIconByID(id) },
      num: `×${convertNum(num)}`,
      name: { text: getItemNameByID(id), color: ROW_COLORS[row]! },
      select: this._choice[row] === place,
    });
    const explain = () => {
      showItemDetail(id);
      return false;
    };
    holdToRepeat(cell, () => this.choose(row, place), explain, 0.5);
  }

  /**
   * A row must be freed before another good in it can be chosen. From [0, -1, -1], place 1 in row
   * 0 only brings a tip, place 0 in row 0 gives [-1, -1, -1], and place 2 in row 1 gives [0, 2,
   * -1].
   */
  private choose(row: number, place: number): void {
    const chosen = this._choice[row];
    if (this.packs[this._index]?.isSoldOut) return gui.tidTip('ACTIVITYARTIFATC_10');
    if (chosen !== NONE && chosen !== place) return gui.tidTip('ACTIVITYARTIFATC_9');
    // A double click doesn't take its choice back.
    input.cover();
    this._choice[row] = chosen === place ? NONE : place;
    this.showOptions();
  }

  /**
   * The stock is checked first, so a sold out case doesn't ask for choices that would be of no
   * use.
   */
  private buy(): void {
    const pack = this.packs[this._index];
    if (!pack || pack.isSoldOut) return gui.tidTip('ACTIVITYARTIFATC_10');
    if (this._choice.includes(NONE)) return gui.tidTip('ACTIVITYARTIFATC_8');
    // Sends places, not item ids: [0, 1, 2] means the first good of row one, the second of row two
    // and the third of row three. The order of the groups and their goods therefore has to match
    // the receiver's.
    chongZhiMgr.chong(pack.id, tempActivityMgr.getActivityIdByType(ETemplateActivity.SHEN_QI), this._choice);
  }
}
