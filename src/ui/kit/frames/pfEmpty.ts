import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { ink } from '../ink';

/** Marks a dialog's frame, whose sheet of paper is a sibling of the content and not its ancestor. */
export class OnPaper extends Component {}

/** Whether the nearest background behind the node is paper. */
function isOnPaper({ parent }: Node): boolean {
  if (!parent) return false;
  const frame = parent.getComponent(Sprite)?.frame;
  if (typeof frame === 'string') return frame.includes('paper');
  return !!parent.getComponent(OnPaper) || isOnPaper(parent);
}

/** Sets the message of an `EmptyNote`, and darkens the note on paper. */
export class PfEmpty extends Component {
  /** Defaults to the child "lb_tip". */
  lb_tip: Label | null = null;

  override start(): void {
    if (!isOnPaper(this.node)) return;
    for (const label of this.node.getComponentsInChildren(Label)) label.color = ink.darkFaint;
    for (const icon of this.node.getComponentsInChildren(Sprite)) icon.color = ink.darkFaint;
  }

  /** Without a tip, the prefab's text stays. */
  init({ tip }: { tip?: string }): void {
    const label = this.lb_tip ?? this.node.childByName('lb_tip')?.getComponent(Label);
    if (tip && label) label.text = tip;
  }
}
