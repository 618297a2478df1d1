import { gui, gutil_char, hasEnoughSpends, sprintf_g } from '@/game';
import { type ETileListView, fill, isAlive, part, TapPage, type TileNode } from '@/ui';
import { listed } from '@/core/text/punctuation';
import type { ResponseOf } from '@/core/events/reply';
import type { CostButtonView } from '@/items/kit';
import { cardMgr } from '../../cardMgr';
import type { SMCARD_PROTO } from '../../cardProto';
import { ECardQuality, ESMSORTTYPE } from '../../cardTypes';
import { cardNameOf, cardRowOf } from '../../cardValues';
import { setInfoLittleCard, smUpdateUIForStar } from '../../cells';
import { formationShowName } from '../../formation/formationKinds';
import { formationMgr } from '../../formation/formationMgr';
import { type CampTabsView, FigureView } from '../../kit';
import { sortCard } from '../../sortCard';
import { PROTECTING_FORMATIONS } from '../../spend/spendRules';
import { cardUnLockHandler } from '../../spend/unlockCard';
import type { SMCard } from '../../store/smCard';
import { swapRowOf } from './swapRules';

/** The buttons for all camps and for the four elements. */
const CAMP_BUTTONS = [0, 1, 2, 3, 4];

/** Swaps a card for another of its camp, and shows the two side by side. */
export class PfDFZhiHuan extends TapPage {
  camps!: CampTabsView;
  grid!: ETileListView<string>;
  btnGo!: CostButtonView;
  selectUuid = '';
  /** Cards received here that the player hasn't selected yet. */
  private readonly newUids = new Set<string>();

  override init(): void {
    this.camps.show(() => this.showList(false), CAMP_BUTTONS);
    this.showSide('lTipNode');
    this.showSide('rTipNode');
    this.showList(false);
  }

  override onTap(): void {
    this.showList(true);
  }

  private showList(keepPos: boolean): void {
    const uids = cardMgr.getCardUids(this.camps.camp, (card) => !!swapRowOf(card));
    this.grid.setRows(sortCard(uids, ESMSORTTYPE.ASC), this.drawCard, { keepPos });
    const card = cardMgr.getCardByUuid(this.selectUuid);
    this.btnGo.node.active = !!card;
    fill(this, { prompt: !card });
    if (card) this.btnGo.show({ costs: swapRowOf(card)?.itemSpend ?? [], onPay: () => this.askToSwap(card) });
  }

  private drawCard(cell: TileNode, uniqueId: string): void {
    const card = cardMgr.getCardByUuid(uniqueId);
    if (card) setInfoLittleCard(cell, card);
    const isSelected = uniqueId === this.selectUuid;
    fill(cell, {
      '.': () => this.tapCard(uniqueId),
      mask: isSelected,
      iconSelect: isSelected,
      redNode: this.newUids.has(uniqueId),
    });
  }

  /** Warns about a card that is in use, and has a locked one unlocked, before it is selected. */
  private tapCard(uniqueId: string): void {
    const card = cardMgr.getCardByUuid(uniqueId);
    const select = () =>
      card?.isLock ? cardUnLockHandler(uniqueId, () => isAlive(this) && this.select(uniqueId)) : this.select(uniqueId);
    const placed = PROTECTING_FORMATIONS.filter((type) => formationMgr.exist_formations_line(uniqueId, type));
    const namesOf = (types: typeof placed) => listed(types.map(formationShowName));
    const emptied = placed.filter((type) => formationMgr.get(type).length <= 1);
    if (placed.length)
      gui.confirm(
        sprintf_g('PFZHIHUAN_7', namesOf(placed)),
        emptied.length ? () => gui.tidTip('PFZHIHUAN_9', namesOf(emptied)) : select,
      );
    else if (card?.isResonance) gui.confirm(gutil_char('PFZHIHUAN_8'), select);
    else select();
  }

  private select(uniqueId: string): void {
    this.selectUuid = uniqueId;
    this.newUids.delete(uniqueId);
    const card = cardMgr.getCardByUuid(uniqueId);
    this.showSide('lTipNode', card);
    this.showSide('rTipNode', undefined, card?.star);
    this.showList(true);
  }

  private showSide(name: string, card?: SMCard, star = card?.star ?? 0): void {
    const side = part(this, name);
    part(side, 'showNode', FigureView).show(card?.id);
    fill(side, { tName: card ? cardNameOf(card.id) : '', unknown: !card });
    smUpdateUIForStar({ star, starParent: part(side, 'starParent'), scale: 1.5 });
  }

  private askToSwap(card: SMCard): void {
    const quality = cardRowOf(card.id)?.quality ?? 0;
    const rank = gutil_char<string[]>('SWAP_RANKS')[quality];
    if (quality < ECardQuality.SHEN) this.swap(card);
    else gui.confirm(sprintf_g('SILINGTA_0', rank, rank), () => this.swap(card), 'PFDFZHIHUAN_REPLACE_TIPS');
  }

  private swap(card: SMCard): void {
    const row = swapRowOf(card);
    if (this.isWaiting || !row || !hasEnoughSpends(row.itemSpend, false)) return;
    this.waitFor(cardMgr.changeCard({ id: row.id, uniqueId: this.selectUuid }), ({ data }) => this.showResult(data));
  }

  private showResult(data: ResponseOf<typeof SMCARD_PROTO.DFRECRUIT_CHANGECARD>): void {
    const [received] = data.newCards ?? [];
    if (received) {
      this.newUids.add(received);
      this.showSide('rTipNode', cardMgr.getCardByUuid(received));
    }
    this.showList(true);
  }
}
