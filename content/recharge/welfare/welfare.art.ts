import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('flDawn', { color: '#8a5a48', light: '#ffe2bc', setting: 'lake', side: 1 }),
  backdrop('flGrove', { color: '#3f7a86', ground: '#2f5f3a', light: '#e8ffc8', setting: 'grove' }),
  backdrop('flMarket', { color: '#8a3038', light: '#ffcf9a', setting: 'peaks', side: 1 }),
  emblem('flCalendar', 'calendar.gold'),
  emblem('flLotus', 'lotus.jade'),
  emblem('flCoins', 'gold-stack.gold'),
  emblem('flSilver', 'two-coins.azure'),
  emblem('flLantern', 'asian-lantern.ember'),
  emblem('flTower', 'pagoda.gold'),
  emblem('flMountain', 'mountains.azure'),
  emblem('flWave', 'big-wave.azure'),
];
