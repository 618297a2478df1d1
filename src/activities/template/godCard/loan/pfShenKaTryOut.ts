import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, part, TapPage } from '@/ui';
import { cardMgr } from '@/cards/cardMgr';
import { SMCardEvent } from '@/cards/cardEvents';
import { EFormationAssistType } from '@/cards/cardTypes';
import { cardNameOf } from '@/cards/cardValues';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { FigureView } from '@/cards/kit';
import { cardStorage } from '@/cards/store/cardStorage';
import { ShenKaActivityEvent } from '../../templateEvents';
import { godCardPart } from '../godCardMgr';
import { loanedCard } from '../godCardRules';
import { PfShenKaHeadItem } from '../headItem';

const { TRYOUT } = EFormationAssistType;

/** The god who fights for the player while the event lasts, and the own card whose growth he takes on. */
export class PfShenKaTryOut extends TapPage {
  figure!: FigureView;

  override init(): void {
    this.on([ShenKaActivityEvent.TRYOUT_CARD, SMCardEvent.COMM_CARD_DIRTY], this.refresh);
    this.figure.show(loanedCard());
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    const id = loanedCard();
    const god = cardStorage.getCardByID(TRYOUT, id);
    const own = cardMgr.getCardByUuid(god?.resonateCard ?? '');
    const head = part(this, 'pfShenKaHeadItem', PfShenKaHeadItem);
    head.init(own);
    head.uiChange({ theme: godCardPart(this.node.name)?.bg });
    fill(this, {
      godName: cardNameOf(id),
      text: own ? sprintf_g('PFSHENKATRYOUT_1', cardNameOf(own.id)) : gutil_char('PFSHENKATRYOUT_2'),
      btnResonate: { tid: own ? 'PFSHENKATRYOUT_4' : 'PFSHENKATRYOUT_0', click: () => this.choose() },
      btnFormation: { disabled: !own, click: () => gui.openLayer('lyFormationMain', EFormationType.DEFAULT) },
    });
  }

  private choose(): void {
    const god = cardStorage.getCardByID(TRYOUT, loanedCard());
    gui.openLayer('lyShenKaTryOutResonate', {
      tryOutCard: { id: loanedCard(), uniqueId: god?.uniqueId },
      resonateUID: god?.resonateCard ?? '',
    });
  }
}
