import { EXlsName } from '@/config/xlsName';
import { EHeadIconType } from '@/growth/additional/additionalTypes';
import { outfits } from '../growth/looks';
import { t, table } from '../table';
import { WARDROBE } from './links';

const { CARD_HEAD, CLOTHE_HEAD } = EHeadIconType;
const RECRUITMENT = 2003;

const cardHeads: [id: number, icon: string, card: number][] = [
  [1003, 'nine-tails', 3101],
  [1004, 'dragon-head', 4201],
  [1005, 'lion', 4301],
  [1006, 'sea-dragon', 5201],
  [1007, 'spiked-dragon-head', 7201],
  [1008, 'warlord-helmet', 7101],
];

const paidOutfits = outfits.slice(1);
/** The man's head in these clothes; the lady's follows it. */
const headOf = (clothes: number) => 1009 + 2 * (clothes - 1002);

/** `para` is the card or the clothes that unlock an icon. Text rows 1 and 2 stand for the player's own name. */
export default table(
  EXlsName.HEAD_ICON,
  [
    { id: 1001, icon: 'man', type: CARD_HEAD, txtCard: 1 },
    { id: 1002, icon: 'lady', type: CARD_HEAD, txtCard: 2 },
    ...cardHeads.map(([id, icon, card]) => ({
      id,
      icon,
      type: CARD_HEAD,
      txtCard: card,
      para: card,
      link: RECRUITMENT,
    })),
    ...paidOutfits.flatMap(({ id, tone }) =>
      ['man', 'lady'].map((who, place) => ({
        id: headOf(id) + place,
        icon: `${who}-${tone}`,
        type: CLOTHE_HEAD,
        txtCard: id,
        para: id,
        link: WARDROBE,
      })),
    ),
  ],
  { link: EXlsName.LINK_TABLE },
);

export const clothesTexts = table(
  EXlsName.TXT_HEAD_ICON_CLOTHES,
  paidOutfits.map(({ id, name }) => ({
    id,
    name,
    desc: t('解锁同名时装可得。', 'Comes with the clothes of this name.'),
  })),
);
