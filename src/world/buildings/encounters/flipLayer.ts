import { EXlsName, getTxt, type Goods, gui, gutil_char, sprintf, sprintf_g } from '@/game';
import { fill, type Node, part, tween } from '@/ui';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { assign } from '@/core/data/objects';
import { cubic } from '@/engine/math';
import { GoodsRowView } from '@/items/kit';
import type { FlipRoute } from '@/modes/miniGames/fanPai/fanPaiTypes';
import type { FlipCard, RewardItem } from '@/net/proto/messages';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { flipRounds } from '../buildingRules';
import type { EncounterData, FlipRoundRow } from '../buildingTypes';
import type { Script, Steps } from '../run/script';
import { placeIn } from '../runParts';
import { EncounterLayer, type EncounterSource } from './encounterLayer';

type Move = PendingRequest<FlipRoute | 'world.buildingHandler.doQiYuEvent'>;

export interface FlipTable extends EncounterSource {
  /** What each box holds. */
  prizes: Goods[];
  flip(this: void, index: number): Move | undefined;
  /** Stops and takes the boxes. */
  settle(this: void): Move | undefined;
}

/** The TXT_DESC rows that announce a round and that explain the game. */
const [ROUND_TEXT, RULES_TEXT] = [1000001, 1000002];
const HALF_TURN = 0.1;
/** The seconds of a box's flight, and how far its path bends up and sideways. */
const [FLIGHT, ARC] = [0.5, 200];

const bestCardOf = ({ cardGame }: FlipRoundRow) => Math.max(...cardGame.map(([, boxes]) => boxes));

/** Announces the round that is played next, with what it can win and lose. */
function nextRound({ cur = 1, total, initNum = 0 }: EncounterData): string {
  const round = flipRounds()[cur - 1]!;
  const ghosts = round.cardGame.filter(([, boxes]) => !boxes).length;
  const text = getTxt(EXlsName.TXT_DESC, ROUND_TEXT, 'desc');
  return sprintf(text, cur, total, bestCardOf(round), ghosts, initNum + round.guarantees);
}

/** Shows a card's face, or without a card its back. */
function drawCard(cell: Node, card?: FlipCard): void {
  const { id, num } = card ?? {};
  fill(cell, { back: !card, ghost: !!card && !num, face: !!num });
  if (num)
    fill(cell, { half: { frame: `halfCards:${cardRowOf(id)?.cardHalf}` }, name: cardNameOf(id), num: `+${num}` });
}

function turn(cell: Node, card: FlipCard | undefined, delay = 0): void {
  tween(cell)
    .delay(delay)
    .to(HALF_TURN, { scaleX: 0 })
    .call(() => drawCard(cell, card))
    .to(HALF_TURN, { scaleX: 1 })
    .start();
}

/** The card flip: each round one of nine cards adds boxes or ends the game, and after a win the player may stop. */
export abstract class FlipLayer<Options extends object> extends EncounterLayer<FlipTable, Options> {
  script!: Script;

  private round!: FlipRoundRow;
  private _isCanClickCard = false;
  /** Set once the server has ended the game and paid. */
  private _reward: RewardItem[] | undefined;

  private get cards(): readonly Node[] {
    return part(this, 'cardC').children;
  }

  protected override begin(state: EncounterData): void {
    part(this, 'rwdSV', GoodsRowView).show(this.source.prizes);
    const rules = flipRounds().map(
      (row) => `${sprintf_g('LYWJFANPAIEVENT_10', row.id)}　${sprintf_g('LYWJFANPAIEVENT_11', bestCardOf(row))}`,
    );
    const close = () => gui.closeLayer(this);
    fill(this, {
      btnStart: () => this.script.play(this.startGame()),
      btnHelp: { show: true, click: () => gui.openLayer('lyHelp', { des: rules.join('\n') }) },
      btnNext: () => this.isWaiting || this.deal(),
      btnResult: () => this.settle(),
      btnWinLingQu: close,
      btnFailLingQu: close,
      titleL: { tid: 'sameless_49' },
      desRT: sprintf(getTxt(EXlsName.TXT_DESC, RULES_TEXT, 'desc'), state.initNum),
    });
    this.cards.forEach((cell, index) => fill(cell, { '.': () => this.flip(index) }));
    this.showRound(state);
    // A game that was left after a win goes on with the choice to stop.
    if (state.addNum) this.showWin();
  }

  /** However the layer is closed, a reward that has been paid is shown. */
  override onClose(): void {
    if (this._reward) this.source.pay(this._reward);
  }

