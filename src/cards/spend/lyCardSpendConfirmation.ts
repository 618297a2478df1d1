/*
 * Asks for consent before cards are spent. `init` puts the caller's text and entries into a
 * dialog, and OK runs the caller's callback, directly or through a second question. The tick box
 * only flips a flag, which is stored when the layer closes.
 */
import { gd, gui, gutil_char } from '@/game';
import {
  createDialog,
  type ETileListView,
  fill,
  type Label,
  type Layers,
  type Node,
  type TileNode,
  UIBase,
} from '@/ui';
import { input } from '@/engine/input/input';
import { getEndTime } from '@/core/time/days';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { cardMgr } from '../cardMgr';
import { ECardQuality, SMLITTLECARDTYPE } from '../cardTypes';
import { cardNameOf, cardRowOf } from '../cardValues';
import { setInfoLittleCard, setInfoPowerFulCard } from '../cells';
import { universalItemOf } from './spendRules';

const ONE_LINE = 36;

/**
 * An entry that leads to no card or row counts as quality 0 and so never triggers the second
 * question.
 */
const isValuable = (uniqueId: string) =>
  (cardRowOf(cardMgr.getCardByUuid(uniqueId)?.id)?.quality ?? 0) >= ECardQuality.SHEN;

/** Lists the cards that are about to be given up, and asks once more if a valuable one is among them. */
export class LyCardSpendConfirmation extends UIBase {
  content!: Node;
  grid!: ETileListView<string>;
  tContent!: Label;

  private _noTipKey: string | undefined;
  private _isNoTip = false;

  override init({ cards, txt, tTitle, noTipKey, cb }: Layers['lyCardSpendConfirmation']): void {
    this._noTipKey = noTipKey;
    const dialog = createDialog({
      content: this.content,
      host: this,
      tid: 'LYCARDSPENDCONFIRMATION_0',
      rows: this.grid,
    });
    if (tTitle) dialog.setTitle(tTitle);
    this.tContent.text = txt;
    // The height is read after the text is set, since it depends on it. A text without line breaks
    // that still grows beyond 36 has wrapped, and is aligned left; other texts are centred.
    this.tContent.align = !txt.includes('\n') && this.tContent.node.height > ONE_LINE ? 'left' : 'center';
    this.grid.setRows(cards, drawCard);
    fill(this, {
      noTip: !!noTipKey,
      selectBG: () => {
        input.cover();
        fill(this, { selectNode: (this._isNoTip = !this._isNoTip) });
      },
      btnSure: () => this.confirm(cards, cb),
    });
  }

  private confirm(cards: readonly string[], cb: () => void): void {
    // For a valuable card the callback goes to the second question instead of running here. This
    // layer closes in both cases, without waiting for the answer.
    if (cards.some(isValuable)) gui.confirm(gutil_char('LYCARDSPENDCONFIRMATION_4'), cb, 'LYCARDSPENDCONFIRMATION');
    else cb();
    gui.closeLayer(this);
  }

  override onClose(): void {
    // This runs however the layer is closed, so a ticked box counts after Cancel as well. Without
    // a key nothing is stored.
    if (this._noTipKey && this._isNoTip) gd.user.set(this._noTipKey, getEndTime(24));
  }
}

function drawCard(cell: TileNode, entry: string): void {
  // Entries can be units of a universal item or own cards. The item is checked first, and decides
  // both the drawing and the name.
  const item = universalItemOf(entry);
  const card = cardMgr.getCardByUuid(entry);
  if (item) setInfoPowerFulCard(cell, { id: item });
  else setInfoLittleCard(cell, card ?? {}, { showType: SMLITTLECARDTYPE.CANSELECT });
  fill(cell, { tName: item ? getItemNameByID(item) : cardNameOf(card?.id) });
}
