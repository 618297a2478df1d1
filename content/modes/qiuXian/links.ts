import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';
import { LINK, TOKEN } from './define';

export default [
  ...links([
    {
      id: LINK,
      key: 'lyQXMain',
      opening: {
        id: 40,
        icon: 'candlebright',
        name: t('求仙路', 'Road of seekers'),
        desc: t('一烛一程，步步生光。', 'One candle, three floors, and whatever its light finds.'),
        door: [
          'lyLLMain',
          'seekers',
          t(
            '点上灯，走一程求仙路。伤会带着走，路要挑着走。',
            'Light your candle and set out. Wounds stay with you on this road, so choose each step well.',
          ),
        ],
      },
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
