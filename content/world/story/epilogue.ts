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

/** Each visit is to the guide of an area. The first is due as soon as the last boss has fallen. */
const visits: [tale: Tale, area: number, level: number, line: string][] = [
  [frostIsles, 4, 1, t('万界的灯都亮了，故事到这里便讲完了。回家不必着急：一路修行，顺道看看老朋友。', 'Every lamp burns, and that is the end of the tale. Do not hurry home: train on the way, and call on old friends.')],
  [frostIsles, 1, 58, t('春天来了，冻住的话全化开了。有一半是在谢你。', 'Spring has come, and all the frozen words have thawed. Half of them are thanks to you.')],
  [emberSands, 3, 68, t('树苗们睡了个好觉，一夜长了三寸。', 'The saplings have had a good night’s sleep, and are three inches taller for it.')],
  [jadeVale, 2, 82, t('那位客人总算上岸了。他说，其实他只是喜欢坐船。', 'My passenger has gone ashore at last. It turns out that he just likes boats.')],
  [jadeVale, 1, 100, t('成了真仙也得吃饭。进来吧，灯一直给你留着。', 'Even a true immortal has to eat. Come in. We have kept the lamp lit for you.')],
]; // prettier-ignore

export const epilogue: StoryChapter = {
  name,
  tasks: visits.map(([{ worldId, chapters }, area, level, line], index) => {
    const [who, look] = chapters[area - 1]!.guide;
    return {
      ...meetingTask(worldId, area, { title: name, level, guide: [who, look, line] }),
      goods: [jade(100), lamps(1 + index), cores(3000 * (1 + index)), starSouls(2 + index)],
    };
  }),
};
