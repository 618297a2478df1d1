/*
 * Plays an event's description as a timed story and then presses the event's first button. `init`
 * splits the text into the queue `_txt`, and `start` shows the first line and sets the timer. The
 * timer and taps on the background both take lines from that queue; once the timer finds it empty,
 * `finish` sends the event, fades the screen out and closes it.
 */
import { gui } from '@/game';
import { copyNode, fill, type Node, tween, UIBase, UIType } from '@/ui';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { wanJieMgr } from '../wanJieMgr';
import { buttonsOf, eventRow, eventText } from '../worldRules';
import type { EventToDo } from '../worldTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJZhenFaUnlock: EventToDo;
  }
}

const LINE_SECONDS = 1.5;
const FADE_SECONDS = 2;

/** Tells the story of a transfer array's waking line by line, and then performs its event. */
export class LyWJZhenFaUnlock extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  bg!: Node;
  item!: Node;
  content!: Node;

  private _worldEvent!: EventToDo;
  /** The lines that are still to come. */
  private _txt: string[] = [];

  override init(event: EventToDo): void {
    this._worldEvent = event;
    // Without a row the queue stays empty, and the first call of `_scheduleDesc` closes the layer
    // through `finish`.
    if (eventRow(event.id)) this._txt = eventText(event.id, 'desc').split('\n');
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => {
      if (name === 'lyFormationMain') this.close();
    });
    gui.onclick0(this.bg, () => {
      // A tap brings the next line early but never reaches `finish`, so it cannot perform the
      // event a second time.
      if (this._txt.length) this._scheduleDesc();
    });
  }

  override start(): void {
    this.schedule(this._scheduleDesc, LINE_SECONDS);
    this._scheduleDesc();
  }

  private _scheduleDesc(): void {
    const text = this._txt.shift();
    // Compares with `undefined` because an empty string is a valid blank line.
    if (text === undefined) return this.finish();
    const line = copyNode(this.item);
    line.active = true;
    line.parent = this.content;
    line.opacity = 0;
    fill(line, { '.': text });
    tween(line).to(1, { opacity: 255 }).start();
  }

  private finish(): void {
    // The fade of 2 seconds outlasts the timer's 1.5, so a timer left running would enter `finish`
    // again and repeat the event.
    this.unschedule(this._scheduleDesc);
    const { id, _id } = this._worldEvent;
    if (!eventRow(id)) return this.close();
    wanJieMgr.doEvent(id, buttonsOf(id)[0], _id, false);
    tween(this.bg).to(FADE_SECONDS, { opacity: 0 }).start();
    tween(this.content)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => this.close())
      .start();
  }

  private close(): void {
    gui.closeLayer('lyWJZhenFaUnlock');
  }
}
