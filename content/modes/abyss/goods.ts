import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { attributeId } from '../../cards/attributes';
import { items } from '../../items/items';
import { t, table } from '../../table';
import { GOLD_KEY, HEART, LAMP_OIL, SILVER_KEY } from './define';

const spiritText = t(
  '深渊中凝成的魔灵，本季探渊时增益全队，无需佩戴。',
  'A spirit that has taken shape in the dark. While this season lasts, it strengthens your whole team in the abyss.',
);

/** Spirits stay with the player for a season. Their values are in hundredths of a percent. */
const spirits: { id: number; icon: string; name: string; attr: [key: string, value: number][] }[] = [
  { id: 2000011, icon: 'tentacle-heart.cinnabar', name: t('噬心魔灵', 'Heart-eater'), attr: [[Attr.ATTACK_PER, 100]] },
  { id: 2000012, icon: 'soul.jade', name: t('养魂魔灵', 'Soul-keeper'), attr: [[Attr.HP_PER, 150]] },
  { id: 2000013, icon: 'stone-wall.iron', name: t('镇岳魔灵', 'Mountain-bearer'), attr: [[Attr.DEF_PER, 150]] },
  { id: 2000014, icon: 'fog.azure', name: t('幻雾魔灵', 'Mist-walker'), attr: [[Attr.M_DEF_PER, 150]] },
  { id: 2000015, icon: 'evil-eyes.violet', name: t('窥隙魔灵', 'Gap-seer'), attr: [[Attr.CRITICAL_PER, 80]] },
  { id: 2000016, icon: 'spiral-tentacle.ink', name: t('缠渊魔灵', 'Deep-clinger'), attr: [[Attr.TENACITY_PER, 80]] },
  { id: 2000017, icon: 'burning-embers.ember', name: t('焚渊魔灵', 'Abyss-burner'), attr: [[Attr.HARM_INCR, 60], [Attr.ATTACK_PER, 50]] },
  { id: 2000018, icon: 'evil-moon.gold', name: t('蚀月魔灵', 'Moon-swallower'), attr: [[Attr.HARM_DECR, 60], [Attr.HP_PER, 80]] },
]; // prettier-ignore

export default [
  ...items([
    {
      id: HEART,
      type: EBagType.PROP,
      icon: 'crystal-cluster.jade',
      quality: 5,
      name: t('渊心晶', 'Abyssal crystal'),
      desc: t('深渊之光凝成的晶石，可换得通往下层的路。', 'Light of the abyss, turned to stone. It buys the way down.'),
    },
    {
      id: SILVER_KEY,
      type: EBagType.PROP,
      icon: 'skeleton-key.iron',
      quality: 3,
      name: t('沉银钥', 'Silver key'),
      desc: t('可开启深渊中的银匣。', 'It opens a silver chest of the abyss.'),
    },
    {
      id: GOLD_KEY,
      type: EBagType.PROP,
      icon: 'skeleton-key.gold',
      quality: 5,
      name: t('沉金钥', 'Gold key'),
      desc: t('可开启深渊中的金匣。', 'It opens a gold chest of the abyss.'),
    },
    {
      id: LAMP_OIL,
      type: EBagType.PROP,
      icon: 'lantern-flame.ember',
      quality: 4,
      name: t('续灯油', 'Lamp oil'),
      desc: t('为探渊之灯添油，补足探索所耗。', 'Keeps your lantern burning: it refills your oil in the abyss.'),
    },
    ...spirits.map(({ id, icon, name }, index) => ({
      id,
      type: EBagType.OTHER,
      icon,
      quality: index < 6 ? 4 : 5,
      name,
      desc: spiritText,
    })),
  ]),
  table(
    EXlsName.SYMY_MO_LING,
    spirits.map(({ id, attr }) => ({
      id,
      attr: attr.map(([key, value]): [number, number] => [attributeId(key), value]),
    })),
    { id: EXlsName.GLOBAL_ITEM },
  ),
];
