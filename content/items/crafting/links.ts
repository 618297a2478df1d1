import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EMakeLink } from '@/items/crafting/makeTypes';
import { layer, layers, type Link, links, tab } from '../../shell/link';
import { tap } from '../../shell/guides';
import type { Opening } from '../../shell/openings';
import { t, table } from '../../table';

const { ALCHEMY, REFINING, JADE, SMELTING } = EMakeLink;
/** Numbered conditions that pass over a line of a guide. The first recipe is one of the gifts for beginners. */
const [RECIPE_CLAIMED, RECIPE_UNCLAIMED] = [25, 26];

const alchemy: Opening = {
  id: 3,
  icon: 'cauldron',
  name: t('炼丹', 'Alchemy'),
  desc: t('炉火已起，只欠灵草。', 'The fire is lit. Only the herbs are missing.'),
  before: tap('firstSteps', t('丹药能涨修为。第一张丹方，去“新手”里领。', 'Pills feed your cultivation. Your first recipe waits under Start.'), { conditionType: RECIPE_CLAIMED }),
  door: ['lyDFMain', 'alchemy', t('丹药能涨修为。学了丹方，便可开炉。', 'Pills feed your cultivation. Learn a recipe and light the furnace.'), { conditionType: RECIPE_UNCLAIMED }],
}; // prettier-ignore

const list: Link[] = [
  {
    id: ALCHEMY, key: 'lyMakeMain', opening: alchemy, name: t('炼丹', 'Alchemy'), level: 12, param: tab(0),
    rule: t(
      '研读丹方后，选好药材即可开炉，离线时也会继续炼制。药材越珍贵，越易炼出上品。中途停炉可取出已成的丹药，其余材料全数返还。',
      'Learn a recipe, choose its materials and light the furnace. It keeps working while you are away. Rarer materials make better pills more likely. If you stop early, you get the finished pills and the materials of the rest.',
    ),
  },
  {
    id: REFINING, key: 'lyMakeMain', notice: 1, news: t('千锤百炼，凡铁成钢。', 'A thousand blows turn iron into steel.'), name: t('炼器', 'Forge'), level: 22, param: tab(1),
    rule: t(
      '数件相同的装备可合成一件更好的装备，必定成功。一键合成会逐级合成该部位的所有装备，直到仙石用尽。已穿戴的装备不会被消耗。',
      'Equal pieces of gear are forged into a better one, and it never fails. “Forge all” works through every piece of that kind, tier by tier, while your stones last. Worn gear is never used.',
    ),
  },
  {
    id: JADE, key: 'lyMakeMain', notice: 1, news: t('玉不琢，不成器。', 'Uncut jade protects nobody.'), name: t('炼玉', 'Jades'), level: 30, param: tab(2),
    rule: t(
      '放入二至五枚同种玉符，越多越易成功；失败时返还第一枚。放满五枚可锁定其一，新玉符将继承其技能并提升一级。无论成败，每枚玉符都按品质获得积分。',
      'Put in two to five jades of one kind; more make success more likely, and a failure returns the first. With five you may lock one, and the new jade inherits its skills one level higher. Each jade earns points by its quality, whatever the outcome.',
    ),
  },
  { id: SMELTING, key: 'lySTRongLian', name: t('熔炼', 'Smelter'), level: 22 },
]; // prettier-ignore

export default [
  ...links(list),
  layers([layer('lyMakeMain', [ALCHEMY, REFINING, JADE]), layer('lySTRongLian', SMELTING)]),
  table(EXlsName.TXT_DESC, [
    {
      id: 68,
      name: t('熔炼', 'Smelting'),
      ruleTitle: t('熔炼', 'Smelting'),
      rule: t(
        '多余的材料、装备与丹药可熔炼为神通点。熔炼需要时间，离线时也会继续，开始后不可撤回；光阴沙可缩短等待。',
        "Spare materials, gear and pills are smelted into power points. Smelting takes time, goes on while you are away and can't be undone. Sand of time shortens the wait.",
      ),
    },
  ]),
  table(EXlsName.RC, [
    { id: EStatusCode.MAKE_BUSY, type: 0, txt: t('炉火未熄，请稍候', 'The furnace is still at work') },
  ]),
];
