import { t } from '../table';
import { layers, type Link, links, tab } from './link';
import { openings } from './openings';

/** Those of the shell and of the systems around it; a system may add its own beside its tables. */
export const shellLinks: Link[] = [
  // The five tabs of the main screen
  { id: 1, key: 'lyDFMain', name: t('洞府', 'Home') },
  { id: 2, key: 'lyLLMain', name: t('历练', 'Trials'), level: 5 },
  { id: 3, key: 'lyWJMain', name: t('万界', 'World') },
  { id: 4, key: 'lySMMain', name: t('神魔', 'Cards'), source: t('在神魔界面扩充容量', 'Make more room among your cards') },
  { id: 5, key: 'lyXLMain', name: t('修炼', 'Training') },

  // Home
  { id: 2001, key: 'lyMakeMain', name: t('炼丹', 'Alchemy'), level: 12, param: tab(0) },
  { id: 2002, key: 'lyMakeMain', name: t('玉符融合', 'Jade fusion'), level: 30, param: tab(2) },
  { id: 2003, key: 'lyDFRecruit', name: t('招魂台', 'Summoning terrace'), rule: t('燃灯招魂，可得神魔。十连必得天品以上。', 'Light a lamp and a god or demon answers. Ten at once bring at least one of heaven rank.') },
  { id: 2004, key: 'lyZSD', name: t('转生殿', 'Hall of rebirth'), level: 10, source: t('分解多余的神魔', 'Release cards that you can spare') },
  { id: 2005, key: 'lyBag', name: t('背包', 'Bag') },
  { id: 2006, key: 'lyMail', name: t('邮件', 'Mail') },
  { id: 2007, key: 'lyRWMain', name: t('任务', 'Tasks'), param: tab(0) },
  { id: 2008, key: 'lyFriendsMain', name: t('道友', 'Friends'), level: 8 },
  { id: 2009, key: 'lyChatMain', name: t('传音', 'Chat'), level: 3 },
  { id: 2010, key: 'lyDFGongMing', name: t('聚灵阵', 'Array of resonance'), level: 25, rule: t('阵中神魔与六位基石共鸣，等级同享。', 'Cards in the array share the level of the six that carry it.') },
  { id: 2011, key: 'lyDFGuanShenTai', name: t('观神台', 'Terrace of the gods'), level: 20 },
  { id: 2012, key: 'lySettingUser', name: t('道籍', 'Profile') },
  { id: 2013, key: 'lyTJMain', name: t('图鉴', 'Compendium'), level: 6 },
  { id: 2014, key: 'lySJRankingMain', name: t('天榜', 'Rankings'), level: 10 },
  { id: 2015, key: 'lyLPMain', name: t('罗盘', 'Compass'), level: 18 },
  { id: 2016, key: 'lyYYMain', name: t('云游', 'Roaming'), level: 15 },
  { id: 2017, key: 'lyZMMain', name: t('界盟', 'Sect'), level: 20 },
  { id: 2018, key: 'lyFLMain', name: t('福利', 'Gifts'), level: 2 },
  { id: 2023, key: 'lyRWMain', name: t('成就', 'Achievements'), param: tab(1) },
  { id: 2045, key: 'lyMissionsMain', name: t('派遣', 'Dispatch'), level: 16 },
  { id: 2049, key: 'lyActivityUpStar', name: t('升星之路', 'Road of stars'), level: 9 },
  { id: 2055, key: 'lyActivityQMSY', name: t('全民神游', 'The great journey'), level: 14 },

  // Gear
  { id: 2037, key: 'lyMakeMain', name: t('玉符炼制', 'Jade making'), level: 30, param: tab(2) },
  { id: 2038, key: 'lyMakeMain', name: t('炼器', 'Forge'), level: 22, param: tab(1) },
  { id: 2039, key: 'lyMakeMain', name: t('熔炼', 'Smelter'), level: 22, param: tab(3) },

  // The player's own growth
  { id: 4010, key: 'lyDZXLMain', name: t('打坐', 'Meditation'), level: 2 },
  { id: 2024, key: 'lySQMain', name: t('神器', 'Artifacts'), level: 18 },
  { id: 4017, key: 'lyLBMain', name: t('灵宝', 'Treasures'), level: 24 },
  { id: 4006, key: 'lyXianShuMain', name: t('仙术', 'Spells'), level: 28 },
  { id: 2044, key: 'lySYMain', name: t('神游', 'God travel'), level: 12 },

  // Pages of a card
  { id: 1012, key: 'lySMCardDetail', name: t('神魔', 'Card') },
  { id: 4012, key: 'lySMCardDetail', name: t('升级', 'Level'), param: tab(0) },
  { id: 4013, key: 'lySMCardDetail', name: t('升星', 'Stars'), param: tab(1), level: 9 },
  { id: 4036, key: 'lySMCardDetail', name: t('息壤', 'Living soil'), param: tab(4), level: 40 },
  { id: 4035, key: 'lySMCardDetail', name: t('法器', 'Magic tools'), param: tab(3), level: 35 },
  { id: 4040, key: 'lySMCardDetail', name: t('潜能', 'Potential'), param: tab(5), level: 60 },
  { id: 4043, key: 'lySMCardDetail', name: t('内丹', 'Inner core'), param: tab(6), level: 50 },
  { id: 4027, key: 'lyGouYuDevelop', name: t('勾玉升星', 'Curved jade: stars'), param: tab(0), level: 45 },
  { id: 4028, key: 'lyGouYuDevelop', name: t('勾玉转化', 'Curved jade: change'), param: tab(1), level: 45 },
  { id: 4029, key: 'lyGouYuDevelop', name: t('勾玉淬炼', 'Curved jade: temper'), param: tab(2), level: 45 },
  { id: 4041, key: 'lySMCardXiRangList', name: t('息壤洗炼', 'Living soil: refine'), level: 40 },
  { id: 4042, key: 'lySMCardXiRangList', name: t('息壤吞噬', 'Living soil: devour'), level: 40 },

  // Trials
  { id: 1001, key: 'lyLLClimbingTower', name: t('通天塔', 'Tower to heaven'), level: 8 },
  { id: 1002, key: 'lyXinMoChallenge', name: t('心魔', 'Heart demons'), level: 15 },
  { id: 1003, key: 'lyLLZiYuanFuBen', name: t('资源幻境', 'Resource realms'), level: 10 },
  { id: 1004, key: 'lyLLArenaMain', name: t('论剑台', 'Duelling terrace'), level: 12 },
  { id: 1005, key: 'lyQXMain', name: t('求仙路', 'Road of seekers'), level: 26 },
  { id: 1006, key: 'lyBZSMain', name: t('不周山', 'Mount Buzhou'), level: 32 },
  { id: 1007, key: 'lyDYZSMain', name: t('大禹治水', 'Taming the flood'), level: 38 },
  { id: 1023, key: 'lyActivityXKRQ', name: t('虚空入侵', 'Invasion from the void'), level: 20 },
  { id: 1024, key: 'lyJZFYMain', name: t('九州封印', 'Seal of the nine provinces'), level: 24 },
  { id: 1055, key: 'lyYFYKMain', name: t('云浮玉矿', 'Jade mines of Yunfu'), level: 30 },
  { id: 1057, key: 'lyYFYKLog', name: t('矿脉战报', 'Reports from the mines'), level: 30 },
  { id: 1062, key: 'lyXSRQMain', name: t('邪神入侵', 'Invasion of the evil god'), level: 28 },
  { id: 1063, key: 'lyShenYuanMain', name: t('深渊魔域', 'The abyss'), level: 42 },
  { id: 1067, key: 'lyGuildFight', name: t('界盟斗法', 'Duel of sects'), level: 40 },
  { id: 1086, key: 'lyJZJXMain', name: t('决战九霄', 'War in the nine heavens'), level: 46 },
  { id: 1088, key: 'lyWMZBMain', name: t('万盟争霸', 'Ten thousand alliances'), level: 44 },
  { id: 1110, key: 'lyDZXLMain', name: t('修炼加成', 'Training bonuses'), level: 30 },
  { id: 1114, key: 'lyXLDCMain', name: t('凶犁斗场', 'Arena of Xiongli'), level: 48 },

  // Shops and purchases
  { id: 3002, key: 'lyCZMain', name: t('充值', 'Recharge'), param: tab(0) },
  { id: 3004, key: 'lyShangHuiMain', name: t('商会', 'Merchant guild'), level: 10 },
  { id: 3019, key: 'lyXBMain', name: t('寻宝', 'Treasure hunt'), level: 24 },
  { id: 3021, key: 'lyShangHuiMain', name: t('杂货铺', 'General store'), level: 10, param: JSON.stringify({ data: { shop: 1 } }) },
  { id: 3023, key: 'lyShangHuiMain', name: t('神魂铺', 'Soul shop'), level: 10, param: JSON.stringify({ data: { shop: 4 } }) },
  { id: 3032, key: 'lyDailyDeal', name: t('每日特惠', 'Offer of the day'), level: 3 },
  { id: 3063, key: 'lyLunHuiDianMain', name: t('轮回殿', 'Hall of return'), level: 35 },
  { id: 3099, key: 'lyXiRangActivity', name: t('息壤祈愿', 'Wish for living soil'), level: 40 },
  { id: 3115, key: 'lyActivityWishCard', name: t('心愿神魔', 'Wished-for card'), level: 25 },
  { id: 3163, key: 'lyLunHuiDianMain', name: t('轮回礼', 'Gifts of return'), level: 35, param: tab(1) },
  { id: 3167, key: 'lyYunShiMain', name: t('运势', 'Fortune'), level: 22, param: tab(0) },
  { id: 3168, key: 'lyYunShiMain', name: t('运势任务', 'Fortune: tasks'), level: 22, param: tab(1) },
  { id: 3169, key: 'lyYunShiMain', name: t('运势商铺', 'Fortune: shop'), level: 22, param: tab(2) },
  { id: 5014, key: 'lyShangHuiMain', name: t('界盟商铺', 'Sect shop'), level: 20 },
  { id: 5018, key: 'lySLMJMain', name: t('四灵秘境', 'Spirit veins'), level: 34 },
]; // prettier-ignore

