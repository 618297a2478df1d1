import { EAudio, EXlsName, gaudio, gd, gui, gutil_char, gxls } from '@/game';
import type { Point } from '@/engine/math';
import type { Finger, NodeTouch } from '@/engine/input/touch';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { uisize } from '@/core/start/view';
import { assign } from '@/core/data/objects';
import { userMgr } from '@/player/userMgr';
import { copyNode, fill, type Node, part, stopTweens, tween, UIBase, UIType } from '@/ui';
import type { Script, Steps } from '@/world/buildings/run/script';
import { Duel, type DuelMove, type DuelRedraw, stepsOf } from './duel';
import { setTDCardInfo, skillsOf } from './duelCard';
import { STARTING_DECK } from './duelCards';
import { type DuelOptions, poolFor, reportDuel, storedDeck } from './duelMgr';
import type { DuelAction, DuelCard } from './duelTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTDPMain: DuelOptions | void;
  }
}

export const BOARD_SCALE = 0.31;
export const HAND_SCALE = 0.28;
export const HAND_X = [-268, -134, 0, 134, 268];
const [COLUMN_X, ROW_Y] = [
  [-149, 0, 149],
  [191, 0, -191],
];
const [COLUMN_ENDS, ROW_ENDS] = [
  [-225, -75, 75, 225],
  [285, 95, -95, -285],
];
/** Seconds for a move, after which a card is played for the player. */
const TURN = 30;
const EFFECT_PIPE = 1;
/** The scale of a card that is held above the table. */
const LIFTED = 1.2 * BOARD_SCALE;
/** The height of a beast's shadow, and that of the wall beside the table on which a side's shadows stand in a column. */
const [SHADOW, WALL] = [104, 600];

/** The window's least height, for which the prefab is laid out, and how much the table may grow in a taller one. */
const [LEAST_HEIGHT, MOST_GROWTH] = [1280, 1.1];

const centreOf = (cell: number): Point => ({ x: COLUMN_X[cell % 3]!, y: ROW_Y[Math.floor(cell / 3)]! });

function cellAt({ x, y }: Point): number | undefined {
  const column = COLUMN_X.findIndex((_, index) => x > COLUMN_ENDS[index]! && x < COLUMN_ENDS[index + 1]!);
  const row = ROW_Y.findIndex((_, index) => y < ROW_ENDS[index]! && y > ROW_ENDS[index + 1]!);
  return column < 0 || row < 0 ? undefined : 3 * row + column;
}

const pulse = (node: Node, scale: number) => tween(node).to(0.5, { scale }).to(0.5, { scale: 1 }).start();

