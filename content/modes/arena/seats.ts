import { EAttrName } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { attributeId } from '../../cards/attributes';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { arenaParameters, id, RENOWN, renown } from './define';

const LINK = 8100;
/** The seats' titles and teams; lower titles belong to the wardrobe. */
const titleOf = (seat: number) => 1100 + seat;
const teamOf = (seat: number) => id(1000 + seat);

/**
 * From the summit down. The bosses are those of the monsters' table. A daily player can take the two lowest seats when the
 * mountain opens, and the summit after a month.
 */
const seats = [
  { id: 1, title: t('梅山之主', 'Lord of Mei'), condition: 3, lv: 96, boss: 2006, quality: 6, rate: 26_000 },
  { id: 2, title: t('云巅剑首', 'Summit Sword'), condition: 6, lv: 86, boss: 2004, quality: 5, rate: 20_000 },
  { id: 3, title: t('霜崖隐士', 'Frost Hermit'), condition: 6, lv: 78, boss: 2001, quality: 5, rate: 18_000 },
  { id: 4, title: t('松风客', 'Guest of Pines'), condition: 12, lv: 70, boss: 2003, quality: 4, rate: 17_000 },
  { id: 5, title: t('听雪人', 'Snow Listener'), condition: 12, lv: 62, boss: 2005, quality: 4, rate: 15_000 },
  { id: 6, title: t('守山门', 'Gate Keeper'), condition: 12, lv: 54, boss: 2002, quality: 4, rate: 12_000 },
];
const escort = [1008, 1014, 1004, 1011, 1017];

export default [
  arenaParameters({ meiShanAdd: [1, 2, 3, 5], meiShanWinReward: [renown(30)] }),
  table(
    EXlsName.MEI_SHAN_BASE,
    seats.map(({ id: seat, condition }) => ({
      id: seat,
      name: titleOf(seat),
      monster: teamOf(seat),
      condition,
      attrAdd: 400,
    })),
    { monster: EXlsName.MONSTER_TEAM, name: EXlsName.ACTOR_TITLE },
  ),
  table(
    EXlsName.MONSTER_TEAM,
    seats.map(({ id: seat, lv, boss, rate }) => ({
      id: teamOf(seat),
      lv,
      star: 2 + Math.floor(lv / 12),
      rate,
      cards: [escort[0]!, boss, escort[1]!, ...escort.slice(2)],
      bossId: boss,
      isBoss: 1 as const,
    })),
    { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
  ),
  table(
    EXlsName.ACTOR_TITLE,
    seats.map(({ id: seat, quality }, index) => ({
      id: titleOf(seat),
      img: `bg_${quality}`,
      txtTitle: titleOf(seat),
      priority: 10 + seats.length - index,
      link: LINK,
      attr: [[attributeId(EAttrName.ATTACK_PER), 40 * quality], [attributeId(EAttrName.HP_PER), 60 * quality]] as [number, number][],
    })), // prettier-ignore
  ),
  table(
    EXlsName.TXT_TITLE,
    seats.map(({ id: seat, title }) => ({
      id: titleOf(seat),
      name: title,
      desc: t('据有梅山之席者得之，失席则失。', 'It comes with a seat on Mount Mei, and goes with it.'),
    })),
  ),

  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_SEAT_ENDED,
      title: t('梅山席位已归', 'The seats of Mount Mei'),
      _desc: t(
        '本季论剑已终，梅山诸席尽归守灵。道友席位所附称号与加成一并收回，战力因此略降。新季已开，席位正待人来取。',
        'The season of duels is over, and all seats of Mount Mei are back with their guardians. The titles that came with them are gone, too, and without their bonus your power is a little lower. The seats are open again.',
      ),
    },
  ]),

  ...links([
    {
      id: LINK,
      key: 'lyMeiShanOfBattle',
      name: t('梅山斗法', 'Seats of Mount Mei'),
      level: 51,
      news: t('梅山有席，等你来坐。', 'There are seats on Mount Mei, and one may be yours.'),
      notice: 1,
      source: t('击败守席者，夺席得号', 'Beat its guardian and take the seat with its title'),
      rule: t(
        '论剑排名足够者，可挑战守席之灵。得胜者据席，并得其称号与加成。\n席位每易一主，守灵便更强一分；挑战时还可自选难度，令后来者更难夺席。\n每季论剑开始时，诸席归还守灵，守灵之力随本服强者而长。',
        'If your rank in the arena is high enough, you can challenge the guardian of a seat. A victory gives you the seat, its title and its bonus.\nThe guardian grows with every new holder. You choose by how much, so a hard victory is harder to undo.\nWhen a new season of duels begins, all seats return to their guardians, who keep pace with the best of this server.',
      ),
    },
  ]),
  layers([layer('lyMeiShanOfBattle', LINK)]),
  foundAt(LINK, [RENOWN]),
];

export const words = texts({
  LYMEISHOFBATTLE_0: t('%s：本服论剑前%s名可挑战', '%s: for the first %s duellists of this server'),
  LYMEISHOFBATTLE_1: [t('主席', 'The summit'), t('上席', 'High seats'), t('下席', 'Lower seats')],
  LYALTAROFCHALLENGE_0: t('守灵%s级', 'Guardian level %s'),
  LYALTAROFCHALLENGE_1: t('难度+%s', 'Level +%s'),
  LYALTAROFCHALLENGE_2: t('需本服论剑前%s名，道友第%s名', 'For the first %s of this server. Your rank: %s'),
  LYALTAROFCHALLENGE_3: t('此席已归道友', 'This seat is yours already'),
  LYALTAROFCHALLENGE_4: t('挑战难度：+%s', 'Difficulty: +%s'),
  LYALTAROFCHALLENGE_5: t('调息中，%s后可再挑战', 'Catch your breath: %s until the next challenge'),
  LYALTAROFCHALLENGE_6: t('称号加成：%s', 'Title bonus: %s'),
  LYALTAROFCHALLENGE_7: t('需本服论剑前%s名，道友未上榜', 'For the first %s of this server. You are unranked'),
  LYALTAROFCHALLENGE_8: t('胜后守灵提升', 'A victory raises the guardian by'),
  LYALTAROFCHALLENGE_9: t('挑战', 'Challenge'),
  LYALTAROFCHALLENGE_10: t('记录', 'Log'),
  LYALTAROFCHALLENGE_11: t('守席者', 'Holder'),
  LYJYMZCHALLENGE_2: t('本服论剑前%s名方可挑战', 'Only for the first %s duellists of this server'),
});
