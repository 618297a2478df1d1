/*
 * Exercises the scroll view through simulated fingers and wheel events, advancing the game frame
 * by frame. `list` builds a view with its content and records its events, and `drag` plays a
 * finger movement over several frames. The tests then compare offsets, events and button clicks.
 * They share the global game and input, so the hook after each test clears both.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { game } from '../game';
import { input } from '../input/input';
import { Node } from '../node';
import { steps } from '../testing';
import { Button } from './button';
import { ScrollFade } from './scrollFade';
import { ScrollView } from './scrollView';

/**
 * `scrolling` is left out, since it is sent for every movement and would fill the log.
 */
const events = [
  'scroll-began',
  'scroll-ended',
  'reached-top',
  'reached-bottom',
  'reached-left',
  'reached-right',
] as const;

/** A view of 100 × 100 at a place of the screen, its content running down or to the right. */
function list(parent: Node, length: number, fields: Partial<ScrollView> = {}) {
  const node = new Node('list');
  node.setSize(100, 100);
  const content = new Node('content');
  node.addChild(content);
  if (fields.horizontal) {
    content.setAnchor(0, 0.5);
    content.setSize(length, 100);
  } else {
    content.setAnchor(0.5, 1);
    content.setSize(100, length);
  }
  const scroll = node.addComponent(ScrollView, { content, ...fields });
  const log: string[] = [];
  for (const name of events) node.on(name, () => log.push(name));
  parent.addChild(node);
  // The first update puts the content into its scroll range, so that tests start at offset 0.
  game.step();
  return { scroll, content, log };
}

/** A finger that moves evenly, one step a frame. */
function drag(from: [number, number], to: [number, number], frames = 10, lift = true) {
  // The number of frames sets the finger's speed: 80 units over 40 frames are 2 a frame, over 5
  // frames 16.
  input.press({ x: from[0], y: from[1] });
  for (let i = 1; i <= frames; i++) {
    input.move({ x: from[0] + ((to[0] - from[0]) * i) / frames, y: from[1] + ((to[1] - from[1]) * i) / frames });
    game.step();
  }
  if (lift) input.release();
}

afterEach(() => {
  // Some tests leave fingers down, which would otherwise still be pressed in the next test.
  input.cancelAll();
  game.root.destroyAllChildren();
  game.step();
});

test('dragging moves the content, a flick adds inertia, and overscroll springs back', () => {
  const { scroll, log } = list(game.root, 1000);
  scroll.node.setPosition(50, 50);
  game.step();
  expect(scroll.offset.y).toBe(0);
  drag([50, 10], [50, 90], 40, false);
  expect(scroll.isDragging).toBe(true);
  // The finger moves 80 units in steps of 2. The moves to 2, 4 and 6 are below the drag distance
  // of 8 and scroll nothing, so 74 remain.
  expect(scroll.offset.y).toBeCloseTo(74, 0);
  steps(10);
  input.release();
  steps(10);
  // A finger that pauses before lifting causes no inertia.
  expect(scroll.offset.y).toBeCloseTo(74, 0);
  // `splice` also empties the log, so the next check sees only later events.
  expect(log.splice(0)).toEqual(['scroll-began', 'scroll-ended']);

  drag([50, 10], [50, 90], 5);
  steps(200);
  // Steps of 16 pass the drag distance at once, so the whole 80 units count, and the glide has to
  // add the rest.
  expect(scroll.offset.y).toBeGreaterThan(400);
  expect(scroll.isScrolling).toBe(false);

  drag([50, 10], [50, 90], 3);
  let furthest = 0;
  for (let i = 0; i < 300; i++) {
    game.step();
    furthest = Math.max(furthest, scroll.offset.y);
  }
  // The end lies at 1000 - 100 = 900. The glide must overshoot it by more than 5 before the spring
  // brings it back to exactly 900.
  expect(furthest).toBeGreaterThan(905);
  expect(scroll.offset.y).toBe(900);
  expect(log.splice(0)).toEqual(['scroll-began', 'scroll-ended', 'scroll-began', 'reached-bottom', 'scroll-ended']);
});

