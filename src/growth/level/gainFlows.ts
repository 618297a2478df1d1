import { gutil_char } from '@/game';
import { copyNode, fill, type Node, tween, UIBase } from '@/ui';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { playEffect } from '../cultivation/sounds';

const SPACING = 0.3;

/** Lets each gain of cultivation rise from the figure as a number. */
export class GainFlows extends UIBase {
  flowTip!: Node;

  private _lastSeen = 0;
  private _gains: number[] = [];
  private _wait = 0;

  override onInit(): void {
    this._lastSeen = userMgr.xiuWei;
    this.on(UserEvent.USERINFO_CHANGE, () => {
      if (this._lastSeen && userMgr.xiuWei > this._lastSeen) this._gains.push(userMgr.xiuWei - this._lastSeen);
      this._lastSeen = userMgr.xiuWei;
    });
  }

  override update(dt: number): void {
    this._wait -= dt;
    if (this._wait > 0 || !this._gains.length) return;
    this._wait = SPACING;
    const flow = copyNode(this.flowTip);
    this.node.addChild(flow);
    fill(flow, { '.': { show: true, text: gutil_char('LYDZXLMAIN_8') + this._gains.shift() } });
    flow.opacity = 0;
    tween(flow).to(1, { opacity: 255 }).to(1, { opacity: 0 }).start();
    tween(flow)
      .by(2, { y: 260 })
      .call(() => flow.destroy())
      .start();
    playEffect(this, 'addXW');
  }
}
