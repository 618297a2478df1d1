/*
 * Opens several ranking pages in one session and checks the own row of each against the expected
 * name and the score that placeOf reports.
 */
import { expect, it } from 'vitest';
import { enter, me, open, until } from '#play';
import { teamOf } from '#realm/modes/abyss/teams';
import { sectOf } from '#realm/sect/sects';
import { placeOf } from '#realm/social/rankings';
import { ERankingType } from '@/core/constants/rankings';
import { convertNum } from '@/game';

const { JZJX, LL, SYMY_SELF, SYMY_TEAM, YFYK, YFYK_JM } = ERankingType;

it('ranks the player, the sect or the team, as the page says', async () => {
  await enter('rich');
  const [name, sect, team] = [me().view.name, sectOf(me())!.name, teamOf(me())!.name];
  // The row may appear after the page has opened, so this waits for it before reading its text.
  // The reverse lookup ERankingType[type] labels a failed check with the ranking's name.
  const expectOwn = async (type: ERankingType, of: string, page: Awaited<ReturnType<typeof open>>) => {
    await until(() => page.has('ownRow'));
    const own = page.part('ownRow').text;
    expect(own, ERankingType[type]).toContain(of);
    expect(own, ERankingType[type]).toContain(convertNum(placeOf(me(), type).score));
  };
  await expectOwn(YFYK, name, await open('lyYFYKRanking'));
  const sects = await open('lyYFYKRanking', { idx: 2 });
  // The row of a sect also names its leader.
  for (const each of [sect, name]) await expectOwn(YFYK_JM, each, sects);
  await expectOwn(LL, name, await open('lyLLArenaNormalMain', { idx: 1 }));
  await expectOwn(JZJX, name, await open('lyJZJXRank'));
  // One page serves both checks, so the tap on Teams must come between them.
  const abyss = await open('lyShenYuanRank');
  await expectOwn(SYMY_SELF, name, abyss);
  await abyss.tapText('Teams');
  await expectOwn(SYMY_TEAM, team, abyss);
});
