import { FIRST_FIGHT_TALK } from '@/battle/flow/local/firstFightData';
import { EXlsName } from '@/config/xlsName';
import { previews as bossPacks } from '../activities/bossEvent/bossEvent';
import { parameters } from '../parameters';
import { azhao, guide } from '../shell/guides';
import { t } from '../table';

/** The dialogue between the two rounds of a new player's dream battle. */
export default guide(EXlsName.GLOBAL_GUIDE, FIRST_FIGHT_TALK, azhao, [
  [
    { does: 'text', text: t('那是刑天，没了头也不肯倒下。凭他们几个挡不住的。', 'That is Xingtian. He lost his head and would not fall. These four cannot hold him.') },
    { does: 'text', text: t('别怕，这是你的梦。唤一声应龙，他会来的！', 'Do not be afraid, this is your dream. Call for Yinglong, and he will come!') },
  ],
]); // prettier-ignore

/** A screen that previews a line-up adds its link here, with the own and the enemy monster team. */
export const previews = parameters({ shenMoPreview: [[3065, 79, 70], [3109, 80, 71], [3065101, 80, 71], [3065103, 90, 81], [3065106, 100, 91], ...bossPacks] }); // prettier-ignore
