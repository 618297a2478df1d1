import { EBagType } from '@/items/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { t } from '../table';
import { items } from './items';

const { PROP, MATERIAL } = EBagType;

/** What the player uses, opens or pays with. */
export default items([
  { id: 1001, type: PROP, quality: 2, icon: 'pill.jade', effect: EBagUseType.XIU_LIAN, effectPara: 60, name: t('培元丹', 'Root pill'), desc: t('服之可抵片刻苦修。', 'Worth a while of hard training.') },
  { id: 1002, type: PROP, quality: 3, icon: 'pill.azure', effect: EBagUseType.XIU_LIAN, effectPara: 360, name: t('聚气丹', 'Breath pill'), desc: t('聚天地之气于丹田。', 'Gathers the breath of heaven and earth within.') },
  { id: 1003, type: PROP, quality: 4, icon: 'pill.violet', effect: EBagUseType.XIU_LIAN, effectPara: 1800, name: t('九转丹', 'Ninefold pill'), desc: t('炉火九转，方得一丹。', 'Nine times through the fire for a single pill.') },
  { id: 1004, type: PROP, quality: 5, icon: 'pill.gold', effect: EBagUseType.XIU_LIAN, effectPara: 8640, name: t('太清金丹', 'Golden elixir'), desc: t('太清遗方，一丹可抵昼夜之功。', 'From a recipe of the Supreme Purity: a day and a night of training.') },

  { id: 1101, type: PROP, quality: 3, icon: 'asian-lantern', name: t('引魂灯', 'Soul lantern'), desc: t('燃灯一盏，可召神魔。', 'Light it, and gods and demons find the way.') },
  { id: 1102, type: PROP, quality: 5, icon: 'magic-lamp.gold', name: t('九幽灯', 'Lamp of the Nine Depths'), desc: t('照彻九幽，所召皆非凡俗。', 'It shines into the nine depths, and nothing common answers.') },
  { id: 1103, type: PROP, quality: 3, icon: 'incense', name: t('同心香', 'Incense of one heart'), desc: t('与友共燃，情至则灵。', 'Burnt together with a friend.') },

  { id: 1201, type: PROP, quality: 3, icon: 'hourglass', name: t('光阴沙', 'Sand of time'), desc: t('一撮可省一刻之功。', 'A pinch saves a quarter of an hour of work.') },
  { id: 1202, type: PROP, quality: 4, icon: 'tied-scroll', name: t('更名符', 'Talisman of names'), desc: t('改名换号，前尘不究。', 'For a new name. Nobody asks for the old one.') },
  { id: 1203, type: PROP, quality: 3, icon: 'sound-waves', name: t('传音符', 'Talisman of voices'), desc: t('一符燃尽，声闻万里。', 'Burn it, and your voice carries ten thousand miles.') },
  { id: 1204, type: PROP, quality: 3, icon: 'key', name: t('幻境钥', 'Key to the hidden realm'), desc: t('可启幻境之门。', 'It opens the gate of a hidden realm.') },

  { id: 1301, type: PROP, quality: 3, icon: 'chest', effect: EBagUseType.RANDOM_GIFT, effectPara: 1301, name: t('青木匣', 'Greenwood casket'), desc: t('匣中或有灵材。', 'There may be good material in it.') },
  { id: 1302, type: PROP, quality: 4, icon: 'locked-chest', effect: EBagUseType.RANDOM_GIFT, effectPara: 1302, name: t('紫檀匣', 'Sandalwood casket'), desc: t('匣中宝气隐隐。', 'A faint glow comes out of its seams.') },
  { id: 1303, type: PROP, quality: 5, icon: 'open-treasure-chest', effect: EBagUseType.SPECIAL_GIFT, effectPara: 1303, name: t('择宝匣', 'Casket of choice'), desc: t('匣中诸宝，任取其一。', 'Take one of the treasures in it, whichever you like.') },

  { id: 2226, type: PROP, quality: 5, icon: 'ticket', name: t('代金券', 'Coupon'), desc: t('购买礼包时可抵等额之资。', 'It pays for part of a purchase.') },
  { id: 2243, type: PROP, quality: 5, icon: 'card-pickup', name: t('礼金券', 'Gift voucher'), desc: t('节庆所赠，可换礼包。', 'A festival present that buys a gift.') },
]);

/** What cards, gear and treasures are raised with. */
export const materials = items([
  { id: 3001, type: MATERIAL, quality: 3, icon: 'fire-gem.azure', name: t('灵元', 'Spirit core'), desc: t('神魔升级所需的精纯灵元。', 'Pure essence that raises the level of a card.') },
  { id: 3002, type: MATERIAL, quality: 4, icon: 'crystal-cluster.violet', name: t('破境石', 'Threshold stone'), desc: t('神魔突破瓶颈时所用。', 'For a card that has come to a threshold.') },
  { id: 3003, type: MATERIAL, quality: 5, icon: 'star-formation.gold', name: t('星魄', 'Star soul'), desc: t('坠星之魄，神魔升星所用。', 'The soul of a fallen star, with which a card rises one.') },
  { id: 3004, type: MATERIAL, quality: 5, icon: 'swirl-ring', name: t('轮回珠', 'Bead of return'), desc: t('可令神魔重塑，灵元尽还。', 'It makes a card anew and gives back all it was fed.') },
  { id: 3005, type: MATERIAL, quality: 4, icon: 'linked-rings', name: t('置换符', 'Talisman of exchange'), desc: t('以一神魔换取同阵营之另一。', 'Trades one card for another of its camp.') },

  { id: 3101, type: MATERIAL, quality: 2, sellPrice: [[201, 20]], icon: 'ore', name: t('玄铁', 'Dark iron'), desc: t('百炼不折，铸器之基。', 'A hundred times in the fire and never broken.') },
  { id: 3102, type: MATERIAL, quality: 3, sellPrice: [[201, 80]], icon: 'crystal-bars.azure', name: t('寒晶', 'Frost crystal'), desc: t('北冥寒气所凝。', 'The cold of the Northern Sea, made solid.') },
  { id: 3103, type: MATERIAL, quality: 4, sellPrice: [[201, 300]], icon: 'dragon-spiral', name: t('龙鳞砂', 'Dragon-scale sand'), desc: t('淬器之上品。', 'The finest thing to temper a weapon with.') },
  { id: 3104, type: MATERIAL, quality: 3, sellPrice: [[201, 30]], icon: 'herbs-bundle.jade', name: t('灵草', 'Spirit herb'), desc: t('丹方之中，十有八九用它。', 'Nearly every recipe for pills asks for it.') },
  { id: 3105, type: MATERIAL, quality: 4, sellPrice: [[201, 300]], icon: 'lotus.violet', name: t('千年雪莲', 'Snow lotus'), desc: t('千年一开，花期一夜。', 'It blooms once in a thousand years, for one night.') },
  { id: 3106, type: MATERIAL, quality: 3, sellPrice: [[201, 100]], icon: 'stone-block.jade', name: t('璞玉', 'Uncut jade'), desc: t('璞中藏玉，玉成可佩。', 'Jade still in its stone.') },
]);
