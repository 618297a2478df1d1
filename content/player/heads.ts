import { EXlsName } from '@/config/xlsName';
import { EHeadIconType } from '@/growth/additional/additionalTypes';
import { outfits } from '../growth/looks';
import { t, table } from '../table';
import { WARDROBE } from './links';

const { CARD_HEAD, CLOTHE_HEAD } = EHeadIconType;
const RECRUITMENT = 2003;

const cardHeads: [icon: string, card: number][] = [
  ['nine-tails', 3101],
  ['dragon-head', 4201],
  ['lion', 4301],
  ['sea-dragon', 5201],
  ['spiked-dragon-head', 7201],
  ['warlord-helmet', 7101],
];

const paidOutfits = outfits.slice(1);

/** `para` is the card or the clothes that unlock an icon. Text rows 1 and 2 stand for the player's own name. */
export default table(
  EXlsName.HEAD_ICON,
  [
    { icon: 'man', type: CARD_HEAD, txtCard: 1 },
    { icon: 'lady', type: CARD_HEAD, txtCard: 2 },
    ...cardHeads.map(([icon, card]) => ({ icon, type: CARD_HEAD, txtCard: card, para: card, link: RECRUITMENT })),
    ...paidOutfits.flatMap(({ id, tone }) =>
      ['man', 'lady'].map((who) => ({
        icon: `${who}-${tone}`,
        type: CLOTHE_HEAD,
        txtCard: id,
        para: id,
        link: WARDROBE,
      })),
    ),
  ].map((row, index) => ({ id: 1001 + index, ...row })),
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
