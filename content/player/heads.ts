import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

/** Text rows 1 and 2 stand for the player's own name. Everybody may wear the first two. */
export default table(EXlsName.HEAD_ICON, [
  { id: 1001, icon: 'man', type: 0, txtCard: 1 },
  { id: 1002, icon: 'lady', type: 0, txtCard: 2 },
  { id: 1003, icon: 'fox-head', type: 0, txtCard: 3101, para: 3101 },
  { id: 1004, icon: 'dragon-head', type: 0, txtCard: 4201, para: 4201 },
  { id: 1005, icon: 'lion', type: 0, txtCard: 4301, para: 4301 },
  { id: 1006, icon: 'sea-dragon', type: 0, txtCard: 5201, para: 5201 },
  { id: 1007, icon: 'spiked-dragon-head', type: 0, txtCard: 7201, para: 7201 },
  { id: 1008, icon: 'warlord-helmet', type: 0, txtCard: 7101, para: 7101 },
]);
