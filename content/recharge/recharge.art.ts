/*
 * Defines the pictures of the recharge screens: backdrops, heaps of jade and single emblems. Names
 * built from a list carry the position in it, so reordering a list gives existing names other
 * pictures.
 */
import { heapPicture, parseEmblem } from '../art/draw/emblems';
import { backdrop, emblem } from '../art/scenes/screenArt';
import { picture } from '../art/source';

/** The heap of jade grows from pack to pack. */
const heaps = [[1], [2], [2, 1], [3, 2], [3, 2, 1], [4, 3, 2], [5, 4, 3, 2, 1]];
/**
 * Numbered from 0, so the teapot becomes czDeal0 and the chicken czDeal3.
 */
const deals = ['teapot-leaves.jade', 'wine-bottle.azure', 'dumpling-bao.violet', 'roast-chicken.ember'];
/**
 * Also numbered from 0, from the iron laurel at czVip0 to the ember crown at czVip3.
 */
const vipRanks = ['laurel-crown.iron', 'crown.jade', 'queen-crown.gold', 'imperial-crown.ember'];

/**
 * Unlike the deals and ranks, the heaps are numbered from 1: [1] becomes czPack1 and the five-row
 * heap czPack7. That makes seven, as many as the prices in packs.ts, whose icons also run from 1
 * to 7.
 */
export default [
  backdrop('czTeaHouse', {
    color: '#5f7a94',
    ground: '#7a4f2c',
    light: '#ffe2b0',
    setting: 'hall',
    side: 1,
    lanterns: false,
  }),
  backdrop('czTreasury', { color: '#23607a', ground: '#54406a', light: '#c4f0ff', setting: 'cave', side: 1 }),
  backdrop('czVault', { color: '#9a7430', ground: '#5a2f4a', light: '#fff0b8', setting: 'cave', side: 1 }),
  backdrop('czMoonLake', { color: '#33467e', light: '#dbe6ff', setting: 'lake' }),
  backdrop('czSeals', { color: '#6a4a94', ground: '#3a3f66', light: '#ecd4ff', setting: 'clouds', side: 1 }),
  backdrop('czPalace', { color: '#a05a44', ground: '#4a3a5f', light: '#ffd9a0', setting: 'clouds' }),
  backdrop('czEmbers', { color: '#8c4a3a', ground: '#3f3a5f', light: '#ffc890', setting: 'street' }),
  backdrop('czLaurels', { color: '#3f7a6a', ground: '#5f5234', light: '#e8ffd0', setting: 'peaks', side: 1 }),
  ...heaps.map((rows, index) =>
    picture(`sprite/emblem/czPack${index + 1}`, heapPicture(parseEmblem('emerald.azure')!, rows), 1.5),
  ),
  ...deals.map((silhouette, index) => emblem(`czDeal${index}`, silhouette)),
  ...vipRanks.map((silhouette, index) => emblem(`czVip${index}`, silhouette)),
  emblem('czVoucher', 'gem-pendant.jade'),
  emblem('czDaily', 'sunrise.gold'),
  emblem('czWeekly', 'present.gold'),
  emblem('czMoon', 'moon.azure'),
  emblem('czSun', 'heraldic-sun.ember'),
  emblem('czSeal', 'wax-seal.violet'),
  emblem('czHourglass', 'hourglass.ember'),
  emblem('czLaurel', 'laurels.gold'),
];