test('a drag cancels a button’s press but a tap does not; a touch that stops a moving list presses nothing', () => {
  const { scroll, content } = list(game.root, 1000);
  scroll.node.setPosition(50, 50);
  content.addComponent(Button);
  let clicks = 0;
  content.on('click', () => clicks++);
  // Five units stay below the drag distance, so this counts as a tap.
  drag([50, 50], [50, 55]);
  expect([clicks, scroll.offset.y]).toEqual([1, 0]);
  drag([50, 20], [50, 80], 4);
  expect(clicks).toBe(1);
  steps(3);
  expect(scroll.isScrolling).toBe(true);
  // The finger comes down while the content still glides fast, so the touch stops it and is taken
  // from the button.
  drag([50, 50], [50, 50], 1);
  expect([clicks, scroll.isScrolling]).toEqual([1, false]);
  // Content smaller than the view can't scroll.
  content.height = 60;
  steps(2);
  // The content now covers only the upper 60 units of the view, and both ends of this movement lie
  // on it. Since it can't scroll, even 30 units remain a press.
  drag([50, 90], [50, 60]);
  expect([clicks, scroll.offset.y]).toEqual([2, 0]);
});

test('a thumb that rests on a list doesn’t hold it, nor press what was scrolled under it', () => {
  const { scroll, content } = list(game.root, 1000);
  scroll.node.setPosition(50, 50);
  const click = vi.fn();
  const row = new Node('row');
  row.setSize(20, 1000);
  // The row becomes a strip at the left edge of the view, as long as the content, so it stays
  // under the resting finger at x 5 however far the list scrolls.
  row.setPosition(-40, -500);
  row.addComponent(Button);
  row.on('click', click);
  content.addChild(row);
  game.step();
  input.press({ x: 5, y: 50 }, 1);
  drag([50, 10], [50, 90], 40, false);
  // A further finger must not take over the running drag, which is why the first drag still moves
  // the content from 74 to 79 below.
  input.press({ x: 95, y: 50 }, 2);
  input.release(undefined, 1);
  expect(click).not.toHaveBeenCalled();
  input.move({ x: 50, y: 95 });
  game.step();
  expect(scroll.offset.y).toBeCloseTo(79, 0);
});

test('the drag direction picks among nested views; a row at its end passes the drag to an outer row', () => {
  const outer = list(game.root, 1000);
  outer.scroll.node.setPosition(50, 50);
  const row = list(outer.content, 300, { horizontal: true, vertical: false });
  // The row fills the visible part of the outer list, so every touch lands on both.
  row.scroll.node.setPosition(0, -50);
  game.step();
  // 60 units across against 10 up suit only the horizontal row.
  drag([80, 50], [20, 60], 30);
  expect([row.scroll.offset.x > 40, outer.scroll.offset.y]).toEqual([true, 0]);
  drag([50, 20], [60, 80], 30);
  expect(outer.scroll.offset.y).toBeGreaterThan(40);

  const inner = list(outer.content, 200);
  inner.scroll.node.setPosition(0, -50);
  // The outer list must be back at its top for the inner one to fill the view again.
  outer.scroll.scrollToTop();
  drag([50, 20], [50, 90], 30);
  steps(100);
  expect([inner.scroll.offset.y > 50, outer.scroll.offset.y]).toEqual([true, 0]);
  // At its bottom the inner list can't follow an upward drag while the outer one can, so the outer
  // one gets it.
  inner.scroll.scrollToBottom();
  drag([50, 20], [50, 90], 30);
  expect(outer.scroll.offset.y).toBeGreaterThan(50);
});

