/*
 * Describes the seven pages of the card detail window as links, and groups them into one layer.
 * The links share one window key and differ in the tab they pass along. Five of them also have a
 * level and an opening, with an icon, a text and a door that sends the player to lySMMain, since a
 * card has to be picked there first.
 */
import { layer, layers, links, tab } from '../../shell/link';
import { t } from '../../table';

/**
 * Shared by the links and the layer, so that both mean the same window.
 */
const key = 'lySMCardDetail';

/**
 * Tabs are numbered in the order of this list, from 1 for Gear to 6 for Pills; Level passes none.
 * The levels don't follow that order: Pills, the last tab, has 53, and Potential before it has 60.
 * An opening has its own id, apart from the link's.
 */
export default links([
  { id: 4011, key, name: t('属性', 'Level') },
  { id: 4012, key, name: t('装备', 'Gear'), param: tab(1) },
  {
    id: 4013,
    key,
    opening: {
      id: 35,
      icon: 'stars-stack',
      name: t('升星', 'Stars'),
      desc: t('多一颗星，换一重天。', 'Every star is a new beginning.'),
      door: [
        'lySMMain',
        null,
        t(
          '点开一位神魔，看看“升星”页。重复的神魔别丢，正好用得上。',
          'Open a card and look at its Stars page. Keep your duplicates: this is what they are for.',
        ),
      ],
    },
    name: t('升星', 'Stars'),
    param: tab(2),
    level: 9,
    showLocked: 1,
  },
  {
    id: 4035,
    key,
    opening: {
      id: 26,
      icon: 'ringing-bell',
      name: t('法器', 'Magic tools'),
      desc: t('一器在手，多一门神通。', 'Every tool teaches a skill.'),
      door: [
        'lySMMain',
        null,
        t(
          '点开一位神魔，看看“法器”页。星级越高，能带的越多。',
          'Open a card and look at its Tools page. More stars open more slots.',
        ),
      ],
    },
    name: t('法器', 'Tools'),
    param: tab(3),
    level: 35,
  },
  {
    id: 4036,
    key,
    opening: {
      id: 27,
      icon: 'plant-roots',
      name: t('息壤', 'Living soil'),
      desc: t('一捧息壤，生生不息。', 'A handful of earth that never stops growing.'),
      door: [
        'lySMMain',
        null,
        t(
          '高星神魔多了“息壤”页，每种息壤能带一块。',
          'Cards with many stars have a Soils page now. They wear one soil of each kind.',
        ),
      ],
    },
    name: t('息壤', 'Soils'),
    param: tab(4),
    level: 43,
  },
  {
    id: 4040,
    key,
    opening: {
      id: 30,
      icon: 'aura',
      name: t('潜能', 'Potential'),
      desc: t('神魔之力，尚未见底。', 'There is more in them than they show.'),
      door: [
        'lySMMain',
        null,
        t(
          '星级够高的神魔，能在“潜能”页再进一步。',
          'Cards with enough stars can grow further on their Potential page.',
        ),
      ],
    },
    name: t('潜能', 'Potential'),
    param: tab(5),
    level: 60,
  },
  {
    id: 4043,
    key,
    opening: {
      id: 29,
      icon: 'concentration-orb',
      name: t('内丹', 'Inner pills'),
      desc: t('百年修为，凝于一丹。', 'A century of practice in one pearl.'),
      door: [
        'lySMMain',
        null,
        t(
          '高星神魔多了“内丹”页，凑齐一套更强。',
          'Cards with many stars have a Pills page now. A matching set is the strongest.',
        ),
      ],
    },
    name: t('内丹', 'Pills'),
    param: tab(6),
    level: 53,
  },
]);

/**
 * The ids are repeated by hand in the order of the tabs. A link added above must be added here
 * too, or the layer won't include it.
 */
export const frames = layers([layer(key, [4011, 4012, 4013, 4035, 4036, 4040, 4043], 3)]);
