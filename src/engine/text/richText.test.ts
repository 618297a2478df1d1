/*
 * Checks rich text from markup to taps. The first cases compare parsed segments directly; the
 * others build a component on a node and read its measured lines, or send presses through the
 * shared input to see which link methods run.
 */
import { expect, test } from 'vitest';
import { Component } from '../component';
import { game } from '../game';
import { input } from '../input/input';
import { Node } from '../node';
import { escapeRichText, parseMarkup } from './markup';
import { RichText } from './richText';

// `</>` matches no open name, so index -1 makes `splice` drop the innermost style: bold ends and
// the colour stays. `<constructor>` stays text because openers are looked up in a Map, which has
// no inherited keys.
test.each([
  [
    '<color=#ff0000>a<size=30>b</size></c>c',
    [{ color: '#ff0000', text: 'a' }, { color: '#ff0000', size: 30, text: 'b' }, { text: 'c' }],
  ],
  [
    '<color=ffcc00><b>a</>b</color>',
    [
      { color: '#ffcc00', bold: true, text: 'a' },
      { color: '#ffcc00', text: 'b' },
    ],
  ],
  [
    '<outline color=black  width=2>a</outline><u>b</u>',
    [
      { outline: { color: '#000000', width: 2 }, text: 'a' },
      { underline: true, text: 'b' },
    ],
  ],
  ['a<br/>b', [{ text: 'a' }, { text: '\n' }, { text: 'b' }]],
  [
    "<img src='1001' align=top width=15 height=16 />",
    [{ text: '', image: { name: '1001', width: 15, height: 16, align: 'top', rise: 0 } }],
  ],
  [
    "<on click='clickSeg' param='globalItem&amp;3'>剑</on>",
    [{ link: { method: 'clickSeg', param: 'globalItem&3' }, text: '剑' }],
  ],
  // Broken or unknown markup is text.
  ['1 < 2 > 0 <color=> <constructor> </c> <b', [{ text: '1 < 2 > 0 <color=> <constructor> </c> <b' }]],
  [`<b>${escapeRichText(`<on click='pay'>"&lt;`)}</b>`, [{ bold: true, text: `<on click='pay'>"&lt;` }]],
])('reads %s', (markup, segments) => {
  expect(parseMarkup(markup)).toEqual(segments);
});

test('pictures and large text make their line higher; the longest line gives the width', () => {
  const text = new Node().addComponent(RichText, {
    size: 20,
    text: "仙<size=40>府</size>\n<img src='x' width=50 height=60/>a",
  });
  // Heights are 40 × 1.3 = 52 for the largest letter, and 60 for the picture, which exceeds 20 ×
  // 1.3 = 26.
  expect(text.layout().lines.map(({ width, height }) => [width, height])).toEqual([
    [60, 52],
    [60, 60],
  ]);
  expect(text.node.size).toEqual({ width: 60, height: 112 });
  // Every character now gets its own line. The picture stays 50 wide, since a line's first
  // character is never wrapped.
  text.maxWidth = 45;
  expect([text.lineCount, text.node.width]).toEqual([4, 50]);
});

test('a tap on a link calls its method on an ancestor’s component, but never an engine method', () => {
  class Screen extends Component {
    taps: string[] = [];
    clickSeg(_touch: unknown, param: string) {
      this.taps.push(param);
    }
  }
  const screen = new Node('screen');
  const { taps } = screen.addComponent(Screen);
  const text = new Node('text');
  text.addComponent(RichText, {
    size: 20,
    text: "仙府<on click='clickSeg' param='7'>有剑</on><on click='destroy'>！</on>",
  });
  screen.addChild(text);
  game.root.addChild(screen);
  // The node is 100 wide around its centre.
  for (const x of [-40, 10, 40]) {
    // From the left edge these are 10, 60 and 90: plain text, the `clickSeg` link, then the
    // `destroy` link.
    input.press({ x, y: 0 });
    input.release();
  }
  expect([taps, screen.destroyRequested]).toEqual([['7'], false]);
  screen.destroy();
});
