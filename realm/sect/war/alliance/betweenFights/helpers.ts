// The stand-ins' part in what the sects do between the fights: they donate, finish tasks and guess who will win.
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { CHOICES, isGuessOpen } from '@/sect/war/alliance/quiz/quizRules';
import { phasesFrom } from '@/sect/war/alliance/warPhases';
import { EPrepareWarType } from '@/sect/war/alliance/wmzbTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import type { Deed } from '../../../../server/life';
import { standingsOf } from '../../../../social/rankings';
import { savedSect } from '../../../sectRecords';
import { standInsIn } from '../../../sects';
import { type AllianceWar, WMZB_JM } from '../allianceWar';
import { countEffort, growBy, isHelpOpen, tellEffort, vote } from './efforts';

const FIRST_HOUR = 7;
/** How likely a stand-in donates in an hour, and how often it is grain. */
const [DONATES, GIVES_GRAIN] = [0.22, 0.3];
/** The hours of a war in which there is something to do, and the share of the last targets that stand-ins reach. */
const [HOURS, SHARE] = [85, 0.7];
/** How likely one of them makes its guess in an hour; the quiz is open for a day and a half. */
const GUESSES = 0.03;

/** The last target of each common count but that of the donations. */
function targets(): Map<string, number> {
  const last = new Map<string, number>();
  for (const { point, para } of rowsOf(EXlsName.WMZB_TAST))
    if (point !== EPointKey.WMZB_HELP_COUNT) last.set(point, Math.max(para, last.get(point) ?? 0));
  return last;
}

export const donateAndToil: Deed<AllianceWar> = (realm, war, { hour, draw }) => {
  if (hour < FIRST_HOUR || !isHelpOpen(war)) return;
  const lastTargets = targets();
  for (const city of war.cities) {
    const sect = savedSect(realm, city.id);
    if (!sect) continue;
    const donors = standInsIn(realm, sect).filter(() => draw() < DONATES);
    for (const { uid } of donors)
      growBy(realm, war, city, uid, draw() < GIVES_GRAIN ? EPrepareWarType.HIGHER : EPrepareWarType.LOWER);
    if (donors.length) countEffort(realm, war, city.id, EPointKey.WMZB_HELP_COUNT, donors.length);
    for (const [point, target] of lastTargets) {
      const num = Math.floor((SHARE * target) / HOURS + draw());
      if (num) countEffort(realm, war, city.id, point, num);
    }
  }
};

/** Also at night, because the hours of the day may have been made up for only now. */
export const tellEfforts: Deed<AllianceWar> = (realm, war, { isNow }) => {
  if (isNow && isHelpOpen(war)) for (const city of war.cities) tellEffort(realm, war, city);
};

/** They expect the sects that lead so far, more or less. */
export const guess: Deed<AllianceWar> = (realm, war, { ts, draw }) => {
  if (!isGuessOpen(phasesFrom(war.startTs), war, ts)) return;
  const standings = standingsOf({ realm, sid: war.id }, WMZB_JM);
  for (const { id } of war.cities) {
    const sect = savedSect(realm, id);
    const voters = sect ? standInsIn(realm, sect).filter(() => draw() < GUESSES).length : 0;
    for (let voter = 0; voter < voters; voter++) {
      const favourites = standings
        .map(({ id: rival, score }) => ({ id: Number(rival), hope: score * (0.4 + draw()) }))
        .sort((a, b) => b.hope - a.hope);
      vote(
        realm,
        war,
        favourites.slice(0, CHOICES).map((each) => each.id),
      );
    }
  }
};
