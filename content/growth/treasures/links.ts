import { layer, layers, type Link, links, tab } from '../../shell/link';
import { t } from '../../table';

/** These open with a banner, so the shell's list of links writes their rows. */
export const treasureLinks: Link[] = [
  {
    id: 2024, key: 'lySQMain', opening: { id: 8, icon: 'rune-sword', name: t('神器', 'Artifacts'), desc: t('神兵有灵，择主而侍。', 'Weapons that choose their master.'), door: ['lyXLMain', 'artifacts', t('神器随阵出战，全队都受益。', 'An artifact joins your formation and helps the whole team.')] }, name: t('神器', 'Artifacts'), level: 18,
    rule: t('集齐碎片即可开启神器。所有神器都提升你的属性，配置在阵位上的神器还会在战斗中施展技能。\n升级提升属性，升星同时强化技能。', 'Collect fragments to awaken an artifact. Every artifact raises your attributes, and those in your slots also use their skills in battle.\nLevels raise the attributes; stars strengthen the skill as well.'),
  },
  {
    id: 4017, key: 'lyLBMain', notice: 1, news: t('一宝一世界。', 'A world in every treasure.'), name: t('灵宝', 'Treasures'), level: 24,
    rule: t('集齐碎片即可合成灵宝，拥有即生效。\n升级强化灵宝技能，升星同时提升属性。', 'Collect fragments to compose a treasure. It works as soon as you own it.\nLevels strengthen its skill; stars raise its attributes as well.'),
  },
  {
    id: 4006, key: 'lyXianShuMain', opening: { id: 12, icon: 'scroll-unfurled', name: t('仙术', 'Spells'), desc: t('千卷仙书，今日开封。', 'A thousand scrolls, opened today.'), door: ['lyXLMain', 'spells', t('每学一门，你就强一分。', 'Every spell that you learn makes you stronger for good.')] }, name: t('仙术', 'Spells'), level: 28,
    rule: t('习得仙术即获得一项天赋。每点亮一处星位提升一项属性，圆满特定层数可再悟天赋。', 'Each spell comes with a talent. Every point that you light raises an attribute, and some tiers end in a further talent.'),
  },
]; // prettier-ignore

export default links([
  { id: 7510, key: 'lySQMain', name: t('我的神器', 'Armoury'), level: 18, param: tab(1) },
  { id: 7511, key: 'lySQMain', name: t('神器图鉴', 'Collection'), level: 18, param: tab(2) },
  { id: 7512, key: 'lyLBMain', name: t('灵宝碎片', 'Fragments'), level: 24, param: tab(1) },
  { id: 7513, key: 'lyLBMain', name: t('灵宝图鉴', 'Collection'), level: 24, param: tab(2) },
  { id: 7514, key: 'lyLBUpLv', name: t('灵宝升级', 'Level up') },
  { id: 7515, key: 'lyLBUpStar', name: t('灵宝升星', 'Raise star') },
  { id: 7516, key: 'lyBQPeiZhi', name: t('神器配置', 'Artifact slots'), level: 18 },
]);

export const frames = layers([
  layer('lySQMain', [2024, 7510, 7511]),
  layer('lyBQSpace', [7510, 7511]),
  layer('lyBQPeiZhi', 7516),
  layer('lyLBMain', [4017, 7512, 7513]),
  layer('lyLBUpLv', 7514),
  layer('lyLBUpStar', 7515),
  layer('lyXianShuMain', 4006),
]);
