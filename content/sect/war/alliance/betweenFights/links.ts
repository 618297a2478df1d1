import { EXlsName } from '@/config/xlsName';
import { layer, layers, links } from '../../../../shell/link';
import { t, table } from '../../../../table';
import { parameterRows } from '../../../../modes/bosses/define';
import { ASSIST_LINK, DEW_BAR, DONATION_LINK, GRAIN, MERIT_BAR, SHOP_LINK, TREE_LINK } from './supplies';
import { treeParameters, wmzbGuess } from './prizes';
import { wmzbMail } from './ranks';
import { stones } from '../../../../modes/trials/define';
import '@/sect/war/alliance/betweenFightsRows';
import { EPrepareWarType } from '@/sect/war/alliance/wmzbTypes';

const open = { level: 92, openDay: 27 };

export default links([
  {
    id: ASSIST_LINK, key: 'lyWMZBJMAssist', name: t('全盟援战', 'All hands'), ...open,
    source: t('与同门一同援战', 'Help your alliance together with the other members'),
  },
  { id: DONATION_LINK, key: 'lyWMZBCityPreWarMain', name: t('捐献守城', 'Donations'), ...open },
  {
    id: TREE_LINK, key: 'lyWMZBYuPuTiMain', name: t('玉菩提', 'The jade tree'), ...open,
    rule: t(
      '每层九个花苞，以菩提露催开，各藏一份赏赐。其中一苞藏有花心，寻得花心即得厚赏，并登上一层。层数越高，每苞所需菩提露越多，花心所藏亦越丰。\n每届争霸自第一层重新开始。',
      'Each floor has nine buds. Dew opens them, and each holds something. One of them also holds the heart of the floor: find it for a rich reward, and you climb to the next. On higher floors a bud takes more dew, and the heart holds more.\nEvery war begins on the first floor.',
    ),
  },
  { id: SHOP_LINK, key: 'lyWMZBShop', name: t('盟功铺', 'Merit store'), ...open },
]); // prettier-ignore

export const frames = layers([
  layer('lyWMZBJMAssist', ASSIST_LINK, MERIT_BAR),
  layer('lyWMZBCityPreWarMain', DONATION_LINK),
  layer('lyWMZBYuPuTiMain', TREE_LINK, DEW_BAR),
  layer('lyWMZBShop', SHOP_LINK, MERIT_BAR),
]);

const { LOWER, HIGHER } = EPrepareWarType;

export const parameters = table(
  EXlsName.YYZC_BASE,
  parameterRows({
    ...treeParameters,
    wmzbGuess,
    wmzbMail,
    wmzbDonateReward: [[LOWER, HIGHER]],
    wmzbDonateScore: [stones(40_000), [GRAIN, 1]],
    wmzbDonateTime: [[6, 4]],
    wmzbDonateExp: [[10, 40]],
    wmzbHelpTast: SHOP_LINK,
  }),
);
