import { t } from '../../table';
import { BRASS_KEY, CHILL, COURAGE, DREAD, LAMPLIGHT } from './finds';
import { FINDS_GUIDE, MAP_GUIDE } from './guides';
import {
  back,
  blessing,
  box,
  cardFlip,
  cleanse,
  curse,
  door,
  fight,
  fishing,
  heal,
  hurt,
  key,
  quiz,
  toil,
  type WorldPlots,
} from './plot';

// prettier-ignore
export const valePlots: WorldPlots = {
  halls: [
    {
      title: t('十二个影子', 'Twelve Shadows'),
      opening: t('灯亮了，村里人却还是没有影子。桃婆婆数了两遍，叹了口气：“是自己走掉的。黑了三年，它们以为没人要了。”', 'The lamp burns, yet nobody in the village casts a shadow. Granny Peach counts twice and sighs. “They left. After three dark years they thought that nobody wanted them.”'),
      first: ['child', 'well'],
      scenes: {
        child: [1, blessing(COURAGE), t('问问门槛上的孩子', 'Ask a child on a doorstep'), t('“我的影子往磨坊去了，”孩子塞给你半块桃干，“告诉它，我不踩它了。”', '“Mine went to the mill,” says the child, and gives you half a dried peach. “Tell it I won’t step on it any more.”'), 'tree'],
        well: [2, toil, t('摇起井里的水桶', 'Wind up the bucket'), t('桶里蜷着一只猫的影子。它伸了个懒腰，朝老桃树走去。', 'The shadow of a cat lies curled in the bucket. It stretches, and strolls off towards the old peach tree.')],
        tree: [3, { ...key(BRASS_KEY), guideRear: FINDS_GUIDE, guidePre: MAP_GUIDE }, t('去老桃树下', 'Go to the peach tree'), t('枝头挂着磨坊的钥匙。树后有条小路，磨坊里传来许多人压低的脚步声。', 'The key to the mill hangs from a branch. A path leads off behind the tree, and in the mill many feet are trying to be quiet.'), 'cellar', 'mill'],
        cellar: [4, box, t('沿小路看看', 'Follow the path'), t('小路尽头是个地窖。全村三年没用上的灯油钱，都攒在这里，上面写着：给点灯的人。', 'It ends at a cellar. The village has saved three years of oil money here, labelled: for whoever lights the lamp.')],
        back: [5, back, t('回到桃树下', 'Back to the tree'), t('你原路折返。', 'You retrace your steps.'), 'tree'],
        mill: [6, door(BRASS_KEY), t('打开磨坊', 'Unlock the mill'), t('十二个影子正排着队推磨。监工的小鬼跳上磨盘：“是它们自己来找活干的！”', 'Twelve shadows are turning the millstone. Their foreman jumps on top of it. “They came to me asking for work!”')],
      },
      boss: [7, t('磨坊监工', 'Mill foreman'), 1401],
      ending: t('影子们各自回了家。孩子的那个，已经比他高出一头。两个人比了半天，决定谁也不提这三年。', 'The shadows go home. The child’s has grown a head taller than he has. They measure each other for a while, and agree not to mention it.'),
    },
    {
      title: t('河伯的字条', 'The River God’s Note'),
      opening: t('字条背面还有一行小字：另，请代我喂鱼。别喂最大的那条。', 'There is more on the back of the note: “Also, please feed the fish. Do not feed the big one.”'),
      first: ['pond', 'altar'],
      scenes: {
        pond: [1, fishing, t('去后院鱼池', 'Visit the pond'), t('池边靠着河伯的钓竿。鱼都很瘦，只有水底一团黑影，胖得转不过身。', 'The god’s rod leans by the pond. All the fish are thin, except for one dark shape that is too fat to turn around.'), 'crab'],
        altar: [2, box, t('翻翻香案', 'Search the altar'), t('抽屉里是给看家人的工钱，和四十年的供品清单。近三年的，都签着同一个湿漉漉的鳍印。', 'The drawer holds the caretaker’s wages and a list of offerings. For three years, each has been signed for with the same wet fin.')],
        crab: [3, fight(t('守闸龟', 'Sluice keeper'), 5301), t('走向水闸', 'Go to the sluice'), t('老龟认输得很快：“我也不想拦你。可它说，不听话就连我一起吃。”', 'The turtle gives in quickly. “I never wanted to stop you. But it said that I was next on the menu.”')],
        drain: [4, toil, t('放干池水', 'Drain the pond'), t('水落下去，露出一张嘴。它看了看你，问：“你是今天的供品吗？”', 'The water sinks and uncovers a mouth. It looks you over. “Are you today’s offering?”')],
      },
      boss: [5, t('最大的那条', 'The Big One'), 5101],
      ending: t('它吐出三年的供品，缩成了一尾寻常的鲤鱼。你在字条下添了一句：鱼喂过了。', 'It coughs up three years of offerings and shrinks into an ordinary carp. You add a line to the note: “Fish fed.”'),
    },
    {
      title: t('自鸣之钟', 'Who Rings the Bell'),
      opening: t('寺里空无一人，院子却扫得干干净净。整点一到，钟又响了，比该响的多了一下。', 'The temple is empty, but its yard has been swept. On the hour the bell rings again, one stroke too many.'),
      first: ['library', 'crypt'],
      scenes: {
        library: [1, quiz, t('进藏经阁', 'Enter the library'), t('看书的老龟考完了你，才肯开口：“多的那一下，是在喊人。”', 'The old turtle among the books tests you before he will talk. “The extra stroke is a call for help.”'), 'kitchen'],
        crypt: [2, curse(DREAD), t('下地宫', 'Descend to the crypt'), t('地宫里什么也没有。可你上来的时候，脚步声多了一双。', 'There is nothing in the crypt. But on the way up, there is one pair of footsteps too many.'), 'basin', 'kitchen'],
        basin: [3, cleanse, t('在石盆里洗手', 'Wash at the basin'), t('水很凉。多出来的那双脚步道了声歉，回去了。', 'The water is cold. The extra footsteps apologise and go back down.')],
        kitchen: [4, box, t('去斋堂', 'Look in the kitchen'), t('灶上温着一碗粥，旁边是僧人留下的包袱。有个小沙弥没赶上下山，钟楼的梯子让什么东西盘住了。', 'A bowl of porridge is keeping warm beside the monks’ bundles. One novice never got away, and something is coiled around the belfry ladder.')],
      },
      boss: [5, t('钟楼老藤', 'Belfry creeper'), 6101],
      ending: t('小沙弥爬下来，先把欠的晚课念完，才想起来哭。那天夜里，钟一下也没多敲。', 'The novice climbs down, finishes the prayers that he owes, and only then remembers to cry. That night the bell strikes true.'),
    },
    {
      title: t('三百年的访客', 'The Visitors’ Book'),
      opening: t('门房里有本访客簿。三百年来只有一个名字，每天签一次，从没被放进来过。', 'The gatehouse keeps a visitors’ book. It holds a single name, signed every day for three hundred years, and never once admitted.'),
      first: ['armoury', 'wall'],
      scenes: {
        armoury: [1, box, t('查看武库', 'Check the armoury'), t('兵器都锈了。倒是那位访客每年送来的年礼，码得整整齐齐，没人敢拆。', 'The weapons have rusted. The visitor’s New Year presents are neatly stacked, for nobody dared to open them.'), 'guard'],
        wall: [2, hurt(15), t('顶风登上城头', 'Climb into the gale'), t('风像刀子。你往下望，门外的石头上坐着个人，石头已经坐出了一个坑。', 'The wind cuts like a knife. Outside, somebody sits on a rock, and has worn a hollow into it.')],
        guard: [3, fight(t('门神', 'Door god'), 1301), t('去拔门闩', 'Go for the bolt'), t('门神退回画里，嘟囔着：“规矩就是规矩。虽然谁定的，我也忘了。”', 'The door god steps back into his picture. “Rules are rules,” he mutters, “though I forget whose.”')],
        bolt: [4, toil, t('拔开门闩', 'Draw the bolt'), t('访客站起身，掸了掸三百年的灰：“在下是来比武的。不急，你先歇歇。”', 'The visitor rises and dusts off three centuries. “I have come for a duel. No hurry. Do catch your breath.”')],
      },
      boss: [5, t('耐心的访客', 'The Patient Visitor'), 2201],
      ending: t('他输得心满意足，在簿子上最后签了一次名。事由一栏写着：已办妥。', 'He loses, deeply content, and signs the book one last time. Under “purpose of visit” he writes: settled.'),
    },
  ],
  tower: {
    title: t('第八层', 'The Eighth Floor'),
    opening: t('楼梯口贴着告示：本塔共七层。如到达第八层，请勿声张。', 'A notice at the foot of the stairs reads: “This tower has seven floors. Should you reach the eighth, please keep it to yourself.”'),
    first: ['lamps', 'mirror'],
    scenes: {
      lamps: [1, blessing(LAMPLIGHT), t('点亮壁灯', 'Light the sconces'), t('火苗一盏传一盏，替你跑在前头。楼上有人在洗牌。', 'The flame runs ahead of you from sconce to sconce. Upstairs, somebody is shuffling cards.'), 'game'],
      mirror: [2, curse(DREAD), t('照照铜镜', 'Look in the mirror'), t('镜子里的你正在下楼，而且跑得很快。', 'The you in the mirror is on the way down, and running.')],
      game: [3, cardFlip, t('上第三层', 'Up to the third floor'), t('几个学徒的鬼魂在打牌。“师父上去找第八层了，叫我们等一会儿。”牌角都磨圆了。', 'The ghosts of three apprentices are playing cards. “Master went to look for the eighth floor. He said he wouldn’t be long.”'), 'study', 'stairs'],
      study: [4, key(BRASS_KEY), t('进师父的书房', 'Enter the study'), t('图纸上只有七层。页边写着：再高一层，就能看见她的船了。镇纸是一把钥匙。', 'The plans show seven floors. A note in the margin reads: one more, and I could see her ship. A key serves as a paperweight.')],
      stairs: [5, fight(t('守梯纸人', 'Paper sentry'), 1301), t('上第七层', 'Up to the seventh floor'), t('纸人散了一地。天花板上有一扇上了锁的活门，本不该在那里。', 'The sentry flutters to the floor. In the ceiling is a locked hatch that should not be there.'), 'hatch', 'down'],
      down: [6, back, t('下楼找钥匙', 'Go down for the key'), t('你走下楼去。', 'You go back down.'), 'game'],
      hatch: [7, door(BRASS_KEY), t('打开活门', 'Unlock the hatch'), t('第八层没有墙，也没有地板，全凭一个老人的念头撑着。', 'The eighth floor has neither walls nor boards. It rests on nothing but an old man’s stubbornness.')],
      hoard: [8, box, t('小心地走过去', 'Tread carefully'), t('他为接风备下的礼物堆了一地。他头也不回：“别挡着，船就要来了。”', 'Welcome presents are piled all around him. He does not turn. “You are blocking the view. She will be here any moment.”')],
    },
    boss: [9, t('青巫', 'The Green Shaman'), 3301],
    ending: t('他终于低头看了一眼：塔下那座长满青草的小坟旁，泊着一条朽了的船。她早就回来了。塔从此只有七层。', 'At last he looks down. At the foot of the tower lies a rotted boat, beside a small green grave. She came home long ago. The tower has seven floors now.'),
  },
  cave: {
    title: t('洞中一日', 'A Day Inside'),
    opening: t('洞里永远是同一个上午。两位仙人在下同一盘棋，看棋的樵夫说，他马上就走。', 'It is always the same morning in here. Two immortals are playing the same game of go, and the woodcutter who watches says that he is just leaving.'),
    first: ['mist', 'apes'],
    scenes: {
      mist: [1, curse(CHILL), t('穿过白云', 'Wade through the cloud'), t('云比看上去湿得多。', 'The cloud is much wetter than it looks.'), 'peach'],
      apes: [2, fight(t('守桃白猿', 'Peach warden'), 2301), t('走桃林', 'Take the orchard path'), t('它明天不会记得这件事。今天也未必。', 'It will not remember this tomorrow, and perhaps not today.')],
      peach: [3, box, t('拾起落桃', 'Gather the windfalls'), t('每只桃核里，都藏着一小团灵气。', 'Each stone holds a little knot of spirit energy.')],
      tea: [4, blessing(COURAGE), t('讨一杯茶', 'Ask for some tea'), t('仙人头也不抬地推过茶壶：“去后山把那条蛇赶走，它总偷棋子。”', 'An immortal pushes the pot across without looking up. “Do chase off that snake. It keeps stealing our stones.”'), 'pool', 'nap'],
      pool: [5, fishing, t('在云潭垂钓', 'Fish in the cloud pool'), t('潭里没有水，鱼倒不少。对岸盘着一条鼓鼓囊囊的蛇。', 'The pool has no water, but plenty of fish. A very lumpy snake lies coiled on the far bank.'), 'boss'],
      nap: [6, heal(40), t('打个盹', 'Take a nap'), t('醒来还是上午。一条鼓鼓囊囊的蛇正从你脚边溜过。', 'When you wake it is still morning, and a very lumpy snake is sliding past your feet.')],
    },
    boss: [7, t('吞棋蛇', 'Stone swallower'), 6101],
    ending: t('棋子找回来了，仙人说那就重下一盘。樵夫把斧头又放了下来。', 'With the stones returned, the immortals decide to start over. The woodcutter puts his axe down again.'),
  },
};