/** A duel against the computer. The table changes only as its actions are played, one after the other. */
export class LyTDPMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  script!: Script;
  board!: Node;
  selfHand!: Node;
  enemyHand!: Node;
  drag!: Node;
  target!: Node;
  shadows!: Node;

  private options: DuelOptions = {};
  private duel!: Duel;
  private readonly cardNodeBank = new Map<number, Node>();
  private isWin = false;
  private isGivenUp = false;
  /** The result has been shown. Everything else stops. */
  private isGameResult = false;
  private _isCanTouch = false;
  private _touchSelfIdx = -1;
  /** The finger that holds the card. */
  private finger: Finger | undefined;
  private lessons = 0;
  private dropCell: number | undefined;
  private chosen: DuelMove | undefined;
  /** The seconds that are left for the player's move; undefined while he is not to move. */
  private _time: number | undefined;
  /** How far the hands have moved apart. */
  private stretch = 1;

  override init(options: DuelOptions | void): void {
    this.options = options ?? {};
    const { enemyId = 1, enemyCardIds, enemyName = '---' } = this.options;
    const duellist = gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_AI_GROUP, enemyId);
    const deck = storedDeck();
    this.duel = new Duel(deck, enemyCardIds ?? duellist?.cardOwn[0] ?? STARTING_DECK, poolFor(deck), [
      ...(duellist?.cardTotal?.[0] ?? []),
    ]);
    fill(this, {
      'self/name': userMgr.name,
      'enemy/name': enemyName,
      hint: gutil_char('TDP_ADVICE'),
      btnBack: () => this.askToGiveUp(),
      result: { show: false, click: () => this.leave() },
    });
    this.spread();
    this.node.on('size-changed', this.spread, this);
    this.drawHands();
    this.refreshSelfEnemyNum();
    this.selfHand.on('touch-start', this.onTouchStart, this);
    this.selfHand.on('touch-move', this.onTouchMove, this);
    this.selfHand.on('touch-end', this.onTouchEnd, this);
    this.selfHand.on('touch-cancel', this.onTouchEnd, this);
    this.script.play(this.untilResult(this.play()));
  }

  override update(dt: number): void {
    if (this._time === undefined) return;
    this._time = Math.max(0, this._time - dt);
    fill(this, { time: Math.ceil(this._time) });
  }

  /** In a tall window the hands move apart and the table grows. */
  private spread(): void {
    const stretch = uisize().height / LEAST_HEIGHT;
    for (const name of ['enemy', 'enemyHand', 'selfHand', 'time', 'self', 'advice'])
      part(this, name).y *= stretch / this.stretch;
    part(this, 'desk').scale = Math.min(MOST_GROWTH, stretch);
    this.stretch = stretch;
  }

  // --- The course of the duel

  /** Stops where the steps stand once the result has been shown. */
  private *untilResult(steps: Steps): Steps {
    while (!this.isGameResult) {
      const step = steps.next();
      if (step.done) return;
      yield step.value;
    }
  }

  private *play(): Steps {
    yield 0.5;
    let isSelf = Math.random() > 0.5;
    yield* this.drawFirst(isSelf);
    do {
      yield* this.roundAction(isSelf);
      isSelf = !isSelf;
    } while (!this.duel.isGameOver(isSelf));
    yield* this.gameOver();
  }

  /** Two coins are shaken, and that of the side that begins goes to the middle. */
  private *drawFirst(isSelf: boolean): Steps {
    const coins = [part(this, 'selfMark'), part(this, 'enemyMark')];
    const [first, other] = isSelf ? coins : coins.toReversed();
    for (const [index, coin] of coins.entries()) {
      const home = index ? 150 : -150;
      fill(coin, { '.': true, txt: '' });
      coin.setPosition(index ? 420 : -420, home);
      const shake = tween(coin).to(0.4, { x: 0 }, { easing: 'quadOut' });
      for (let beat = 0; beat < 9; beat++) shake.to(0.1, { x: 8 * Math.random() - 4, y: home + 8 * Math.random() - 4 });
      shake.to(0.1, { x: 0, y: home }).start();
    }
    yield 1.4;
    tween(first!).to(0.4, { y: 0 }).delay(0.3).to(0.3, { opacity: 0 }).start();
    tween(other!).to(0.4, { opacity: 0 }).start();
    yield 1;
    for (const coin of coins) assign(coin, { active: false, opacity: 255 });
  }

  private *roundAction(isSelf: boolean): Steps {
    const banner = part(this, 'banner');
    fill(banner, { '.': true, txt: { tid: isSelf ? 'TDP_YOUR_TURN' : 'TDP_THEIR_TURN' } });
    banner.opacity = 0;
    tween(banner).to(0.5, { opacity: 255 }).delay(0.5).to(0.5, { opacity: 0 }).start();
    yield 1.5;
    banner.active = false;
    yield* this.parseFightList(this.duel.round(true));

    if (isSelf) yield* this.awaitSelf();
    else yield* this.awaitEnemy();
    const move = this.chosen!;
    this.hideHeld(isSelf, move.place);
    const placed = this.place(isSelf, move);
    yield* this.parseFightList(this.duel.attack(placed));
    yield* this.parseFightList(this.duel.round(false));
    this.refreshSelfEnemyNum();
  }

  /** Waits for the player. A card that he is still holding when the time is up may be placed. */
  private *awaitSelf(): Steps {
    this.chosen = undefined;
    this._isCanTouch = true;
    this.refreshTime();
    this.teach();
    yield () => !!this.chosen || (!this._time && this._touchSelfIdx < 0);
    this._isCanTouch = false;
    this.refreshTimeActive(false);
    if (this.chosen) return;
    this.chosen = this.duel.robot(true)!;
    const { place, cell } = this.chosen;
    setTDCardInfo(this.drag, undefined, this.duel.selfCardDs[place]);
    this.hideHeld(true, place);
    this.drag.active = true;
    this.drag.setPosition(HAND_X[place]!, 0);
    yield* this.fly(this.drag, cell);
    this.drag.active = false;
  }

  private *awaitEnemy(): Steps {
    yield 0.5 + Math.random();
    this.chosen = this.duel.robot(false)!;
    yield* this.fly(this.enemyHand.children[this.chosen.place]!, this.chosen.cell);
  }

  private *fly(card: Node, cell: number): Steps {
    const { x, y } = card.parent!.toLocal(this.board.toWorld(centreOf(cell)));
    tween(card).to(0.5, { x, y }, { easing: 'quadInOut' }).start();
    yield 0.5;
  }

  /** Counts the cells of both sides, the player's first. */
  private *gameOver(): Steps {
    const { self, enemy } = this.duel.getSelfEnemyIdxs();
    yield 0.7;
    for (const [cells, name] of [
      [self, 'selfMark'],
      [enemy, 'enemyMark'],
    ] as const) {
      const mark = part(this, name);
      for (const [index, cell] of cells.entries()) {
        fill(mark, { '.': true, txt: index + 1 });
        mark.worldPosition = this.board.toWorld(centreOf(cell));
        yield 0.3;
      }
    }
    yield 0.2;
    this.isWin = self.length > enemy.length;
    this.gameResults();
  }

  private gameResults(): void {
    this.isGameResult = true;
    this._isCanTouch = false;
    this.refreshTimeActive(false);
    if (this.isWin) gaudio.effect(EFFECT_PIPE, EAudio.LEVEL_UP);
    gd.user.set(LOCALSTORAGE_KEYS.TIDEMARK_CARD_TAUGHT, true);
    fill(this, {
      selfMark: false,
      enemyMark: false,
      banner: false,
      result: true,
      'result/win': this.isWin,
      'result/loss': !this.isWin,
      score: this.scoreText(),
    });
  }

  private askToGiveUp(): void {
    if (this.isGameResult) return this.leave();
    gui.confirm(gutil_char('LYTDPMAIN_1'), () => {
      if (this.isGameResult) return;
      this.isGivenUp = true;
      this.gameResults();
    });
  }

  private leave(): void {
    gui.closeLayer('lyTDPMain');
    reportDuel(this.options, { isWin: this.isWin, isGivenUp: this.isGivenUp });
  }

  // --- The player's hand

  private onTouchStart(touch: NodeTouch): void {
    const { x } = this.selfHand.toLocal(touch.location);
    const place = HAND_X.findIndex((centre) => Math.abs(x - centre) <= (HAND_SCALE * 460) / 2);
    const card = this.duel.selfCardDs[place];
    if (!card?.isIdle) return;
    this.explain(card);
    if (!this._isCanTouch || this._touchSelfIdx >= 0) return;
    this._touchSelfIdx = place;
    this.finger = touch.finger;
    this.dropCell = undefined;
    card.isIdle = false;
    this.selfHand.children[place]!.active = false;
    setTDCardInfo(this.drag, undefined, card);
    this.drag.active = true;
    this.drag.worldPosition = touch.location;
  }

  private onTouchMove({ finger, location }: NodeTouch): void {
    if (this._touchSelfIdx < 0 || finger !== this.finger) return;
    this.drag.worldPosition = location;
    const cell = cellAt(this.board.toLocal(location));
    this.dropCell = cell !== undefined && !this.duel.cardDatas[cell] ? cell : undefined;
    this.target.active = this.dropCell !== undefined;
    if (this.dropCell !== undefined) this.target.position = centreOf(this.dropCell);
  }

  private onTouchEnd({ finger }: NodeTouch): void {
    const place = this._touchSelfIdx;
    if (place < 0 || finger !== this.finger) return;
    this._touchSelfIdx = -1;
    this.target.active = this.drag.active = false;
    if (this.dropCell !== undefined && this._isCanTouch && finger.isLifted) {
      this._isCanTouch = false;
      this.chosen = { place, cell: this.dropCell };
      return;
    }
    this.duel.selfCardDs[place]!.isIdle = true;
    this.selfHand.children[place]!.active = true;
  }

  /** In the first duel, each turn teaches one rule. */
  private teach(): void {
    const lesson = gutil_char<string[]>('TDP_LESSONS')[this.lessons];
    if (!lesson || gd.user.get(LOCALSTORAGE_KEYS.TIDEMARK_CARD_TAUGHT, false)) return;
    this.lessons++;
    fill(this, { hint: lesson });
  }

  /** Says what a card can do. */
  private explain({ cardInfo }: DuelCard): void {
    fill(this, { hint: skillsOf(cardInfo) });
  }

  // --- Drawing

  private drawHands(): void {
    for (const place of HAND_X.keys()) {
      this.drawHeld(true, place);
      this.drawHeld(false, place);
    }
  }

  /** The computer's cards lie face down. */
  private drawHeld(isSelf: boolean, place: number): void {
    const node = (isSelf ? this.selfHand : this.enemyHand).children[place]!;
    const card = this.duel.hand(isSelf)[place];
    node.active = !!card?.isIdle;
    node.setPosition(HAND_X[place]!, 0);
    if (!card) return;
    if (isSelf) setTDCardInfo(node, undefined, card);
    else fill(node, { '.': { frame: `tidemarkPai:camp${card.cardInfo.camp ?? 1}` } });
  }

  private hideHeld(isSelf: boolean, place: number): void {
    (isSelf ? this.selfHand : this.enemyHand).children[place]!.active = false;
  }

  private place(isSelf: boolean, move: DuelMove): DuelCard {
    const node = copyNode(part(this, 'template'));
    const card = this.duel.place(isSelf, move, this.cardNodeBank.size + 1);
    this.cardNodeBank.set(card.nodeKey, node);
    node.parent = this.board;
    node.active = true;
    node.position = centreOf(move.cell);
    node.on('touch-start', () => this.explain(card));
    node.scale = LIFTED;
    tween(node).to(0.12, { scale: BOARD_SCALE }, { easing: 'quadIn' }).start();
    this.thud(0.12);
    this.drawCard(card);
    this.drawShadows();
    gaudio.effect(EFFECT_PIPE, EAudio.CLICK);
    return card;
  }

  /** The table gives way a little when a card lands on it. */
  private thud(delay = 0): void {
    const table = this.board.parent!;
    stopTweens(table);
    tween(table).delay(delay).to(0.04, { scale: 0.985 }).to(0.12, { scale: 1 }, { easing: 'quadOut' }).start();
  }

  private getCardNode({ nodeKey }: DuelCard): Node {
    return this.cardNodeBank.get(nodeKey)!;
  }

  private drawCard(card: DuelCard): void {
    setTDCardInfo(this.getCardNode(card), undefined, card);
  }

  /** Every card throws its beast's shadow on its owner's wall. A card that changes hands sends it to the other one. */
  private drawShadows(): void {
    const { self, enemy } = this.duel.getSelfEnemyIdxs();
    const [ownPitch, otherPitch] = [self, enemy].map(({ length }) => Math.min(SHADOW, WALL / length));
    this.shadows.children.forEach((shadow, cell) => {
      const card = this.duel.cardDatas[cell];
      const wasShown = shadow.active;
      shadow.active = !!card;
      if (!card) return;
      const { isSelf, cardInfo } = card;
      const frame = cardInfo.icon ? `tidemarkCard:${cardInfo.icon}` : null;
      fill(shadow, { '.': { frame, color: isSelf ? '#9fd0ff' : '#ff8d78' } });
      const place = (isSelf ? self : enemy).indexOf(cell);
      const pitch = (isSelf ? ownPitch : otherPitch)!;
      const scale = pitch / SHADOW;
      const goal = {
        x: isSelf ? -298 : 298,
        y: 302 - pitch * (place + 0.5),
        scaleX: isSelf ? scale : -scale,
        scaleY: scale,
      };
      stopTweens(shadow);
      if (wasShown) tween(shadow).to(0.6, goal, { easing: 'quadInOut' }).start();
      else assign(shadow, goal);
    });
  }

  private scoreText(): string {
    const { self, enemy } = this.duel.getSelfEnemyIdxs();
    return `${self.length} : ${enemy.length}`;
  }

  private refreshSelfEnemyNum(): void {
    const { self, enemy } = this.duel.getSelfEnemyIdxs();
    fill(this, { 'self/num': self.length, 'enemy/num': enemy.length });
  }

  private refreshTime(): void {
    this._time = TURN;
    this.refreshTimeActive(true);
  }

  private refreshTimeActive(isActive: boolean): void {
    if (!isActive) this._time = undefined;
    fill(this, { time: isActive });
  }

  // --- Playing what has happened

  private *parseFightList(list: readonly DuelAction[]): Steps {
    for (const step of stepsOf(list)) {
      if ('action' in step) yield* this.playAction(step.action);
      else yield* this.removeCard(step.leaves);
    }
  }

  private *playAction(action: DuelAction): Steps {
    const { idx, skillIdx, eList } = action;
    const acting = this.duel.cardDatas[idx];
    if (acting && eList.length) {
      const node = this.getCardNode(acting);
      if (skillIdx >= 0) {
        pulse(part(node, `skill${skillIdx}`), 1.5);
        yield 1;
      }
      const fights = eList.filter((entry) => 'isFight' in entry);
      if (fights.length) {
        for (const { startNumIdx } of fights) pulse(part(node, `num${startNumIdx}`), 1.5);
        yield 1;
        for (const { tIdx, tNumIdx } of fights) {
          const beaten = this.duel.cardDatas[tIdx];
          if (beaten) pulse(part(this.getCardNode(beaten), `num${tNumIdx}`), 0.5);
        }
        yield 1;
      }
    }

    const redraws = this.duel.apply(action);
    if (redraws.some(({ entry }) => 'isChangeHold' in entry || 'isAddHoldNum' in entry)) yield 0.2;
    for (const redraw of redraws) this.redraw(redraw);
    if (action.removeSkills?.length || action.isRemoveSkill)
      for (const card of Object.values(this.duel.cardDatas)) this.drawCard(card);
    if (redraws.length) {
      this.drawShadows();
      yield redraws.some(isFlip) ? 1 : 0.5;
    }
  }

  private redraw(redraw: DuelRedraw): void {
    const { entry, idx, card } = redraw;
    if ('isChangeHold' in entry || 'isAddHoldNum' in entry) return this.drawHeld(entry.isSelf, idx);
    const node = this.getCardNode(card);
    if ('isChangeIdx' in entry || 'isMoveIdx' in entry) {
      tween(node).to(0.5, centreOf(idx), { easing: 'quadInOut' }).start();
      return;
    }
    if (!isFlip(redraw)) return this.drawCard(card);
    // It is lifted, turned over and dropped on the table.
    node.priority = 1;
    tween(node)
      .to(0.5, { scaleX: 0, scaleY: LIFTED }, { easing: 'quadIn' })
      .call(() => this.drawCard(card))
      .to(0.34, { scaleX: LIFTED }, { easing: 'quadOut' })
      .to(0.16, { scale: BOARD_SCALE }, { easing: 'quadIn' })
      .call(() => {
        node.priority = 0;
        this.thud();
        gaudio.effect(EFFECT_PIPE, EAudio.CLICK);
      })
      .start();
  }

  private *removeCard(cell: number): Steps {
    const card = this.duel.leave(cell);
    if (!card) return;
    const node = this.getCardNode(card);
    tween(node).to(0.4, { opacity: 0, scale: 0.2 }).start();
    this.drawShadows();
    yield 0.5;
    node.destroy();
  }
}

const isFlip = ({ card, was }: DuelRedraw): boolean => !!was && was._id === card._id && was.isSelf !== card.isSelf;
