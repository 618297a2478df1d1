/*
 * Takes one stretched panel through several row counts and checks that it shrinks to its rows but
 * never outgrows the screen. The panel is reused, so a larger count passes only if the earlier
 * height limit is lifted.
 */
import { expect, it } from 'vitest';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { ETileListView, full, List, Panel } from '@/ui/kit';
import { endWithRows, NOTE_HEIGHT } from './endWithRows';

it('a panel ends below the last row of its list, takes its foot along, and follows the screen', () => {
  const screen = instantiate(
    <node width={400} height={1000}>
      <Panel top={100} bottom={20} left={0} right={0}>
        <List {...full} top={10} bottom={60} gap={10}>
          <node width={300} height={90} />
        </List>
        <node name="foot" bottom={0} height={50} />
      </Panel>
    </node>,
  );
  game.root.addChild(screen);
  const panel = screen.children[0]!;
  const list = panel.getComponentInChildren(ETileListView)!;
  endWithRows(list);
  const spanAfter = (count: number) => {
    list.setRows(Array.from({ length: count }), () => {});
    game.step();
    const { y, height } = panel;
    return [500 - y - height / 2, height];
  };

  // The list's margins take 10 + 60 = 70, and two rows with one gap take 2 * 90 + 10 = 190.
  expect(spanAfter(2)).toEqual([100, 70 + 190]);
  expect(panel.children.at(-1)!.worldPosition.y - panel.worldPosition.y).toBe(-105);
  // Twenty rows would need 70 + 1990, so the stretched height applies: 1000 - 100 - 20 = 880.
  expect(spanAfter(20)).toEqual([100, 880]);
  expect(spanAfter(0)).toEqual([100, 70 + NOTE_HEIGHT]);
  expect(spanAfter(5)).toEqual([100, 70 + 490]);
  screen.height = 500;
  // 500 - 100 - 20 = 380, which is below the 560 that five rows allow.
  expect(panel.height).toBe(380);
});
