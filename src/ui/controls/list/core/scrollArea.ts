import { Mask } from '@/engine/draw/mask';
import { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import type { ScrollView } from '@/engine/widgets/scrollView';

/** Sizes a node that is stretched between edges, though its screen may not have been shown yet. */
export function alignWithin(node: Node): void {
  if (node.parent) alignWithin(node.parent);
  node.getComponent(Align)?.apply();
}

/** Returns a scroll view's content. If there is none, creates it and clips it to the view. */
export function contentOf(view: ScrollView): Node {
  if (!view.content) {
    view.content = new Node('content');
    view.node.addChild(view.content);
    view.node.getOrAddComponent(Mask);
    view.node.getOrAddComponent(ScrollFade);
  }
  return view.content;
}
