import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';
import { LINK, TOKEN } from './define';

export default [
  ...links([
    {
      id: LINK,
      key: 'lyQXMain',
      name: t('求仙路', 'Road of seekers'),
      level: 45,
      icon: TOKEN,
      showType: 0,
      rule: t(
        '每两日可走一程，共三层。每行择一处，历毕得一件遗物，仅本程有效。\n神魔的伤势带入下一战，过夜恢复一半。妖阵的伤势同样保留，败了可换人再战。\n斗妖得星，集星开箱。',
        'A run lasts two days and has three floors. Choose one place in each row. Each brings a relic that lasts for the run.\nWounds stay from fight to fight, and a night heals half of them. Your enemies keep theirs too, so after a defeat you can send others.\nFights earn stars, and stars open chests.',
      ),
    },
  ]),
  layers([layer('lyQXMain', LINK)]),
];
