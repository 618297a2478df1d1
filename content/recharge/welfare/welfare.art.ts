import { backdrop, emblem } from '../../art/scenes/screenArt';

export default [
  backdrop('flDawn', { color: '#a86a5a', ground: '#3f4a6a', light: '#ffe2bc', setting: 'lake', side: 1 }),
  backdrop('flGrove', { color: '#3f7a86', ground: '#2f5f3a', light: '#e8ffc8', setting: 'grove' }),
  backdrop('flMarket', { color: '#5a4a7a', ground: '#8a3a34', light: '#ffcf9a', setting: 'street' }),
  emblem('flCalendar', 'calendar.gold'),
  emblem('flLotus', 'lotus.jade'),
  emblem('flCoins', 'gold-stack.gold'),
  emblem('flSilver', 'two-coins.azure'),
  emblem('flLantern', 'asian-lantern.ember'),
  emblem('flTower', 'pagoda.gold'),
  emblem('flMountain', 'mountains.azure'),
  emblem('flWave', 'big-wave.azure'),
];
