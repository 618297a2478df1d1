import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/** The team's lantern. It hangs from the middle of its upper edge, on a rope that the screen draws. */
const lantern = draw(190, 270, [
  `<defs>${linear('paper', [[0, '#7fe0d4'], [0.45, '#eafff6'], [1, '#2f9a96']])}${radial('flame', [[0, '#ffffff'], [0.3, '#f6ffe8', 0.95], [1, '#b8fff0', 0]])}</defs>`,
  path('M95 2V34M80 34a15 15 0 1 1 30 0', { fill: 'none', stroke: '#d8b76a', 'stroke-width': 5 }),
  path('M34 78Q95 14 156 78L146 92H44Z', { fill: '#2a2433', stroke: '#e3c98c', 'stroke-width': 3 }),
  path('M44 92H146Q166 144 138 196H52Q24 144 44 92Z', { fill: 'url(#paper)' }),
  circle(95, 146, 46, { fill: 'url(#flame)' }),
  path('M70 92Q56 144 74 196M120 92Q134 144 116 196', { fill: 'none', stroke: '#1f5f66', 'stroke-width': 3, opacity: 0.7 }),
  path('M44 92H146Q166 144 138 196H52Q24 144 44 92Z', { fill: 'none', stroke: '#e3c98c', 'stroke-width': 3 }),
  box(56, 196, 78, 12, 4, { fill: '#2a2433', stroke: '#e3c98c', 'stroke-width': 2.5 }),
  path('M95 208V224M84 224H106L102 264H88Z', { fill: '#c8503f', stroke: '#e3c98c', 'stroke-width': 2 }),
]); // prettier-ignore

/** The floors from the top down. Each is lit by what lives there. */
export default [
  backdrop('abyssFloor1', { setting: 'chasm', color: '#1f7a86', ground: '#3a3560', light: '#b8fff0' }),
  backdrop('abyssFloor2', { setting: 'hall', color: '#86944a', ground: '#5f4038', light: '#f8f4c4', landmark: 'ribcage' }),
  backdrop('abyssFloor3', { setting: 'lake', color: '#2f5f9a', ground: '#1f4f54', light: '#cfe8ff', landmark: 'ringing-bell' }),
  backdrop('abyssFloor4', { setting: 'cave', color: '#cc5f24', ground: '#5a2a34', light: '#ffd27a' }),
  backdrop('abyssFloor5', { setting: 'grove', color: '#5f3f94', ground: '#2a4f44', light: '#e4ccff' }),
  backdrop('abyssFloor6', { setting: 'shaft', color: '#2f3f6a', ground: '#1f1c38', light: '#9fd4ff' }),
  picture('sprite/abyss/lantern', lantern, 1.5),
  emblem('abyssFind', 'swap-bag.jade'),
  emblem('abyssSilver', 'locked-chest.iron'),
  emblem('abyssGold', 'locked-chest.gold'),
]; // prettier-ignore
