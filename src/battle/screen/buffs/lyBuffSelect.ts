import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Layers, type Node, part, tween, UIBase } from '@/ui';
import { CAMPTYPE } from '@/cards/cardTypes';
import { input } from '@/engine/input/input';
import type { FightType } from '../../flow/flowTypes';
import { type BuffText, dealBuffCards } from './buffCard';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The opener closes the layer when the choice has been answered. */
    lyBuffSelect: {
      type: FightType;
      tipTop: string;
      buffs: readonly BuffText[];
      /** Gets the chosen index. Returning false refuses the choice. */
      onSelect: (index: number) => boolean | void;
      /** The player has left without choosing. */
      onClose?: () => void;
      /** Seconds until the marked buff is chosen by itself. */
      autoTime?: number;
      /** With false, a tap outside doesn't close the layer. */
      canClose?: boolean;
      /** Adds a button to this formation. */
      formationType?: number;
    };
  }
}

/** The choice of one buff out of a few, before a battle or a step of a run. */
export class LyBuffSelect extends UIBase {
  private _offer!: Layers['lyBuffSelect'];
  private _cards: Node[] = [];
  private _marked = 0;
  private _secondsLeft = 0;
  private _hasChosen = false;

  override init(offer: Layers['lyBuffSelect']): void {
    const { type, tipTop, buffs, autoTime = 0, formationType } = offer;
    this._offer = offer;
    this._hasChosen = false;
    for (const card of this._cards) card.destroy();
    this._cards = dealBuffCards(part(this, 'itemP'), buffs);
    this._cards.forEach((card, index) => {
      const camp = CAMPTYPE[buffs[index]!.camp || -1]?.toLowerCase();
      fill(card, { '.': () => this.mark(index), camp: { frame: camp ? `ui:camp-${camp}` : null } });
    });
    fill(this, {
      tipTop,
      btnConfirm: () => this.choose(),
      btnFormation: {
        show: !!formationType,
        click: () => gui.openLayer('lyFormationMain', { formationType: formationType!, type }),
      },
    });
    this.mark(0);
    this.showCountdown(autoTime);
    this.schedule(this.tick, 1);
  }

  override reset(offer: Layers['lyBuffSelect']): void {
    // The second click of a double click must not choose from a further offer unseen.
    input.cover();
    this.init(offer);
  }

  override onDialogClose(): boolean {
    return this._offer.canClose === false;
  }

  override onClose(): void {
    if (!this._hasChosen) this._offer.onClose?.();
  }

  private mark(index: number): void {
    this._marked = index;
    this._cards.forEach((card, each) => {
      fill(card, { marked: each === index });
      tween(card)
        .to(0.15, { y: each === index ? 20 : 0 }, { easing: 'backOut' })
        .start();
    });
  }

  /** The clock rests while the player looks at the formation. */
  private readonly tick = (): void => {
    if (!this._secondsLeft || !gui.isTopLayer('lyBuffSelect')) return;
    this.showCountdown(this._secondsLeft - 1);
    if (!this._secondsLeft) this.choose();
  };

  private showCountdown(seconds: number): void {
    this._secondsLeft = seconds;
    fill(this, { countdown: { show: seconds > 0, text: sprintf_g(gutil_char('LYBUFFSELECT_AUTO'), seconds) } });
  }

  /** The opener may close the layer from within `onSelect`, so the choice counts from before the call. */
  private choose(): void {
    const hadChosen = this._hasChosen;
    this._hasChosen = true;
    if (this._offer.onSelect(this._marked) === false) this._hasChosen = hadChosen;
    else this.showCountdown(0);
  }
}
