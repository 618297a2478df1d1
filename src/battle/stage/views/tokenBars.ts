import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { FightPriority, ORIGIN } from '../layout';

/** The ring of bars of a token. While the token is hit, the ring is drawn on the battle panel, above the effects. */
export class TokenBars extends Component {
  /** The child of the battle panel that the ring belongs to. */
  private _token: Node | undefined;
  /** The ring's own parent while it is lifted. */
  private _home: Node | undefined;

  lift(token: Node, seconds: number): void {
    if (!token.parent) return;
    this._token = token;
    this._home ??= this.node.parent!;
    if (this.node.parent !== token.parent) token.parent.addChild(this.node);
    this.lateUpdate();
    this.unschedule(this.lower);
    this.scheduleOnce(this.lower, seconds);
  }

  lower(): void {
    if (!this._home) return;
    this._home.addChild(this.node);
    this._token = this._home = undefined;
    this.node.position = ORIGIN;
    this.node.scale = 1;
    this.node.priority = 0;
  }

  override lateUpdate(): void {
    const { _token: token, _home: home, node } = this;
    if (!token?.parent || !home) return;
    const middle = token.parent.toLocal(home.toWorld(ORIGIN));
    node.position = middle;
    node.scale = token.parent.toLocal(home.toWorld({ x: 0, y: 1 })).y - middle.y;
    node.priority = FightPriority.BARS + (token.priority > FightPriority.MASK ? FightPriority.MASK : 0);
  }
}
