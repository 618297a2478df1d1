import type { Goods } from '@/config/tables';
import type { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { t, type LinkId } from '../../table';
import { tasks } from './define';
import {
  breathPills,
  cores,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  starSouls,
  stones,
  thresholdStones,
  travel,
} from './goods';

const id = idsOf('social');

/** A step pays `prize` times its number, and jade. "#" in the text stands for the target. */
type Series = [point: EPointKey, linkId: LinkId, targets: number[], prize: Goods, desc: string];

const series: Series[] = [
  ['actorLevel', 'lyXLMain', [5, 10, 20, 30, 40, 50, 60, 80, 100, 120, 150], breathPills(1), t('修为达到#级', 'Reach level #')],
  ['ce', 'lySMMain', [10_000, 30_000, 100_000, 300_000, 1_000_000], stones(10000), t('战力达到#', 'Reach a power of #')],
  ['loginDay', 'lyDFMain', [2, 7, 14, 30, 60, 100, 365], lanterns(2), t('累计登录#天', 'Log in on # days')],
  ['cardLevel', 'lySMMain', [10, 20, 40, 60, 80, 100, 120, 140, 170], cores(200), t('一位神魔升至#级', 'Raise a card to level #')],
  ['anyCard', 'lyDFRecruit', [10, 50, 100, 300, 1000], lanterns(2), t('累计召唤#次', 'Summon # times')],
  ['seniorCard', 7407, [10, 30, 100, 300], lamps(1), t('高级召唤#次', 'Summon from the Nine Depths # times')],
  ['campTower', 'lyLLClimbingTower', [5, 10, 20, 30, 50], thresholdStones(15), t('通天塔通关第#层', 'Clear floor # of the Tower to heaven')],
  ['xinMo', 'lyXinMoChallenge', [3, 10, 20, 30], breathPills(1), t('战胜第#个心魔', 'Overcome heart demon #')],
  ['lianDan', 'lyMakeMain', [5, 20, 50, 200], herbs(10), t('累计炼丹#次', 'Brew # batches of pills')],
  ['lianQi', 'lyMakeMain:1', [5, 20, 50, 200], iron(10), t('累计炼器#次', 'Forge # pieces of gear')],
  ['shenQiLevel', 'lySQMain', [5, 10, 20, 30], starSouls(2), t('一件神器升至#级', 'Raise an artifact to level #')],
  ['dispatchTaskNum', 'lyMissionsMain', [5, 30, 100, 300], travel(1000), t('累计完成派遣#次', 'Complete # dispatches')],
  ['shopBuy', 'lyShangHuiMain', [5, 30, 100, 300], stones(10000), t('在商会累计购买#次', 'Buy # times in shops')],
  ['xianYuSpend', 'lyShangHuiMain', [1000, 5000, 20_000, 100_000], lamps(1), t('累计消耗#仙玉', 'Spend # immortal jade')],
  ['payDay', 'lyCZMain', [2, 7, 30], lamps(2), t('累计充值#天', 'Recharge on # days')],
]; // prettier-ignore

export default tasks(
  series.flatMap(([key, linkId, targets, [item, num], desc], index) =>
    targets.map((para, step) => ({
      id: id(2000 + 20 * index + step),
      type: ETaskType.ACHIEVE,
      subType: index + 1,
      point: pointId(key),
      para,
      linkId,
      goods: [jade(20 * (step + 1)), [item, num * (step + 1)]],
      text: { desc: desc.replaceAll('#', para.toLocaleString('en')) },
    })),
  ),
);
