import { colorStr, EXlsName, gd, getTxt, gui, gutil_char, gxls, rowsOf } from '@/game';
import { fill, type Node, part, tween, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { cardMgr } from '@/cards/cardMgr';
import { cardRowOf } from '@/cards/cardValues';
import { setInfoBigCard } from '@/cards/cells';
import { FigureView } from '@/cards/kit';
import { ALTAR_CAMPS, RARE_STAR } from '@/cards/recruit/drawRules';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import { activityNormal } from '../../normal/activityNormal';
import { DrawType, type ElementDraw } from '../../normal/normalData';
import { isComplete, TILES } from './drawTiles';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSCrazyDraw: { type?: DrawType } | void;
  }
}

const ALERT = 'LYXSSHILIANCHOU';
const [MET, UNMET] = ['#65c363', '#ed4646'];
const FLIP_SECONDS = 0.2;

const kinds = {
  [DrawType.crazy]: {
    table: EXlsName.CRAZY_DRAW,
    card: 7401,
    click: EClickType.CRAZY_DRAW,
    read: () => activityNormal.crazyDraw(),
    open: (tile: number) => activityNormal.openCrazyDraw(tile),
    choose: (camp: number, tile: number) => activityNormal.chooseCrazyDraw(camp, tile),
  },
  [DrawType.limit]: {
    table: EXlsName.LIMIT_DRAW,
    card: 5401,
    click: EClickType.LIMIT_DRAW,
    read: () => activityNormal.limitDraw(),
    open: (tile: number) => activityNormal.openLimitDraw(tile),
    choose: (camp: number, tile: number) => activityNormal.chooseLimitDraw(camp, tile),
  },
} as const;

/** The card that stands for the ten on a tile. */
const faceOf = (cards: readonly number[]): number =>
  cards.find((id) => (cardRowOf(id)?.initialStar ?? 0) >= RARE_STAR) ?? cards.at(-1) ?? 0;

