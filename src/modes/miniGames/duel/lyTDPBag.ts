import { EXlsName, gd, gui, gutil_char, rowsOf } from '@/game';
import { CAMPTYPE } from '@/cards/cardTypes';
import { EBagType } from '@/core/constants/bagTypes';
import { input } from '@/engine/input/input';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { hasDevTools } from '@/core/start/debugMode';
import { bagMgr } from '@/items/bag/bagMgr';
import { BagEvent } from '@/items/bag/bagData';
import {
  type EditBox,
  type ETileListView,
  fill,
  type Layers,
  type Node,
  part,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { setTDCardInfo } from './duelCard';
import { duelCardRow } from './duelCards';
import { type DuelOptions, ownedCards, storedDeck } from './duelMgr';
import type { DuelCardRow } from './duelTypes';

/** Looking at the collection, or changing the deck. */
enum Mode {
  VIEW = 0,
  EDIT = 1,
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `data` it leads on to that duel. */
    lyTDPBag: { type?: Mode; data?: DuelOptions } | void;
  }
}

export const CAMPS = [CAMPTYPE.DI, CAMPTYPE.SHUI, CAMPTYPE.HUO, CAMPTYPE.FENG] as const;
const DECK = 5;

interface Entry {
  cardInfo: DuelCardRow | undefined;
  id: number;
  num: number;
  isSelect: boolean;
}

/** The duel cards by camp, and the deck of five that the player takes into a duel. */
export class LyTDPBag extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  grid!: ETileListView<Entry>;
  deck!: Node;
  field!: EditBox;

  private _type = Mode.VIEW;
  private _parm: DuelOptions | undefined;
  private _ids: number[] = [];
  /** -1 while the deck's camp has no tab; the list then holds all camps. */
  private _campIdx = 0;
  private _selectIds: number[] = [];

  override onInit(): void {
    this.on(BagEvent.BAG_CHANGE, () => this.refreshList());
    this.field.node.active = hasDevTools();
    this.field.text = gd.user.get(LOCALSTORAGE_KEYS.TIDEMARK_CARD_TEST, '');
    fill(this, { btnBack: () => this.goBack(), btnMain: () => this.onMainButton() });
    CAMPS.forEach((camp, index) => fill(this, { [CAMPTYPE[camp]]: () => this.selectCamp(index) }));
  }

  override init({ type = Mode.VIEW, data }: Exclude<Layers['lyTDPBag'], void> = {}): void {
    this._parm = data;
    const camp = duelCardRow(storedDeck()[0])?.camp;
    this._campIdx = camp ? CAMPS.findIndex((each) => each === camp) : 0;
    this.setType(type);
  }

  override reset(options: Exclude<Layers['lyTDPBag'], void> = {}): void {
    this.init(options);
  }

  private setType(type: Mode): void {
    this._type = type;
    fill(this, { title: { tid: type === Mode.EDIT ? 'TDP_EDIT' : 'TDP_CARDS' } });
    this.refreshType();
  }

  /** An unsaved choice is dropped. */
  private refreshType(): void {
    this._selectIds = [...storedDeck()];
    this.refreshList();
    this.refreshSelectCards();
    const isEditing = this._type === Mode.EDIT;
    fill(this, {
      btnMain: { show: isEditing || !!this._parm, tid: isEditing ? 'sameless_55' : 'LYTDPBAG_4' },
      where: !isEditing && !this._parm,
      hint: { show: isEditing || !this._parm, tid: isEditing ? 'TDP_HOW_TO_CHOOSE' : 'TDP_HOW_TO_EDIT' },
    });
  }

  // --- The list

  private selectCamp(index: number): void {
    this._campIdx = index;
    this.refreshList(false);
  }

  private entries(): Entry[] {
    if (this._type === Mode.VIEW) {
      const owned = ownedCards();
      return rowsOf(EXlsName.TIDEMARK_CARD).map((cardInfo) => {
        const { id } = cardInfo;
        return { cardInfo, id, num: owned.get(id) ?? 0, isSelect: false };
      });
    }
    return bagMgr
      .getBagList(EBagType.TD_CARD, false)
      .map(({ id, num }) => ({ cardInfo: duelCardRow(id), id, num, isSelect: this._selectIds.includes(id) }));
  }

  private refreshList(keepPos = true): void {
    const camp = CAMPS[this._campIdx];
    const marker = part(this, 'marker');
    marker.active = !!camp;
    if (camp) marker.parent = part(this, CAMPTYPE[camp]);
    const entries = this.entries().filter(({ cardInfo }) => !camp || cardInfo?.camp === camp);
    this._ids = entries.map(({ id }) => id);
    this.grid.setRows(entries, this.onItemSetter, { keepPos });
  }

  private onItemSetter(cell: TileNode, { cardInfo, id, num, isSelect }: Entry): void {
    setTDCardInfo(part(cell, 'card'), cardInfo);
    const isMissing = !num;
    fill(cell, {
      '.': () => this.onCard(id),
      ground: { grey: isMissing },
      art: { grey: isMissing },
      num: `${gutil_char('sameless_51')}${num}`,
      picked: isSelect,
      tick: isSelect,
    });
  }

  private onCard(id: number): void {
    if (this._type === Mode.VIEW) return gui.openLayer('lyTDPDetail', { ids: this._ids, idx: this._ids.indexOf(id) });
    if (this._selectIds.includes(id)) return this.choose(this._selectIds.filter((chosen) => chosen !== id));
    const [first] = this._selectIds;
    if (this._selectIds.length >= DECK) return gui.tidTip('LYTDPBAG_3');
    if (first && duelCardRow(first)?.camp !== duelCardRow(id)?.camp) return gui.tidTip('LYTDPBAG_2');
    this.choose([...this._selectIds, id]);
  }

  // --- The deck

  private choose(ids: number[]): void {
    this._selectIds = ids;
    this.refreshList();
    this.refreshSelectCards();
  }

  private refreshSelectCards(): void {
    // What a tap does has changed, and the second click of a double click must not undo the first or take a card out.
    input.cover();
    this.deck.children.forEach((slot, index) => {
      const id = this._selectIds[index];
      fill(slot, { '.': () => this.onSlot(index), card: !!id });
      if (id) setTDCardInfo(part(slot, 'card'), duelCardRow(id));
    });
  }

  private onSlot(index: number): void {
    if (this._type === Mode.VIEW) this.setType(Mode.EDIT);
    else if (index in this._selectIds) this.choose(this._selectIds.filter((_, place) => place !== index));
  }

  private goBack(): void {
    if (this._type === Mode.EDIT) this.setType(Mode.VIEW);
    else gui.closeLayer('lyTDPBag');
  }

  private onMainButton(): void {
    if (this._selectIds.length < DECK) return gui.tidTip('LYTDPBAG_1');
    if (this._type === Mode.VIEW) return this.begin();
    gd.user.set(LOCALSTORAGE_KEYS.TIDEMARK_CARD, this._selectIds);
    this.setType(Mode.VIEW);
  }

  private begin(): void {
    const options = { ...this._parm };
    const hand = this.field.node.active ? this.field.text : '';
    if (hand) {
      gd.user.set(LOCALSTORAGE_KEYS.TIDEMARK_CARD_TEST, hand);
      const ids = hand.split('&').map(Number);
      if (ids.length === DECK) options.enemyCardIds = ids;
    }
    gui.openLayer('lyTDPMain', options, () => gui.closeLayer('lyTDPBag'));
  }
}
