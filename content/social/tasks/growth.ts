import type { Goods } from '@/config/tables';
import type { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { scrollOf } from '../../items/crafting/recipes';
import { parameters } from '../../parameters';
import { pointId } from '../../shell/points';
import { t, type LinkId } from '../../table';
import { tasks } from './define';
import {
  breathPills,
  choiceCaskets,
  cores,
  jade,
  lamps,
  lanterns,
  rootPills,
  starSouls,
  stones,
  thresholdStones,
} from './goods';

const id = idsOf('social');

/** The fox shows beginners the way, and joins them at the end. */
const AZURE_FOX = 3101;
export const guide = parameters({ beginnerCard: AZURE_FOX });

const firstSteps: [number: number, point: EPointKey, target: number, linkId: LinkId, goods: Goods[], desc: string][] = [
  [3000, 'loginDay', 1, 'lyDFMain', [lanterns(5), stones(5000)], t('踏入仙途', 'Set foot on the path')],
  [3001, 'anyCard', 5, 'lyDFRecruit', [stones(8000), cores(200)], t('召唤5次', 'Summon 5 times')],
  [3002, 'cardLevel', 5, 'lySMMain', [stones(10000), rootPills(3)], t('一位神魔升至5级', 'Raise a card to level 5')],
  [3003, 'actorLevel', 5, 'lyXLMain', [lanterns(5), jade(50)], t('修为达到5级', 'Reach level 5')],
  [3004, 'campTower', 3, 'lyLLClimbingTower', [cores(500), stones(20000)], t('通天塔通关第3层', 'Clear floor 3 of the Tower to heaven')],
  [3005, 'actorLevel', 10, 'lyXLMain', [lamps(3), breathPills(2), [scrollOf(1), 1]], t('修为达到10级', 'Reach level 10')],
  [3006, 'cardLevel', 20, 'lySMMain', [thresholdStones(40), stones(30000)], t('一位神魔升至20级', 'Raise a card to level 20')],
  [3007, 'lianDan', 1, 'lyMakeMain', [breathPills(3), jade(100)], t('炼成第一炉丹', 'Brew your first pills')],
  [3008, 'actorLevel', 20, 'lyXLMain', [[50000 + AZURE_FOX, 1], lamps(5), jade(200)], t('修为达到20级', 'Reach level 20')],
]; // prettier-ignore

export const beginners = tasks(
  firstSteps.map(([number, key, para, linkId, goods, desc]) => ({
    id: id(number),
    type: ETaskType.NEW_FU_LI,
    point: pointId(key),
    para,
    linkId,
    goods,
    text: { desc },
  })),
);

export const roadOfStars = tasks(
  [6, 7, 8, 9, 10].map((stars, index) => ({
    id: id(3094 + stars),
    type: ETaskType.UP_STAR,
    point: pointId('maxStar'),
    para: stars,
    linkId: 'lySMMain',
    goods: [starSouls(5 * (index + 1)), lamps(index + 1), index % 2 ? choiceCaskets(1) : jade(100 * (index + 1))],
    text: { desc: t(`一位神魔升至${stars}星`, `Raise a card to ${stars} stars`) },
  })),
);
