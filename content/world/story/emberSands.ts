import { t } from '../../table';
import type { Tale } from './tale';

// prettier-ignore
export const emberSands: Tale = {
  worldId: 2,
  desc: t('黄沙埋了古道，只有绿洲还记得驼铃的声音。', 'Sand has buried the old road, and only the oases remember the caravans.'),
  chapters: [
    {
      level: 14,
      guide: [t('驼队娜依', 'Nayi'), 'sun-priest', t('这里的太阳四十天没落了。有人把所有的火都收到了天上。', 'The sun has not set here for forty days. Somebody has gathered all fire into the sky.')],
      clue: [t('火石', 'Flint'), 'crystal-cluster', t('只有埋在沙下的火石还记得怎么打火。', 'Only the flints that lie under the sand still remember how to spark.')],
      foe: [t('沙蟒', 'Sand python'), 6101, t('它盘在井口乘凉，全镇只好渴着。', 'It has coiled around the well to keep cool, so the whole town goes thirsty.')],
      hall: [t('月牙驿', 'Crescent Inn'), t('掌柜每晚照旧挂灯，哪怕没有晚上。', 'The landlord hangs out his lamp each evening, though no evening comes.')],
      boss: [t('赤蛛娘', 'Red Widow'), 4101, t('她在峡口结网，专捕海市蜃楼。', 'She has spun her web across the canyon, and catches mirages in it.')],
    },
    {
      level: 20,
      guide: [t('盲琴师', 'The blind lutenist'), 'lutenist', t('沙丘在唱一支送葬的曲子。我听了很久，是唱给黑夜的。', 'The dunes are singing a dirge. I have listened for a long time. It is for the night.')],
      clue: [t('残谱', 'Torn score'), 'scroll-unfurled', t('曲子还有下半阕，被风撕走了。', 'The song has a second half, which the wind tore away.')],
      foe: [t('鬼卒', 'Ghost soldier'), 1301, t('没人告诉他，那场仗八百年前就打完了。', 'Nobody has told him that the war ended eight hundred years ago.')],
      hall: [t('鸣沙祠', 'Dune Shrine'), t('每天被沙埋一次，每天被风挖出来。', 'The sand buries it every day, and every day the wind digs it out.')],
      boss: [t('逐日客', 'Sun Chaser'), 2201, t('他终于追上了太阳，从此不肯放它走。', 'He caught up with the sun at last, and now he will not let it go.')],
    },
    {
      level: 26,
      guide: [t('胡杨翁', 'Old Poplar'), 'tree-face', t('生千年，立千年，倒千年。我不急，可树苗们等不起。', 'A thousand years to live, to stand and to lie. I am in no hurry, but the saplings are.')],
      clue: [t('金乌羽', 'Sun feather'), 'feather', t('落在林里的羽毛还烫手。顺着它们，就能找到巢。', 'The feathers in the wood are still hot. Follow them and you will find the nest.')],
      foe: [t('火鸦', 'Fire crow'), 4401, t('它把人间的灯火一粒粒衔上了天。', 'It carried the flames of the world up to the sky, one beakful at a time.')],
      hall: [t('千佛窟', 'Painted Grotto'), t('壁画里的人，都转过身去躲太阳了。', 'All the figures in the murals have turned their backs to the sun.')],
      boss: [t('炎狮王', 'Flame Lion'), 4301, t('它的鬃毛，是一万盏偷来的灯。', 'His mane is made of ten thousand stolen lamps.')],
    },
    {
      level: 32,
      guide: [t('铸灯匠', 'The lampsmith'), 'lightning-mask', t('峡底那条龙睁眼为昼，闭眼为夜。它不敢睡，你去问问为什么。', 'It is day when the dragon in the gorge opens his eyes, and night when he shuts them. He dares not sleep. Ask him why.')],
      clue: [t('龙鳞', 'Dragon scale'), 'dragon-spiral', t('鳞片内侧结着霜。在这种地方。', 'There is frost on the inside of these scales. Here, of all places.')],
      foe: [t('罗刹女', 'Rakshasi'), 1201, t('她奉命在龙耳边，日夜讲同一个噩梦。', 'She was sent to whisper the same nightmare into the dragon’s ear, day after day.')],
      hall: [t('焚天关', 'Skyfire Pass'), t('过了此关，风里就有海的味道。', 'Beyond this pass the wind smells of the sea.')],
      boss: [t('烛九之影', 'Shadow of Zhujiu'), 4201, t('它怕一闭眼，北海的长夜就会漫过来。让它歇歇吧。', 'He fears that the long night of the north will flood in if he blinks. Let him rest.')],
    },
  ],
  places: {
    city: [t('金沙城', 'Goldsand'), t('水比酒贵，酒比金贵。', 'Water costs more than wine here, and wine more than gold.')],
    field: [t('火枣园', 'Date Grove'), t('枣子摘下来就是烤熟的。', 'The dates come off the tree already roasted.')],
    mine: [t('赤铜矿', 'Copper Pit'), t('不用炉子，晒一晒就化了。', 'No furnace is needed. The sun does the smelting.')],
    spring: [t('不涸泉', 'Undying Spring'), t('只有一碗水，却从没被喝干过。', 'It holds a single bowlful and has never been emptied.')],
    tower: [t('赤巫塔', 'Red Tower'), t('方圆百里，只有它有影子。', 'The only thing for a hundred miles that casts a shadow.')],
    cave: [t('流火洞天', 'Ember Cave'), t('进去的人都说，里面比外面凉快。', 'Those who went in say that it is cooler than outside.')],
  },
  friend: {
    who: [t('镖师铁三', 'Escort Tie'), 'samurai-helmet', t('刀在沙里磨没了，镖还得送。匀我几块铁吧。', 'The sand has worn my blade away, and the cargo is still due. Can you spare some iron?')],
    wants: [3101, 10],
    rival: [t('劫镖虎', 'Bandit tiger'), 6201, t('刀刚打好，劫镖的就到了。你说巧不巧。', 'The blade is hardly cold and here comes the robber. What luck.')],
  },
  pedlar: [t('胡商萨宝', 'Trader Sabao'), 'trader', t('走了三万里，就为给你这个价。', 'I walked ten thousand miles just to offer you this price.'), t('骆驼听了这价钱直摇头。\n趁它还没劝住我，快买。', 'My camel shook its head at these prices. Buy before it talks me round.')],
  sights: { pedlar: 'magic-lamp.gold', spring: 'well', encounter: 'floating-ghost' },
  encounter: {
    who: [t('蜃中人', 'The mirage'), 'floating-ghost', t('海市里有人朝你招手。他说你才是幻影，并愿意打个赌。', 'Somebody waves from inside a mirage. He says that you are the illusion, and offers to bet on it.')],
    answers: [t('押上仙石', 'Take the bet'), t('一笑而过', 'Laugh and go on')],
  },
};
