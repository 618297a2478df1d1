// The last chapter has no area of its own. It ends the story, leads back home past old friends, and then calls on them
// again and again, up to the top level.
import type { EPointKey } from '@/shell/points/pointKeys';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { conditionOf, pointId } from '../../shell/points';
import { cores, jade, lamps, starSouls } from '../../social/tasks/goods';
import type { StoryChapter } from '../../social/tasks/mainLine';
import { phrase, t, type LinkId } from '../../table';
import { meetingTask, taskText } from './chapters';
import { emberSands } from './emberSands';
import { frostIsles } from './frostIsles';
import { jadeVale } from './jadeVale';
import type { Tale } from './tale';

const name = t('归途', 'The Way Home');

type Step = Omit<StoryChapter['tasks'][number], 'goods'>;

/** Asks for a level and a visit to the guide of an area. */
function visit({ worldId, chapters }: Tale, area: number, level: number, line: string): Step {
  const [who, look] = chapters[area - 1]!.guide;
  return meetingTask(worldId, area, { title: name, level, guide: [who, look, line] });
}

/** The guide of an area asks for something that takes an ordinary player a day or two. Only what is done from then on counts. */
function favour(tale: Tale, area: number, deed: EPointKey, times: number, linkId: LinkId, line: string): Step {
  return {
    ...visit(tale, area, 1, line),
    mode: EGlobalTaskFinishMode.PROGRESS,
    point: pointId(deed),
    para: times,
    linkId,
    text: taskText(name, line, phrase(conditionOf(deed), times)),
  };
}

/**
 * The visits follow the story's order backwards. The first is due as soon as the last boss has fallen, and the next ones
 * about a day apart. Where a level takes longer, favours fill the days in between. After the homecoming there is something
 * to do every few days, for as long as levels last.
 */
