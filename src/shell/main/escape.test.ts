import { expect, it } from 'vitest';
import { alert, enter, guideOffer, isOpen, open, screen, takeTips, until, wait } from '#play';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { input } from '@/engine/input/input';
import { EditBox } from '@/engine/widgets/editBox';
import { gui } from '@/game';
import { DailyTipEvent } from '../common/commonEvents';

async function back(): Promise<void> {
  input.emit('back');
  await wait();
}

async function escape(): Promise<void> {
  input.emit('key-down', { key: 'Escape', code: 'Escape' });
  await wait();
}

it('the Escape key leaves one layer after another, as their own buttons do', async () => {
  await enter('rich');
  await open('lyShowReward');
  await escape();
  expect(isOpen('lyShowReward')).toBe(false);
  await open('lyBag');
  await open('lyMakeMain');
  await screen.tap('btnHelp');
  gui.confirm('Sure?', () => {});
  await wait();
  await escape();
  expect([alert.text, isOpen('lyHelp')]).toEqual([undefined, true]);
  await escape();
  expect([isOpen('lyHelp'), isOpen('lyMakeMain')]).toEqual([false, true]);
  await escape();
  expect([isOpen('lyMakeMain'), isOpen('lyBag')]).toEqual([false, true]);
  await escape();
  expect(gui.getLayerCount()).toBe(0);
});

it("a phone's Back button does the same, and warns before it leaves the game", async () => {
  await enter('rich');
  await open('lyBag');
  takeTips();
  await back();
  expect([gui.getLayerCount(), takeTips()]).toEqual([0, []]);
  await back();
  expect(takeTips()).toEqual(['Press Back again to leave the game']);
});

it("Back closes the list of today's duties before the layers beneath", async () => {
  await enter('rich', { home: true });
  eventDispatcher.dispatchEvent(DailyTipEvent.DAILY_TIP_OPEN);
  await wait();
  takeTips();
  await back();
  expect([screen.has('clickMask'), takeTips()]).toEqual([false, []]);
});

it('the Escape key leaves neither a question that must be answered nor a guide', async () => {
  await enter('new', { home: true });
  await until(() => guideOffer(), 60);
  await escape();
  expect(isOpen('lyGuide')).toBe(true);
  gui.alert({ content: 'The connection is lost', ok: {} });
  await wait();
  await escape();
  expect(alert.text).toBe('The connection is lost');
});

it('Back ends the typing in a text box, and the layer keeps what was typed', async () => {
  await enter('rich');
  await open('lyBag');
  EditBox.active = new EditBox();
  await back();
  expect(isOpen('lyBag')).toBe(true);
  EditBox.active = null;
  await back();
  expect(isOpen('lyBag')).toBe(false);
});
