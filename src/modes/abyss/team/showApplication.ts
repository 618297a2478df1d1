import { input } from '@/engine/input/input';
import { gutil_char } from '@/game';
import { fill, type Node, part, PfBtn } from '@/ui';
import { shenyuanMgr } from '../shenYuanMgr';

/** The button that applies to a team or, while an application is pending, withdraws it. */
export function showApplication(button: Node, id: number, isPending: boolean): void {
  const state = Number(isPending);
  // The button then means the opposite, and the second click of a double click must not undo the first.
  const apply = () => shenyuanMgr.applyTeam(id, state).onEnd(() => input.cover());
  part(button, '.', PfBtn).reset({ type: state });
  fill(button, {
    '.': { text: gutil_char<string[]>('LYSHENYUATEAM3')[state]!, click: apply },
  });
}
