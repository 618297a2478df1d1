/*
 * Replaces the rows while one is unfolding, checks that no leftover animation alters the folded
 * row, then unfolds it again.
 */
import { expect, it } from 'vitest';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { box, steps, wait } from '@/engine/testing';
import { ScrollView } from '@/engine/widgets/scrollView';
import { UIBase } from '@/ui/frame/base/uiBase';
import { UnfoldButton } from '@/ui/kit/buttons/button';
import { FoldingList } from './foldingList';

it('a row that gets new data while it unfolds ends up folded, with its arrow down', () => {
  const view = box('view', 300, 400, game.root);
  const row = instantiate(
    <node width={300} height={80}>
      <UnfoldButton height={80} />
      <node name="detail" active={false} />
    </node>,
  );
  const scrollview = view.addComponent(ScrollView);
  const host = view.addComponent(class extends UIBase {});
  const list = new FoldingList<number>({ scrollview, item_tpl: row, host, draw() {}, drawDetail: () => 100 });
  list.show([1, 2]);
  wait(1);
  const first = scrollview.content!.children[0]!;
  const seen = () => [first.height, first.find('btnShow/arrow')!.angle, first.childByName('detail')!.active];
  first.childByName('btnShow')!.emit('click', undefined!, undefined!);
  // Stops partway through the 0.3 seconds of unfolding, so the height and arrow tweens are still
  // running when the rows change.
  steps(6);
  list.show([3, 4]);
  // Outlasts the interrupted unfolding, so a tween that had survived would show in the height or
  // angle.
  wait(1);
  expect(seen()).toEqual([80, 0, false]);
  first.childByName('btnShow')!.emit('click', undefined!, undefined!);
  wait(1);
  // The height is the folded 80 plus the 100 that `drawDetail` returns.
  expect(seen()).toEqual([180, 180, true]);
});
