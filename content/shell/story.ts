import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { EXlsName } from '@/config/xlsName';
import { GuideCloseMask } from '@/shell/guide/guideTypes';
import { mainTaskId } from '../social/tasks/mainLine';
import { t } from '../table';
import { targets } from './guidePaths';
import { azhao, guide } from './guides';
import { pointId } from './points';

const [HOME, WORLD, BAG] = [1, 3, 2005];
/** Leaves a step out once the first main task has been claimed. */
const untilFirstTask = [[pointId('mainTask'), mainTaskId(1, 1)]];

/** A new player dreams of a battle, wakes up, comes home and sets out into the world. */
export default guide(EXlsName.PLOT_GUIDE, 1, azhao, [
  [
    { does: 'fight', ext: EFightTypeExt.FIRST_FIGHT },
    {
      does: 'finger',
      stowStep: 'lyFightSuccess',
      button: GuideCloseMask,
      text: t(
        '好梦该醒了。总有一天，他们真会听你号令。',
        'Time to wake up. One day they will really answer your call.',
      ),
    },
  ],
  [
    {
      does: 'text',
      atLinkIds: HOME,
      text: t(
        '你醒了？我是阿照，替这座洞府守灯的狐狸。',
        'You are awake? I am Azhao, the fox who keeps the lamp in this cave.',
      ),
    },
    {
      does: 'text',
      text: t(
        '上一位主人出门寻道，说去去就回。灯油我添了三百年，等来的是你。',
        'The last master left to find the Way, and would be right back. Three hundred years of lamp oil later, here you are.',
      ),
    },
    {
      does: 'selector',
      text: t('你想问什么，就问吧。', 'Ask me anything you like.'),
      answers: [
        [
          t('他还会回来吗？', 'Will he come back?'),
          t(
            '会的吧。在那之前，灯总得有人看，屋子也总得有人住。',
            'I think so. Until then somebody should mind the lamp, and live in the house.',
          ),
        ],
        [
          t('洞里可有好东西？', 'Is there anything good in here?'),
          t('你倒爽快，我喜欢。有，还真有。', 'Straight to the point. I like that. As it happens, there is.'),
        ],
      ],
    },
    {
      does: 'text',
      text: t(
        '他留了两只匣子，说是给后来的人。我放进你的背包了。',
        'He left two caskets for whoever would come after him. I have put them into your bag.',
      ),
    },
  ],
  [
    {
      does: 'finger',
      atLinkIds: HOME,
      button: targets.bagButton.id,
      linkId: BAG,
      text: t('背包在这儿，打开看看。', 'Here is your bag. Have a look.'),
    },
    {
      does: 'finger',
      button: targets.casket.id,
      text: t('就是这对青木匣。', 'There they are, two caskets of green wood.'),
    },
    {
      does: 'finger',
      stowStep: 'lyItemDetailBox',
      button: targets.useCasket.id,
      text: t('三百年没人碰过它们了。', 'Nobody has touched them for three hundred years.'),
    },
  ],
  [
    {
      does: 'finger',
      stowStep: 'lyShowReward',
      button: GuideCloseMask,
      text: t('都归你了。点一下，收进背包。', 'All yours. Tap, and it goes into your bag.'),
    },
    {
      does: 'finger',
      atLinkIds: BAG,
      button: targets.closeBag.id,
      text: t(
        '往后得了什么，都在这里等你。\n咱们回去吧。',
        'Whatever you find will wait for you here. Let us go back.',
      ),
    },
  ],
  [
    {
      does: 'finger',
      atLinkIds: HOME,
      button: targets.homeTab.id,
      text: t(
        '这一排是你的五扇门，锁着的日后自会开。累了就点“洞府”回来。',
        'Five doors of yours, and the locked ones will open in time. When you are tired, tap Home.',
      ),
    },
    {
      does: 'finger',
      button: targets.worldTab.id,
      text: t(
        '山下的灯都灭了。带上火种，去万界看看吧。',
        'The lamps in the vale have gone out. Take a flame and go and see.',
      ),
    },
  ],
  [
    {
      does: 'finger',
      atLinkIds: WORLD,
      conditionType: untilFirstTask,
      button: targets.mainTask.id,
      text: t(
        '桃婆婆在等你。点一下任务，脚下自会认路。',
        'Granny Peach is waiting. Tap your task, and your feet will find the way.',
      ),
    },
    {
      does: 'finger',
      stowStep: 'worldEvent',
      button: targets.claimTask.id,
      text: t('她给你备了盘缠，收下吧。', 'She has put something by for your journey.'),
    },
  ],
  [
    { does: 'finger', stowStep: 'lyShowReward', button: GuideCloseMask },
    {
      does: 'text',
      atLinkIds: WORLD,
      text: t(
        '跟着任务走，或是点哪儿走哪儿。走得再远也别怕，这灯夜夜都亮着。',
        'Follow your task, or tap wherever you want to go. However far you walk, my lamp is lit every night.',
      ),
    },
  ],
]);
