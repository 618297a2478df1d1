// Where the duellists sit: two in each world, every day.
import { DUELS } from '@/modes/miniGames/duel/duelTypes';
import { EEventCondition, EWorldEventBaseType } from '@/world/worldTypes';
import { idsOf } from '../../../ids';
import { stones } from '../../../social/tasks/goods';
import { t } from '../../../table';
import { figure } from '../../../world/maps/models';
import { spots } from '../../../world/maps/sites';
import { event, visitor } from '../../../world/story/placing';
import { TALLY } from '../tally';

const id = idsOf('miniGames');

/** Each sits at the last spot of his area. */
const people: [duellist: number, worldId: number, area: number, name: string, look: string, desc: string][] = [
  [1, 1, 2, t('茶寮老掌柜', 'Teahouse keeper'), 'old-man', t('输赢都有茶喝。坐下来，我教你认牌。赢不赢，我都送你一张。', 'Win or lose, there is tea. Sit down, and I will teach you the cards. One of them is yours either way.')],
  [2, 1, 3, t('杂耍人阿六', 'Liu the juggler'), 'juggler', t('我的牌从不躺着等人来翻。接得住，就归你一张。', 'My cards never lie still to be turned. Keep up with me, and you may keep one.')],
  [3, 2, 2, t('养蜂寡妇', 'The beekeeper'), 'woman-elf-face', t('别贴着我的牌坐，它们怕生。走的时候带一张，小心刺。', 'Do not sit close to my cards. They are shy of strangers. Take one when you leave, and mind the sting.')],
  [4, 2, 3, t('种树的和尚', 'Planting monk'), 'monk-face', t('不急，让它们再长一会儿。牌和树一样，分出一枝才长得旺。', 'No hurry. Let them grow a little. Cards are like trees: give a cutting away, and they thrive.')],
  [5, 3, 2, t('守门老将', 'The old gate captain'), 'warlord-helmet', t('我守了四十年城门，一张牌也守得住。你若肯坐满一局，送你一张。', 'I held a gate for forty years. I can hold a card. Play to the end, and I will give you one.')],
  [6, 3, 3, t('无影客', 'The guest without a shadow'), 'cowled', t('灯下只有你的影子？那正好，我们少一个人偷看。', 'Only you cast a shadow here? Good. That is one less to look at our cards.')],
]; // prettier-ignore

export default people.flatMap(([duellist, worldId, area, name, look, desc]) => {
  const npcId = id(39999 + duellist);
  return [
    ...visitor(npcId, name, figure(look), desc, spots(worldId, area).at(-1)!),
    ...event(
      {
        id: npcId,
        type: EWorldEventBaseType.INTERACT,
        quality: 4,
        position: npcId,
        daily: 1,
        link: DUELS,
        name,
        desc,
      },
      [
        {
          label: t('入座对弈', 'Sit down to play'),
          needType: EEventCondition.TIDEMARK_PAI,
          needPara: duellist,
          goods: [stones(30_000 * worldId), [TALLY, 1]],
        },
      ],
    ),
  ];
});
