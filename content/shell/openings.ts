import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';
import type { Link } from './link';

interface Opening {
  link: number;
  icon: string;
  name: string;
  desc: string;
}

/** Announced with a banner when they open, in this order. */
export const openings: Opening[] = [
  {
    link: 1001,
    icon: 'stone-tower',
    name: t('通天塔', 'Tower to heaven'),
    desc: t('一层一妖，层层皆有所得。', 'A demon and a prize on every floor.'),
  },
  {
    link: 1003,
    icon: 'mountain-cave',
    name: t('资源幻境', 'Resource realms'),
    desc: t('灵材满谷，量力而取。', 'Valleys rich in rare materials.'),
  },
  {
    link: 2001,
    icon: 'cauldron',
    name: t('炼丹', 'Alchemy'),
    desc: t('炉火已起，只欠灵草。', 'The fire is lit. Only the herbs are missing.'),
  },
  {
    link: 1004,
    icon: 'crossed-swords',
    name: t('论剑台', 'Duelling terrace'),
    desc: t('以剑会友，点到即止。', 'Make friends by the sword.'),
  },
  {
    link: 2044,
    icon: 'cloud-ring',
    name: t('神游', 'God travel'),
    desc: t('身在洞府，神游太虚。', 'The body rests, the spirit wanders.'),
  },
  {
    link: 2024,
    icon: 'rune-sword',
    name: t('神器', 'Artifacts'),
    desc: t('神兵有灵，择主而侍。', 'Weapons that choose their master.'),
  },
  {
    link: 2017,
    icon: 'pagoda',
    name: t('界盟', 'Sect'),
    desc: t('独行快，众行远。', 'Alone one goes fast, together one goes far.'),
  },
  {
    link: 4017,
    icon: 'gem-pendant',
    name: t('灵宝', 'Treasures'),
    desc: t('一宝一世界。', 'A world in every treasure.'),
  },
  {
    link: 2010,
    icon: 'star-formation',
    name: t('聚灵阵', 'Array of resonance'),
    desc: t('一人得道，诸将同升。', 'When one rises, all of them do.'),
  },
  {
    link: 4006,
    icon: 'scroll-unfurled',
    name: t('仙术', 'Spells'),
    desc: t('千卷仙书，今日开封。', 'A thousand scrolls, opened today.'),
  },
  {
    link: 1006,
    icon: 'mountains',
    name: t('不周山', 'Mount Buzhou'),
    desc: t('天柱虽折，山路犹在。', 'Climb the broken pillar of heaven.'),
  },
];

/** A link that is announced with a banner also has a notice and a reward. */
export function announced(link: Link): Link {
  const opening = openings.find((one) => one.link === link.id);
  return opening ? { ...link, notice: 1, functionPrep: 1, news: opening.desc } : link;
}

const textOf = (link: number) => 600000 + link;

export default table(
  EXlsName.FUNCTION_OPEN,
  openings.map(({ link, icon }, index) => ({ id: index + 1, linkId: link, txtDesc: textOf(link), icon })),
  { linkId: EXlsName.LINK_TABLE, txtDesc: EXlsName.TXT_DESC },
);

export const texts = table(
  EXlsName.TXT_DESC,
  openings.map(({ link, name, desc }) => ({ id: textOf(link), name, desc })),
);
