import { expect, it } from 'vitest';
import '#content/testing';
import { isFavoured, lentCards, lentRole, lentTeam, levelsOf } from '@/activities/template/godCard/godCardRules';
import type { ShenKaChapterRow } from '@/activities/template/godCard/godCardRows';
import { battleTeam, monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { FightManager } from '@/battle/sim/fightManager';
import { battleOptionsOf, duelOf } from '@/battle/sim/kinds/battleRules';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { placeByCareer } from '@/cards/formation/placeByCareer';
import { gxls } from '@/config/gxls';

const BATTLES = 16;

const cardRow = (id: number) => gxls.getter.getSMOneCardById(id)!;
/** How many of a hundred battles are won with the strongest cards, or with those that the law favours. */
function won(row: ShenKaChapterRow, followsLaw: boolean): number {
  const cards = lentCards(row).map((card) => ({
    uniqueId: String(card.uniqueId),
    id: card.id,
    career: cardRow(card.id).career,
    ce: gxls.getter.calcCardsCE([card]),
  }));
  const first = cards.filter(({ id }) => row.regularCard?.includes(id));
  const favoured = followsLaw ? cards.filter(({ id }) => isFavoured(row, id)).toSorted((a, b) => b.ce - a.ce) : [];
  const entries = placeByCareer(cards, { first: [...first, ...favoured] });
  let wins = 0;
  for (let seed = 0; seed < BATTLES; seed++) {
    const team = lentTeam(row, entries);
    const battle = new FightManager(
      battleTeam(team, lentRole(team), [row.law]),
      monsterBattleTeam(row.monsterTeam),
      battleOptionsOf({ seeds: 1000 + seed, isPvp: false, duel: duelOf(EFightType.SHEN_KA_CHAPTER) }),
    );
    battle.autoRun();
    if (battle.getCurInfo().win) wins++;
  }
  return Math.round((100 * wins) / BATTLES);
}

it('who follows the law of a place wins, and from the third chapter on the strongest cards alone often lose', () => {
  const results = levelsOf().map((row) => ({ fight: row.id, wise: won(row, true), thoughtless: won(row, false) }));
  const isFair = ({ fight, wise, thoughtless }: (typeof results)[number]) =>
    wise >= 85 && (fight < 8 || thoughtless <= 75);
  expect(results.filter((result) => !isFair(result))).toEqual([]);
});
