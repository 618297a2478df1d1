import { type Label, type Node, type RichText, type Skeleton, stopTweens, tween } from '@/ui';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { getSpineUrl } from '@/config/lookups/figure';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { escapeRichText } from '@/engine/text/markup';
import { userMgr } from '@/player/userMgr';
import { guideMgr } from '../guideMgr';
import { GuideEvent } from '../guideTypes';
import type { Speech } from '../script/guideTask';
import { GuideHelp } from './guideHelp';
import type { PfGuideTopBtns } from './pfGuideTopBtns';

/** The placeholder for the player as figure or speaker. */
const OWN = '%s';
const RISE = 50;
const RISE_TIME = 0.25;
/** The longest time in seconds that a text waits for its speaker's figure to load. */
const FIGURE_PATIENCE = 1;
/** Seconds to read a text before it advances automatically. */
const READING_TIME = 1;

/** Splits a text into what is typed at a time: a Latin word with its punctuation, or one character of other scripts. */
export const beatsOf = (text: string): string[] => text.match(/\s*[\p{Script=Latin}\d!-~’]+|[^]/gu) ?? [];

/** The dialogue panel: the speaker's figure and name, and the text that is typed out. */
export class GuideTalk extends UIComponentBase {
  /** A full-screen node that advances the dialogue when tapped. */
  nContinue!: Node;
  txtNode!: Node;
  txtBg!: Node;
  tTxt!: RichText;
  nameNode!: Node;
  tName!: Label;
  npcNode!: Node;
  cardSpine!: Skeleton;
  /** The "tap to continue" indicator. */
  more!: Node;
  maskBg!: Node;
  guideTopBtns!: PfGuideTopBtns;

  /** Seconds per typed word or character. */
  printSpeed = 0.08;

  /** Returns whether a tap may advance the dialogue now. */
  private _mayContinue: () => boolean = () => true;
  private interval = 0;
  private printting = false;
  private printtingStr: string[] = [];
  private showStr = '';
  /** Whether the panel is still animating in. */
  private tweening = false;
  private txtEnterNextFun: (() => void) | null = null;

  private curNpcName = '';
  /** The figure of the current text. Another one that loads late stays away. */
  private wantedNpc = '';
  private nextTweenIn = false;
  private lastDir = 0;
  private readonly _help = new GuideHelp(() => guideMgr.getTxtSpeed());

  override onLoad(): void {
    this.on(GuideEvent.TXTAUTO, () => {
      if (!this.printting && !this.tweening) this.txtEnterNext();
    });
    this.nContinue.on('touch-end', this.onTap, this);
    this.hide();
  }

  set mayContinue(test: () => boolean) {
    this._mayContinue = test;
  }

  /** Hides everything except the dimming. */
  hide(): void {
    this.txtShow(false);
    this.guideTopBtns.activeTxtBtns(false);
    this.nContinue.active = false;
  }

  private txtShow(show: boolean): void {
    this.txtNode.active = show;
    if (show) return;
    this.printting = this.tweening = false;
    this.txtEnterNextFun = null;
    this.unscheduleAll();
  }

  /** Shows a text and calls `done` when the player continues. Without `done`, the player must tap something else. */
  showText(speech: Speech, done?: () => void): void {
    this.hide();
    this.maskBg.active = this.txtNode.active = true;
    this.nContinue.active = !!done;
    this.guideTopBtns.activeTxtBtns(!!done);
    this.txtEnterNextFun = done ?? null;
    this.write(speech.desc.txt);
    this.showName(speech.desc.name);
    const bg = this.txtBg;
    stopTweens(bg);
    bg.opacity = 1;
    bg.y = -RISE;
    this.tweening = true;
    let isIn = false;
    const comeIn = () => {
      if (isIn) return;
      isIn = true;
      this.unschedule(comeIn);
      this.comeIn(speech);
    };
    this.scheduleOnce(comeIn, FIGURE_PATIENCE);
    this.updateSpine(speech, comeIn);
  }