/** What is announced with a banner has a notice and a reward of its own as well. */
export default links(
  shellLinks.map((link): Link => {
    const opening = openings.find((one) => one.link === link.id);
    return opening ? { ...link, notice: 1, functionPrep: 1, news: opening.desc } : link;
  }),
);

const layer = (id: string, linkId: number, moneyBar = 1) => ({
  id,
  linkId,
  lowestLinkId: linkId,
  linkIds: [linkId],
  itemMonitor: [moneyBar],
});

export const frames = layers([
  layer('lyDFMain', 1),
  layer('lyLLMain', 2),
  layer('lyWJMain', 3),
  layer('lySMMain', 4, 3),
  layer('lyXLMain', 5, 2),
  { id: 'lyMakeMain', linkId: 2001, lowestLinkId: 2001, linkIds: [2001, 2038, 2037, 2039], itemMonitor: [1, 1, 1, 1] },
  layer('lyDFRecruit', 2003, 11),
  layer('lyZSD', 2004, 3),
  layer('lyBag', 2005),
  layer('lyMail', 2006),
  { id: 'lyRWMain', linkId: 2007, lowestLinkId: 2007, linkIds: [2007, 2023], itemMonitor: [1, 1] },
  layer('lyFriendsMain', 2008),
  layer('lyChatMain', 2009),
  layer('lyDFGongMing', 2010, 3),
  layer('lyDFGuanShenTai', 2011, 11),
  layer('lySettingUser', 2012),
  layer('lyTJMain', 2013),
  layer('lySJRankingMain', 2014),
  layer('lyLPMain', 2015),
  layer('lyYYMain', 2016),
  layer('lyZMMain', 2017),
  layer('lyFLMain', 2018),
  layer('lyMissionsMain', 2045),
  layer('lyDZXLMain', 4010, 2),
  layer('lySQMain', 2024),
  layer('lyLBMain', 4017),
  layer('lyXianShuMain', 4006, 2),
  layer('lySYMain', 2044),
  {
    id: 'lySMCardDetail',
    linkId: 1012,
    lowestLinkId: 1012,
    linkIds: [4012, 4013, 0, 4035, 4036, 4040, 4043],
    itemMonitor: [3, 3, 3, 3, 3, 3, 3],
  },
  layer('lyLLClimbingTower', 1001),
  layer('lyXinMoChallenge', 1002),
  layer('lyLLZiYuanFuBen', 1003),
  layer('lyLLArenaMain', 1004),
  layer('lyQXMain', 1005),
  layer('lyBZSMain', 1006),
  layer('lyDYZSMain', 1007),
  layer('lyCZMain', 3002),
  layer('lyShangHuiMain', 3004),
  layer('lyXBMain', 3019),
  layer('lyActivityQMSY', 2055),
]);
