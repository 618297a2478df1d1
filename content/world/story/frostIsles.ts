import { t } from '../../table';
import type { Tale } from './tale';

// prettier-ignore
export const frostIsles: Tale = {
  worldId: 3,
  desc: t('冰海上的群岛。这里的长夜，是万界黑暗的源头。', 'Islands in a frozen sea. Their long night is where the darkness began.'),
  chapters: [
    {
      level: 38,
      guide: [t('雪渡娘', 'The snow pilot'), 'snow-pilot', t('小声些。这里的话一出口就冻住，要到春天才听得见。', 'Speak softly. Words freeze here as they leave the mouth, and are not heard until spring.')],
      clue: [t('冻住的话', 'Frozen words'), 'snowflake-2', t('上一位点灯人留了口信。捂在手里，就能听见。', 'The last lamplighter left a message. Warm it in your hands and you will hear it.')],
      foe: [t('冰鲛', 'Ice mermaid'), 5101, t('她的歌让人只想在雪里躺一会儿。', 'Her song makes you want to lie down in the snow for just a moment.')],
      hall: [t('落雪村', 'Snowfall Hamlet'), t('家家窗台都留着放灯的空位。', 'Every windowsill keeps an empty place for a lamp.')],
      boss: [t('负岛玄龟', 'Isle Bearer'), 5301, t('桥没有断，是它把岛驮走了。', 'The bridge is not broken. He has walked off with the island.')],
    },
    {
      level: 44,
      guide: [t('守塔人', 'The light keeper'), 'keeper', t('那位点灯人来过。她点亮了每一座岛，然后往月亮去了。', 'The lamplighter was here. She lit every island, and then she set out for the moon.')],
      clue: [t('旧灯笼', 'Old lantern'), 'old-lantern', t('她一路留下的灯笼，样式你很眼熟。', 'She left lanterns along her way. You have seen their pattern before.')],
      foe: [t('忘川船婆', 'Ferrywoman'), 1101, t('船钱是一段记忆，她专挑暖和的拿。', 'Her fare is one memory, and she always picks a warm one.')],
      hall: [t('寒灯祠', 'Lantern Shrine'), t('供着一盏冰做的灯，火苗也是冰的。', 'It holds a lamp of ice, with a flame of ice.')],
      boss: [t('覆海龙王', 'Sea Dragon King'), 5201, t('他把海冻住，免得再有人去而不返。', 'He froze the sea, so that nobody else could leave and not come back.')],
    },
    {
      level: 49,
      guide: [t('梅仙', 'The plum fairy'), 'medusa-head', t('她在我树下坐了一夜，说家里还有个小狐狸替她看灯。', 'She sat under my tree all night, and spoke of a little fox who minds her lamp at home.')],
      clue: [t('落梅', 'Plum blossom'), 'lotus-flower', t('她踏过的雪上，都开了花。', 'Wherever she stepped, the snow has come into flower.')],
      foe: [t('风鹿', 'Wind deer'), 3301, t('它跟在人后，把脚印一个个吹平。', 'It follows travellers and blows away their footprints.')],
      hall: [t('梅影观', 'Plum Cloister'), t('没有梅树，墙上却满是梅影。', 'There is no plum tree, yet its shadow covers every wall.')],
      boss: [t('雪狐太后', 'Snow Dowager'), 3101, t('她认得你灯里的火，却还要试试你配不配。', 'She knows the flame in your lamp, and means to find out whether you deserve it.')],
    },
    {
      level: 54,
      guide: [t('点灯人', 'The lamplighter'), 'dazuo', t('你来了。我用自己替这点火挡了三百年的风，手臂实在有些酸了。', 'There you are. I have shielded this flame for three hundred years, and my arms are a little tired.')],
      clue: [t('月魄', 'Moon shard'), 'floating-crystal', t('月亮本是最大的一盏灯。把碎片捡回来。', 'The moon was the greatest lamp of all. Bring back its pieces.')],
      foe: [t('长夜使', 'Herald of Night'), 3201, t('它带来最后通牒，可天太黑，谁也读不了。', 'It brings an ultimatum, but it is too dark for anyone to read it.')],
      hall: [t('广寒宫', 'Moon Palace'), t('此灯一亮，万界的夜都有了尽头。', 'Once this lamp burns, every night in every world will have an end.')],
      boss: [t('无首战神', 'The Headless God'), 7301, t('他看不见光，便不许别人看见。打完这一仗，就回家。', 'He cannot see the light, so he allows it to nobody. One more battle, and then home.')],
    },
  ],
  places: {
    city: [t('不夜城', 'Everlight'), t('名字是很久以前起的。', 'It was named a long time ago.')],
    field: [t('雪莲圃', 'Lotus Garden'), t('越冷，开得越好。', 'The colder it gets, the better they bloom.')],
    mine: [t('寒玉矿', 'Frost Jade Mine'), t('分不清是玉是冰的，就带回家等一等。', 'If you cannot tell jade from ice, take it home and wait.')],
    spring: [t('暖玉泉', 'Warm Spring'), t('全岛的猴子都泡在里面。', 'Every monkey on the island is sitting in it.')],
    tower: [t('玄巫塔', 'Black Tower'), t('塔尖挂着一角极光。', 'A corner of the aurora has caught on its spire.')],
    cave: [t('冰魄洞天', 'Glacier Cave'), t('冰里封着还没发生的事。', 'Its ice holds things that have not happened yet.')],
  },
  friend: {
    who: [t('钓雪翁', 'Angler Xue'), 'angler', t('钓了六十年，就差一点好饵。灵草最好。', 'Sixty years of fishing, and all I lack is good bait. Spirit herbs would do.')],
    wants: [3104, 20],
    rival: [t('上钩的蛟', 'The catch'), 5201, t('上钩了！快，搭把手，它比船大！', 'A bite! Quick, lend a hand, it is bigger than the boat!')],
  },
  pedlar: [t('卖炭婆', 'Charcoal Granny'), 'granny', t('炭卖完了，别的倒还有些。', 'The charcoal is sold out, but I have a few other things.'), t('手冷揣块炭，心冷来买货。\n挑一样吧，孩子。', 'For cold hands, a warm stone. For a cold heart, a bargain. Come, child.')],
  sights: { pedlar: 'coal-pile.ember', spring: 'monkey', encounter: 'rabbit' },
  encounter: {
    who: [t('捣药兔', 'Moon rabbit'), 'rabbit.pale', t('一只兔子抱着空药臼，坐在路当中。它已经三百年没领到工钱了。', 'A rabbit sits in the road with an empty mortar. It has not been paid for three hundred years.')],
    answers: [t('补上工钱', 'Pay its wages'), t('陪它坐坐', 'Sit with it')],
  },
};
