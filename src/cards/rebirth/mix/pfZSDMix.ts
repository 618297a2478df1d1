import { convertNum, gui, gutil_char, gxls, sprintf_g } from '@/game';
import {
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  showRows,
  TapPage,
  type TileNode,
} from '@/ui';
import type { CardSpend } from '@/config/rows/cards';
import { numToChn } from '@/core/text/chineseNumber';
import type { CostButtonView } from '@/items/kit';
import { openCardSpendConfirmation } from '@/ui/frame/helpers/cardSpend';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { cardNameOf, cardRowOf } from '../../cardValues';
import { setInfoLittleCard, zsdCardSpendUpdate } from '../../cells';
import type { ComposableCard } from '../../formulas/cardSpendAccessor';
import type { CampTabsView } from '../../kit';
import { onCardsPicked } from '../../pickers/cardPickerLayer';
import { CardFilter } from '../../spend/cardFilter';
import { turnTheCamp } from '../../spend/spendRules';
import type { MixParams } from '../rebirthTypes';
import { showOnAltar } from '../showOnAltar';
import {
  autoPick,
  FIRST_STAR,
  foundFor,
  itemSpendOf,
  neededFor,
  requestItemOf,
  zsdMixGetAllCards,
} from './compositions';

function spendName(id: number, [rule, , star]: CardSpend): string {
  const wanted = turnTheCamp({ id }, rule);
  if (wanted?.id) return cardNameOf(wanted.id);
  const camp = wanted?.cardCamp ? gutil_char<string[]>('PFZSDMIX_6')[wanted.cardCamp] : gutil_char('PFZSDMIX_4');
  return sprintf_g('PFZSDMIX_5', camp, numToChn(star));
}

/** Composes a card of a higher star from spare ones. */
export class PfZSDMix extends TapPage<MixParams> {
  tabs!: ETapButtonGroup;
  camps!: CampTabsView;
  grid!: ETileListView<ComposableCard>;
  nSpendParent!: Node;
  btnGo!: CostButtonView;

  private readonly _filter = new CardFilter();
  private curCardType = FIRST_STAR;
  private items: ComposableCard[] = [];
  private _target: ComposableCard | undefined;
  /** The chosen materials of each requirement. */
  private selectUuids: string[][] = [];

  override init(params: MixParams): void {
    onCardsPicked(this, ({ index, list }) => {
      this.selectUuids[index] = list;
      this.updateSpendUI();
    });
    this.on([SMCardEvent.COMM_NEWCARD, SMCardEvent.COMM_DELCARD], () => {
      this._filter.setCardList();
      this.selectShow(this._target);
    });
    this.camps.show(() => this.loadItems());
    fill(this, { btnAll: () => gui.openLayer('lyZSDSelectAll', this.curCardType) });
    this.onTap(params);
  }

  override onTap({ star = this.curCardType, camp, targetId }: MixParams = {}): void {
    this._filter.setCardList();
    if (camp !== undefined || targetId) this.camps.select(camp ?? 0);
    const stars = [...new Set(gxls.getter.zsdGetAllCardList().map((entry) => entry.star))].sort((a, b) => a - b);
    const showStar = (index: number) => {
      this.curCardType = stars[index];
      this.loadItems();
    };
    const labels = stars.map((each) => sprintf_g('PFZSDMIX_7', each));
    this.tabs.setTabs(labels, showStar, stars.indexOf(star));
    const index = this.items.findIndex(({ id }) => id === targetId);
    if (index >= 0) this.selectShow(this.items[index], index);
  }

  private loadItems(): void {
    const { camp } = this.camps;
    this.items = zsdMixGetAllCards(this.curCardType).filter(({ id }) => !camp || cardRowOf(id)?.cardCamp === camp);
    this.selectShow(this.items[0], false);
  }

  private selectShow(target: ComposableCard | undefined, keepPos: boolean | number = true): void {
    this._target = target;
    this.selectUuids = target ? autoPick(this._filter, target) : [];
    this.grid.setRows(this.items, this.onItemSetter, { keepPos, effect: !keepPos });
    showOnAltar(part(this, 'altar'), target);
    fill(this, { nTip: !!target });
    if (target) this.btnGo.show({ costs: itemSpendOf(target), onPay: () => this.go(target) });
    this.updateSpendUI();
  }

  private onItemSetter(cell: TileNode, target: ComposableCard): void {
    const found = foundFor(this._filter, target);
    const needed = neededFor(target);
    setInfoLittleCard(cell, target);
    fill(cell, {
      sPro: { progress: found / needed, text: `${convertNum(found)}/${convertNum(needed)}` },
      nRedNode: found >= needed,
      frame: target === this._target,
      '.': () => this.selectShow(target),
    });
  }

  private updateSpendUI(): void {
    const { nSpendParent, _target: target } = this;
    if (!target) return;
    const { id, spend: spends } = target;
    showRows(nSpendParent, spends, (slot, spend, index) => {
      const hasSelectList = this.selectUuids[index];
      const ignoreUid = this.selectUuids.toSpliced(index, 1).flat();
      const { rcList, rcList2: list } = this._filter.getCardsInFilter({ id, spend, ignoreUid });
      zsdCardSpendUpdate(slot, { id, spend }, hasSelectList);
      fill(slot, {
        spendName: spendName(id, spend),
        nRedNode: hasSelectList.length < Math.min(spend[1], rcList.length),
        '.': () =>
          gui.openLayer('lyCardSelectSpend', { opener: this, index, list, hasSelectList, conditionNum: spend[1] }),
      });
    });
  }

  private go(target: ComposableCard): void {
    if (this.isWaiting) return;
    const cards = this.selectUuids.flat();
    const item = requestItemOf(target, this.selectUuids);
    if (!cards.length || cards.length !== neededFor(target)) gui.tidTip('sameless_8');
    else
      openCardSpendConfirmation({
        cards,
        txt: gutil_char('LYCARDSPENDCONFIRMATION_1'),
        tTitle: gutil_char('REBIRTH_FUSE_ALL'),
        noTipKey: 'pfZSDMix',
        cb: () => this.waitFor(cardMgr.mixCard([item])),
      });
  }
}
