// The last chapter has no area of its own. It ends the story, and then leads back past old friends up to the top level.
import { cores, jade, lamps, starSouls } from '../../social/tasks/goods';
import type { StoryChapter } from '../../social/tasks/mainLine';
import { t } from '../../table';
import { meetingTask } from './chapters';
import { emberSands } from './emberSands';
import { frostIsles } from './frostIsles';
import { jadeVale } from './jadeVale';
import type { Tale } from './tale';

const name = t('归途', 'The Way Home');

/**
 * Each visit is to the guide of an area, in the reverse order of the story. The first is due as soon as the last boss has
 * fallen, and the next ones about a day apart.
 */
const visits: [tale: Tale, area: number, level: number, line: string][] = [
  [frostIsles, 4, 1, t('万界的灯都亮了，故事到这里便讲完了。回家不必着急：一路修行，顺道看看老朋友。', 'Every lamp burns, and that is the end of the tale. Do not hurry home: train on the way, and call on old friends.')],
  [frostIsles, 3, 58, t('今年的梅花开得早。它们说夜里太亮，睡不着。', 'The plums are early this year. They say that the nights are too bright for sleeping.')],
  [frostIsles, 2, 61, t('船又认得路了，我倒闲了下来。正学钓鱼，鱼还不知道。', 'The ships know their way again, so I am learning to fish. The fish have not noticed yet.')],
  [frostIsles, 1, 65, t('春天来了，冻住的话全化开了。有一半是在谢你。', 'Spring has come, and all the frozen words have thawed. Half of them are thanks to you.')],
  [emberSands, 4, 68, t('那条龙总算睡着了，还打呼噜。满峡谷都嫌吵，可谁也不忍心叫醒他。', 'The dragon sleeps at last, and he snores. The whole gorge complains, yet nobody has the heart to wake him.')],
  [emberSands, 3, 71, t('树苗们睡了个好觉，一夜长了三寸。', 'The saplings have had a good night’s sleep, and are three inches taller for it.')],
  [emberSands, 2, 74, t('沙丘换了支曲子，是摇篮曲。我听了三晚，每次都没听到最后。', 'The dunes have a new song, a lullaby. I have listened for three nights and never heard the end of it.')],
  [emberSands, 1, 77, t('昨晚太阳落山，骆驼吓了一跳。我们给它讲了半夜，什么叫天黑。', 'The sun went down last night, and the camels took fright. It took us half the night to explain the dark to them.')],
  [jadeVale, 4, 81, t('门开着，风就把别处的消息带进来。三百年了，我头一回想出去走走。', 'The gate stands open, and the wind brings news. For the first time in three hundred years I feel like a walk.')],
  [jadeVale, 3, 85, t('松树们不再说你，又说起天气来了。看来是真的太平了。', 'The pines have stopped talking about you and gone back to the weather. It must be peace.')],
  [jadeVale, 2, 91, t('那位客人总算上岸了。他说，其实他只是喜欢坐船。', 'My passenger has gone ashore at last. It turns out that he just likes boats.')],
  [jadeVale, 1, 100, t('成了真仙也得吃饭。进来吧，灯一直给你留着。', 'Even a true immortal has to eat. Come in. We have kept the lamp lit for you.')],
]; // prettier-ignore

export const epilogue: StoryChapter = {
  name,
  tasks: visits.map(([{ worldId, chapters }, area, level, line], index) => {
    const [who, look] = chapters[area - 1]!.guide;
    return {
      ...meetingTask(worldId, area, { title: name, level, guide: [who, look, line] }),
      goods: [
        ...[jade(100), lamps(1 + Math.floor(index / 3))],
        ...[cores(3000 + 1000 * index), starSouls(2 + Math.floor(index / 2))],
      ],
    };
  }),
};
