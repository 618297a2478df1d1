/*
 * Plays the opening story as a player would, pressing whatever the guide offers until a condition
 * holds. Two of the cases log in again midway and must reach the same end state as the
 * uninterrupted one.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { enter, isOpen, layer, me, relogin, screen, wait } from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId } from '@/game';

/** Does what the story guide asks until `isOver`, for at most five minutes. */
async function follow(isOver: () => boolean): Promise<void> {
  for (let seconds = 0; !isOver(); seconds++) {
    if (seconds > 300) throw new Error(`The guide is stuck at: ${isOpen('lyGuide') && layer('lyGuide').text}`);
    // When both layers are open, the dialogue is answered before the guide.
    const guide = (['lyDilog', 'lyGuide'] as const).filter(isOpen).map((name) => layer(name))[0];
    // The order of names decides which button is pressed if a layer has several.
    const button = ['btnNode', 'option1', 'nContinue'].find((name) => guide?.has(name));
    // The guide repeats its search for a target in real time.
    await (button ? guide!.tap(button) : sleep(30));
    await wait(1);
  }
}

/**
 * Returns a condition for `follow`, which evaluates it anew in every round.
 */
const says = (text: string) => () => isOpen('lyGuide') && layer('lyGuide').text.includes(text);

it.each([
  ['in one go', undefined],
  ['with a new login before the walk', 'Granny Peach is waiting'],
  ['with a new login before the claim', 'put something by'],
])('the story leads into the world and through the first task, %s', { timeout: 120_000 }, async (_name, breakAt) => {
  await enter('new', { home: true });
  if (breakAt) {
    await follow(says(breakAt));
    await relogin();
  }
  await follow(says('Follow your task'));
  // The text checked before only shows that the last step has begun; this plays on until the guide
  // closes.
  await follow(() => !isOpen('lyGuide'));
  // The amount is the same in every case, so a new login must neither lose it nor grant it twice.
  expect([me().data.guide.juQing.id, amountOf(me(), EResourceId.XIAN_SHI)]).toEqual([-1, 2000]);
  expect([screen.textOf('lbDesc'), screen.has('btnMissions')]).toEqual(['Find: Wick grass (0/2)', false]);
});
