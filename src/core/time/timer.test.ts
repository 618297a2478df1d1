import { beforeEach, expect, it, vi } from 'vitest';
import { gd } from '../data/gd';
import { Timer, timerSys } from './timer';

const at = (...time: [hour: number, minute: number, second: number]) => new Date(2024, 4, 1, ...time).getTime();
let calls: string[] = [];
const call = (name: string) => () => void calls.push(name);

beforeEach(() => {
  timerSys.clear();
  gd.sysTs = at(0, 0, 0);
  timerSys.step(0);
  calls = [];
});

it('second and minute timers fire when the server clock ticks over', () => {
  Timer.sec().then(call('second')).start(true);
  Timer.minu().then(call('minute')).start();
  for (const time of [at(0, 0, 1), at(0, 0, 1), at(0, 1, 1), at(0, 1, 2)]) {
    gd.sysTs = time;
    timerSys.step(0.01);
  }
  expect(calls).toEqual(['second', 'second', 'minute', 'second']);
});

it('an interval counts game time and carries over the remainder', () => {
  const timer = Timer.by(1).then(call('by')).start();
  for (let i = 0; i < 5; i++) timerSys.step(0.4);
  expect(calls).toHaveLength(2);
  timer.stop();
  timerSys.step(5);
  expect(calls).toHaveLength(2);
});

it('a one-shot timer fires once, even for a past time, and may restart itself', () => {
  const timer = Timer.to(gd.sysTs - 1).then(() => {
    calls.push('to');
    if (calls.length === 1) timer.start();
  });
  timer.start(true);
  expect(calls).toHaveLength(0);
  for (let i = 0; i < 4; i++) timerSys.step(0);
  expect(calls).toEqual(['to', 'to']);
});

it('a timer that fails does not hold up the others', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  Timer.by(0)
    .then(() => {
      throw new Error('broken');
    })
    .start();
  Timer.by(0).then(call('good')).start();
  timerSys.step(0.1);
  expect(calls).toEqual(['good']);
  report.mockRestore();
});