  private showRound({ initNum = 0, addNum = 0, cur = 1 }: EncounterData): void {
    this.round = flipRounds()[cur - 1]!;
    fill(this, { lbTitle: sprintf_g('LYWJFANPAIEVENT_9', cur, bestCardOf(this.round)) });
    this.showBoxes(initNum + addNum);
  }

  private showBoxes(num: number): void {
    fill(this, { boxNumRT: `×${num}`, lbWinTotalNum: `×${num}` });
  }

  private *startGame(): Steps {
    const digit = part(this, 'startTime');
    fill(this, { startPage: false });
    for (const second of [3, 2, 1]) {
      fill(digit, { '.': { show: true, text: second } });
      tween(digit).to(0.2, { opacity: 255 }).to(0.8, { opacity: 30 }).start();
      yield 1;
    }
    digit.active = false;
    this.deal();
  }

  /** Lays out the round that the server is at. */
  private deal(): void {
    const { state } = this;
    if (!state) return gui.closeLayer(this);
    this.showRound(state);
    fill(this, { startPage: false, nViewWin: false, table: true, roundTerms: nextRound(state) });
    for (const cell of this.cards) drawCard(cell);
    const grid = part(this, 'cardC');
    assign(grid, { y: -250, opacity: 80 });
    tween(grid).to(0.1, { y: 0, opacity: 255 }).start();
    this._isCanClickCard = true;
  }

  private flip(index: number): void {
    if (!this._isCanClickCard) return;
    this._isCanClickCard = false;
    const { state } = this;
    // After a lost connection the record may be ahead of the table.
    if (state?.cur !== this.round.id) return state ? this.begin(state) : gui.closeLayer(this);
    this.waitFor(
      this.source.flip(index),
      ({ data: { ext: { list = [], num = 0 } = {}, isFinish, reward = [] } }) => {
        if (isFinish) this._reward = reward;
        this.script.play(this.fanPaiResult(list, index, num));
      },
      () => this.deal(),
    );
  }

  private *fanPaiResult(list: FlipCard[], index: number, boxes: number): Steps {
    this.cards.forEach((cell, place) => turn(cell, list[place], place === index ? 0 : 0.5 + 0.01 * place));
    const isWin = !!list[index]?.num;
    yield 2 * HALF_TURN;
    const flipped = this.cards[index]!;
    tween(flipped).to(0.15, { scale: 1.15 }).to(0.35, { scale: 1 }).start();
    this.flyFrom(flipped, isWin, index);
    yield FLIGHT;
    this.showBoxes(boxes);
    tween(part(this, 'boxes')).to(0.12, { scale: 1.25 }).to(0.2, { scale: 1 }).start();
    yield 1;
    if (isWin) this.showWin();
    else this._showFailView(boxes);
  }

  /** A box, or else a ghost, flies from the flipped card to the box count. */
  private flyFrom(card: Node, isBox: boolean, index: number): void {
    const flyer = part(this, 'bxEffect');
    const [start, end] = [placeIn(this.node, card), placeIn(this.node, part(this, 'boxes'))];
    const bend = { x: start.x + ARC * (1 - (index % 3)), y: start.y + ARC };
    const move = (ratio: number) =>
      flyer.setPosition(cubic(start.x, start.x, bend.x, end.x, ratio), cubic(start.y, start.y, bend.y, end.y, ratio));
    fill(flyer, { '.': { show: true, frame: isBox ? 'ui:icon-locked-chest' : 'ui:icon-ghost' } });
    move(0);
    tween(flyer)
      .to(FLIGHT, {}, { onUpdate: (_node, ratio) => move(ratio) })
      .call(() => (flyer.active = false))
      .start();
  }

  private _showFailView(boxes: number): void {
    fill(this, {
      nViewFail: true,
      lbFailTxt2: sprintf_g('LYWJFANPAIEVENT_18', this.round.guarantees),
      lbFailTotalNum: `×${boxes}`,
    });
  }

  private showWin(): void {
    const { state } = this;
    const isFinal = !!this._reward || !state;
    fill(this, {
      startPage: false,
      nViewWin: true,
      // The player needs the odds of the next round to decide whether to stop.
      nextTerms: isFinal ? gutil_char('FLIP_ALL_WON') : nextRound(state),
      btnWinLingQu: isFinal,
      btnNext: !isFinal,
      btnResult: !isFinal,
    });
  }

  private settle(): void {
    if (this.isWaiting) return;
    this.waitFor(
      this.source.settle(),
      ({ data }) => {
        this._reward = data.reward ?? [];
        gui.closeLayer(this);
      },
      () => this.state || gui.closeLayer(this),
    );
  }
}
