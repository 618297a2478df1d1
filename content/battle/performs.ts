import { EXlsName } from '@/config/xlsName';
import { table } from '../table';
import { Show } from './define';

/** Hits by the clock: count, delay and span in seconds. */
const timed = (hits: number, delay: number, span: number) => `${hits}_${delay}_${span}`;

export default table(EXlsName.SKILL_PERFORM, [
  { id: Show.STRIKE, _damage: timed(1, 0.2, 0) },
  { id: Show.BOLT, _damage: timed(1, 0.4, 0) },
  { id: Show.STORM, _damage: timed(3, 0.3, 0.6) },
  { id: Show.HEAL, _damage: timed(1, 0.3, 0) },
  { id: Show.ARTIFACT, _damage: timed(2, 0.3, 0.3) },
]);
