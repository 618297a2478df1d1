/*
 * Opens the spirit veins to players: it defines the link with its rules, the screen's layer, and
 * the nut that squirrels work for. `VEINS_LINK` ties the parts together, since the link row, the
 * layer and the source of the nuts all use it. The trees and prices themselves are in trees.ts.
 */
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { VEINS_LINK } from '@/modes/veins/veinTypes';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { id, PINE_NUT } from './define';

/**
 * The layer and the `ITEM_MONITOR` row both use `id(1)`, so they have to change together. That row
 * lists the nuts and `XIAN_YU`. trees.ts uses `id(1)` as well, but for a text in another table, so
 * the two do not clash. The rule text promises behaviour such as recovery after midnight, and
 * needs an edit whenever that behaviour changes.
 */
export default [
  ...links([
    {
      id: VEINS_LINK,
      key: 'lyDTMainFD',
      opening: {
        id: 42,
        icon: 'squirrel',
        name: t('上古灵脉', 'Spirit veins'),
        desc: t('一根麻绳，两头松鼠。', 'One rope, and squirrels at both ends.'),
        door: [
          'lyXLMain',
          'spiritVeins',
          t(
            '山上的灵树醒了。派松鼠去拖，别让邻居抢了先。',
            'The trees on your mountain are awake. Send your squirrels before a neighbour does.',
          ),
        ],
      },
      name: t('上古灵脉', 'Spirit veins'),
      level: 55,
      source: t('遣松鼠拖灵树，果实归你', 'Send squirrels to drag the trees of your mountain home'),
      rule: t(
        '山上有六处灵树，树上结着各样灵果。派松鼠去拖，拖到山脚便归道友，不在线时它们也不停。\n别人也会派松鼠来抢：谁的松鼠多、精神足，树就往谁那边去。树被拖到山顶，便归了对方。你可以增派松鼠把它拖回来，也可以去别人的山头拖树。\n每次出动都会让松鼠疲倦，越倦越慢，午夜后恢复。\n缓行之树过些时辰自会离开，但旁人抢不走它。\n收下的树会填满树洞，满了便可取出其中的仙玉。',
        'Six trees grow on your mountain, and each bears something good. Send squirrels to pull: a tree that comes down to the foot is yours. They go on while you are away.\nOthers send their squirrels too. The tree slides towards whoever has more of them, and fresher ones; at the top it is lost. Send more to turn it round, or go and pull at the trees of others.\nEvery trip makes your squirrels tired, and tired ones are slow. They are fresh again after midnight.\nA walking tree leaves by itself after some hours, but nobody can rob it.\nEach tree that you win helps to fill the hollow tree with jade.',
      ),
    },
  ]),
  layers([layer('lyDTMainFD', VEINS_LINK, id(1))]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [PINE_NUT, EResourceId.XIAN_YU], pos: [[0, 0]] }]),
  ...items([
    {
      id: PINE_NUT,
      type: EBagType.MATERIAL,
      quality: 3,
      icon: 'acorn',
      name: t('灵松子', 'Spirit nut'),
      desc: t('松鼠们的工钱。攒够了，便有新的伙伴来投。', 'Squirrels work for these. With enough of them, another one will join you.'),
    },
  ]), // prettier-ignore
  foundAt(VEINS_LINK, [PINE_NUT]),
];
