import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';
import { type ItemContent, items } from './items';

/** A currency is an item that lies in no bag: its amount stands in the player's record, under `key`. */
const currency = (id: number, key: string, icon: string, quality: number, name: string, desc: string) => ({
  id,
  key,
  icon,
  quality,
  name,
  desc,
});

const currencies = [
  currency(
    201,
    'xianShi',
    'two-coins.gold',
    3,
    t('仙石', 'Spirit stones'),
    t(
      '仙凡两界通行之钱，修行、炼器皆少不得它。',
      'Coin of both the mortal and the immortal world. Nothing is trained or forged without it.',
    ),
  ),
  currency(
    202,
    'xianYu',
    'gems.jade',
    5,
    t('仙玉', 'Immortal jade'),
    t('昆仑深处所出，触手生温，千金难求。', 'From the depths of Kunlun, warm to the touch and dearer than gold.'),
  ),
  currency(
    203,
    'xiuWei',
    'meditation',
    4,
    t('修为', 'Cultivation'),
    t('日日吐纳所积。满则可破境。', 'Gathered breath by breath. Once it is full, the next realm is in reach.'),
  ),
  currency(
    204,
    'lingQi',
    'leaf-swirl.jade',
    3,
    t('灵气', 'Spirit energy'),
    t(
      '山川之精，可在福地宝铺换物。',
      'The essence of hills and rivers. The stores of fields, mines and springs take it.',
    ),
  ),
  currency(
    205,
    'huFaExp',
    'spell-book',
    3,
    t('护法经验', 'Guardian lore'),
    t('护法所积之道行。', 'What guardians have learnt on their way.'),
  ),
  currency(
    206,
    'youLi',
    'walking-boot',
    3,
    t('游历', 'Travel'),
    t('行万里路所需的脚力。', 'The strength that a long road takes.'),
  ),
  currency(
    207,
    'youQing',
    'hearts',
    3,
    t('友情', 'Friendship'),
    t('道友相赠，情谊绵长。', 'A gift between friends on the way.'),
  ),
  currency(
    208,
    'cardResolveCoin',
    'fire-gem',
    4,
    t('神魂', 'Divine soul'),
    t('神魔归寂之后留下的一缕神魂。', 'What remains of a god or demon that has gone to rest.'),
  ),
  currency(
    209,
    'qiuXianBi',
    'token',
    4,
    t('求仙令', 'Seeker token'),
    t('求仙路上所得的信物。', 'A token earned on the search for immortality.'),
  ),
  currency(
    210,
    'yunYouBi',
    'cloud-ring',
    4,
    t('云游币', 'Cloud coin'),
    t('云游四方时所得。', 'Found while roaming the four directions.'),
  ),
  currency(
    211,
    'gongXun',
    'medal',
    4,
    t('功勋', 'Merit'),
    t('为界盟出力所记之功。', 'Deeds for the sect, written down.'),
  ),
  currency(
    212,
    'buildValue',
    'stone-stack',
    3,
    t('建设', 'Construction'),
    t('可用于兴建界盟。', 'It builds the halls of a sect.'),
  ),
  currency(
    213,
    'jingLi',
    'power-lightning.cinnabar',
    3,
    t('精力', 'Vigour'),
    t('随时日恢复，办事皆要用它。', 'It returns with time, and every errand takes some.'),
  ),
  currency(
    214,
    'shenTongDian',
    'third-eye',
    4,
    t('神通点', 'Power points'),
    t('用以参悟神通。', 'For studying divine powers.'),
  ),
  currency(
    215,
    'hunShi',
    'crystal-growth.violet',
    4,
    t('魂石', 'Soul stone'),
    t('凝魂成石，可炼魂器。', 'A soul turned to stone. Soul weapons are forged with it.'),
  ),
  currency(
    216,
    'gongFaBi',
    'scroll-unfurled',
    4,
    t('功法残页', 'Manual page'),
    t('集残页，可换功法。', 'Collect enough pages to trade them for a manual.'),
  ),
  currency(
    217,
    'xinYuanBi',
    'well',
    4,
    t('心愿币', 'Wishing coin'),
    t('投入心愿池，或得所愿。', 'Thrown into the pool of wishes, it may be heard.'),
  ),
  currency(
    218,
    'serverOpenFen',
    'party-flags',
    3,
    t('开服积分', 'Opening points'),
    t('新服庆典所得的积分。', "Points from the new server's festival."),
  ),
  currency(
    221,
    'guYu',
    'gem-pendant',
    5,
    t('古玉', 'Ancient jade'),
    t('上古遗玉，纹如云雷。', 'Jade of ancient days, its grain like clouds and thunder.'),
  ),
  currency(
    234,
    'yuZi',
    'stone-sphere.jade',
    4,
    t('玉子', 'Jade pieces'),
    t('对弈所用的玉子。', 'Jade pieces of a board game.'),
  ),
];

const asItem = ({ key: _key, ...row }: (typeof currencies)[number]): ItemContent => ({ ...row, type: 0 });
export default items(currencies.map(asItem));

/** Costs and rewards name currencies by id, the player's record by key. */
export const keys = table(
  EXlsName.ID_TO_ATTR,
  currencies.map(({ id, key, name }) => ({ id, attr: key, name })),
);