const steps: Step[] = [
  visit(frostIsles, 4, 1, t('万界的灯都亮了，故事到这里便讲完了。回家不必着急：一路修行，顺道看看老朋友。', 'Every lamp burns, and that is the end of the tale. Do not hurry home: train on the way, and call on old friends.')),
  visit(frostIsles, 3, 58, t('今年的梅花开得早。它们说夜里太亮，睡不着。', 'The plums are early this year. They say that the nights are too bright for sleeping.')),
  visit(frostIsles, 2, 61, t('船又认得路了，我倒闲了下来。正学钓鱼，鱼还不知道。', 'The ships know their way again, so I am learning to fish. The fish have not noticed yet.')),
  visit(frostIsles, 1, 65, t('春天来了，冻住的话全化开了。有一半是在谢你。', 'Spring has come, and all the frozen words have thawed. Half of them are thanks to you.')),
  visit(emberSands, 4, 68, t('那条龙总算睡着了，还打呼噜。满峡谷都嫌吵，可谁也不忍心叫醒他。', 'The dragon sleeps at last, and he snores. The whole gorge complains, yet nobody has the heart to wake him.')),
  visit(emberSands, 3, 71, t('树苗们睡了个好觉，一夜长了三寸。', 'The saplings have had a good night’s sleep, and are three inches taller for it.')),
  visit(emberSands, 2, 74, t('沙丘换了支曲子，是摇篮曲。我听了三晚，每次都没听到最后。', 'The dunes have a new song, a lullaby. I have listened for three nights and never heard the end of it.')),
  visit(emberSands, 1, 77, t('昨晚太阳落山，骆驼吓了一跳。我们给它讲了半夜，什么叫天黑。', 'The sun went down last night, and the camels took fright. It took us half the night to explain the dark to them.')),
  favour(emberSands, 1, 'dispatchTaskNum', 8, 'lyMissionsMain', t('天一黑，骆驼就不肯走了。货堆了一院子，能派些人手替我送送吗？', 'The camels refuse to walk in the dark, and the yard is full of parcels. Could you send some of your people?')),
  visit(jadeVale, 4, 81, t('门开着，风就把别处的消息带进来。三百年了，我头一回想出去走走。', 'The gate stands open, and the wind brings news. For the first time in three hundred years I feel like a walk.')),
  favour(jadeVale, 4, 'shenYouNum', 9, 'lySYRewards', t('可我只认得门口这三步路。你神游时替我多看看，回来说说哪条好走。', 'But I only know the three steps before my gate. On your god travels, look for a road that is kind to old knees.')),
  visit(jadeVale, 3, 85, t('松树们不再说你，又说起天气来了。看来是真的太平了。', 'The pines have stopped talking about you and gone back to the weather. It must be peace.')),
  favour(jadeVale, 3, 'lianDan', 8, 'lyMakeMain', t('太平了，人人都有空生病。我采药，你来炼丹，好不好？', 'Now that there is peace, everybody has time to fall ill. I will pick the herbs if you brew the pills.')),
  favour(jadeVale, 3, 'lunJianWinNum', 10, 'lyLLArenaNormalMain', t('松树们打了赌，赌你论剑能赢几场。我押了一篮子灵芝，你可别输。', 'The pines are betting on your duels. I have put a whole basket of mushrooms on you, so please win.')),
  visit(jadeVale, 2, 91, t('那位客人总算上岸了。他说，其实他只是喜欢坐船。', 'My passenger has gone ashore at last. It turns out that he just likes boats.')),
  favour(jadeVale, 2, 'daYuNum', 150, 'lyDYZSMain', t('船空了，水妖倒想上来坐坐。我不载没有脚的客人，你去同它们说说。', 'Now the boat is empty, and the monsters of the flood want a ride. I take nobody without feet. Have a word with them.')),
  favour(emberSands, 4, 'xinMoNum', 12, 'lyXinMoChallenge', t('给桃婆婆的灯打好了。提它的人心里得干净，不然灯会打嗝。先去会会你的心魔。', 'Granny Peach’s lamp is ready. It hiccups if its bearer has something on his mind, so see to your heart demons first.')),
  favour(emberSands, 2, 'compassNum', 40, 'lyLPMain', t('摇篮曲就差一个尾音。罗盘转起来的声音正合适，多转几回，让我记下来。', 'The lullaby lacks its last note. A turning compass has just the right one. Turn yours until I have it by heart.')),
  favour(frostIsles, 3, 'relic', 10, 'lyQXMain', t('我想给桃树寄一枝梅花。求仙路上的雪还没人踩开，你先走一走。', 'I would like to send the peach trees a branch of plum, but the Road of seekers is deep in snow. Would you tread it?')),
  favour(frostIsles, 2, 'campTowerNum', 12, 'lyLLClimbingTower', t('我守了一辈子塔，从没上过别人的塔。去通天塔看看，他们的灯擦得亮不亮。', 'I have kept a tower all my life and never climbed another. Go up the one to heaven. Do they polish their lamps?')),
  visit(jadeVale, 1, 100, t('成了真仙也得吃饭。进来吧，灯一直给你留着。', 'Even a true immortal has to eat. Come in. We have kept the lamp lit for you.')),
  favour(emberSands, 1, 'lianQi', 8, 'lyMakeMain:1', t('骆驼要换新铃铛，得是能赶走瞌睡的那种。你炉子里还有空吗？', 'The camels want new bells, the kind that keeps a driver awake. Is there room in your forge?')),
  visit(jadeVale, 2, 102, t('那位客人想跟我学撑船。我说好，先学会下船。', 'My old passenger wants to learn the trade. The first lesson is how to get off the boat.')),
  favour(frostIsles, 1, 'compassNum', 60, 'lyLPMain', t('冰一化，航路全变了样。罗盘多转几回，帮我重画一张海图吧。', 'The ice has melted and taken my sea lanes with it. Turn your compass for me, and we will draw a new chart.')),
  visit(emberSands, 3, 104, t('你又高了一截。树也是这样，自己总是最后才知道。', 'You have grown again. It is the same with trees. They are always the last to notice.')),
  favour(jadeVale, 4, 'buZhouNum', 20, 'lyBZSMain', t('我走到不周山脚下了！就是台阶高了些。你先上去，看看风景值不值。', 'I have walked all the way to Mount Buzhou! But the steps are high. Go up for me. Is the view worth it?')),
  visit(frostIsles, 4, 107, t('手臂早不酸了，倒是闲得慌。昨晚我又把月亮擦了一遍。', 'My arms have stopped aching, and I am so idle that I polished the moon again last night.')),
  favour(emberSands, 2, 'xinMoNum', 15, 'lyXinMoChallenge', t('新曲子一到结尾，我就抢拍子，大概是怕它完。你常会心魔，教教我怎么不怕。', 'I rush the end of my new song, since I fear that it will be over. You know how to face such things. Show me.')),
  visit(emberSands, 4, 110, t('给你打了盏新灯，不用油，也不用火，见了老朋友自己会亮。', 'I have made you a new lamp. It needs no oil and no flame. It lights up when a friend comes by.')),
  favour(jadeVale, 3, 'shenYouNum', 20, 'lySYRewards', t('有种草只长在没人踩过的地方。你神游时不留脚印，替我找找看。', 'One herb only grows where nobody has trodden. God travel leaves no footprints, so would you look for it?')),
  visit(frostIsles, 3, 113, t('那枝梅花在桃溪活了。桃树们也学它冬天开花，冻得直哆嗦。', 'My branch of plum has taken root in Peach Village. Now the peach trees flower in winter too, and shiver.')),
  visit(frostIsles, 2, 116, t('来了个小姑娘要学守塔。我问她怕不怕黑，她说，是黑怕她。', 'A girl has come to learn my trade. I asked whether she is afraid of the dark. She says that it is afraid of her.')),
  visit(emberSands, 2, 120, t('曲子写完了。最后一个音很轻，要走到跟前才听得见。', 'The song is finished. Its last note is so soft that you have to come close to hear it.')),
  visit(jadeVale, 3, 125, t('松树说，你走路已经没有声音了。它们说这话时，声音也很小。', 'The pines say that your steps make no sound any more. They said it in a whisper.')),
  visit(frostIsles, 1, 130, t('有句话冻了三百年，今早化了，是“路上小心”。我想，是留给你的。', 'Some words thawed this morning after three hundred years. “Take care on the road.” They must be for you.')),
  visit(emberSands, 1, 136, t('骆驼忘不了谁的气味。我还没看见你，它们就都站起来了。', 'Camels never forget a smell. They were all on their feet before I had even seen you.')),
  visit(jadeVale, 4, 143, t('万界走遍了，我又回来守门。不过这回，门是开着守的。', 'I have seen all ten thousand worlds, and now I am back at my gate. But this time I keep it open.')),
  visit(jadeVale, 1, 150, t('听说你跟天地一般大了？那也得先洗手。灯还亮着，饭也还热着。', 'They say that you are as vast as heaven and earth. Wash your hands all the same. The lamp is lit, and supper is warm.')),
]; // prettier-ignore

export const epilogue: StoryChapter = {
  name,
  tasks: steps.map((step, index) => ({
    ...step,
    goods: [
      jade(100),
      lamps(1 + Math.floor(index / 5)),
      cores(3000 + 600 * index),
      starSouls(2 + Math.floor(index / 4)),
    ],
  })),
};
