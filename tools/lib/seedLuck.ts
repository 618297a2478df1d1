/**
 * A set-up file of all tests: each one draws the same random numbers in every run, battles included. `LUCK=2 npx vitest …`
 * tries others, which shows whether a test relies on its luck.
 */
import { beforeEach } from 'vitest';
import { fixLuck, reseed } from '../../play/luck';

beforeEach(({ task }) => {
  fixLuck(Number(process.env.LUCK ?? 1));
  reseed(task.name);
});
