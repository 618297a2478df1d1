/** Teams of different cards, as strong as a daily player's after a month. */
import { formationOf, refreshPower, type Side, sideOf } from '#realm/cards/formation.system';
import { ECareerType } from '@/cards/cardTypes';
import { seed } from '@/battle/sim/random';
import { teamOf } from '@/cards/formation/teamOf';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { getRandomItems } from '@/core/math/random';
import { arrange, enter, me } from '../session';

const [LEVEL, STAR] = [120, 12];
/** Only cards of the better qualities are worth so many levels. */
const LEAST_QUALITY = 3;
const DEFENDERS = 2;

/** The rich account has all the gear that such a player wears. Each team gives it to other cards. */
export async function lateTeams(count: number): Promise<Side[]> {
  await enter('rich');
  const entries = teamOf(formationOf(me()));
  const isDefender = ({ career }: { career?: number }) => career === ECareerType.TIE_JIA;
  const cards = rowsOf(EXlsName.CARD_BASE).filter(({ quality }) => quality >= LEAST_QUALITY);
  const teams: Side[] = [];
  for (let number = 1; number <= count; number++) {
    const draw = seed(number);
    const ids = [
      ...getRandomItems(cards.filter(isDefender), DEFENDERS, draw),
      ...getRandomItems(
        cards.filter((card) => !isDefender(card)),
        entries.length - DEFENDERS,
        draw,
      ),
    ].map(({ id }) => id);
    await arrange((player) => {
      const places = entries.toSorted((a, b) => a.position - b.position);
      for (const card of player.data.cards) {
        const place = places.findIndex(({ uniqueId }) => uniqueId === card.uniqueId);
        if (place >= 0) Object.assign(card, { id: ids[place], lv: LEVEL, star: STAR });
      }
      refreshPower(player);
    });
    teams.push(structuredClone(sideOf(me(), entries)));
  }
  return teams;
}
