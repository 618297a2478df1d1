import { gui, sprintf_g } from '@/game';
import { Component, fill, type TileNode } from '@/ui';
import { ETileListView, Grid, ink, Panel, type Place, ref, Rich, Sprite, TextButton } from '@/ui/kit';
import { input } from '@/engine/input/input';
import { SMLITTLECARDTYPE } from '../cardTypes';
import { type CardLike, cardNameOf, cardRowOf } from '../cardValues';
import { littleCardNodeShow, setInfoLittleCard, setInfoPowerFulCard } from '../cells';
import { fillPresent } from '../cells/cellParts';
import { checkAllPowerFulCard } from '../spend/spendRules';
import { cardStorage } from '../store/cardStorage';
import { CampTabs, CampTabsView } from './campTabs';
import { CellName, PickCell } from './pickCell';

/** The entries are keys of any kind: unique ids, card ids or a mode's own. */
export interface CardPickerOptions<Key> {
  list: readonly Key[];
  /** The picker edits a copy, so closing it drops the edits. */
  picked?: readonly Key[];
  /** How many can be picked. With 0 the picker is a preview. */
  limit: number;
  /** The card, or universal card item, that a key stands for. By default a key is a unique id. */
  cardOf?(key: Key): CardLike | undefined;
  sort?(keys: Key[], picked: readonly Key[]): Key[];
  /** Returns the key of a tip if the entry can't join those picked. */
  refuse?(key: Key, picked: readonly Key[]): string | undefined;
  /** Whether a tap on the only pick keeps it. */
  keepsOne?: boolean;
  /** Indexes of the camp buttons to show. */
  camps?: readonly number[];
  /** Rich text in place of the counter. */
  note?: string;
  /** Handles taps in a preview. */
  onTap?(key: Key): void;
  /** Adds a last cell, "get more". */
  onMore?(): void;
  onConfirm(picked: Key[]): void;
}

const MORE = Symbol('more');

export class CardPickerView<Key = string> extends Component {
  tabs!: CampTabsView;
  grid!: ETileListView<Key | typeof MORE>;

  private _options!: CardPickerOptions<Key>;
  private _picked: Key[] = [];
  private _order: Key[] = [];

  show(options: CardPickerOptions<Key>): void {
    this._options = options;
    this._picked = [...new Set(options.picked)];
    this.tabs.show(() => this.loadItems(false), options.camps);
    fill(this, { btnSure: () => options.onConfirm([...this._picked]) });
    this.loadItems(false);
  }

  private cardOf(key: Key): CardLike | undefined {
    const { cardOf } = this._options;
    return cardOf ? cardOf(key) : cardStorage.getCardByUidAllType(String(key));
  }

  /** A single pick leaves the order as it is, so that the card stays under the finger. */
  private loadItems(keepPos: boolean, reorders = true): void {
    const { list, sort, onMore, limit, note } = this._options;
    const { camp } = this.tabs;
    const keys = [...new Set(list)].filter((key) => !camp || cardRowOf(this.cardOf(key)?.id)?.cardCamp === camp);
    if (reorders) this._order = sort?.(keys, this._picked) ?? keys;
    const rows: (Key | typeof MORE)[] = [...this._order];
    if (onMore) rows.push(MORE);
    this.grid.setRows(rows, (cell, key) => this.drawCell(cell, key), { keepPos, effect: !keepPos });
    fill(this, { tTime: note ?? (limit ? sprintf_g('LYCARDSELECTSPEND_0', this._picked.length, limit) : '') });
  }

  private drawCell(cell: TileNode, key: Key | typeof MORE): void {
    const { limit, onMore, onTap } = this._options;
    const card = key === MORE ? undefined : this.cardOf(key);
    const isPicked = key !== MORE && this._picked.includes(key);
    if (!card) littleCardNodeShow(cell, false);
    else if (checkAllPowerFulCard(card.id ?? 0)) setInfoPowerFulCard(cell, card);
    else setInfoLittleCard(cell, card, { showType: SMLITTLECARDTYPE.CANSELECT });
    fillPresent(cell, { mask: isPicked, iconSelect: isPicked, more: key === MORE, tName: cardNameOf(card?.id) });
    fill(cell, { '.': () => (key === MORE ? onMore?.() : limit ? this.toggle(key) : onTap?.(key)) });
  }

  private toggle(key: Key): void {
    const { limit, refuse, keepsOne } = this._options;
    // A double click doesn't take its choice back.
    input.cover();
    if (this._picked.includes(key)) {
      if (!keepsOne) this._picked = this._picked.filter((other) => other !== key);
    } else {
      const kept = limit === 1 ? [] : this._picked;
      const tip = kept.length >= limit ? 'LYCARDSELECTSPEND_2' : refuse?.(key, kept);
      if (tip) {
        gui.tidTip(tip);
        return;
      }
      this._picked = [...kept, key];
    }
    this.loadItems(true, limit > 1);
  }
}

/** Camp buttons over a grid of cards, a counter and a confirm button, on paper. With `named` the cards show their names. */
export const CardPicker = ({ named = false, ...place }: Place & { named?: boolean }) => (
  <node name="picker" width={624} height={800} {...place}>
    <CardPickerView tabs={ref('./btnCampParent', CampTabsView)} grid={ref('./inset/grid', ETileListView)} />
    <CampTabs top={8} />
    <Panel name="inset" ground="inset" top={84} bottom={140} left={4} right={4}>
      <Grid
        top={8}
        bottom={8}
        left={8}
        right={8}
        gap={8}
        empty="LYCARDSELECTSPEND_4"
        layout={{ padding_begin: 10, ...(named && { gap_y: 58, padding_end: 58 }) }}
      >
        <PickCell>
          <node name="more" width={52} height={52} active={false}>
            <Sprite frame="ui:sign-plus" />
          </node>
          {named && <CellName />}
        </PickCell>
      </Grid>
    </Panel>
    <Rich name="tTime" bottom={88} width={600} height={48} color={ink.dark} recolor={{ '#65c363': ink.darkGood }} />
    <TextButton name="btnSure" tid="OK" bottom={8} />
  </node>
);
