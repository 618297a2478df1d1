/*
 * Makes the trial modes reachable: it gives their screens and rankings link rows, ties each screen
 * key to its link, and puts five cards on the daily page of the hub. The entries in `screens` feed
 * both `links` and `layers`, so a mode is described once and its number and key cannot drift
 * apart. The default export gathers these rows with the one row of the battlefield and its text.
 * `cards` stands apart and refers to the screens by key.
 */
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { hubCards } from '../../activities/define';
import { layer, layers, type Link, links } from '../../shell/link';
import { t, table } from '../../table';
import { PILLAR_SHARD } from './buZhouShan';
import { id } from './define';

/**
 * The rankings share one screen key and differ in what `param` tells it. That is a JSON string, so
 * the type has to go through `JSON.stringify` and not be passed as an object. These links stay out
 * of `screens` and therefore get no layer here.
 */
const board = (link: number, type: ERankingType, name: string): Link => ({
  id: link,
  key: 'lyDFDaDaoShu',
  name,
  param: JSON.stringify({ idx: 0, data: { type } }),
});

/**
 * `links` takes each entry whole, while `layers` takes its number and key. The numbers 1001 and
 * 1008 are also written out in towers.ts, as the links of its tasks, and the keys return in
 * `cards` below, so a change here has to be made there too. The battlefield entry, 7900, has
 * neither an opening nor a rule, and its row in the table below leads on to `lyBZSMain`.
 */
const screens: Link[] = [
  {
    id: 1001, key: 'lyLLClimbingTower', opening: { id: 1, icon: 'stone-tower', name: t('通天塔', 'Tower to heaven'), desc: t('一层一妖，层层皆有所得。', 'A demon and a prize on every floor.'), door: ['lyLLMain', 'tower', t('缺灵元就来登塔，能爬多高爬多高。', 'Short of spirit cores? Climb as high as your team can.')] }, name: t('通天塔', 'Tower to heaven'), level: 8, icon: 3002, showType: 1,
    rule: t('逐层挑战，首次通关另有奖励。\n每日可扫荡已通关的最高层。', 'Clear the floors one by one. Each pays extra the first time.\nEvery day you can sweep the highest floor that you have cleared.'),
  },
  {
    id: 1002, key: 'lyXinMoChallenge', opening: { id: 5, icon: 'daemon-skull', name: t('心魔', 'Heart demons'), desc: t('最难过的关，在自己心里。', 'The hardest foes are your own.'), door: ['lyLLMain', 'heartDemons', t('伤势会带进下一关，增益可要选好。', 'Wounds carry over here, so choose your blessings well.')] }, name: t('心魔', 'Heart demons'), level: 15, icon: 3001, showType: 1,
    rule: t('神魔的生命与怒气带入下一关，每重开始前可选一项增益。\n每日从尚未通关的一重重新开始，并按排名发放奖励。', 'Your cards keep their wounds and rage from stage to stage, and you pick a buff for each tier.\nEach day starts at the tier that you have not finished, and pays by rank.'),
  },
  {
    id: 1008, key: 'lySLMJMain', opening: { id: 14, icon: 'sea-dragon', name: t('四灵秘境', 'Four spirits'), desc: t('四座灵塔，轮流开门。', 'Four towers that open in turn.'), door: ['lyLLMain', 'spiritTowers', t('每座塔都庇佑本系神魔。', 'Each tower blesses the cards of its own camp.')] }, name: t('四灵秘境', 'Four spirits'), level: 34, icon: 3003, showType: 2,
    rule: t('四座灵塔按星期轮流开启，各自庇佑本系神魔。\n开服后每日解锁五层。', 'Each tower opens on its own weekdays and blesses the cards of its element.\nFive more floors unlock every day.'),
  },
  { id: 7900, key: 'lySGZCMain', name: t('上古战场', 'Ancient battlefield'), level: 28, icon: PILLAR_SHARD, showType: 3 },
  {
    id: 1006, key: 'lyBZSMain', opening: { id: 13, icon: 'mountains', name: t('不周山', 'Mount Buzhou'), desc: t('天柱虽折，山路犹在。', 'Climb the broken pillar of heaven.'), door: ['lyLLMain', 'battlefield', t('从这里上山。路长，带上治疗。', 'The mountain is this way. It is a long climb, so bring a healer.')] }, name: t('不周山', 'Mount Buzhou'), level: 32,
    rule: t('每层十二关，须以同一阵容连续通过，生命不恢复。\n每过三关可选一项增益。战败则从本层第一关重来。', 'One team must win all twelve bouts of a level, and keeps its wounds.\nYou pick a buff after every third bout. A defeat sends you back to the first.'),
  },
]; // prettier-ignore

export default [
  ...links([
    ...screens,
    board(2030, ERankingType.XIN_MO, t('心魔榜', 'Heart demon ranking')),
    board(2031, ERankingType.CAMP_TOWER, t('通天榜', 'Tower ranking')),
    board(2050, ERankingType.BU_ZHOU_SHAN, t('不周榜', 'Buzhou ranking')),
  ]),
  layers(screens.map(({ id: link, key }) => layer(key, link))),

  table(
    EXlsName.SHANG_GU_ZHAN_CHANG,
    [{ id: 1, type: 1, linkId: 'lyBZSMain', txtDesc: id(1), reward: [[PILLAR_SHARD, 1102, 202]] }],
    {
      linkId: EXlsName.LINK_TABLE,
      txtDesc: EXlsName.TXT_DESC,
    },
  ),
  table(EXlsName.TXT_DESC, [{ id: id(1), source2: t('一阵十二关，直上断天之柱', 'Twelve bouts, one team, no rest') }]),
];

/**
 * Each card finds its screen by key, so the strings must match those in `screens`. Card 21 is the
 * exception: the links for its key come from resource.ts. The battlefield has no card of its own.
 */
export const cards = hubCards([
  { id: 21, page: 'daily', link: 'lyLLZiYuanFuBen', icon: 'mountain-cave', reward: [201, 204], desc: t('每日免费次数，莫要浪费。', 'Free runs every day.') },
  { id: 22, page: 'daily', link: 'lyLLClimbingTower', icon: 'pagoda', reward: [3001, 3002], desc: t('登得越高，扫荡越丰。', 'The higher you climb, the more a sweep pays.') },
  { id: 23, page: 'daily', link: 'lyXinMoChallenge', icon: 'daemon-skull', reward: [202, 3001], desc: t('每日按排名发放奖励。', 'Its ranking pays every day.') },
  { id: 24, page: 'daily', link: 'lySLMJMain', icon: 'sea-dragon', reward: [202, 3003], desc: t('四座灵塔轮流开启。', 'The four towers take turns.') },
  { id: 25, page: 'daily', link: 'lyBZSMain', icon: 'mountains', reward: [PILLAR_SHARD, 1102], desc: t('一阵连闯十二关。', 'Twelve bouts with one team.') },
]); // prettier-ignore
