import { expect, it } from 'vitest';
import { enter, isOpen, layer, loseNextReply, open, screen, until, wait } from '#play';
import { eventDispatcher, gui, UIEvent } from '@/game';
import { AdditionalProto } from '../additional/additionalTypes';

/** Comes back after four hours at this level, and closes other pop-ups until the report shows. */
async function returnTo(report: 'lyXWOffLine' | 'lySYLiLian', level: number, disturb?: () => void): Promise<void> {
  await enter('rich', {
    home: true,
    arrange({ data }) {
      data.userInfo.lv = level;
      data.visits.lastTs -= 4 * 3_600_000;
    },
  });
  disturb?.();
  for (let popUps = 0; popUps < 12 && !isOpen(report); popUps++) {
    gui.closeLayer('all');
    await wait(1.5);
  }
}

it('reports an absence together with god travel once that is open, also after a lost reply', async () => {
  await returnTo('lySYLiLian', 13, () => loseNextReply(AdditionalProto.GET_OFFLINE));
  expect(layer('lySYLiLian').textOf('lbTime')).toMatch(/^04:00:0/);
});

it('reports an absence on the main screen, and closes once the gain is absorbed', async () => {
  await returnTo('lyXWOffLine', 12);
  const report = layer('lyXWOffLine');
  expect(report.textOf('xlTime')).toMatch(/^04:00:0/);
  await report.tap('btnAbsorb');
  await report.tap('btnAbsorb');
  expect(isOpen('lyXWOffLine')).toBe(true);
  await until(() => !isOpen('lyXWOffLine'));
});

it('a second gain replaces the tip of the first, which then fades', async () => {
  await enter('rich', { home: true });
  await open('lyBag');
  for (const upNum of [60, 360]) {
    eventDispatcher.dispatchEvent(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum, curNum: upNum, maxNum: 900 });
    await wait(1);
  }
  expect([screen.textOf('upNum'), screen.textOf('proNum')]).toEqual(['360', 'Cultivation: 360/900']);
  await wait(3);
  expect(screen.has('proNum')).toBe(false);
});
