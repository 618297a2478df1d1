import { gui, UIEvent } from '@/game';
import { copyNode, type Node, part, RichText, stopTweens, tween, UIBase } from '@/ui';
import { textOfRecord } from '../chat/recordText';
import { followTextLink } from '../chat/textLinks';
import { type Announcement, MarqueeEvent } from './marqueeMgr';

/** Units a second. */
const SPEED = 100;
const GAP = 100;
/** The names of a text node while it is free and while it moves. */
const IDLE = 'txt';
const MOVING = '_txt';
const BATTLE_LAYERS = ['lyFight', 'lyFightSuccess', 'lyFightFailure'];

/** Scrolls the announcements across the top of the screen, one behind the other. */
export class PfMarquee extends UIBase {
  strip!: Node;
  content!: Node;
  txtP!: Node;

  private _list: Announcement[] = [];
  private _isReady = false;
  /** Whether the last text is still too near the right edge for the next one to start. */
  private _isEntering = false;

  override onInit(): void {
    this.on(MarqueeEvent.CHANGE_DATA, this.addOnceData);
    this.on(UIEvent.GLOBAL_MSG_STATE, (isOn) => {
      this._isReady = isOn;
      if (!isOn) this.clear();
    });
  }

  /** Called by the links in the texts. */
  clickSeg(_touch: unknown, link: string): void {
    if (!BATTLE_LAYERS.some((layer) => gui.getLayer(layer))) followTextLink(link);
  }

  private addOnceData(record: Announcement): void {
    if (!this._isReady) return;
    this._list.push(record);
    if (!this._isEntering) this.addOnceItem();
  }

  private addOnceItem(): void {
    const record = this._list.shift();
    this._isEntering = !!record;
    if (!record) return;
    const { content } = this;
    const node = content.childByName(IDLE) ?? copyNode(this.txtP);
    node.parent = content;
    node.name = MOVING;
    node.active = this.strip.active = true;
    node.setPosition(content.width / 2, 1);
    const label = part(node, '.', RichText);
    label.text = `<color=#efefef>${textOfRecord(record)}</c>`;
    label.layout();

    const entering = node.width + GAP;
    const leaving = content.width - GAP;
    tween(node)
      .to(entering / SPEED, { x: node.x - entering })
      .call(() => this.addOnceItem())
      .to(leaving / SPEED, { x: node.x - entering - leaving })
      .call(() => this.retire(node))
      .start();
  }

  private retire(node: Node): void {
    stopTweens(node);
    node.name = IDLE;
    node.active = false;
    this.strip.active = !!this.content.childByName(MOVING);
  }

  private clear(): void {
    this._list = [];
    this._isEntering = false;
    for (const node of this.content.children) this.retire(node);
  }
}
