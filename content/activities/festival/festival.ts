// The festival's ways in, and its texts.
import { FestivalLink as Link } from '@/activities/festival/festivalTypes';
import { layer, layers, links, tab } from '../../shell/link';
import { t, texts } from '../../table';

const shared = { level: 33, openDay: 22 };
const rule = t(
  '灯节每四周一次，为期七日。\n每日可领取一阶灯火令；未领取的奖励在灯节结束时随信寄出。\n祝福每届只能写一次，写下便挂上祝福墙，人人可见。\n节庆任务自灯节首日起计数，每日任务零点重置。',
  'The festival returns every four weeks and lasts seven days.\nEach day opens a tier of the lantern pass. Rewards that are left when the lanterns go out come by mail.\nYou can write one blessing each time. Everybody can read it on the wall.\nDeeds count from the first day of the festival, and the daily tasks start over at midnight.',
);
const roadRule = t(
  '每走一步，得云石上的宝物与分数；同一块云石每程只算一次。\n越过终点便回到起点。步数用完，可添灯油补满。\n一程得分达标，点亮灯笼，并开启下一盏。\n离开云路即结束这一程，次数每日零点重置。',
  'Each step brings you what lies on its stone, and its score. A stone counts once in a walk.\nPast the last stone the road begins again. Lantern oil fills your steps.\nReach a lantern’s score in one walk to light it. That opens the next lantern.\nLeaving the road ends the walk. Your walks renew at midnight.',
);

export const ways = links([
  { ...shared, id: Link.HUB, key: 'lyFestivalActivityMain', name: t('灯节', 'Lantern festival'), rule },
  { ...shared, id: Link.LETTER, key: 'lyFestivalActivityPopWindow', name: t('灯节来信', 'The sealed letter') },
  { ...shared, id: Link.BLESSING, key: 'lyFestivalActivityBlessing', name: t('祝福墙', 'Wall of blessings') },
  { ...shared, id: Link.PASS, key: 'lyFestivalActivityBattlePass', name: t('灯火令', 'Lantern pass'), rule },
  { ...shared, id: Link.TASKS, key: 'lyActivityFestivalTask', name: t('灯节任务', 'Festival tasks'), rule },
  {
    ...shared,
    id: Link.ROAD,
    key: 'lyActivityFestivalTask',
    name: t('灯路', 'Lantern road'),
    rule: roadRule,
    param: tab(2),
  },
  { ...shared, id: Link.GIFTS, key: 'lyFestivalActivityHYSH', name: t('花灯铺', 'Lantern stand') },
]);
export const frames = layers([
  layer('lyFestivalActivityMain', Link.HUB),
  layer('lyFestivalActivityPopWindow', Link.LETTER),
  layer('lyFestivalActivityBlessing', Link.BLESSING),
  layer('lyFestivalActivityBattlePass', Link.PASS),
  layer('lyActivityFestivalTask', [Link.TASKS, Link.TASKS, Link.ROAD]),
  layer('lyFestivalActivityHYSH', Link.GIFTS),
]);

export default texts({
  BTN_lyFestivalActivityMain: t('灯节', 'Lanterns'),
  BTN_lyFestivalActivityEverTree: t('长青树', 'Ever tree'),
  FESTIVAL_DOORS: [
    t('灯火令', 'Pass'),
    t('祈愿塔', 'Prayer tower'),
    t('祝福墙', 'Blessings'),
    t('驱祟', 'Firecrackers'),
    t('任务', 'Tasks'),
    t('花灯铺', 'Gifts'),
    t('长青树', 'Ever tree'),
  ],
  FESTIVAL_LETTER: t('来信', 'A letter'),
  FESTIVAL_LETTER_TITLE: t('灯下见', 'Meet me under the lanterns'),
  LYFESTIVALACTIVITY_1: t('×%s', '×%s'),
  LYFESTIVALACTIVITY_3: t('写下你的祝福', 'Write a blessing for everybody'),
  LYFESTIVALACTIVITY_4: t('请先写下祝福', 'Write your blessing first'),
  LYFESTIVALACTIVITY_34: t('余%s', '%s left'),
  LYFESTIVALACTIVITY_37: t('暂未开启', 'Not open yet'),
  LYFESTIVALACTIVITY_38: t('%s后开启', 'Opens in %s'),
  FESTIVAL_TAP_LETTER: t('轻触火漆启信', 'Tap the seal to open it'),
  FESTIVAL_TAKE_GIFTS: t('收下', 'Take the gifts'),
  FESTIVAL_HANG: t('挂上祝福', 'Hang it up'),
  FESTIVAL_HUNG: t('你的祝福已在墙上', 'Your blessing hangs here'),
  FESTIVAL_FOR_BLESSING: t('写下祝福可得', 'For your blessing'),
  LYACTIVITYFESTIVALTASK_0: t('灯节余%s', 'The lanterns burn for %s'),
  FESTIVAL_TODAY: t('今日', 'Today'),
  FESTIVAL_DEEDS: t('成就', 'Deeds'),
  FESTIVAL_ROAD: t('灯路', 'Road'),
  FESTIVAL_RANKING: t('灯路榜', 'Lantern walkers'),
  FESTIVAL_STAND: t('花灯铺', 'Lantern stand'),
  LYACTIVITYFESTIVALRANK_0: t('名次', 'Rank'),
  LYACTIVITYFESTIVALRANK_1: t('姓名', 'Name'),
  LYACTIVITYFESTIVALRANK_2: t('积分', 'Score'),
  LYFESTIVALACTIVITYHYSH_0: t('灯铺%s后收摊', 'The stand closes in %s'),
  LYFESTIVALACTIVITYHYSH_1: t('超值%s', 'Worth %s'),
  LYFESTIVALACTIVITYHYSH_2: t('限购%s', 'Limit %s'),
  LYFESTIVALACTIVITYHYSH_3: t('¥%s', '¥%s'),
  DAY_PASS_AHEAD: t('%s天后开启', 'Opens in %s d'),
  DAY_PASS_OWNED: t('进阶奖励已解锁', 'The premium rewards are yours'),
});
