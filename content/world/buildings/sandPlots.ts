import { CAMPTYPE, ECareerType } from '@/cards/cardTypes';
import { t } from '../../table';
import { BRASS_KEY, CHILL, INCENSE, LAMPLIGHT } from './finds';
import {
  blessing,
  box,
  cardFlip,
  cleanse,
  curse,
  door,
  fight,
  find,
  heal,
  hurt,
  key,
  offer,
  quiz,
  toil,
  withCamp,
  withCareer,
  without,
  type WorldPlots,
} from './plot';

// prettier-ignore
export const sandPlots: WorldPlots = {
  halls: [
    {
      title: t('不肯睡的客人', 'No Evening at the Inn'),
      opening: t('天不黑，就没人肯结账。掌柜说，楼上那支商队已经“歇个午觉”歇了十一年。', 'As long as night never falls, nobody owes for a night. The landlord says that the caravan upstairs has been “resting for the afternoon” for eleven years.'),
      first: ['table', 'stable'],
      scenes: {
        table: [1, cardFlip, t('陪伙计们玩一把', 'Join the drivers’ game'), t('伙计们早想回家了。可领队说，天黑才动身。', 'The drivers have long wanted to go home. But their leader says that they set out at dusk.'), 'shutters'],
        stable: [2, box, t('去马厩', 'Visit the stable'), t('骆驼已经繁衍了三代。最老的那头，把抵房钱的货指给你看。', 'The camels are in their third generation. The eldest shows you the goods that were meant to pay the bill.')],
        shutters: [3, toil, t('关上所有的窗', 'Close every shutter'), t('屋里黑了下来。掌柜颤着手挂起灯，喊了一声：“打烊——”', 'The inn goes dark. With a trembling hand the landlord hangs up his lamp and calls: “Closing time!”')],
        guard: [4, fight(t('商队护卫', 'Caravan guard'), 6301), t('上楼送账单', 'Take the bill upstairs'), t('领队看了一眼账单，又看了一眼，然后现了原形。', 'The leader looks at the bill, looks again, and shows his true form.')],
      },
      boss: [5, t('赖账的领队', 'Caravan leader'), 6201],
      ending: t('账结清了。掌柜没数钱，搬了把椅子坐在黑屋里，睡了十一年来的第一觉。', 'The bill is paid. The landlord does not count the money. He sits down in the dark, and sleeps for the first time in eleven years.'),
    },
    {
      title: t('沙与风', 'Sand and Wind'),
      opening: t('沙每天埋它，风每天挖它。庙祝说，这两位从前是夫妻，这座祠是没分清的家产。', 'The sand buries it and the wind digs it out. The priest explains that the two used to be married, and the shrine was never settled in the divorce.'),
      scenes: {
        incense: [1, find(INCENSE), t('向庙祝请香', 'Ask for incense'), t('“只剩一炷了，”庙祝说，“敬谁，另一位都要发脾气。”', '“This is the last stick,” says the priest. “Whichever of them gets it, the other will make a scene.”'), 'sand', 'wind', 'dig'],
        sand: [2, offer(INCENSE), t('敬给沙', 'Offer it to the sand'), t('沙说：“我只是想给它盖暖和些。是那只蜘蛛告诉我，风要把它吹垮。”', '“I only want to keep it warm,” says the sand. “The spider told me that the wind means to blow it down.”'), 'loft'],
        wind: [3, withCamp(CAMPTYPE.FENG, t('需要风系神魔', 'Needs a Wind card')), t('与风谈谈', 'Talk to the wind'), t('风说：“我只是想让它透透气。是那只蜘蛛告诉我，沙要把它闷死。”', '“I only want to give it some air,” says the wind. “The spider told me that the sand means to smother it.”'), 'loft'],
        dig: [4, toil, t('自己动手铲沙', 'Pick up a shovel'), t('沙底下全是蛛丝，一头连着沙丘，一头连着风口。', 'Under the sand run threads of silk, one to the dunes and one to the pass where the wind lives.')],
        loft: [5, box, t('爬上房梁', 'Climb to the rafters'), t('两边托她转交的和解礼物，全挂在网上。', 'Every peace offering that either of them asked her to deliver is hanging in her web.')],
      },
      boss: [6, t('传话的蜘蛛', 'The Go-Between'), 4101],
      ending: t('那天傍晚，风卷着沙在祠前转了很久。庙祝说这叫沙暴，可他是笑着关的门。', 'That evening the wind whirls the sand around the shrine for hours. The priest calls it a sandstorm, but he smiles as he bars the door.'),
    },
    {
      title: t('转身的壁画', 'Faces to the Wall'),
      opening: t('一千个背影。其中一个小声说：“不是躲太阳。是画师没画完我们的脸，就被带走了。”', 'A thousand painted backs. One of them whispers: “It is not the sun. The painter was taken away before he did our faces.”'),
      first: ['scholar', 'shaft'],
      scenes: {
        scholar: [1, quiz, t('请教画里的书生', 'Consult the scholar'), t('书生背着身考完了你：“最里面那一窟。有位大王，嫌自己的像不够威风。”', 'The scholar examines you over his shoulder. “The last cave. A certain king is never satisfied with his portrait.”'), 'paints'],
        shaft: [2, hurt(20), t('穿过漏光的甬道', 'Cross the sunlit shaft'), t('阳光像滚水一样浇下来。地上有一串颜料脚印。', 'The light pours down like boiling water. Footprints in paint lead across the floor.')],
        paints: [3, box, t('打开颜料箱', 'Open the paint chest'), t('金粉一点没动，他只带走了黑色。前面传来卫兵的哈欠。', 'The gold leaf is untouched; he took only the black. Up ahead, a guard yawns.'), 'guard', 'sneak'],
        sneak: [4, withCareer(ECareerType.XUAN_SHU, t('需要控制型神魔', 'Needs a controller')), t('躲进画里绕过去', 'Hide in the mural'), t('你贴着墙走，一千个背影替你打掩护。画师正在画第九百稿。', 'A thousand backs give you cover. In the last cave the painter is on his nine hundredth draft.'), 'boss'],
        guard: [5, fight(t('火鸦卫', 'Crow guard'), 4401), t('硬闯', 'Force your way in'), t('画师正在画第九百稿。大王说：“鬃毛再大一点。”', 'The painter is on his nine hundredth draft. “More mane,” says the king.')],
      },
      boss: [6, t('挑剔的大王', 'The Vain King'), 4301],
      ending: t('画师回到壁前，一张一张地画。他太久没见过别人，于是一千张脸，都有点像你。', 'The painter goes back to his wall. He has seen nobody else for so long that all thousand faces look a little like you.'),
    },
    {
      title: t('最后一道军令', 'The Last Order'),
      opening: t('守关的将士奉命烽火不熄。柴早烧完了，他们烧了营房，烧了名册，如今在烧自己的名字。', 'The garrison was ordered to keep the beacon burning. They have burnt the wood, the barracks and the muster roll, and now they are burning their own names.'),
      scenes: {
        sentry: [1, fight(t('无名哨兵', 'Nameless sentry'), 1301), t('上前搭话', 'Hail the sentry'), t('“有过一个信使，”他想了很久，“没进门就倒下了。”', '“There was a courier once,” he says, after long thought. “He fell before he reached the gate.”'), 'ditch', 'cistern'],
        cistern: [2, heal(40), t('在水窖歇脚', 'Rest at the cistern'), t('窖底还剩一点海风带来的潮气。', 'A little damp from the sea wind lingers at the bottom.')],
        ditch: [3, key(BRASS_KEY), t('搜寻壕沟', 'Search the ditch'), t('信使还握着钥匙，信匣压在他身下。', 'The courier still holds the key, and his dispatch box lies beneath him.')],
        letter: [4, door(BRASS_KEY), t('打开信匣', 'Open the dispatch box'), t('军令只有六个字：仗打完了，回家。', 'The order is six words long: “The war is over. Come home.”')],
        pay: [5, box, t('取出匣底的饷银', 'Lift out the back pay'), t('将军读了三遍，拔出了剑：“假的。不然这些年算什么？”', 'The general reads it three times and draws his sword. “A forgery. Or else what were all these years for?”')],
      },
      boss: [6, t('守关将军', 'The General'), 7301],
      ending: t('你的灯接替了烽火。将士们从灰里捡回各自的名字，有几个拿错了，也没人计较。', 'Your lamp relieves the beacon. The soldiers pick their names out of the ashes. A few take the wrong one, and nobody minds.'),
    },
  ],
  tower: {
    title: t('卖影子的人', 'The Shade Merchant'),
    opening: t('塔的影子按寸出租。付不起的人，就把自己的影子押在柜上。塔因此一年比一年高。', 'The tower’s shade is let by the inch. Those who cannot pay leave their own shadows as a pledge, and every year the tower grows taller.'),
    first: ['clerk', 'queue'],
    scenes: {
      clerk: [1, quiz, t('应聘账房', 'Apply as a clerk'), t('你被录用了。账上写着：利息，每天一个黄昏。难怪这里没有晚上。', 'You are hired. The ledger puts the interest at one dusk a day. No wonder that evening never comes.'), 'bailiff'],
      queue: [2, curse(CHILL), t('押上影子进门', 'Pledge your shadow'), t('脚下一轻，从骨头里冷了起来。', 'Your feet feel light, and a chill creeps into your bones.')],
      bailiff: [3, fight(t('催债鬼', 'Bailiff'), 1201), t('闯进内堂', 'Push into the back room'), t('左边是库房。右边的贵宾梯，只许有影子的人走。', 'The vault is on the left. The guests’ stair on the right is only for those who own a shadow.'), 'vault', 'stair'],
      stair: [4, without(CHILL), t('走贵宾梯', 'Take the guests’ stair'), t('侍者奉上凉茶和一份薄礼，把你请上了顶楼。', 'A servant hands you iced tea and a small gift, and bows you up to the top floor.'), 'boss'],
      vault: [5, box, t('撬开库房', 'Break into the vault'), t('几万个影子叠得像布匹，每个都别着当票。', 'Thousands of shadows lie folded like cloth, each with its ticket.')],
      tickets: [6, cleanse, t('撕掉当票', 'Tear up the tickets'), t('影子们涌出窗口，塔矮了一大截。顶楼的那位，就这样降到了你面前。', 'The shadows pour out of the windows and the tower sinks, until the top floor arrives in front of you.')],
    },
    boss: [7, t('赤巫', 'The Red Shaman'), 4201],
    ending: t('他站到太阳底下，大家才看见他自己没有影子。一个小姑娘想了想，让他站进了自己的。', 'Out in the sun, everybody sees that he has no shadow of his own. A little girl thinks it over, and lets him stand in hers.'),
  },
  cave: {
    title: t('火的歇处', 'Where Fire Rests'),
    opening: t('世上熄灭的火，都到这里来乘凉。请小声些，它们累了一天。', 'Every fire that goes out in the world comes here to cool off. Please keep your voice down; they have had a long day.'),
    first: ['hearth', 'wildfire'],
    scenes: {
      hearth: [1, blessing(LAMPLIGHT), t('陪灶火坐坐', 'Sit with a hearth fire'), t('它给一家人做了六十年饭，临走还问你吃了没有。', 'It cooked for one family for sixty years, and asks whether you have eaten.'), 'ash'],
      wildfire: [2, fight(t('野火', 'Wildfire'), 4401), t('从野火身上跨过去', 'Step over a wildfire'), t('它翻了个身，说梦话还在噼啪响。', 'It rolls over, still crackling in its sleep.')],
      ash: [3, box, t('筛一筛灰', 'Sift the ashes'), t('烧不掉的东西，都留在了这里。', 'Whatever would not burn has ended up here.'), 'candles', 'spring'],
      candles: [4, cardFlip, t('和烛火们玩牌', 'Play with the candles'), t('它们抱怨深处有个新来的，怎么也不肯熄。', 'They complain about a newcomer further in, who refuses to go out.'), 'boss'],
      spring: [5, heal(40), t('泡一泡温泉', 'Soak in the hot spring'), t('水越来越烫。深处有个新来的，怎么也不肯熄。', 'The water keeps getting hotter. A newcomer further in refuses to go out.')],
    },
    boss: [6, t('不肯熄的怒火', 'Smouldering Grudge'), 4301],
    ending: t('它终于暗了下去，也想不起当初在气什么。明天还会有新的来。', 'It dims at last, and cannot recall what it was so angry about. There will be another one tomorrow.'),
  },
};
