import { CAMPTYPE } from '@/cards/cardTypes';
import { EXlsName } from '@/config/xlsName';
import { table } from '../../../table';
import { duelCards, FIRST_CARD } from './cards';
import { skillId, type SkillName } from './skills';

interface Duellist {
  id: number;
  /** The ground and back of his cards. */
  camp: CAMPTYPE;
  quality: number;
  /** In the order in which he plays them. */
  hand: [icon: string, figure: number[], ...skills: SkillName[]][];
  /** What his hand changes bring. */
  pool?: [icon: string, figure: number[], ...skills: SkillName[]][];
}

/**
 * Each has one idea, and no other strength than his cards, since he plays them in this order without looking ahead.
 * So what needs no thought suits him: armour first, which lies open longest, and the attackers last.
 */
const duellists: Duellist[] = [
  // Plain.
  { id: 1,
    camp: CAMPTYPE.YANG,
    quality: 2,
    hand: [
      ['teapot', [5, 5, 5, 5]],
      ['rooster', [5, 6, 5, 5]],
      ['goat', [6, 4, 5, 6]],
      ['pig-face', [6, 5, 6, 4]],
      ['sitting-dog', [5, 6, 5, 5]],
    ],
  },
  // Dodging.
  { id: 2,
    camp: CAMPTYPE.YIN,
    quality: 3,
    hand: [
      ['juggler', [5, 5, 5, 5], 'dodge'],
      ['rabbit', [5, 5, 6, 5], 'dodge'],
      ['squirrel', [5, 6, 5, 5], 'dodge'],
      ['gecko', [5, 5, 5, 5], 'dodge'],
      ['butterfly', [6, 5, 4, 5], 'dodge'],
    ],
  },
  // Stinging.
  { id: 3,
    camp: CAMPTYPE.YANG,
    quality: 3,
    hand: [
      ['bee', [6, 5, 5, 5], 'sting'],
      ['wasp-sting', [5, 6, 5, 5], 'sting'],
      ['spider-alt', [5, 5, 6, 5], 'sting'],
      ['snake', [5, 5, 5, 6], 'sting'],
      ['beehive', [6, 6, 6, 5], 'sting'],
    ],
  },
  // Growing.
  { id: 4,
    camp: CAMPTYPE.YANG,
    quality: 4,
    hand: [
      ['seedling', [3, 4, 3, 4], 'rally'],
      ['sprout', [4, 3, 4, 3], 'rally'],
      ['bamboo', [3, 4, 3, 4], 'rally'],
      ['lotus', [4, 3, 3, 4], 'rally'],
      ['oak', [4, 3, 4, 4]],
    ],
  },
  // Armoured.
  { id: 5,
    camp: CAMPTYPE.YIN,
    quality: 4,
    hand: [
      ['armadillo', [5, 5, 5, 4], 'armor'],
      ['snail', [5, 5, 4, 5], 'armor'],
      ['beetle-shell', [5, 5, 5, 5], 'armor'],
      ['minotaur', [5, 6, 5, 5]],
      ['elephant', [6, 6, 5, 5]],
    ],
  },
  // All of it, and other cards in every game.
  { id: 6,
    camp: CAMPTYPE.SHENG,
    quality: 5,
    hand: [
      ['tortoise', [5, 6, 5, 5], 'armor', 'rally'],
      ['ghost', [5, 6, 5, 5], 'armor', 'redraw'],
      ['spider-alt', [6, 5, 5, 5], 'sting', 'redraw'],
      ['lotus', [5, 6, 5, 5], 'rally', 'redraw'],
      ['moon', [6, 5, 6, 6], 'pierce'],
    ],
    pool: [
      ['cat', [5, 5, 6, 5], 'smoke', 'curse'],
      ['crow-dive', [6, 5, 5, 5], 'volley'],
      ['wolf-head', [5, 6, 5, 5], 'sting'],
      ['spectre', [6, 5, 6, 5], 'dodge'],
      ['fly', [5, 5, 5, 6], 'hex'],
    ],
  },
]; // prettier-ignore

const STARTERS = 5;
const cardId = (duellist: number, index: number) => FIRST_CARD + 100 * duellist + index;

/** The first five cards are a gift. The others are shared out among the duellists, the best ones last. */
const prizes = duelCards
  .map(({ id, quality }) => ({ id, quality }))
  .slice(STARTERS)
  .sort((a, b) => a.quality - b.quality);

export default [
  table(
    EXlsName.TIDEMARK_CARD,
    duellists.flatMap(({ id: duellist, camp, quality, hand, pool = [] }) =>
      [...hand, ...pool].map(([icon, figure, ...skills], place) => ({
        id: cardId(duellist, place),
        camp,
        icon,
        quality,
        figure,
        skill: skills.map(skillId),
      })),
    ),
    { skill: EXlsName.TIDEMARK_CARD_SKILL },
  ),
  table(
    EXlsName.TIDEMARK_CARD_AI_GROUP,
    duellists.map(({ id: duellist, hand, pool = [] }, index) => ({
      id: duellist,
      cardOwn: [hand.map((_, place) => cardId(duellist, place))],
      cardTotal: [pool.map((_, place) => cardId(duellist, hand.length + place))],
      prizes: prizes.filter((_, place) => place % duellists.length === index).map(({ id }) => id),
    })),
    { cardOwn: EXlsName.TIDEMARK_CARD, cardTotal: EXlsName.TIDEMARK_CARD, prizes: EXlsName.TIDEMARK_CARD },
  ),
];
