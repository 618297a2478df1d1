import { Component, type Node, type Skeleton, tween } from '@/ui';

/** Switches a prefab model between its locked and unlocked state. */
export class WThingModel extends Component {
  skt?: Skeleton;
  panelLock?: Node;
  panelUnlock?: Node;
  /** Whether the skeleton has a transition. */
  action = true;

  showStatus(isUnlocked: boolean, animate = false): void {
    if (this.panelLock) this.panelLock.active = !isUnlocked;
    if (this.panelUnlock) this.panelUnlock.active = isUnlocked;
    const opening = animate && this.action ? 'lock-unlock|' : '';
    this.skt?.play(isUnlocked ? `${opening}unlock` : 'lock', true);
  }
}

/** An idle motion. The only action is "flow", a slow bob. */
export class WIdleAction extends Component {
  action = '';

  override start(): void {
    if (this.action !== 'flow') return;
    const { y } = this.node;
    tween(this.node)
      .to(0.5, { y: y + 20 })
      .to(0.9, { y }, { easing: 'cubicInOut' })
      .repeatForever()
      .start();
  }
}
