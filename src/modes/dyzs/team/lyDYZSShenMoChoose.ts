import { convertNum, gnet, gui, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { cardMgr } from '@/cards/cardMgr';
import { cardRowOf } from '@/cards/cardValues';
import { setInfoLittleCard } from '@/cards/cells';
import { dyzsFormationQuickSet } from '@/cards/formation/quickSet';
import type { CampTabsView } from '@/cards/kit';
import type { SMCard } from '@/cards/store/smCard';
import { ceMgr } from '@/player/ceMgr';
import { DaYuZhiShuiProto } from '../../trials/liLianProto';
import { canJoinRun } from '../dyzsRules';
import { DYZS_CARDS } from '../dyzsTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSShenMoChoose: void;
  }
}

const offeredIds = (camp?: number) => cardMgr.getCardUids(camp, ({ id }) => canJoinRun(id));
const cardsOf = (uniqueIds: readonly string[]) => uniqueIds.flatMap((id) => cardMgr.getCardByUuid(id) ?? []);
const campOf = ({ id }: SMCard) => cardRowOf(id)?.cardCamp ?? 0;

/** Starts a run with up to five cards of different kinds. */
export class LyDYZSShenMoChoose extends UIBase {
  content!: Node;
  tabs!: CampTabsView;
  tabSV!: ETileListView<SMCard>;

  private _slots = Array.from<SMCard | undefined>({ length: DYZS_CARDS });

  private get chosen(): SMCard[] {
    return this._slots.filter((card) => !!card);
  }

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYMISSIONSSHENMO_0' });
    fill(this, { btnQuick: () => this.pickBest(), btnRisk: () => this.setOut() });
    this.tabs.show(() => this.refresh(false));
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const { chosen } = this;
    const groupOf = (card: SMCard) => (chosen.includes(card) ? 0 : chosen.some(({ id }) => id === card.id) ? 2 : 1);
    const cards = cardsOf(offeredIds(this.tabs.camp)).sort(
      (a, b) => b.ce - a.ce || groupOf(a) - groupOf(b) || b.star - a.star || campOf(b) - campOf(a) || b.id - a.id,
    );
    this.tabSV.setRows(cards, this.drawCard, { keepPos, effect: !keepPos });

    part(this, 'panelChoose').children.forEach((slot, index) => {
      const card = this._slots[index];
      fill(slot, { card: { show: !!card, click: () => card && this.toggle(card) } });
      if (card) setInfoLittleCard(part(slot, 'card'), card);
    });
    const power = chosen.reduce((sum, { ce }) => sum + ce, 0);
    fill(this, { tPower: sprintf_g('TRIAL_POWER', convertNum(power && power + ceMgr.user)) });
  }

  private drawCard(cell: TileNode, card: SMCard): void {
    const isChosen = this._slots.includes(card);
    setInfoLittleCard(cell, card);
    fill(cell, { mask: isChosen, iconSelect: isChosen, '.': () => this.toggle(card) });
  }

  private toggle(card: SMCard): void {
    const slots = this._slots;
    if (slots.includes(card)) slots[slots.indexOf(card)] = undefined;
    else if (this.chosen.some(({ id }) => id === card.id)) return gui.tidTip('LYFORMATION_4');
    else if (!slots.includes(undefined)) return gui.tidTip('LYFORMATION_0');
    else slots[slots.indexOf(undefined)] = card;
    this.refresh(true);
  }

  /** The picks replace every slot, since a card left in a later one would be there twice. */
  private pickBest(): void {
    const best = cardsOf(dyzsFormationQuickSet(offeredIds()).map(({ uniqueId }) => uniqueId));
    if (!best.length) return gui.tidTip('LYFYZSSHENMOCHOOSE_2');
    this._slots = this._slots.map((_, index) => best[index]);
    this.refresh(false);
  }

  private setOut(): void {
    const uniqueIds = this.chosen.map(({ uniqueId }) => String(uniqueId));
    if (!uniqueIds.length) gui.tidTip('LYFYZSSHENMOCHOOSE_3');
    else if (!this.isWaiting) this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_SETMEMBERS, { uniqueIds }));
  }
}
