/*
 * Builds teams from the card table with the caller's generator, so equal draws on equal tables
 * give equal teams. The order of the draws is part of that result: positions, cards, artifacts,
 * blessing and last the role's `ce`. Moving one of them changes what the later ones receive.
 */
import '../attributes/accessors';
import { type DrawFunction, getRandomItems, getRandomNum } from '@/core/math/random';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { BattleOptions, TeamRecord } from './terms/battleInput';

/** Teams for tests and benchmarks, made of the game's cards without gear. */

const ARTIFACTS = [9101, 9102, 9103, 9104, 9105, 9106, 9107, 9108, 9109, 9110];

export const battleOptions = (seed: number): BattleOptions => ({
  ...gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)!,
  seed,
});

/** Some cards of one level and star, three artifacts and a camp's blessing. */
export function randomTeam(draw: DrawFunction, lv: number, star: number, count = 6): TeamRecord {
  const { getter } = gxls;
  const positions = getRandomItems([1, 2, 3, 4, 5, 6], count, draw);
  const rows = getRandomItems(Object.values(getter.getConfigByName(EXlsName.CARD_BASE)!), count, draw);
  const cards = rows.map(({ id }, i) => getter.getCard(id, { lv, star, position: positions[i] }));
  // The role's attack is the average of the cards' base attack. This needs at least one card, as 0
  // / 0 would give NaN.
  const attack = cards.reduce((sum, { baseAttr }) => sum + baseAttr.attack!, 0) / cards.length;
  const skillConfigs = getRandomItems(ARTIFACTS, 3, draw).map((id) => getter.parseSkillConfig(id, { star }));
  // The first number picks a block of ten and the second a row in it: 3 and 2 give 9001 + 30 + 2 =
  // 9033.
  const blessing = 9001 + 10 * getRandomNum(1, 7, draw()) + getRandomNum(0, 2, draw());
  return {
    cards,
    role: { ce: getRandomNum(1, 9, draw()), baseAttr: { attack }, skillConfigs },
    campEffects: [getter.parseSkillConfig(blessing)],
  };
}
