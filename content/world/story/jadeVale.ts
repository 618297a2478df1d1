import { t } from '../../table';
import type { Tale } from './tale';

// prettier-ignore
export const jadeVale: Tale = {
  worldId: 1,
  desc: t('桃溪绕村，松涛满岭。灯灭之后，雾再没散过。', 'Peach brooks and whispering pines. The mist has not lifted since the lamps went out.'),
  chapters: [
    {
      level: 1,
      guide: [t('桃婆婆', 'Granny Peach'), 'granny', t('路上的灯一盏盏灭了，雾就跟着来了。你带着火种？那就从我们村开始吧。', 'The road lamps went out one by one, and the mist came after. You carry a flame? Then begin with our village.')],
      clue: [t('灯芯草', 'Wick grass'), 'herbs-bundle', t('点灯先要灯芯。溪边那几丛，夜里会自己发亮。', 'A lamp needs a wick. The tufts by the brook glow on their own at night.')],
      foe: [t('偷油鬼', 'Oil thief'), 4202, t('灯油是它喝光的，这会儿还在路边打嗝。', 'It drank all the lamp oil, and it is still hiccuping by the road.')],
      hall: [t('桃溪村', 'Peach Village'), t('十二户人家，已经三年没见过自己的影子。', 'Twelve households that have not seen their own shadows for three years.')],
      boss: [t('拦路石魈', 'Toll imp'), 2301, t('它坐在桥头收过路钱，可它连钱是什么都不知道。', 'It sits at the bridge and demands a toll, though it has no idea what money is.')],
    },
    {
      level: 3,
      guide: [t('渡口老周', 'Ferryman Zhou'), 'ferryman', t('没有灯，船就找不到岸。我已经把同一位客人送过七次河了。', 'Without a lamp no boat finds the bank. I have ferried the same passenger across seven times.')],
      clue: [t('沉船铜铃', 'Sunken bell'), 'ringing-bell', t('铃声能替灯引一程路。退潮时它们露在泥里。', 'A bell can stand in for a lamp a while. They stick out of the mud at low water.')],
      foe: [t('老鼋', 'Old turtle'), 5301, t('它装成沙洲，已经搁浅了九条船。', 'It poses as a sandbank and has grounded nine boats.')],
      hall: [t('河伯祠', 'River Shrine'), t('河伯出门未归，香案上压着一张字条：灯别灭。', 'The river god is away. A note on the altar reads: keep the lamp lit.')],
      boss: [t('青蛟', 'Green dragon'), 5201, t('河伯不在，它便自封了河伯，还封了北去的山口。', 'With the river god gone, it took his title and closed the pass to the north.')],
    },
    {
      level: 6,
      bossLevel: 11,
      guide: [t('采药女青禾', 'Qinghe'), 'woman-elf-face', t('松树夜里会说话。从前说的是天气，如今说的是你。', 'The pines talk at night. They used to talk about the weather. Now they talk about you.')],
      clue: [t('千年松脂', 'Ancient resin'), 'crystal-growth', t('一滴能烧一整冬。老松肯给，只要你开口问。', 'One drop burns all winter. The old pines give it to anyone who asks politely.')],
      foe: [t('木魅', 'Wood spirit'), 6401, t('它每晚挪动路标，只为有人留下来陪它。', 'Each night it moves the signposts, so that somebody will stay and keep it company.')],
      hall: [t('听松寺', 'Pine Temple'), t('僧人都下山了，钟却仍按时自鸣。', 'The monks have all left, yet the bell still rings on the hour.')],
      boss: [t('九尾夫人', 'Lady Ninetails'), 3101, t('她收藏了满岭的灯火，一条尾巴挂一盏。', 'She has collected every flame on the ridge, and hangs one from each tail.')],
    },
    {
      level: 9,
      bossLevel: 12,
      guide: [t('守门人', 'The gatekeeper'), 'warlord-helmet', t('云门之外还有万界。我守了它三百年，你是头一个从里面敲门的。', 'Ten thousand worlds lie beyond this gate. In three hundred years you are the first to knock from the inside.')],
      clue: [t('断碑', 'Broken stele'), 'broken-tablet', t('开门的咒刻在碑上，碑却被人摔成了两半。', 'The words that open the gate were carved on a stele, and somebody broke it in two.')],
      foe: [t('夜枭', 'Night owl'), 3201, t('它喜欢黑夜，而且不打算还回来。', 'It likes the dark and does not intend to give it back.')],
      hall: [t('云门', 'Cloud Gate'), t('门上的灯一亮，沙漠那头也看得见。', 'When this lamp burns, it can be seen from the far side of the desert.')],
      boss: [t('黑风山君', 'Lord Blackwind'), 6201, t('吹灭满谷灯火的就是它。它说，是奉命行事。', 'This is who blew out the lamps of the vale. He says that he was only following orders.')],
    },
  ],
  places: {
    city: [t('临江城', 'Riverside'), t('半城是码头，半城是茶馆。', 'Half of it is docks, and the other half teahouses.')],
    field: [t('灵稻田', 'Spirit Paddy'), t('一年九熟，从不等人。', 'Nine harvests a year, and none of them waits.')],
    mine: [t('青石矿', 'Bluestone Mine'), t('矿工说，石头在夜里会长回来。', 'The miners say that the stone grows back overnight.')],
    spring: [t('洗心泉', 'Clearheart Spring'), t('喝一口，能想起忘了多年的事。', 'One sip brings back something long forgotten.')],
    tower: [t('青巫塔', 'Green Tower'), t('从外面数是七层，从里面数不是。', 'Seven floors, if you count them from the outside.')],
    cave: [t('白云洞天', 'White Cloud Cave'), t('洞中一日，山下一年。', 'A day inside is a year in the vale.')],
  },
  friend: {
    who: [t('牧童阿豆', 'Little Bean'), 'shepherd', t('我的牛病了，不肯回家。你有灵草吗？', 'My ox is ill and will not come home. Have you got any spirit herbs?')],
    wants: [3104, 3],
    rival: [t('蛮牛', 'Wild bull'), 6301, t('药太灵了。它现在精神好得谁也拦不住。', 'The herbs worked too well. Now nobody can hold him back.')],
  },
  pedlar: [t('货郎阿满', 'Pedlar Aman'), 'hawker', t('针头线脑，仙丹灵药，担子里都有。', 'Needles, thread and the odd elixir. It is all in the basket.'), t('扁担越轻，我走得越直。\n帮帮忙，挑一件？', 'Light baskets, straight back. Help yourself to something!')],
  sights: { pedlar: 'swap-bag', spring: 'waterfall', encounter: 'deer' },
  encounter: {
    who: [t('白鹿', 'White deer'), 'deer.pale', t('一头白鹿卧在雪线上，角间挂着一盏空灯。它看着你，等你先开口。', 'A white deer lies at the snow line with an empty lantern in its antlers. It waits for you to speak first.')],
    answers: [t('为它添油', 'Fill the lantern'), t('躬身行礼', 'Bow to it')],
  },
};
