import { EMgr, gmgr, gui, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { ALLOW_TRYOUT_FORMATION_TYPES } from '@/battle/sim/kinds/fightTypes';
import { cardMgr } from '@/cards/cardMgr';
import { ECardQuality, SMLITTLECARDTYPE } from '@/cards/cardTypes';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { setInfoLittleCard } from '@/cards/cells';
import { smCheckCardInWork } from '@/cards/formation/formationMgr';
import type { EFormationType } from '@/cards/formation/formationTypes';
import type { CampTabsView } from '@/cards/kit';
import { sortCardDescID } from '@/cards/sortCard';
import type { SMCard } from '@/cards/store/smCard';
import { godCardPart } from '../godCardMgr';
import { PfShenKaHeadItem } from '../headItem';
import { CAMPS } from './cardShelf';

interface LoanOptions {
  /** The god on loan. Without a unique id he mirrors nobody yet. */
  tryOutCard: { id: number; uniqueId?: string; star?: number };
  /** The own card that he mirrors now. */
  resonateUID: string;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaTryOutResonate: LoanOptions;
  }
}

/** Chooses the own card whose growth the god on loan takes on. */
export class LyShenKaTryOutResonate extends UIBase {
  content!: Node;
  camps!: CampTabsView;
  grid!: ETileListView<SMCard>;

  private _god!: LoanOptions['tryOutCard'];
  private _chosen = '';

  override init({ tryOutCard, resonateUID }: LoanOptions): void {
    [this._god, this._chosen] = [tryOutCard, resonateUID];
    createDialog({ content: this.content, host: this, tid: 'LYSHENKATRYOUT_2' });
    const theme = godCardPart('pfLevelChallenge')?.bg;
    for (const name of ['god', 'own']) part(this, name, PfShenKaHeadItem).uiChange({ theme });
    fill(this, { btnGongMing: () => this.resonate() });
    this.camps.show(() => this.refresh(false), CAMPS);
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    const own = cardMgr.getCardByUuid(this._chosen);
    part(this, 'god', PfShenKaHeadItem).init({ id: this._god.id, star: own?.star });
    part(this, 'own', PfShenKaHeadItem).init(own);
    const isListed = ({ id, uniqueId }: SMCard) =>
      uniqueId !== this._god.uniqueId && (cardRowOf(id)?.quality ?? 0) <= ECardQuality.SHEN;
    const cards = sortCardDescID(cardMgr.getCardUids(this.camps.camp, isListed));
    this.grid.setRows(
      cards.flatMap((uniqueId) => cardMgr.getCardByUuid(uniqueId) ?? []),
      this.drawCard,
      { keepPos },
    );
  }

  /** A locked card can be chosen, since nothing happens to it. */
  private drawCard(cell: TileNode, card: SMCard): void {
    const isChosen = card.uniqueId === this._chosen;
    setInfoLittleCard(cell, card, { showType: SMLITTLECARDTYPE.CANSELECT });
    fill(cell, {
      iconSelect: isChosen,
      mask: isChosen,
      nLock: false,
      '.': () => {
        this._chosen = card.uniqueId;
        this.refresh();
      },
    });
  }

  private resonate(): void {
    const { id, uniqueId } = this._god;
    const own = cardMgr.getCardByUuid(this._chosen);
    if (!own) return gui.tidTip('LYSHENKATRYOUT_1');
    const meet = (type: EFormationType) =>
      !!uniqueId && smCheckCardInWork(uniqueId, type) && smCheckCardInWork(own.uniqueId, type);
    if (ALLOW_TRYOUT_FORMATION_TYPES.some(meet))
      return gui.showTips(sprintf_g('LYFORMATION_23', cardNameOf(id), cardNameOf(own.id)));
    gmgr.get(EMgr.TEMPLATEACTIVITY).tryOutCard(own.uniqueId);
    gui.closeLayer(this);
  }
}
