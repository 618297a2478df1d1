import { t } from '../../table';

export interface Leader {
  /** The card that lends it its figure and skills. */
  card: number;
  name: string;
  /** What the handbook says. */
  desc: string;
}

/** The monsters of each floor, from the weakest to its guardian. */
export const monsters: Leader[][] = [
  [
    { card: 1401, name: t('拾灯小鬼', 'Lamp thief'), desc: t('专拾将灭的灯，偶尔也帮它灭一灭。', 'It collects lamps that go out. Now and then it helps.') },
    { card: 3402, name: t('噬烛蛾', 'Candle eater'), desc: t('飞过之处，烛火只剩一缕青烟。', 'Where it has flown, a candle is a thread of smoke.') },
    { card: 5302, name: t('湿足蟹兵', 'Wet-footed crab'), desc: t('横着巡岸，从不承认走错了路。', 'It patrols sideways and has never admitted to being lost.') },
    { card: 1101, name: t('断缆船婆', 'Woman without a boat'), desc: t('船早已沉了，船钱照收。', 'The boat sank long ago. She still takes the fare.') },
    { card: 1302, name: t('提头灯卫', 'Lantern guard'), desc: t('手里提的那盏灯，会眨眼。', 'The lantern in its hand blinks.') },
    { card: 5101, name: t('暗滩鲛女', 'Siren of the shoals'), desc: t('歌声很近时，岸已很远。', 'When the song is near, the shore is far.') },
    { card: 2301, name: t('守岸石像', 'Shore sentinel'), desc: t('潮水磨了千年，只磨掉了它的耐心。', 'A thousand years of tides have worn away nothing but its patience.') },
    { card: 3201, name: t('食影夜枭', 'Eater of shadows'), desc: t('先吃影子，再等影子的主人来找。', 'It eats the shadow first, and waits for the owner to come looking.') },
    { card: 1202, name: t('灯岸渡主', 'Ferry master'), desc: t('下渊的人都要经过他，上来的还没有。', 'All who go down pass him. None has yet come back up.') },
  ],
  [
    { card: 1302, name: t('骨铃马面', 'Bone-bell groom'), desc: t('铃声一响，廊里的骨头都立正。', 'When its bell rings, all the bones stand to attention.') },
    { card: 4101, name: t('结骨蛛', 'Bone weaver'), desc: t('别的蛛结网，它接骨。', 'Other spiders weave webs. This one sets bones.') },
    { card: 4401, name: t('啄髓鸦', 'Marrow crow'), desc: t('只吃最硬的那一口。', 'It only cares for the hardest bite.') },
    { card: 6301, name: t('撞廊蛮牛', 'Gallery bull'), desc: t('廊柱上的裂痕，都是它量的身高。', 'The cracks in the pillars show how it has grown.') },
    { card: 1301, name: t('无面廊官', 'Faceless warden'), desc: t('记得每个人的名字，却不记得自己的脸。', 'He remembers everybody’s name, but not his own face.') },
    { card: 3301, name: t('骨冠白鹿', 'Bone-crowned deer'), desc: t('鹿角每年多一枝，廊里每年少一人。', 'Its crown grows a branch a year. Somebody is missed each time.') },
    { card: 6202, name: t('磨骨巨人', 'Bone grinder'), desc: t('石磨转动之声，远听像在哼歌。', 'From afar, his millstone sounds like humming.') },
    { card: 6201, name: t('披骨虎君', 'Tiger in bone armour'), desc: t('甲是旧友，爪是新磨。', 'The armour was old friends. The claws are newly whetted.') },
    { card: 1201, name: t('悬骨罗刹', 'Ceiling Rakshasa'), desc: t('她从不落地，廊顶才是她的路。', 'She never touches the floor. The ceiling is her road.') },
  ],
  [
    { card: 5301, name: t('驮钟龟', 'Bell-bearing turtle'), desc: t('背上的小钟，是它从不示人的心事。', 'The little bell on its back is a secret it keeps.') },
    { card: 3402, name: t('湖心冷蝶', 'Cold butterfly'), desc: t('停在水面而不湿，停在肩上则冻。', 'It rests on water and stays dry. It rests on a shoulder, and that freezes.') },
    { card: 6101, name: t('缠钟水蟒', 'Bell python'), desc: t('把钟缠得太紧，钟便忘了怎么响。', 'It held the bell so tightly that the bell forgot how to ring.') },
    { card: 5302, name: t('浊浪蟹将', 'General of the murk'), desc: t('麾下三千，只来了他一个。', 'He commands three thousand. He came alone.') },
    { card: 5401, name: t('无声乐师', 'Silent musician'), desc: t('琴弦尽断，曲子却还在湖底回荡。', 'All strings are broken. The tune still goes round below.') },
    { card: 2102, name: t('引雷水师', 'Caller of lightning'), desc: t('站在水中引雷，胆识与脑子各占一样。', 'Calling lightning while standing in a lake takes courage, if not much else.') },
    { card: 5101, name: t('敲钟鲛人', 'Bell ringer'), desc: t('每敲一下，湖面便低一寸。', 'With each stroke the lake falls an inch.') },
    { card: 5202, name: t('九首沉蛟', 'Drowned hydra'), desc: t('九个头都说自己才是醒着的那个。', 'Each of nine heads claims to be the one that is awake.') },
    { card: 5201, name: t('沉钟龙君', 'Bell dragon'), desc: t('钟是他的王座，也是他的牢。', 'The bell is his throne, and his prison.') },
  ],
  [
    { card: 4202, name: t('衔火犬', 'Fire fetcher'), desc: t('丢出去的火把，它一定叼回来。', 'Throw a torch, and it always brings it back.') },
    { card: 4101, name: t('炽丝蛛', 'Ember spinner'), desc: t('蛛丝通红，专捕不怕烫的。', 'Its threads glow. It catches those who don’t mind heat.') },
    { card: 4401, name: t('余烬鸦', 'Cinder crow'), desc: t('抖一抖羽毛，便是一场小火。', 'It shakes its feathers, and something burns.') },
    { card: 4402, name: t('守炉老鬼', 'Old stoker'), desc: t('炉子早没了，他还在添柴。', 'The furnace is long gone. He still feeds it.') },
    { card: 2101, name: t('锻魂锤使', 'Hammer of souls'), desc: t('一锤定形，两锤定性，三锤没了。', 'One blow for the shape, one for the temper. There is no third.') },
    { card: 4301, name: t('熔鬃狮', 'Molten mane'), desc: t('鬃毛滴落处，石头开花。', 'Where its mane drips, stone blossoms.') },
    { card: 6301, name: t('赤甲夔牛', 'Red-hot bull'), desc: t('别问为何是红的，快让开。', 'Don’t ask why it is red. Step aside.') },
    { card: 2202, name: t('吞晓金鸡', 'Swallower of dawns'), desc: t('它把黎明吞了，所以这里一直没亮。', 'It swallowed the dawn, and so it never came here.') },
    { card: 4201, name: t('熔心烛龙', 'Molten candle'), desc: t('睁眼为昼，闭眼为灾。', 'When its eyes open it is day. When they close, run.') },
  ],
  [
    { card: 6401, name: t('倒行山鬼', 'Backward walker'), desc: t('脚印朝前，人已在你身后。', 'The footprints lead ahead. It stands behind you.') },
    { card: 3201, name: t('垂枝夜蝠', 'Branch sleeper'), desc: t('在这片林子里，它才是站着的。', 'In this wood, it is the one standing upright.') },
    { card: 3301, name: t('忘路鹿', 'Deer gone astray'), desc: t('跟着它走，很快也会忘。', 'Follow it, and you will soon forget as well.') },
    { card: 6402, name: t('掘根矮叟', 'Root digger'), desc: t('根朝天长，他便搬梯子去掘。', 'The roots grow upward, so he brings a ladder.') },
    { card: 3402, name: t('织梦蝶母', 'Weaver of dreams'), desc: t('梦里也要当心，她在那边等着。', 'Be careful in dreams too. She waits on that side.') },
    { card: 6101, name: t('盘枝腾蛇', 'Coil in the crown'), desc: t('树在摇，风却没有。', 'The tree sways. There is no wind.') },
    { card: 2201, name: t('悬林猎手', 'Hunter of the wood'), desc: t('箭往下射，猎物往上掉。', 'His arrows fly down, and the prey falls up.') },
    { card: 3101, name: t('九尾倒影', 'Nine reflected tails'), desc: t('水里有九条尾巴，岸上一条也没有。', 'There are nine tails in the water, and none on the bank.') },
    { card: 3202, name: t('倒悬天鹏', 'Upside-down Peng'), desc: t('它以为自己在飞向天空。', 'It believes that it is flying towards the sky.') },
  ],
  [
    { card: 1401, name: t('无灯亡魂', 'Soul without a lamp'), desc: t('借个火？它问过每一个人。', 'Have you got a light? It has asked everybody.') },
    { card: 2301, name: t('噬光石魈', 'Light-eating imp'), desc: t('越亮的东西，越合它胃口。', 'The brighter a thing, the better it tastes.') },
    { card: 4202, name: t('嗅灯犬', 'Lantern hound'), desc: t('隔着三层深渊，也闻得到灯油。', 'It smells lamp oil through three floors of rock.') },
    { card: 1301, name: t('哑渊甲士', 'Mute guard'), desc: t('军令是“不许出声”，至今未撤。', 'His last order was silence. Nobody has lifted it.') },
    { card: 5401, name: t('忘名帝姬', 'Princess of no name'), desc: t('她问你叫什么，千万别答。', 'She will ask your name. Don’t answer.') },
    { card: 7301, name: t('断首战魂', 'Headless war spirit'), desc: t('没有头，也就没有退意。', 'Without a head, it never thinks of retreat.') },
    { card: 7401, name: t('蛇发石母', 'Mother of stones'), desc: t('这里太黑，她已很久没见过谁。', 'It is so dark here that she has not seen anybody for ages.') },
    { card: 7202, name: t('负渊巨人', 'Bearer of the abyss'), desc: t('整座深渊压在他肩上，他只说有点酸。', 'The whole abyss rests on his shoulders. He says they ache a little.') },
    { card: 7201, name: t('太古渊龙', 'First dragon'), desc: t('深渊不是它的巢，是它翻身时留下的印子。', 'The abyss isn’t its lair. It is where it once turned over.') },
  ],
]; // prettier-ignore
