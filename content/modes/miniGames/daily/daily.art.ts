import { backdrop } from '../../../art/scenes/screenArt';

export default [
  backdrop('pastimes', { color: '#4a6a5c', ground: '#5a3f54', light: '#ffe6b4', setting: 'grove' }),
  backdrop('moonPond', { color: '#4a5c9a', ground: '#2a5a4c', light: '#fff0c8', setting: 'lake', landmark: 'heron', side: 1 }),
  backdrop('nineCards', { color: '#8a5a3a', ground: '#2f4f5c', light: '#ffdf9a', setting: 'hall' }),
  backdrop('askingHall', { color: '#5a8a7a', ground: '#54406a', light: '#f0ffd8', setting: 'clouds', landmark: 'stag-head', side: 1 }),
]; // prettier-ignore
