import { EPrize, FestivalLink } from '@/activities/festival/festivalTypes';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { bubbleItem, headFrameItem, LANTERN_LOOK, lookId } from '../../growth/looks';
import { foundAt } from '../../items/sources';
import { JADE, LAMP, LANTERN, STONES } from '../../recharge/goods';
import { addTo, t, table } from '../../table';
import { parametersIn } from '../define';
import { id } from './define';

/** The letter and the wall, which pay for the first answer. */
export default table(
  'greatFestiAlert',
  [
    {
      id: 1,
      encourageSpecial: [
        [EPrize.BUBBLE, lookId(LANTERN_LOOK), bubbleItem(LANTERN_LOOK), 1, 100],
        [EPrize.HEAD_FRAME, lookId(LANTERN_LOOK), headFrameItem(LANTERN_LOOK), 1, 100],
        [EPrize.ITEM, LAMP, LAMP, 5, 100],
      ],
      txtOne: id(11), txtTwo: id(12),
    },
    { id: 2, isBlessing: 1, encourageNormal: [[JADE, 100], [LANTERN, 5], [STONES, 100_000]] },
  ],
  { txtOne: EXlsName.TXT_DESC, txtTwo: EXlsName.TXT_DESC },
); // prettier-ignore

export const words = table(EXlsName.TXT_DESC, [
  {
    id: id(11),
    desc: t(
      '灯已挂上长街，只等你来。七日之内，灯火不熄，人人有份。',
      'The lanterns hang over the long street and wait for you. For seven days nobody will put them out.',
    ),
  },
  { id: id(12), desc: t('信中附赠，聊表心意', 'With this letter come a few small gifts') },
]);

export const limits = parametersIn(EXlsName.GREAT_FESTI_BASE, {
  barrageNum: [[40, 60]],
  barrageMove: [[9, 1.6]],
});

export const refusal = table(EXlsName.RC, [
  {
    id: EStatusCode.BLESSING_NOT_ALLOWED,
    type: 0,
    txt: t('这句祝福不能挂上墙', "This blessing can't hang on the wall"),
  },
]);

export const sources = [
  foundAt(FestivalLink.HUB, [bubbleItem(LANTERN_LOOK), headFrameItem(LANTERN_LOOK)]),
  addTo(EXlsName.HEAD_ICON_FRAME, [{ id: lookId(LANTERN_LOOK), link: FestivalLink.HUB }]),
  addTo(EXlsName.BUBBLE_FRAME, [{ id: lookId(LANTERN_LOOK), link: FestivalLink.HUB }]),
];
