import { CAMPTYPE } from '@/cards/cardTypes';
import { t } from '../../table';
import { CHILL, COURAGE, INCENSE } from './finds';
import {
  blessing,
  box,
  cardFlip,
  curse,
  fight,
  find,
  fishing,
  hurt,
  offer,
  quiz,
  toil,
  withCamp,
  type WorldPlots,
} from './plot';

// prettier-ignore
export const islePlots: WorldPlots = {
  halls: [
    {
      title: t('窗台上的空位', 'The Empty Sills'),
      opening: t('村里的灯不是灭了，是让出海的人带走了。没有人肯点新的，怕他们回来认不出家。', 'The village lamps did not go out; the fishermen took them to sea. Nobody will light new ones, in case the men should not recognise their homes.'),
      first: ['hole', 'widow'],
      scenes: {
        hole: [1, fishing, t('去冰窟窿边', 'Go to the ice hole'), t('冰下很深的地方，有一串小小的光在绕圈。', 'Far below the ice, a string of small lights is going round in circles.'), 'ice'],
        widow: [2, box, t('敲开最后一户', 'Knock at the last house'), t('老人拿出备了多年的谢礼：“我夜里听得见桨声。就在冰底下，一圈一圈的。”', 'An old woman brings out a reward that she has kept for years. “I hear their oars at night. Under the ice, round and round.”')],
        ice: [3, toil, t('凿开冰面', 'Break the ice'), t('船队跟着一盏最亮的灯，已经划了二十年。', 'The boats have been following one bright light for twenty years.')],
        dive: [4, hurt(15), t('潜下去', 'Dive'), t('那盏灯，长在一条鱼的额头上。', 'The light grows from the forehead of a fish.')],
      },
      boss: [5, t('提灯鱼母', 'Mother Angler'), 5101],
      ending: t('船一条条浮上来。男人们说只出去了一夜，问孩子怎么都这么高了。每盏灯，都正好放回原处。', 'One by one the boats surface. The men say that they were gone one night, and ask why the children are so tall. Each lamp fits its place exactly.'),
    },
    {
      title: t('冰做的火苗', 'A Flame of Ice'),
      opening: t('冰灯里冻着一句话。守祠人说，当年有人没来得及说完，海就封了。', 'A sentence is frozen inside the lamp. The keeper says that somebody was in the middle of it when the sea closed.'),
      first: ['breath', 'fire', 'cabinet'],
      scenes: {
        breath: [1, curse(CHILL), t('用手去焐', 'Warm it in your hands'), t('你冻得发抖，只化出两个字：“别走……”', 'You shake with cold, and thaw just two words: “Don’t go…”'), 'guard'],
        fire: [2, withCamp(CAMPTYPE.HUO, t('需要火系神魔', 'Needs a Fire card')), t('用真火去烤', 'Hold it to true fire'), t('冰滴下来，落成两个字：“别走……”', 'It drips, and two words fall out: “Don’t go…”'), 'guard'],
        cabinet: [3, box, t('查看供柜', 'Open the cabinet'), t('龙王年年送来重礼，只求这盏灯别化。他只听见了开头两个字：别走。', 'Each year the Dragon King sends rich gifts, so that the lamp may never melt. He heard only how it began: “Don’t go.”')],
        guard: [4, fight(t('巡海夜叉', 'Sea patrol'), 1201), t('把灯捧到门外', 'Carry the lamp outside'), t('“大王不想听后半句，”夜叉说，“他怕是骂他的。”', '“The king does not want to hear the rest,” says the guard. “He is afraid that it is about him.”')],
        thaw: [5, toil, t('把冰灯凑近火种', 'Thaw the rest'), t('冰裂开了。封了它几百年的寒气，站起来挡在你面前。', 'The ice cracks. The cold that has kept it for centuries stands up and bars your way.')],
      },
      boss: [6, t('守口之寒', 'The Long Silence'), 5201],
      ending: t('那句话终于说完了：“别走那么快，你的围巾忘了。”', 'At last the sentence is finished: “Don’t go so fast, you have forgotten your scarf.”'),
    },
    {
      title: t('没有树的影子', 'Shadow Without a Tree'),
      opening: t('墙上的梅影年年开花。道姑说，树是被人连根借走的，说好开完就还。', 'The shadow on the wall blossoms every year. The nun says that somebody borrowed the tree, roots and all, and promised to return it after it had flowered.'),
      scenes: {
        incense: [1, find(INCENSE), t('收下道姑的香', 'Accept her incense'), t('“这是它的落花做的。点着了，烟会往它那边飘。”', '“It is made from the fallen petals. The smoke will drift towards the tree.”'), 'smoke', 'poem'],
        smoke: [2, offer(INCENSE), t('点燃这炷香', 'Light the incense'), t('烟绕过影壁，钻进了一座狐狸的暖房。', 'The smoke rounds the wall and slips into a fox’s hothouse.'), 'gardener'],
        poem: [3, quiz, t('读墙上的借据', 'Read the receipt'), t('借据是三道谜语，落款是一个爪印，地址是后山暖房。', 'The receipt consists of three riddles, a paw print, and the address of a hothouse.')],
        gardener: [4, fight(t('花匠', 'Gardener'), 6401), t('走进暖房', 'Enter the hothouse'), t('梅树被照料得无微不至，所以一朵花也没开过。', 'The tree has been kept so warm and so well that it has never flowered.')],
        roof: [5, box, t('掀开屋顶', 'Lift off the roof'), t('雪落进来，盖住了满地的金花盆。主人尖叫着赶来了。', 'Snow falls on rows of golden flowerpots. The owner arrives, shrieking.')],
      },
      boss: [6, t('惜花狐', 'The Doting Fox'), 3101],
      ending: t('冻了一夜，梅花全开了。狐狸看完，如约把树还了回去。影子往旁边挪了挪，给它腾出位置。', 'After one night of frost it is in full bloom. The fox looks her fill and returns it as promised. The shadow moves over to make room.'),
    },
    {
      title: t('第一盏灯', 'The First Lamp'),
      opening: t('月亮是万界的第一盏灯。灯还在，添油的兔子却不见了，药杵上落满了灰。', 'The moon was the first lamp of all the worlds. The lamp is still here, but the hare who filled it is gone, and dust lies on her pestle.'),
      first: ['woodsman', 'toad'],
      scenes: {
        woodsman: [1, toil, t('替砍树人砍几斧', 'Take a turn at the axe'), t('他揉着肩膀说：“她添了一万年油，没人抬头道过一声谢。有天她说，那就算了。”', 'The woodsman rubs his shoulder. “Ten thousand years, and nobody ever looked up to say thank you. One day she said: fine.”'), 'letters'],
        toad: [2, cardFlip, t('陪金蟾玩牌', 'Play the golden toad'), t('金蟾压低声音：“写给月亮的诗，一首也没送到。你去驿房看看。”', 'The toad lowers his voice. “Not one poem to the moon has ever arrived. Have a look in the post room.”')],
        letters: [3, fight(t('扣信的夜枭', 'Night postmaster'), 3201), t('闯进驿房', 'Enter the post room'), t('一万年的诗堆到了房顶，全盖着“查无此人”。', 'Ten thousand years of poems reach to the roof, all stamped “addressee unknown”.')],
        parcels: [4, box, t('装上一袋', 'Fill a sack'), t('里面还夹着孩子们供的月饼，和给送信人的脚钱。', 'There are children’s mooncakes among them, and a tip for the carrier.')],
        read: [5, blessing(COURAGE), t('在她门外念一首', 'Read one at her door'), t('门里的抽泣停了。可守在门口的长夜，不想让你念第二首。', 'The sniffling behind the door stops. But the night that guards it does not want you to read another.')],
      },
      boss: [6, t('长夜', 'The Long Night'), 7301],
      ending: t('兔子读了一整夜，说大半都写得很差。然后她洗了脸，去添油了。', 'The hare reads all night, and says that most of them are dreadful. Then she washes her face and goes to fill the lamp.'),
    },
  ],
  tower: {
    title: t('挂住的极光', 'The Snagged Aurora'),
    opening: t('极光不是挂住的，是被人拽住的。塔里日夜响着织机声，天上的颜色一天比一天少。', 'The aurora has not caught on the spire; somebody is pulling it in. A loom clatters day and night, and the sky has fewer colours every day.'),
    first: ['thread', 'outside'],
    scenes: {
      thread: [1, toil, t('顺着线头往上找', 'Follow the thread'), t('每层都挂满了小衣裳，绿的，紫的，全是同一个尺寸。', 'Every floor is hung with little coats, green and violet, all of the same size.'), 'spinner'],
      outside: [2, hurt(20), t('从塔外攀上去', 'Climb the outside'), t('隔着结霜的窗，你看见一张小床，和床上一个雪堆的孩子。', 'Through a frosted window you see a small bed, and in it a child made of snow.')],
      spinner: [3, fight(t('纺线蛛', 'Spinner'), 4101), t('进纺房', 'Enter the spinning room'), t('“孩子说冷，”蜘蛛说，“可寻常的衣裳一暖，她就化。”', '“The child says that she is cold,” says the spider. “But anything warm would melt her.”'), 'toys', 'child'],
      toys: [4, cardFlip, t('陪孩子玩一会儿', 'Play with the child'), t('她赢了也不笑，只是一直望着窗外。', 'She does not smile when she wins. She keeps looking out of the window.')],
      child: [5, box, t('问她想要什么', 'Ask what she wants'), t('她把宝贝都推给你：“我不冷。我是说外面冷，我想出去。你跟娘说。”', 'She pushes all her treasures at you. “I’m not cold. I said it’s cold outside, and I want to go. You tell Mother.”')],
    },
    boss: [6, t('玄巫', 'The Black Shaman'), 1101],
    ending: t('织机停了。孩子穿着极光跑进雪地，跑到哪里，哪里的天就亮。她娘在后面喊：别跑远。', 'The loom stops. The child runs out in her coat of aurora, and the sky lights up wherever she goes. Her mother calls after her not to go far.'),
  },
  cave: {
    title: t('还没发生的事', 'Things Yet to Happen'),
    opening: t('冰壁里封着明天。你看见自己正从洞里出来，背着一只大口袋，一瘸一拐。', 'Tomorrow is sealed in these walls. You see yourself coming out of the cave with a large sack and a limp.'),
    first: ['slip', 'careful'],
    scenes: {
      slip: [1, hurt(10), t('大步往前走', 'Stride ahead'), t('你滑了一跤。好，瘸的事解决了。', 'You slip and fall. That takes care of the limp.'), 'sack'],
      careful: [2, fight(t('明天的狼', 'Tomorrow’s wolf'), 6201), t('小心绕路', 'Take the careful way'), t('它来早了一天，咬了你的脚踝，显得很抱歉。', 'It has come a day early. It bites your ankle and looks apologetic.')],
      sack: [3, box, t('找那只口袋', 'Look for the sack'), t('口袋已经装好了，上面有你的字迹：不用谢。', 'It is already packed, with a note in your own hand: “You’re welcome.”'), 'oracle', 'peek'],
      oracle: [4, quiz, t('回答还没问的问题', 'Answer before asked'), t('冰里的老龟点点头，这才开始想题目。有什么东西正提前从冰里钻出来。', 'The turtle in the ice nods, and begins to think of the questions. Something is breaking out ahead of its time.'), 'boss'],
      peek: [5, blessing(COURAGE), t('偷看结局', 'Peek at the ending'), t('看样子你会赢。对手也看见了，很不服气。', 'It seems that you are going to win. Your opponent has seen it too, and takes it badly.')],
    },
    boss: [6, t('后天的祸事', 'Next Week’s Trouble'), 5201],
    ending: t('你背着口袋走出洞，想起还得回去写那张字条。明天再说吧。', 'You limp out with the sack, and remember that you still have to write that note. It can wait until tomorrow.'),
  },
};