test('code scrolls immediately or over time, and the wheel stops at the end of the content', () => {
  const { scroll, content } = list(game.root, 1000);
  scroll.node.setPosition(50, 50);
  const seen: number[] = [];
  scroll.node.on('scrolling', () => seen.push(scroll.offset.y));
  scroll.scrollTo({ y: 300 });
  // The target is limited to 900, and 30 steps cover the half second.
  scroll.scrollTo({ y: 5000 }, 0.5);
  steps(30);
  expect([seen[0], scroll.offset.y]).toEqual([300, 900]);
  input.wheel({ x: 50, y: 50 }, 0, 100);
  input.wheel({ x: 50, y: 50 }, 0, 100);
  steps(60);
  // Each wheel event moves 100 × 1.6 = 160 units. The second adds to the goal of the first, not to
  // the offset reached so far: 900 - 320 = 580.
  expect(scroll.offset.y).toBe(580);
  // Content that shrinks is moved back into view.
  content.height = 150;
  game.step();
  expect(scroll.offset.y).toBe(50);
  scroll.scrollTo({ y: 50 }, 0.1);
  game.step();
  // The end moves from 50 to 20 during a timed scroll to 50. The correction waits until that
  // movement has finished.
  content.height = 120;
  steps(10);
  expect(scroll.offset.y).toBe(20);
});

test('a touchpad’s slanting movement scrolls the list around a row, and its momentum ends with the screen', () => {
  const outer = list(game.root, 1000);
  outer.scroll.node.setPosition(50, 50);
  const row = list(outer.content, 300, { horizontal: true, vertical: false });
  row.scroll.node.setPosition(0, -50);
  game.step();
  const wheel = (x: number, y: number) => {
    input.wheel({ x: 50, y: 50 }, x, y);
    steps(10);
    return [row.scroll.offset.x > 0, outer.scroll.offset.y > 0];
  };
  // The row leaves a mostly vertical wheel movement to the list around it, even though it could
  // scroll sideways itself.
  expect(wheel(-2, -10)).toEqual([false, true]);
  outer.scroll.scrollToTop();
  input.bare();
  expect([wheel(0, -10), wheel(0, -10)]).toEqual([
    [false, false],
    [false, false],
  ]);
  // The second dropped event came 10 steps after the first. With these steps 25 have passed
  // without one, and the wheel works again.
  steps(15);
  expect(wheel(-10, -2)).toEqual([true, false]);
});

test('a subclass can have a glide of its own', () => {
  const speeds: number[] = [];
  class Own extends ScrollView {
    protected override glide(velocity: { x: number; y: number }) {
      speeds.push(velocity.y);
      // The subclass moves the content by itself and calls `settle` last, which ends the scroll
      // because the content is still in range.
      this.moveContent(0, 100);
      this.settle();
    }
  }
  const { scroll, content } = list(game.root, 1000);
  // Both components would otherwise answer the same touches and move the same content.
  scroll.enabled = false;
  scroll.node.setPosition(50, 50);
  const own = scroll.node.addComponent(Own, { content });
  game.step();
  drag([50, 10], [50, 70], 6);
  expect(speeds[0]).toBeGreaterThan(400);
  // The drag contributes 60 units and the custom glide 100.
  expect(own.offset.y).toBeGreaterThan(140);
});

test('its ends fade as far as content is hidden there', () => {
  const { scroll } = list(game.root, 160);
  const fade = scroll.node.addComponent(ScrollFade)._fade;
  const reachAt = (offset: number) => {
    scroll.scrollTo({ y: offset });
    game.step();
    // The fade rewrites this one array each frame, so a result must be compared before the next
    // call.
    return fade.reach;
  };
  expect(reachAt(0)).toEqual([0, 0, 0, 44]);
  // The order is left, top, right, bottom. The range is 160 - 100 = 60, so at offset 50 the top
  // hides 50, limited to 44, and the bottom 10.
  expect(reachAt(50)).toEqual([0, 44, 0, 10]);
  expect(reachAt(60)).toEqual([0, 44, 0, 0]);
});