  private comeIn({ shake }: Speech): void {
    const bg = this.txtBg;
    tween(bg).to(RISE_TIME, { opacity: 255 }).start();
    tween(bg)
      .to(RISE_TIME, { y: 0 }, { easing: 'smooth' })
      .call(() => {
        this.tweening = false;
        if (shake) this._help.shake(this.txtNode);
      })
      .start();
  }

  // --- The text

  private write(text: string): void {
    this.printtingStr = beatsOf(text.replaceAll(OWN, userMgr.name));
    this.showStr = '';
    this.interval = 0;
    this.printting = this.printtingStr.length > 0;
    this.more.active = false;
    this.draw();
  }

  /** Text that is not typed yet already takes its space, so that no word jumps to another line. */
  private draw(): void {
    const rest = this.printtingStr.join('');
    this.tTxt.text = ` ${escapeRichText(this.showStr)}${rest && `<color=#00000000>${escapeRichText(rest)}</color>`}`;
  }

  private showName(name: string): void {
    this.nameNode.active = !!name;
    this.tName.text = name === OWN ? userMgr.name : name;
  }

  override update(dt: number): void {
    this._help.update(dt);
    if (!this.printting || this.tweening) return;
    this.interval += dt;
    if (guideMgr.getTxtSpeed() <= 1 && this.interval < this.printSpeed) return;
    this.interval = 0;
    this.showStr += this.printtingStr.shift();
    this.draw();
    if (!this.printtingStr.length) this.written(READING_TIME);
  }

  private written(wait: number): void {
    this.printting = false;
    this.more.active = !!this.txtEnterNextFun;
    if (!guideMgr.getTxtAuto()) return;
    if (wait) this.scheduleOnce(this.txtEnterNext, wait);
    else this.txtEnterNext();
  }

  private onTap(): void {
    if (this.tweening || !this._mayContinue()) return;
    if (!this.printting) {
      this.txtEnterNext();
      return;
    }
    this.showStr += this.printtingStr.splice(0).join('');
    this.draw();
    this.written(0);
  }

  /** Advances past the current text, at most once. */
  private txtEnterNext(): void {
    this.unschedule(this.txtEnterNext);
    const next = this.txtEnterNextFun;
    this.txtEnterNextFun = null;
    next?.();
  }

  // --- The figure

  /** Shows the speaker's figure. It calls back even if the figure fails to load. */
  updateSpine({ npc, liHuiDir, liHuiaddPos }: Speech, done: () => void): void {
    if (!npc) {
      this.takeFigureAway();
      done();
      return;
    }
    const figure = this.cardSpine;
    this.wantedNpc = npc;
    if (npc === this.curNpcName) {
      this.lastDir = liHuiDir;
      done();
      return;
    }
    const path = npc === OWN ? getSpineUrl(ECardSpineUrl.NORMAL) : ECardSpineUrl.NORMAL + npc;
    this.load(path, 'skeleton', null, (error, data) => {
      if (this.wantedNpc !== npc) return;
      if (!data) {
        this.takeFigureAway();
        done();
        console.warn(`check guide spine url:${path}`, error);
        return;
      }
      const comeIn = () => {
        this.curNpcName = npc;
        figure.enabled = figure.node.active = true;
        figure.data = data;
        figure.play('Relax', true);
        const isOwn = npc === OWN;
        figure.node.setPosition(isOwn ? 300 : 50, isOwn ? 0 : 75);
        figure.node.scale = { x: isOwn ? -0.8 : 0.8, y: 0.8 };
        this._help.tweenIn(figure.node, { liHuiDir, liHuiaddPos }, done);
        this.nextTweenIn = true;
        this.lastDir = liHuiDir;
      };
      if (this.curNpcName && this.nextTweenIn) this._help.tweenOut(figure.node, this.lastDir, comeIn);
      else comeIn();
    });
  }

  /** The next figure enters without waiting for this one to leave. */
  takeFigureAway(): void {
    this.curNpcName = this.wantedNpc = '';
    this.nextTweenIn = false;
    this.cardSpine.enabled = false;
    this.cardSpine.node.active = false;
  }
}
