import { backdrop } from '../../art/scenes/screenArt';

export default [
  backdrop('buildingHall', { color: '#8a5a3c', light: '#ffe2a8', landmark: 'asian-lantern' }),
  backdrop('buildingTower', { color: '#54408a', light: '#e6c8ff', setting: 'clouds', landmark: 'pagoda' }),
  backdrop('buildingCave', { color: '#2c6f72', light: '#ccfff0', setting: 'cave', landmark: 'crystal-growth' }),
  backdrop('buildingGate', { color: '#9a6430', light: '#ffe9b0', setting: 'clouds', landmark: 'magic-portal' }),
  backdrop('spiritAltar', { color: '#5a2f6e', light: '#f0b8ff', setting: 'cave' }),
  backdrop('fishingPond', { color: '#2f6484', light: '#d8f4ff', setting: 'lake', landmark: 'pagoda', side: 1 }),
  backdrop('cardRoom', { color: '#6e2f3a', light: '#ffd0a0', setting: 'hall' }),
];
