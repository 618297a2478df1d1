import { backdrop, emblem } from '../art/scenes/screenArt';

export default [
  backdrop('chat', { color: '#27647c', light: '#c8f0ff', setting: 'clouds', side: 1 }),
  backdrop('friends', { color: '#8a4558', light: '#ffd9e0', setting: 'lake', side: -1 }),
  backdrop('invite', { color: '#8c5a26', light: '#ffe7b0', setting: 'hall', lanterns: false }),
  backdrop('dispatch', { color: '#5d6b34', light: '#f4f0b8', setting: 'peaks', side: -1 }),
  emblem('friends', 'teapot-leaves.gold'),
  emblem('invite', 'paper-crane.gold'),
];