/** In each round the player turns over four tiles with ten cards each, and keeps one of them. */
export class LyXSCrazyDraw extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  private type = DrawType.crazy;
  private draw!: ElementDraw;
  /** The tiles whose cards the player is about to see. */
  private hidden: readonly number[] = [];
  /** The tile that was chosen in the last round. */
  private chosen = -1;

  override init(parameters: { type?: DrawType } | void): void {
    this.type = parameters?.type ?? DrawType.crazy;
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, this.kind.click);
    part(this, 'art', FigureView).show(this.kind.card);
    fill(this, {
      btnGo: () => uiLink.goto(this.row?.linkId ?? 0),
      btnJumpAnim: () => {
        input.cover();
        gd.user.set(this.skipKey, !this.skips);
        fill(this, { tick: this.skips });
      },
      tick: this.skips,
    });
    this.on(NormalActivityEvent.CRAZY_DRAW, this.reveal);
    this.on(NormalActivityEvent.CRAZY_DRAW_CHOOSE, this.onChosen);
    const { GET_INFO, DATA, CHANGE } = NormalActivityEvent;
    this.on([GET_INFO, DATA, CHANGE, ActivityEvent.BEREADY, PointEvent.CHANGE], this.reread);
    this.on(LayerStackEvent.UI_CLOSE, ({ tag, name }) => {
      if (tag === 'GUI' && name === 'lyDFRecruitAction') this.turnOver();
    });
    this.draw = this.kind.read();
    this.refresh();
  }

  private get kind() {
    return kinds[this.type];
  }
  private get skipKey(): string {
    return `LYXSCRAZYDRAW_JUMP_ANIM${this.type}`;
  }
  private get skips(): boolean {
    return gd.user.get<boolean>(this.skipKey, false);
  }
  private get row() {
    return gxls.getter.getByIdAndName(this.kind.table, this.draw.round);
  }
  private get isMet(): boolean {
    const { row } = this;
    return !!row && pointMgr.check(row.point, row.para);
  }

  /** Takes over what the server has sent, except during a draw and after the last round, whose cards stay in view. */
  private reread(): void {
    if (this.isWaiting || this.hidden.length || this.chosen >= 0) return;
    this.draw = this.kind.read();
    this.refresh();
  }

  // --- Drawing

  private refresh(): void {
    const { row, isMet } = this;
    const rounds = rowsOf(this.kind.table).length;
    const state = colorStr(gutil_char(isMet || !row ? 'sameless_109' : 'sameless_110'), isMet || !row ? MET : UNMET);
    fill(this, {
      lbRound: `${Math.min(this.draw.round || rounds, rounds)}/${rounds}${gutil_char('LYXSSHILIANCHOU_7')}`,
      lbTask: row ? `${this.condition} (${state})` : state,
      btnGo: !!row && !isMet && this.type === DrawType.crazy,
    });
    TILES.forEach((_, tile) => this.drawTile(tile));
  }

  private get condition(): string {
    return getTxt(EXlsName.TXT_DESC, this.row?.txtDesc, 'desc');
  }

  private tileAt(index: number): Node {
    return part(this, 'tiles').children[index]!;
  }

  private drawTile(index: number): void {
    const tile = this.tileAt(index);
    const cards = this.hidden.includes(index) ? [] : this.draw[TILES[index]!];
    fill(tile, { back: !cards.length, face: cards.length > 0 });
    if (cards.length) {
      setInfoBigCard(part(tile, 'pfCard'), { id: faceOf(cards) });
      fill(tile, {
        pfCard: { click: () => showFullArt(faceOf(cards)) },
        btnAll: { click: () => gui.openLayer('lyDFRecruitAction', { newCards: cards }) },
      });
    }
    const isOver = !this.row || this.chosen >= 0;
    const canChoose = !isOver && !this.hidden.length && isComplete(this.draw);
    const action = canChoose ? 'LYXSSHILIANCHOU_TAKE' : cards.length ? 'sameless_109' : 'LYXSSHILIANCHOU_3';
    tile.opacity = this.chosen < 0 || this.chosen === index ? 255 : 110;
    fill(tile, {
      btn: {
        tid: isOver ? 'sameless_109' : action,
        grey: isOver || (cards.length > 0 && !canChoose),
        dot: canChoose || (!isOver && !cards.length && this.isMet),
        click: () => this.press(index, cards.length > 0),
      },
    });
  }

  // --- Actions

  private press(tile: number, isOpen: boolean): void {
    if (this.isWaiting || !this.row || this.chosen >= 0) return;
    if (isOpen) this.askToChoose(tile);
    else if (this.isMet) this.waitFor(this.kind.open(tile));
    else gui.showTips(this.condition);
  }

  private askToChoose(tile: number): void {
    if (!isComplete(this.draw)) return gui.tidTip('LYXSSHILIANCHOU_8');
    const isCrazy = this.type === DrawType.crazy;
    const choose = () => void this.waitFor(this.kind.choose(ALTAR_CAMPS[tile]!, tile));
    const go = () => isCrazy && uiLink.goto(this.row?.linkId ?? 0);
    const unmet = this.condition + gutil_char(isCrazy ? 'LYXSSHILIANCHOU_6' : 'LYXSSHILIANCHOU_10');
    const content = this.isMet ? gutil_char('LYXSSHILIANCHOU_9') : unmet;
    gui.alert({ content, enableClose: true, ok: { cb: this.isMet ? choose : go }, cancel: {} }, undefined, ALERT);
  }

  /** Plays the summoning, unless the player skips it, and then shows the ten cards. */
  private reveal(tiles: readonly number[]): void {
    this.hidden = tiles;
    this.draw = this.kind.read();
    const newCards = tiles.flatMap((tile) => this.draw[TILES[tile]!]);
    const showAll = () => gui.openLayer('lyDFRecruitAction', { newCards });
    if (this.skips) showAll();
    else gui.openLayer('lyDFRecruitContinu', { selectIdx: 2, cardList: newCards, cb: showAll });
  }

  private turnOver(): void {
    const tiles = this.hidden;
    this.hidden = [];
    this.refresh();
    for (const tile of tiles) {
      const face = part(this.tileAt(tile), 'face');
      face.scaleX = 0;
      tween(face).to(FLIP_SECONDS, { scaleX: 1 }, { easing: 'backOut' }).start();
    }
  }

  private onChosen(tile: number): void {
    if (this.draw.round >= rowsOf(this.kind.table).length) this.chosen = tile;
    else this.draw = this.kind.read();
    this.refresh();
  }
}

function showFullArt(id: number): void {
  gui.openLayer('lyDFRecruitLiHui', { firstCards: cardMgr.getCardById(id) ? [id] : [], cardList: [id] });
}
