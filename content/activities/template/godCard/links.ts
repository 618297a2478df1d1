import { layer, layers, links, tab } from '../../../shell/link';
import { t } from '../../../table';
import { GOD_BAR } from '../wishes/tickets';
import { LINK } from './define';

const OPEN = { key: 'lyShenKaChallenge', level: 41, openDay: 15 };
const WISHES = 3120;

export default links([
  { ...OPEN, id: 8740, name: t('龙脊夜行', 'The dragon’s back'), source: t('开启章节宝匣', 'The chests of its chapters') },
  { ...OPEN, id: 8741, param: tab(1), name: t('无尽试炼', 'Endless trial') },
  { ...OPEN, id: WISHES, param: tab(2), name: t('请神', 'Call a god') },
  { ...OPEN, id: LINK, param: tab(3), name: t('神卡试用', 'A god on loan') },
  { ...OPEN, id: 8742, param: tab(4), name: t('每日三愿', 'Three wishes') },
  { ...OPEN, id: 8743, param: tab(5), name: t('龙尾集', 'Dragon-tail market') },
  { id: 8744, key: 'lyShenKaRanking', name: t('试炼榜', 'Trial ranking') },
]); // prettier-ignore

export const frames = layers([
  layer('lyShenKaChallenge', [8740, 8741, WISHES, LINK, 8742, 8743], GOD_BAR),
  layer('lyShenKaRanking', 8744),
]);
