/*
 * Lists the cards and derives from that one list their rows, their texts and the items that stand
 * for them. An entry gives camp, career, quality, pictures and words. Its attributes come from the
 * career's base values scaled by quality, and its skills from the kit of its camp and career, with
 * the entry's own kit laid on top. The id built from camp, career and number ties the outputs
 * together. A row also looks through the whole list for the material card of its camp, so the list
 * must be complete before rows are built.
 */
import type { AttributeCell, CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { type Kit, kitOf } from '../battle/kits';
import { items } from '../items/items';
import { t, table } from '../table';
import { campBuff } from './campBonuses';

/**
 * The number of a camp is the thousands digit of its cards' ids, and so also part of their
 * fragment and item ids. Changing a number would move those ids, while the skill ids written out
 * in the kits below would stay behind.
 */
enum Camp {
  YIN = 1,
  YANG = 2,
  WIND = 3,
  FIRE = 4,
  WATER = 5,
  SOIL = 6,
  /**
   * Saints stand apart in two ways: their rows carry campBuff, the choice among four camp bonuses,
   * and their quality has the same name as their camp. That is why both are written in full in the
   * list.
   */
  SAINT = 7,
}
/**
 * The hundreds digit of a card's id. With the camp it selects the shared kit, and alone it selects
 * base attributes, icons and the two career texts.
 */
enum Career {
  CONTROL = 1,
  ATTACK = 2,
  DEFENCE = 3,
  SUPPORT = 4,
}
/**
 * The order counts, since qualities are compared and calculated with: a card starts with quality +
 * 1 stars, its items have quality + 2, and its fragment's effectSpend is 30 × quality. A quality
 * put in between would shift all of these for the ones above it.
 */
enum Quality {
  /**
   * Starts with 2 stars, stops at 10 and has 85% of the base attributes. The material card of an
   * ordinary camp is of this quality. Compositions leave it out, as they begin at quality 2.
   */
  EARTH = 1,
  /**
   * The measure for the others: its strength is 100, so its cards have exactly the base attributes
   * of their career.
   */
  HEAVEN = 2,
  /**
   * From here on maxStar is 15 instead of 10. Attributes are 120% of the base.
   */
  GOD = 3,
  /**
   * Has 140% of the base attributes and starts with 5 stars, so its compositions begin at 6 stars,
   * where those of HEAVEN and GOD begin at 5.
   */
  SAINT = 4,
}

/**
 * One entry of the list, made through card() so that the id can't disagree with camp and career.
 * Everything else that tables need to know about a card is derived from these fields.
 */
export interface Card {
  /**
   * Shared by the card's row and its text row, and the base of its two item ids. It must be
   * unique, which rests on giving each further card of a camp and career a new number.
   */
  id: number;
  /**
   * Selects the kit together with the career, and the material card by itself.
   */
  camp: Camp;
  /**
   * Decides how the attributes are spread: DEFENCE has 2800 health and 170 attack before scaling,
   * ATTACK has 1700 and 260.
   */
  career: Career;
  /**
   * Scales the attributes and sets the first and the highest number of stars.
   */
  quality: Quality;
  /** The silhouette in all its pictures. */
  figure: string;
  /** The picture of its big skill. */
  sign: string;
  /**
   * Used three times: in the card's text row and as the name of both its items. The items differ
   * by type and description, not by name.
   */
  name: string;
  /**
   * Fills two columns of the text row, cardTitle and headDesc1.
   */
  title: string;
  /**
   * Goes into the text row only. The two items have descriptions of their own, the same for all
   * cards.
   */
  desc: string;
  /** Skills of its own, in place of those that its camp and career share. */
  kit?: Partial<Kit>;
}

/** Further cards of a camp and career count on from 2, as in `{ number: 2, kit: { skill: 4202 } }`. */
type Further = Pick<Card, 'kit'> & { number: number };

/** A card's id is 1000 × camp + 100 × career and its number. */
const card = (
  camp: Camp, career: Career, quality: Quality, figure: string, sign: string, name: string, title: string, desc: string, { number, kit }: Further = { number: 1 },
): Card => ({ id: 1000 * camp + 100 * career + number, camp, career, quality, figure, sign, name, title, desc, kit }); // prettier-ignore

const { YIN, YANG, WIND, FIRE, WATER, SOIL } = Camp;
/**
 * These constants serve twice: as arguments in the list and as computed keys of careers, so the
 * record can't miss a career without a type error.
 */
const { CONTROL, ATTACK, DEFENCE, SUPPORT } = Career;
/**
 * SAINT is missing here and in the line for camps, because both enums have a member of that name.
 * As a bare constant it could mean only one of them, 7 or 4.
 */
const { EARTH, HEAVEN, GOD } = Quality;

/**
 * Six cards for each of the seven camps. The first of a camp and career leaves out the last
 * argument and gets number 1; a second one must pass number: 2, or its id would repeat the first
 * one's. Each kit here replaces just the skill, with an id equal to the card's own: YIN, ATTACK
 * and 2 give 1202. Order matters as well, since materialOf takes the earlier of two equally low
 * cards.
 */
export const cards: Card[] = [
  card(
    YIN,
    CONTROL,
    HEAVEN,
    'old-woman',
    'cauldron',
    t('孟婆', 'Meng Po'),
    t('忘川煮汤人', 'Cook at the River of Oblivion'),
    t(
      '奈何桥头一碗汤，饮尽前尘与旧伤。有人求她少舀半勺，她只笑笑，照旧盛满。',
      'One bowl of her soup at the bridge, and the old life is gone. Some beg for half a ladle less. She smiles and fills the bowl.',
    ),
  ),
  card(
    YIN,
    ATTACK,
    GOD,
    'devil-mask',
    'moon-claws',
    t('夜罗刹', 'Night Rakshasa'),
    t('无月之刃', 'Blade of Moonless Nights'),
    t(
      '罗刹国最后的刺客。月色越暗，她的刀越快；待到无月之夜，连影子也来不及回头。',
      'The last assassin of the Rakshasa land. The darker the moon, the faster her blade; when there is none, not even a shadow turns in time.',
    ),
  ),
  card(
    YIN,
    DEFENCE,
    GOD,
    'samurai-helmet',
    'ghost',
    t('钟馗', 'Zhong Kui'),
    t('镇宅天师', 'Master Who Keeps the Door'),
    t(
      '生前貌丑落第，死后万鬼低头。他说判官笔与剑一样，都是用来讲道理的。',
      'Too ugly to pass the examination while he lived; dead, he makes all ghosts bow. A pen and a sword, he says, both serve to make a point.',
    ),
  ),
  card(
    YIN,
    SUPPORT,
    EARTH,
    'floating-ghost',
    'chained-heart',
    t('白无常', 'White Wuchang'),
    t('一见生财', 'Luck at First Sight'),
    t(
      '高帽长舌，见人便笑。引魂的路走了三千年，从未把谁落在半道。',
      'A tall hat, a long tongue, a smile for everyone. Three thousand years he has led souls home, and never lost one on the way.',
    ),
  ),

  card(
    YANG,
    CONTROL,
    GOD,
    'lightning-mask',
    'lightning-storm',
    t('雷公', 'Lei Gong'),
    t('九霄司雷', 'Keeper of Thunder'),
    t(
      '左手执楔，右手执锤，一声响处，善恶分明。',
      'A wedge in the left hand, a hammer in the right. Where it strikes, good and evil part.',
    ),
  ),
  card(
    YANG,
    ATTACK,
    GOD,
    'bowman',
    'sun-spear',
    t('大羿', 'Yi the Archer'),
    t('射日神弓', 'He Who Shot the Suns'),
    t(
      '九日既落，天下清凉。他把最后一支箭留在箭囊里，说是给太阳留个伴。',
      'Nine suns fell, and the world grew cool. The last arrow he kept in the quiver, as company for the sun, he says.',
    ),
  ),
  card(
    YANG,
    DEFENCE,
    EARTH,
    'rock-golem',
    'stone-wall',
    t('石敢当', 'Shi Gandang'),
    t('泰山之石', 'Stone of Mount Tai'),
    t(
      '立于巷口，风雨不移。孩子们爱爬到他肩上看灯。',
      'He stands at the end of the lane, whatever the weather. Children climb his shoulders to watch the lanterns.',
    ),
  ),
  card(
    YANG,
    SUPPORT,
    HEAVEN,
    'sun-priest',
    'sunrise',
    t('羲和', 'Xihe'),
    t('御日之母', 'Mother of the Suns'),
    t(
      '每日驾六龙之车，送孩子从扶桑走到虞渊，从不误时。',
      'Each day she drives a chariot of six dragons and brings her child from the eastern tree to the western abyss, never late.',
    ),
  ),

  card(
    WIND,
    CONTROL,
    GOD,
    'nine-tails',
    'fox-tail',
    t('青狐', 'Azure Fox'),
    t('青丘之主', 'Lady of the Green Hill'),
    t(
      '青丘有狐，其音如婴。她爱听人讲真话，因为稀罕。',
      'On the Green Hill lives a fox with the voice of a child. She likes to hear the truth, since it is so rare.',
    ),
  ),
  card(
    WIND,
    ATTACK,
    HEAVEN,
    'evil-bat',
    'feathered-wing',
    t('夜羽', 'Night Feather'),
    t('千里无声', 'A Thousand Miles Unheard'),
    t('羽过无声，落时有血。', 'Nothing is heard when it passes. Something is seen where it lands.'),
  ),
  card(
    WIND,
    DEFENCE,
    EARTH,
    'deer',
    'tornado',
    t('飞廉', 'Feilian'),
    t('风伯', 'Uncle of the Winds'),
    t(
      '鹿身雀首，袋中藏风。谁若顶风赶路，他便把袋口扎紧些。',
      'A deer with a sparrow’s head, and all the winds in his bag. When someone walks against them, he pulls the string tighter.',
    ),
  ),
  card(
    WIND,
    SUPPORT,
    GOD,
    'deer-head',
    'scroll-unfurled',
    t('白泽', 'Baize'),
    t('通晓万物', 'Knower of All Things'),
    t(
      '能言天下鬼神之名，一万一千五百二十种，一种不少。',
      'It can name every ghost and spirit under heaven: eleven thousand five hundred and twenty, not one left out.',
    ),
  ),

  card(
    FIRE,
    CONTROL,
    HEAVEN,
    'masked-spider',
    'spider-web',
    t('蛛娘', 'Spider Lady'),
    t('盘丝洞主', 'Mistress of the Silken Cave'),
    t(
      '丝能缚人，亦能补衣。缚过多少人她忘了，补过谁的衣她都记得。',
      'Silk can bind a man, or mend his coat. How many she has bound she forgets; whose coats she mended she knows by heart.',
    ),
  ),
  card(
    FIRE,
    ATTACK,
    GOD,
    'dragon-head',
    'fire-breath',
    t('烛九', 'Zhujiu'),
    t('衔烛之龙', 'Dragon With the Candle'),
    t(
      '睁眼为昼，闭眼为夜。他若打个盹，北地便多下一场雪。',
      'He opens his eyes and it is day, closes them and it is night. When he dozes off, the north has one more snowfall.',
    ),
  ),
  card(
    FIRE,
    DEFENCE,
    GOD,
    'lion',
    'flame-claws',
    t('狻猊', 'Suanni'),
    t('好坐喜烟', 'Sitter in the Smoke'),
    t(
      '龙生九子，他行五。爱蹲香炉之上，看人许愿，从不插嘴。',
      'Fifth of the dragon’s nine sons. He sits on incense burners, listens to people’s wishes, and never says a word.',
    ),
  ),
  card(
    FIRE,
    SUPPORT,
    HEAVEN,
    'raven',
    'feather-necklace',
    t('三足', 'Sun Crow'),
    t('日中金乌', 'Crow in the Sun'),
    t('十兄弟只剩他一个，于是每天起得格外早。', 'Of ten brothers he is the last. So he gets up very early.'),
  ),

  card(
    WATER,
    CONTROL,
    HEAVEN,
    'mermaid',
    'pearl-necklace',
    t('鲛女', 'Jiao Maiden'),
    t('泣泪成珠', 'Whose Tears Are Pearls'),
    t(
      '南海之外，织绡为业。听她一曲，船便忘了归途。',
      'Beyond the South Sea she weaves silk that no water wets. Ships that hear her song forget the way home.',
    ),
  ),
  card(
    WATER,
    ATTACK,
    GOD,
    'sea-dragon',
    'big-wave',
    t('敖青', 'Ao Qing'),
    t('东海少主', 'Young Lord of the Eastern Sea'),
    t('生于潮头，长于浪尖，最恨人说他年少。', 'Born on the tide and raised on the waves. Never call him young.'),
  ),
  card(
    WATER,
    DEFENCE,
    EARTH,
    'sea-turtle',
    'turtle-shell',
    t('玄龟', 'Dark Turtle'),
    t('负图而出', 'Bearer of the Map'),
    t(
      '背上有图，无人能解。他自己也看不见。',
      'There is a map on its back that nobody can read. Least of all the turtle, who cannot see it.',
    ),
  ),
  card(
    WATER,
    SUPPORT,
    GOD,
    'woman-elf-face',
    'lotus',
    t('洛神', 'Luo Goddess'),
    t('翩若惊鸿', 'Light as a Startled Swan'),
    t(
      '凌波微步，罗袜生尘。诗人写尽她的样子，她只记得那日渡口的风。',
      'She walks on the water and leaves no trace. Poets wrote down all of her; she remembers the wind at the ferry that day.',
    ),
  ),

  card(
    SOIL,
    CONTROL,
    GOD,
    'snake-totem',
    'sand-snake',
    t('腾蛇', 'Tengshe'),
    t('乘雾而游', 'Rider of the Mist'),
    t(
      '无足而飞，雾散则坠。所以它从不问晴天。',
      'It flies without wings as long as there is mist. It never asks for fair weather.',
    ),
  ),
  card(
    SOIL,
    ATTACK,
    HEAVEN,
    'tiger-head',
    'tiger',
    t('山君', 'Mountain Lord'),
    t('啸谷生风', 'Whose Roar Is the Wind'),
    t(
      '一啸百兽伏。山下村民每年送他一坛酒，他每年回一捆柴。',
      'One roar, and every beast lies down. The villagers send him a jar of wine each year. He sends back firewood.',
    ),
  ),
  card(
    SOIL,
    DEFENCE,
    HEAVEN,
    'charging-bull',
    'drum',
    t('夔牛', 'Kui'),
    t('一足之雷', 'Thunder on One Leg'),
    t(
      '状如牛，苍身无角，一足。皮可为鼓，声闻五百里，他为此颇不高兴。',
      'Like an ox, grey, hornless, with one leg. A drum of his hide is heard for five hundred miles. He takes it badly.',
    ),
  ),
  card(
    SOIL,
    SUPPORT,
    EARTH,
    'tree-face',
    'vine-flower',
    t('山鬼', 'Mountain Spirit'),
    t('披萝带荔', 'Clad in Ivy and Fig'),
    t(
      '若有人兮山之阿。她等的人没来，等来了一整座山的花。',
      'Someone seems to wait in the fold of the hill. The one she waited for never came; a whole hill of flowers did.',
    ),
  ),

  card(
    Camp.SAINT,
    CONTROL,
    Quality.SAINT,
    'warlord-helmet',
    'third-eye',
    t('杨戬', 'Yang Jian'),
    t('灌江口显圣真君', 'True Lord of the River Mouth'),
    t(
      '听调不听宣。第三只眼看破虚妄，却看不破母亲留下的那座山。',
      'He takes orders, but no summons. His third eye sees through every illusion, though not through the mountain his mother left him.',
    ),
  ),
  card(
    Camp.SAINT,
    ATTACK,
    Quality.SAINT,
    'spiked-dragon-head',
    'dragon-breath',
    t('应龙', 'Yinglong'),
    t('天地始鳞', 'First of All Scales'),
    t(
      '以尾画地，江河乃成。助黄帝之后力竭，再未归天。',
      'He drew the rivers with his tail. He fought for the Yellow Emperor until his strength was gone, and never went back to heaven.',
    ),
  ),
  card(
    Camp.SAINT,
    DEFENCE,
    Quality.SAINT,
    'muscular-torso',
    'battle-axe',
    t('刑天', 'Xingtian'),
    t('舞干戚者', 'Dancer With Shield and Axe'),
    t(
      '断首而志不断，以乳为目，以脐为口，至今仍在常羊山下叫阵。',
      'They took his head, not his will. He still stands below the mountain and calls for a fight.',
    ),
  ),
  card(
    Camp.SAINT,
    SUPPORT,
    Quality.SAINT,
    'medusa-head',
    'stone-crafting',
    t('女娲', 'Nüwa'),
    t('抟土补天', 'Maker of People, Mender of Heaven'),
    t(
      '五色石用剩一块，遗在青埂峰下。她常想起它，不知后来可有人捡去。',
      'One stone was left over when heaven was whole again. She often thinks of it, and wonders who may have picked it up.',
    ),
  ),

  // Two more in each camp make a full team of six.
  card(
    YIN,
    ATTACK,
    HEAVEN,
    'grim-reaper',
    'crossed-chains',
    t('黑无常', 'Black Wuchang'),
    t('天下太平', 'Peace Under Heaven'),
    t(
      '曾在桥下等一个人，水漫过头顶也没走。如今他来接谁，从不迟到。',
      'He once waited for a friend under a bridge until the flood closed over him. Now, when he comes for someone, he is never late.',
    ),
    { number: 2, kit: { skill: 1202 } },
  ),
  card(
    YIN,
    DEFENCE,
    EARTH,
    'horse-head',
    'gate',
    t('马面', 'Horse-Face'),
    t('鬼门守将', 'Warden of the Ghost Gate'),
    t(
      '守门千年，最怕有人问他为何拉长着脸。',
      'A thousand years at the gate, and he still dreads being asked why the long face.',
    ),
    { number: 2, kit: { skill: 1302 } },
  ),
  card(
    YANG,
    CONTROL,
    HEAVEN,
    'mirror-lady',
    'mirror-mirror',
    t('电母', 'Dian Mu'),
    t('金光圣母', 'Lady of the Golden Light'),
    t(
      '她先举镜照个分明，雷公才许落锤。所以闪电总在雷声之前。',
      'She holds up her mirrors and looks before the thunder may strike. That is why the flash comes first.',
    ),
    { number: 2, kit: { skill: 2102 } },
  ),
  card(
    YANG,
    ATTACK,
    EARTH,
    'rooster',
    'sunrise',
    t('昴日', 'Star Rooster'),
    t('一唱天下白', 'Who Crows the World Awake'),
    t(
      '他坚信太阳是自己叫起来的。至今没人敢让他歇一天试试。',
      'He is sure that the sun rises because he calls it. Nobody has dared to give him a day off.',
    ),
    { number: 2, kit: { skill: 2202 } },
  ),
  card(
    WIND,
    ATTACK,
    GOD,
    'eagle-emblem',
    'whirlwind',
    t('大鹏', 'Great Peng'),
    t('翼若垂云', 'Wings Like Hanging Clouds'),
    t(
      '一飞九万里。麻雀问他何必，他想了六个月，还在想。',
      'One flight takes him ninety thousand miles. A sparrow asked him what for; six months on, he is still thinking.',
    ),
    { number: 2, kit: { skill: 3202 } },
  ),
  card(
    WIND,
    SUPPORT,
    HEAVEN,
    'butterfly',
    'butterfly-flower',
    t('梦蝶', 'Dream Butterfly'),
    t('栩栩然也', 'Light on the Wing'),
    t(
      '她梦见自己是个爱睡觉的书生，醒来后总觉得还有文章没写完。',
      'She dreamt she was a drowsy scholar, and ever since she feels there is an essay left to finish.',
    ),
    { number: 2, kit: { skill: 3402 } },
  ),
  card(
    FIRE,
    ATTACK,
    EARTH,
    'wolf-head',
    'fire-dash',
    t('祸斗', 'Huodou'),
    t('食火之犬', 'Hound That Eats Fire'),
    t(
      '人说他到哪里哪里失火。其实他只是闻着味来吃饭的。',
      'People say that fires start wherever he goes. He only follows the smell to his dinner.',
    ),
    { number: 2, kit: { skill: 4202 } },
  ),
  card(
    FIRE,
    SUPPORT,
    EARTH,
    'old-king',
    'fire-bowl',
    t('灶君', 'Kitchen God'),
    t('一家之主', 'Master of the Hearth'),
    t(
      '每年上天言事，嘴都被糖粘住。他知道，他爱吃糖。',
      'Each year he reports to heaven with his lips stuck shut by sweets. He knows why. He likes sweets.',
    ),
    { number: 2, kit: { skill: 4402 } },
  ),
  card(
    WATER,
    ATTACK,
    HEAVEN,
    'hydra',
    'fangs',
    t('相柳', 'Xiangliu'),
    t('九首食九山', 'Nine Heads, Nine Hills'),
    t(
      '九个头各有主意，只在开饭时意见一致。',
      'Each of his nine heads has its own opinion. They agree only at mealtimes.',
    ),
    { number: 2, kit: { skill: 5202 } },
  ),
  card(
    WATER,
    DEFENCE,
    EARTH,
    'crab',
    'crab-claw',
    t('蟹将', 'Crab General'),
    t('龙宫前锋', 'Vanguard of the Dragon Palace'),
    t(
      '从军八百年，未曾后退一步，也未曾前进一步。',
      'In eight hundred years of service he has not taken one step back. Nor one forward.',
    ),
    { number: 2, kit: { skill: 5302 } },
  ),
  card(
    SOIL,
    ATTACK,
    GOD,
    'giant',
    'quake-stomp',
    t('夸父', 'Kuafu'),
    t('逐日者', 'Who Chased the Sun'),
    t(
      '喝干两条大河，还差一步。他丢下的手杖，替后来的人长成了桃林。',
      'He drank two rivers dry and fell one step short. His staff grew into a peach grove for those who follow.',
    ),
    { number: 2, kit: { skill: 6202 } },
  ),
  card(
    SOIL,
    SUPPORT,
    HEAVEN,
    'old-man',
    'wheat',
    t('土地公', 'Grandfather Earth'),
    t('福德正神', 'Keeper of the Village'),
    t(
      '庙不过三尺，管的事不过十里，却叫得出每个孩子的小名。',
      'His shrine is three feet high and his realm three miles wide, but he knows the pet name of every child in it.',
    ),
    { number: 2, kit: { skill: 6402 } },
  ),
  card(
    Camp.SAINT,
    ATTACK,
    Quality.SAINT,
    'atlas',
    'axe-swing',
    t('盘古', 'Pangu'),
    t('开天辟地', 'Who Parted Heaven and Earth'),
    t(
      '撑了一万八千年，只想躺一会儿。这一躺，便有了山河。',
      'He held up the sky for eighteen thousand years and only meant to lie down a while. So the hills and rivers came to be.',
    ),
    { number: 2, kit: { skill: 7202 } },
  ),
  card(
    Camp.SAINT,
    SUPPORT,
    Quality.SAINT,
    'monk-face',
    'herbs-bundle',
    t('神农', 'Shennong'),
    t('百草之祖', 'Father of Herbs'),
    t(
      '一日遇七十毒。药书上每个“不可食”，都是他亲口问来的。',
      'Seventy poisons in one day. Every “do not eat” in the herbals is something he found out himself.',
    ),
    { number: 2, kit: { skill: 7402 } },
  ),
];

/**
 * Base attributes are pairs of attribute id and value, with ids from the attribute list: 1 attack,
 * 2 health, 3 defence, 4 magic defence. They are the values of a HEAVEN card and get scaled for
 * the others. The talent field is the name of a picture, the third of the card's skill icons, and
 * not a skill id. The line goes into the text row as career2.
 */
const careers: Record<Career, { name: string; line: string; attr: AttributeCell; icon: string; talent: string }> = {
  [CONTROL]: { name: t('控制', 'Control'), line: t('扰敌行动，夺其先机', 'Keeps enemies from acting'), icon: 'magic-swirl', talent: 'spiral-bloom', attr: [[1, 230], [2, 1800], [3, 110], [4, 130]] },
  [ATTACK]: { name: t('输出', 'Attack'), line: t('攻势凌厉，伤害极高', 'Deals the heaviest blows'), icon: 'crossed-swords', talent: 'sword-wound', attr: [[1, 260], [2, 1700], [3, 105], [4, 105]] },
  [DEFENCE]: { name: t('防御', 'Defence'), line: t('坚如磐石，护佑同伴', 'Stands firm before the others'), icon: 'shield-bash', talent: 'shield-reflect', attr: [[1, 170], [2, 2800], [3, 190], [4, 170]] },
  [SUPPORT]: { name: t('辅助', 'Support'), line: t('疗伤增益，扭转战局', 'Heals and strengthens the team'), icon: 'healing', talent: 'healing-shield', attr: [[1, 190], [2, 2100], [3, 130], [4, 150]] },
}; // prettier-ignore

/** How much stronger a quality is, in parts of 100. */
const strength: Record<Quality, number> = { [EARTH]: 85, [HEAVEN]: 100, [GOD]: 120, [Quality.SAINT]: 140 };

/** The items that stand for a card: its fragment and the card itself as a reward. */
export const fragmentOf = (id: number) => 60000 + id;
/**
 * Card 1202 has the item 51202 and the fragment 61202. The two ranges stay apart as long as card
 * ids are below 10000; an id of 10000 or more would make this item's id fall among the fragments.
 */
export const itemOf = (id: number) => 50000 + id;

/**
 * Gives 2, 3, 4 and 5 stars from EARTH to SAINT. Card rows, both items and the compositions use
 * it, so a change here also changes which compositions exist: they are made only for stars above
 * this number.
 */
export const initialStarOf = (quality: Quality) => quality + 1;

/**
 * Builds the full row from one entry. Attributes are rounded up: an EARTH card of SUPPORT has 190
 * × 85 / 100 = 161.5, so 162 attack, and a saint of ATTACK has 260 × 140 / 100 = 364. The order of
 * the spreads matters: the shared kit comes first and the card's own kit after it, so { skill:
 * 4202 } replaces that one skill and keeps the rest. A card without a kit spreads undefined, which
 * adds nothing.
 */
const rowOf = ({ id, camp, career, quality, figure, sign, kit }: Card): CardRow => ({
  id,
  txtCard: id,
  cardCamp: camp,
  career,
  quality,
  attr: careers[career].attr.map(([attribute, value]) => [attribute, Math.ceil((value * strength[quality]) / 100)]),
  initialMp: 50,
  initialStar: initialStarOf(quality),
  initialLevel: 1,
  maxStar: quality >= GOD ? 15 : 10,
  ...kitOf(camp, career),
  ...kit,
  ...(camp === Camp.SAINT && { campBuff }),
  skillsIcon: [careers[career].icon, sign, careers[career].talent, 'star-swirl'],
  assignCard: materialOf(camp),
  cardFragment: fragmentOf(id),
  cardReward: [[202, 20], [202, 30], [3001, 200]],
  cardModel: figure,
  cardSprite: figure,
  cardHead: figure,
  cardHalf: figure,
  cardHeadCircle: figure,
  offPositon: [[0, 0]],
  offScale: [[1, 1]],
}); // prettier-ignore

/** The common card of each camp may be spent for its nobler ones. */
function materialOf(camp: Camp): number {
  // filter returns a new array, so sorting it leaves the order of cards alone. The sort is stable,
  // and among equals the card that is listed first wins: FIRE has two of EARTH, 4202 and 4402, and
  // gets 4202. All saints have the same quality, so their material is the first of them, 7101. A
  // new card of low quality placed earlier in the list would become the material of its whole
  // camp.
  const lowest = cards.filter((other) => other.camp === camp).sort((a, b) => a.quality - b.quality)[0];
  // There is always a lowest card, because the camp comes from a card in the same list. For a camp
  // without cards this would throw. The lowest card gets its own id as its material.
  return lowest.id;
}

/**
 * The last argument names the table that the ids in a column belong to. assignCard points back
 * into this same table, and cardFragment needs the fragment items made at the end of the file. The
 * four skill columns come from the kit, so an id given in a card's own kit must exist among the
 * skills too.
 */
export default table(EXlsName.CARD_BASE, cards.map(rowOf), {
  txtCard: EXlsName.TXT_CARD,
  cardFragment: EXlsName.GLOBAL_ITEM,
  assignCard: EXlsName.CARD_BASE,
  normal: EXlsName.SKILL_BASE,
  skill: EXlsName.SKILL_BASE,
  lvTalent: EXlsName.SKILL_BASE,
  starTalent: EXlsName.SKILL_BASE,
});

/**
 * Rows have the same ids as the cards, which is what txtCard in the card row relies on. The career
 * is stored here as words, while the card row keeps its number.
 */
export const texts = table(
  EXlsName.TXT_CARD,
  cards.map(({ id, name, title, desc, career }) => ({
    id,
    name,
    cardTitle: title,
    career: careers[career].name,
    career2: careers[career].line,
    desc,
    headDesc1: title,
  })),
);

/**
 * Two items for each card, with the same picture, stars and quality, and an effectPara that names
 * the card once. Only the fragment has an effect and an effectSpend, which grows with quality: 30
 * for EARTH, 60 for HEAVEN, 90 for GOD and 120 for a saint. The item quality is two steps above
 * the card's, so 3 to 6. Ids must come from fragmentOf and itemOf, since card rows refer to
 * fragments by the same formula.
 */
export const cardItems = items(
  cards.flatMap(({ id, camp, quality, figure, name }) => [
    {
      id: fragmentOf(id),
      type: EBagType.FRAGMENT,
      quality: quality + 2,
      star: initialStarOf(quality),
      icon: figure,
      effect: EBagUseType.ITEM_FRAGMENT,
      effectPara: [[id, 1]],
      effectSpend: 30 * quality,
      campType: camp,
      name,
      desc: t('集齐碎片，可唤其真身。', 'With enough fragments, the whole being answers.'),
    },
    {
      id: itemOf(id),
      type: EBagType.CARD,
      quality: quality + 2,
      star: initialStarOf(quality),
      icon: figure,
      effectPara: [[id, 1]],
      campType: camp,
      name,
      desc: t('得之即可结缘。', 'Receive it, and you are bound to each other.'),
    },
  ]),
);
